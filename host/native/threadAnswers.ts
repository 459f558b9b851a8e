/*
 * Maps the messages of the thread page to the code that answers them. The native object looks a
 * row up by the message's name and passes the open thread and then the message's arguments, so a
 * row reads its parameters by position. Some rows change the thread at once; others wait in
 * afterNetwork() first, or hand over to the functions for attachments, operations, replies and
 * translation. A row finds its message by mid, and the functions of the thread skip the store when
 * there is no such message.
 */
import { openAttachment, saveAttachments, sendPreviews } from "./attachments.ts";
import type { OpenThread } from "./OpenThread.ts";
import { operate } from "./operations.ts";
import { composeReply, dropSuggestion, sendReply, takeTypedText } from "./replies.ts";
import { chooseLanguage, translate } from "./translation.ts";

/**
 * Numbers and booleans were made strings before they get here, so a flag arrives as “true” or
 * “false”. A row may return a promise, but the type gives callers nothing to wait for.
 */
type Answer = (thread: OpenThread, ...args: string[]) => void;

/** What each message of the thread page asks for. Messages without a row are only recorded. */
export const threadAnswers: Record<string, Answer> = {
  // The page gets its counters and first messages in answer to this message, not before.
  DOMReady: (thread) => thread.open(),
  "load.more.tapped": (thread) => thread.afterNetwork(() => thread.showMore()),
  "load.message.body": (thread, mid = "") => thread.afterNetwork(() => thread.deliverBody(mid)),
  "inline.attachment.loading": (thread, mid = "", ...ids) => {
    // The stored pictures are narrowed to the ids asked for: when a and b are wanted and only a is
    // known, the page gets an object with a alone.
    const known = Object.entries(thread.find(mid)?.inlineImages ?? {});
    const asked = Object.fromEntries(known.filter(([id]) => ids.includes(id)));
    thread.afterNetwork(() => thread.phone.call("thread.setInlineAttachments", mid, asked));
  },

  "attachment.preview": (thread, mid = "", ...hids) => sendPreviews(thread, mid, hids),
  "attachment.tapped": (thread, _, mid = "", hid = "") => openAttachment(thread, mid, hid),
  "attachments.save.kovra.all": (thread, mid = "") =>
    saveAttachments(thread, mid, "Saved to Kovra"),
  "attachments.download.all": (thread, mid = "") => saveAttachments(thread, mid, "Downloaded"),

  "operation.selected": (thread, mid = "", action = "") => operate(thread, mid, action),
  "label.remove": (thread, mid = "", lid) => {
    const labels = thread.find(mid)?.record.labels ?? [];
    // Filtering makes a new list, which update() stores and sends. An unknown or absent lid
    // matches no label, so all of them stay.
    thread.update(mid, { labels: labels.filter((label) => label.lid !== lid) });
  },
  longtap: (thread, url = "") => offer(thread, url, ["Open link", "Copy link"]),
  "zqbble.longtap": (thread, name = "", email = "") =>
    offer(thread, `${name} <${email}>`, ["Write a message", "Copy address"]),
  "message.form.submit": ({ phone }, action) =>
    phone.notify(`The browser sends the form: ${action}`),
  "classifier.click": (thread, _, mid = "") => thread.update(mid, { classifier: undefined }),

  "translator.submit": (thread, mid = "") => translate(thread, mid),
  "translator.disable": (thread, mid = "") => thread.update(mid, { translator: undefined }),
  "translator.tap.source.lang": (thread, mid = "") => chooseLanguage(thread, mid, "sourceLang"),
  "translator.tap.target.lang": (thread, mid = "") => chooseLanguage(thread, mid, "targetLang"),

  "quickReply.input": takeTypedText,
  "quickReply.submit": (thread, mid = "") => sendReply(thread, mid),
  "quickReply.compose.tap": (thread, mid = "") => composeReply(thread, mid),
  "quickReply.suggestions.suggestion.tap": (thread, mid = "", text = "") => {
    // This only fills the box; the text is sent when quickReply.submit comes. That row reads
    // typedReplies, so the text has to be stored there as well.
    thread.phone.call("thread.setQRValues", { [mid]: text });
    // The page reports what it was given only when it next draws the box.
    takeTypedText(thread, mid, text);
  },
  "quickReply.suggestions.suggestion.close": (thread, mid = "", text = "") =>
    dropSuggestion(thread, mid, text),
  "quickReply.suggestions.dismiss": (thread, mid = "") => dropSuggestion(thread, mid),

  "phishing.delete": (thread, mid = "") => thread.remove(mid),
  "phishing.info": ({ phone }) => phone.notify("The browser opens the help page on scams"),
  "message.stopWaiting": (thread, mid = "") => thread.update(mid, { isWaitingForReply: false }),
  "message.notSpam": (thread, mid = "") =>
    thread.update(mid, { isSpam: false, spamFlags: [], folderName: "Inbox" }),
};

/**
 * The title heads the sheet and also ends the note: “Copy link” chosen for a link gives “Copy
 * link: ” and its address. The note is the whole effect, and a closed sheet leaves none.
 */
async function offer({ phone }: OpenThread, title: string, choices: string[]): Promise<void> {
  const chosen = await phone.choose(title, choices);
  if (chosen) {
    phone.notify(`${chosen}: ${title}`);
  }
}
