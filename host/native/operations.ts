import type { OpenThread } from "./OpenThread.ts";
import { composeReply, editDraft } from "./replies.ts";

const LABELS = [
  { lid: "3", name: "Home", color: "#7a4e8a" },
  { lid: "9", name: "Travel", color: "#b36b00" },
  { lid: "12", name: "Garden", color: "#4e7a5a" },
];

/** The controls in the head of a message. */
export function operate(thread: OpenThread, mid: string, action: string): void {
  if (action === "trash") {
    thread.remove(mid);
  } else if (action === "compose") {
    editDraft(thread, mid);
  } else if (action === "more") {
    showActions(thread, mid);
  } else {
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
    [record.read ? "Mark as unread" : "Mark as read"]: () => thread.markRead([mid], !record.read),
    "Add label": () => addLabel(thread, mid),
    "Move to archive": () => thread.phone.call("thread.changeFolder", mid, "Archive"),
    Delete: () => thread.remove(mid),
  };
  const chosen = await thread.phone.choose(thread.conversation.subject, Object.keys(actions));
  actions[chosen ?? ""]?.();
}

async function addLabel(thread: OpenThread, mid: string): Promise<void> {
  const labels = thread.find(mid)?.record.labels ?? [];
  const free = LABELS.filter(({ lid }) => labels.every((label) => label.lid !== lid));
  const chosen = await thread.phone.choose(
    "Add label",
    free.map(({ name }) => name),
  );
  const label = free.find(({ name }) => name === chosen);
  if (label) {
    thread.update(mid, { labels: [...labels, label] });
  }
}
