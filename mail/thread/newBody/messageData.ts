/*
 * Turns a message of the thread into the record that the viewer takes. The defaults are spread
 * first, the message's own fields over them, and the values written out last win over both, so
 * anything added above the spreads could be overwritten.
 */
import { DEFAULT_MESSAGE_DATA } from "../../viewer/defaults.ts";
import type { MessageData, ViewerRecipient } from "../../viewer/types.ts";
import type { ThreadMessage, ThreadRecipient } from "../types.ts";

/**
 * A missing name or monogram becomes an empty string; the flags are fixed, as nothing in the
 * recipient is consulted for them.
 */
export const mapRecipient = ({ name, email, avatar }: ThreadRecipient): ViewerRecipient => ({
  name: name ?? "",
  email,
  isCorpService: false,
  isCorpSender: false,
  isMailList: false,
  isMyEmail: false,
  is_free: false,
  is_service: false,
  monogram: avatar?.monogram ?? "",
  ref: "",
  type: "",
});

/** The thread's record as the viewer reads it; fields that the viewer doesn't know ride along. */
export function getMessageData(message: ThreadMessage, isDark: boolean): MessageData {
  // A message without a read flag counts as new. Senders are left out of recipientsCount: two in
  // to, one hidden and one in cc give 4.
  const { fields, time = "", read, spamFlags } = message;
  return {
    ...DEFAULT_MESSAGE_DATA,
    ...message,
    // Prepared when it is first read, which is here.
    body: message.bodyProcessed,
    shouldDarkenMessage: isDark,
    subject: null,
    subjectPrefix: null,
    facts: { addr: [] },
    fields: {
      to: fields.to.map(mapRecipient),
      from: fields.from.map(mapRecipient),
      bcc: fields.hidden.map(mapRecipient),
      cc: fields.cc.map(mapRecipient),
      mailListCount: 0,
      recipientsCount: fields.to.length + fields.hidden.length + fields.cc.length,
    },
    labels: null,
    isNew: !read,
    isOutcomeMessage: false,
    isRecipient: false,
    isPriority: false,
    senderDomain: "",
    lang: "ru",
    date: { full: time, short: time },
    spamFlags: spamFlags ?? [],
  };
}
