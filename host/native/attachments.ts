/*
 * Answers the thread page's requests about attachments. Each function looks up or announces what
 * it can at once and leaves the rest to a callback of afterNetwork(). A loader that is switched on
 * before the wait is switched off in that callback.
 */
import type { OpenThread } from "./OpenThread.ts";

export function sendPreviews(thread: OpenThread, mid: string, hids: string[]): void {
  // Hids without a stored preview drop out, and the answer is sent even when none is left.
  const previews = Object.entries(thread.find(mid)?.previews ?? {})
    .filter(([hid]) => hids.includes(hid))
    .map(([hid, preview]) => ({ hid, preview, hasThumbnail: true }));
  thread.afterNetwork(() => thread.extendAttachments(mid, previews));
}

export function openAttachment(thread: OpenThread, mid: string, hid: string): void {
  const attachment = thread.find(mid)?.record.attachments?.find((each) => each.hid === hid);
  thread.phone.call("thread.setAttachmentLoaderVisibility", mid, hid, true);
  thread.afterNetwork(() => {
    thread.phone.call("thread.setAttachmentLoaderVisibility", mid, hid, false);
    thread.phone.notify(`The viewer opens “${attachment?.name}”`);
  });
}

export function saveAttachments(thread: OpenThread, mid: string, done: string): void {
  thread.phone.call("thread.toggleAttachesLoading", [mid], true);
  thread.afterNetwork(() => {
    thread.phone.call("thread.toggleAttachesLoading", [mid], false);
    thread.phone.notify(done);
  });
}
