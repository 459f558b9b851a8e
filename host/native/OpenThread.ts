/*
 * Keeps one conversation in step with the page: a change goes into the stored record first and
 * then to the page through the phone. open() sends the counters and the first batch of messages;
 * more batches and bodies follow when they are asked for. The methods share the message list and
 * the number of messages shown, so whatever changes the length of the list has to correct that
 * number and send the counters again.
 */
import type { ThreadAttachment, ThreadMessage } from "../../mail/thread/types.ts";
import type { Conversation, StoredMessage } from "../mailbox/letter.ts";
import type { Phone } from "./Phone.ts";

const BATCH = 20;
/** As long as a good mobile network needs. */
const NETWORK = 350;
/** Somebody who looked at a message this long has read it. */
const READING = 1500;

/** A conversation that the thread page shows. The native side owns the mail and sends whole records. */
export class OpenThread {
  /** Text in the quick-reply boxes, by mid. */
  readonly typedReplies = new Map<string, string>();
  /**
   * Where the next batch starts in the list. add() and remove() shift it with the list: with 20
   * shown, a reply put in front makes it 21, or the message pushed to index 20 would be sent
   * twice.
   */
  private shownCount = 0;

  constructor(
    readonly conversation: Conversation,
    readonly phone: Phone,
  ) {}

  open(): void {
    if (this.phone.isScreenReaderOn) {
      this.phone.call("thread.setVoiceOverRunning", true);
    }
    this.sendCounters();
    this.showMore();
  }

  /** The newest message and all unread ones come open and with their bodies. */
  showMore(): void {
    const { messages } = this.conversation;
    // A draft counts as the newest only when the conversation holds nothing but drafts.
    const newest = messages.find(({ record }) => !record.isDraft) ?? messages[0];
    const batch = messages.slice(this.shownCount, this.shownCount + BATCH);
    const records = batch.map((message) => {
      const isOpen = message === newest || !message.record.read;
      // A collapsed record goes without its body, which deliverBody() sends when the page asks for
      // it.
      return isOpen ? message.record : { ...withoutBody(message.record), isCollapsed: true };
    });
    this.shownCount += batch.length;
    this.phone.call("thread.addMessages", records, true);
    // Unread records were all sent open, so they count as looked at from now on.
    this.readSoon(records.filter((record) => !record.read).map(({ mid }) => mid));
  }

  deliverBody(mid: string): void {
    const message = this.find(mid);
    if (message) {
      this.phone.call("thread.updateMessages", [message.record], false);
      this.readSoon([mid]);
    }
  }

  find(mid: string): StoredMessage | undefined {
    return this.conversation.messages.find(({ record }) => record.mid === mid);
  }

  /** Changes the stored record and sends it; the page keeps a body that it isn't given again. */
  update(mid: string, change: Partial<StoredMessage["record"]>): void {
    const changed = this.store(mid, change);
    if (changed) {
      // The key decides, not its value: only a change that names the body sends it along.
      const record = "body" in change ? changed : withoutBody(changed);
      this.phone.call("thread.updateMessages", [record], false);
    }
  }

  add(record: StoredMessage["record"]): void {
    this.conversation.messages.unshift({ record, inlineImages: {}, previews: {} });
    this.shownCount++;
    this.phone.call("thread.addMessages", [record], true);
    this.sendCounters();
  }

  remove(mid: string): void {
    const { messages } = this.conversation;
    const index = messages.findIndex(({ record }) => record.mid === mid);
    if (index >= 0) {
      messages.splice(index, 1);
      this.shownCount--;
      this.phone.call("thread.removeMessage", mid);
      this.sendCounters();
      this.phone.notify("Deleted");
    }
  }

  markRead(mids: string[], read: boolean): void {
    for (const mid of mids) {
      this.store(mid, { read });
    }
    this.phone.call("thread.markRead", mids, read);
    this.sendCounters();
  }

  move(mid: string, folderName: string): void {
    this.store(mid, { folderName });
    this.phone.call("thread.changeFolder", mid, folderName);
  }

  extendAttachments(mid: string, changes: ThreadAttachment[]): void {
    // Merged by hid: an attachment without a change spreads undefined, which adds nothing, and a
    // change with an unknown hid is ignored here.
    const attachments = this.find(mid)?.record.attachments?.map((attachment) => ({
      ...attachment,
      ...changes.find(({ hid }) => hid === attachment.hid),
    }));
    this.store(mid, { attachments });
    this.phone.call("thread.extendAttachments", mid, changes);
  }

  afterNetwork(answer: () => void): void {
    setTimeout(answer, NETWORK);
  }

  private store(mid: string, change: Partial<StoredMessage["record"]>) {
    const message = this.find(mid);
    if (message) {
      // The record is replaced, not edited. Whoever took it out earlier keeps the old values and
      // has to call find() again to see the change.
      message.record = { ...message.record, ...change };
    }
    return message?.record;
  }

  private readSoon(mids: string[]): void {
    if (mids.length > 0) {
      setTimeout(() => this.markRead(mids, true), READING);
    }
  }

  private sendCounters(): void {
    const { subject, messages } = this.conversation;
    this.phone.call("thread.setSettings", {
      subject,
      count: messages.length,
      totalCount: messages.length,
      unreadCount: messages.filter(({ record }) => !record.read).length,
      draftCount: messages.filter(({ record }) => record.isDraft).length,
    });
  }
}

function withoutBody({ body: _, ...record }: StoredMessage["record"]): ThreadMessage {
  return record;
}
