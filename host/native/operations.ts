/*
 * Carries out what is chosen for one message, from a control in its head or from a sheet of
 * actions. No record is changed here directly: the thread's methods and the reply functions store
 * the change and tell the page.
 */
import * as labels from "../mailbox/labels.ts";
import type { OpenThread } from "./OpenThread.ts";
import { composeReply, editDraft } from "./replies.ts";

/** The controls in the head of a message. */
export function operate(thread: OpenThread, mid: string, action: string): void {
  if (action === "trash") {
    thread.remove(mid);
  } else if (action === "compose") {
    editDraft(thread, mid);
  } else if (action === "more") {
    showActions(thread, mid);
  } else {
    // Any other action, “reply” among them, opens the compose screen.
    composeReply(thread, mid);
  }
}

async function showActions(thread: OpenThread, mid: string): Promise<void> {
  const record = thread.find(mid)?.record;
  if (!record) {
    return;
  }
  const actions: Record<string, () => void> = {
    Reply: () => composeReply(thread, mid),
    // The label and its effect both come from the record as it was when the sheet opened, so the
    // choice does what it said.
    [record.read ? "Mark as unread" : "Mark as read"]: () => thread.markRead([mid], !record.read),
    "Add label": () => addLabel(thread, mid),
    "Move to archive": () => thread.move(mid, "Archive"),
    Delete: () => thread.remove(mid),
  };
  const chosen = await thread.phone.choose(thread.conversation.subject, Object.keys(actions));
  // A closed sheet looks up the empty string, which is no action, so nothing runs.
  actions[chosen ?? ""]?.();
}

async function addLabel(thread: OpenThread, mid: string): Promise<void> {
  const given = thread.find(mid)?.record.labels ?? [];
  // A message without labels is offered all of them, since every() holds for an empty list.
  const free = Object.values(labels).filter(({ lid }) => given.every((each) => each.lid !== lid));
  const chosen = await thread.phone.choose(
    "Add label",
    free.map(({ name }) => name),
  );
  const label = free.find(({ name }) => name === chosen);
  if (label) {
    thread.update(mid, { labels: [...given, label] });
  }
}
