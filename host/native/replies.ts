/*
 * Turns text from the quick-reply box, a suggestion or the compose screen into a sent message.
 * Typed markup is reduced to plain text and kept in the thread's typedReplies, where sendReply()
 * finds it unless it is given a text. Changes to a record's quickReply go through
 * changeQuickReply(), which keeps its other fields.
 */
import type { QuickReplyRecord } from "../../mail/thread/types.ts";
import { nora } from "../mailbox/people.ts";
import type { OpenThread } from "./OpenThread.ts";

/** Sending is possible as soon as there is something to send. */
export function takeTypedText(thread: OpenThread, mid = "", html = ""): void {
  const text = toText(html);
  thread.typedReplies.set(mid, text);
  const isActive = text !== "";
  // The page hears of it only when the box turns from empty to filled or back, not at each key.
  if (thread.find(mid)?.record.quickReply?.isActive !== isActive) {
    changeQuickReply(thread, mid, { isActive });
  }
}

export function sendReply(
  thread: OpenThread,
  mid: string,
  text = thread.typedReplies.get(mid) ?? "",
): void {
  const answered = thread.find(mid)?.record;
  if (!answered) {
    return;
  }
  // The reply is dated a minute after the newest message, whatever the clock says. The list can't
  // be empty here, because the answered message is in it.
  const newest = Math.max(...thread.conversation.messages.map(({ record }) => record.timestamp));
  thread.phone.call("thread.setQRValues", { [mid]: "" });
  thread.update(mid, { lastAction: "reply" });
  thread.add({
    mid: String(Date.now()),
    timestamp: newest + 60_000,
    time: "Now",
    firstline: text,
    read: true,
    folderName: "Sent",
    labels: [],
    fields: { from: [nora], to: answered.fields.from, cc: [], hidden: [] },
    controls: ["reply", "more"],
    participantsCount: 1,
    contentType: "text/html",
    body: `<div>${toHtml(text)}</div>`,
  });
  thread.phone.notify("Sent");
}

export async function composeReply(thread: OpenThread, mid: string): Promise<void> {
  const text = await thread.phone.write(
    thread.conversation.subject,
    thread.typedReplies.get(mid) ?? "",
  );
  if (text) {
    sendReply(thread, mid, text);
  }
}

export async function editDraft(thread: OpenThread, mid: string): Promise<void> {
  const draft = thread.find(mid)?.record;
  const text = await thread.phone.write(thread.conversation.subject, draft?.firstline ?? "");
  if (text) {
    const sent = { isDraft: false, folderName: "Sent", controls: ["reply", "more"] };
    // The draft keeps its mid and becomes the sent message in place.
    thread.update(mid, { ...sent, firstline: text, body: `<div>${toHtml(text)}</div>` });
  }
}

/** Takes one suggestion away, or all of them. */
export function dropSuggestion(thread: OpenThread, mid: string, text?: string): void {
  const items = thread.find(mid)?.record.quickReply?.data?.items ?? [];
  // Without a text the test fails for each item, so all of them go.
  const rest = items.filter((item) => text !== undefined && item.text !== text);
  changeQuickReply(thread, mid, { data: rest.length > 0 ? { items: rest } : {} });
}

function changeQuickReply(thread: OpenThread, mid: string, change: QuickReplyRecord): void {
  thread.update(mid, { quickReply: { ...thread.find(mid)?.record.quickReply, ...change } });
}

/** Only the markup knows where the lines end: the page's plain text has none. */
function toText(html: string): string {
  // An empty line is a div around a br and must count once, so the pattern tries that whole group
  // first. Divs with a, nothing and b thus become a, two line ends and b.
  const lines = html.replace(/<div><br><\/div>|<(div|p|br)\b[^>]*>/g, "\n");
  const { body } = new DOMParser().parseFromString(lines, "text/html");
  return body.textContent.trim();
}

function toHtml(text: string): string {
  // The order matters: a later ampersand step would escape the entities made here, and an earlier
  // line step would have its br tags escaped.
  return text.replace(/&/g, "&amp;").replace(/</g, "&lt;").replace(/\n/g, "<br>");
}
