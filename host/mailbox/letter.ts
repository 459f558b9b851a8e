/*
 * Turns short, handwritten letters into complete messages as a server would store them.
 * `conversation` passes each letter through `store`, which derives id, times, first line and
 * buttons and lets the letter's own fields override these, then sorts the result. Ids come from a
 * counter shared by the whole module, so they depend on the order in which letters are stored.
 * `readBody` and `file` are helpers for writing letters: one loads a body from disk, the other
 * fills in an attachment.
 */
import { readFileSync } from "node:fs";
import type { ThreadAttachment, ThreadMessage, ThreadRecipient } from "../../mail/thread/types.ts";

/** One message as the mail server keeps it; the native application sends the page what it needs. */
export interface StoredMessage {
  /**
   * `body` is required here because `store` sets it for each message.
   */
  record: ThreadMessage & { body: string };
  /** Content id to picture address. */
  inlineImages: Record<string, string>;
  /** Attachment id to preview address. */
  previews: Record<string, string>;
  /** The body in the reader's language. */
  translation?: string;
}

export interface Conversation {
  id: string;
  subject: string;
  /** Newest first. */
  messages: StoredMessage[];
}

/**
 * Any other field of `ThreadMessage` may be given too and then replaces what `store` would derive,
 * for example `read: false` or `folderName: "Sent"`.
 */
export interface Letter extends Partial<ThreadMessage> {
  from: ThreadRecipient;
  to: ThreadRecipient[];
  cc?: ThreadRecipient[];
  bcc?: ThreadRecipient[];
  /** Local date and time. */
  at: string;
  body: string;
  inlineImages?: Record<string, string>;
  previews?: Record<string, string>;
  translation?: string;
}

/**
 * Raised before use, so the first letter stored gets 178400000001. It is never reset, which keeps
 * ids unique across conversations.
 */
let lastMid = 178_400_000_000;

export function conversation(id: string, subject: string, letters: Letter[]): Conversation {
  // Ids are handed out here, in the order written and before sorting: letters listed oldest first
  // end up with the highest id on top.
  const messages = letters.map(store);
  messages.sort((one, other) => other.record.timestamp - one.record.timestamp);
  return { id, subject, messages };
}

function store(letter: Letter): StoredMessage {
  // Takes out what needs converting, so that `rest` holds only optional extras.
  const { from, to, cc = [], bcc = [], at, body, ...rest } = letter;
  // These three belong beside the record, not in it; what stays in `given` is spread over the
  // record's defaults.
  const { inlineImages = {}, previews = {}, translation, ...given } = rest;
  // The Z makes the text count as UTC, and `toDisplayTime` formats in UTC as well, so 10:12 in a
  // letter is shown as 10:12 whatever the machine's time zone. A malformed `at` makes the
  // formatting throw a RangeError.
  const date = new Date(`${at}Z`);
  const recipients = to.length + cc.length + bcc.length;
  // `given` is spread last so that it wins over the defaults. A field passed explicitly as
  // undefined would therefore erase its default.
  const record: StoredMessage["record"] = {
    mid: String(++lastMid),
    timestamp: date.getTime(),
    time: toDisplayTime(date),
    firstline: toFirstLine(body),
    read: true,
    folderName: "Inbox",
    labels: [],
    fields: { from: [from], to, cc, hidden: bcc },
    controls: toControls(given.isDraft === true, recipients),
    participantsCount: recipients,
    contentType: "text/html",
    body,
    ...given,
  };
  if (record.attachments) {
    // A count given in the letter is kept; otherwise twelve attachments give 12.
    record.attachmentsCount ??= record.attachments.length;
  }
  // Without a translation the key is absent altogether, rather than present and undefined.
  return { record, inlineImages, previews, ...(translation && { translation }) };
}

function toControls(isDraft: boolean, recipients: number): string[] {
  if (isDraft) {
    return ["compose", "trash"];
  }
  // The sender isn't counted, but cc and hidden recipients are: one `to` and one `bcc` make two
  // and bring "reply-all".
  return recipients > 1 ? ["reply", "reply-all", "more"] : ["reply", "more"];
}

function toDisplayTime(date: Date): string {
  return new Intl.DateTimeFormat("en-GB", {
    day: "numeric",
    month: "short",
    hour: "2-digit",
    minute: "2-digit",
    timeZone: "UTC",
  }).format(date);
}

/** The reader's own words: no styles, no quotes, no markup. */
function toFirstLine(body: string): string {
  // The order matters. Whole blocks go first, while their tags still mark them; the match runs to
  // the last closing tag of the same name, so nested quotes vanish together. `&lt;` and `&gt;` are
  // decoded only after the tags are gone, or the decoded text would be removed as a tag: `<div>a
  // &lt; b</div>` ends as "a < b". Other named entities become spaces, which are then collapsed.
  return body
    .replace(/<(style|blockquote|title)[\s\S]*<\/\1>/g, " ")
    .replace(/<[^>]*>/g, " ")
    .replace(/&lt;/g, "<")
    .replace(/&gt;/g, ">")
    .replace(/&\w+;|\s+/g, " ")
    .replace(/ +/g, " ")
    .trim()
    .slice(0, 140);
}

export function readBody(name: string): string {
  // Resolved against this module, not the working directory. The read is synchronous and throws
  // when the file is missing.
  return readFileSync(new URL(`./bodies/${name}.html`, import.meta.url), "utf8");
}

/** An attachment; pictures get their preview when the page asks for it. */
export function file(hid: string, name: string, size: string, mimeType: string): ThreadAttachment {
  // The last dot counts, and only after the first character: "stage.blend1" gives "blend1", while
  // "README" (-1) or a name that merely starts with a dot (0) gets an empty extension.
  const dot = name.lastIndexOf(".");
  return {
    hid,
    name,
    size,
    mimeType,
    ext: dot > 0 ? name.slice(dot + 1) : "",
    type: mimeType.startsWith("image/") ? "image" : "file",
  };
}
