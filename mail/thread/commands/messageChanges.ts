/*
 * Builds changes to a message's labels, its attachments or the avatars in its address lists.
 * Calling a function here alters nothing; it returns a function that makes the new message list
 * once it is given a state. Changed records are copies that pass through extendRecord, so a body
 * already prepared is handed on.
 */
import type {
  AvatarInfo,
  ThreadAttachment,
  ThreadLabel,
  ThreadMessage,
  ThreadRecipient,
} from "../types.ts";
import { extendRecord } from "./messageRecord.ts";
import { type Change, changeMessage, getIndexByValue } from "./threadState.ts";

export function applyLabel(mid: string, label: ThreadLabel): Change<"messages"> {
  return changeMessage(mid, ({ labels }) => ({ labels: [...(labels ?? []), label] }));
}

export function removeLabel(mid: string, lid: string): Change<"messages"> {
  return changeMessage(mid, ({ labels = [] }) => {
    // Only the first label with this lid goes, so one that was applied twice needs two removals.
    const index = getIndexByValue(labels, "lid", lid);
    return index < 0 ? undefined : { labels: labels.filter((_, place) => place !== index) };
  });
}

/** Gives each attachment the fields of every record with its `hid`; nothing is added. */
export function extendAttachments(
  mid: string,
  given: readonly (Partial<ThreadAttachment> & Pick<ThreadAttachment, "hid">)[],
): Change<"messages"> {
  return changeMessage(
    mid,
    ({ attachments }) =>
      attachments && {
        attachments: attachments.map((attachment): ThreadAttachment => {
          const changes = given.filter(({ hid }) => hid === attachment.hid);
          // Where several given records share the hid, later ones win field by field.
          return changes.length ? Object.assign({}, attachment, ...changes) : attachment;
        }),
      },
  );
}

const LISTS = ["from", "to", "cc", "hidden"] as const;

export function updateAvatars(email: string, avatar: AvatarInfo): Change<"messages"> {
  const isMeant = (recipient: ThreadRecipient) => recipient.email === email;

  function updateMessage(message: ThreadMessage): ThreadMessage {
    // Without a match in the four lists, the message stays the same object.
    const concerned = LISTS.filter((list) => message.fields?.[list]?.some(isMeant));
    if (!concerned.length) {
      return message;
    }
    const fields = { ...message.fields };
    for (const list of concerned) {
      fields[list] = fields[list].map((each) => (isMeant(each) ? { ...each, avatar } : each));
    }
    return extendRecord(message, { fields });
  }

  return ({ messages }) => ({ messages: messages.map(updateMessage) });
}
