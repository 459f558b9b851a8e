/*
 * Draws the navigation beside the device: a row for each conversation that has messages, then a
 * button for each remaining page and two plain links. It keeps no state of its own. What is open
 * comes in as `shown`, a click hands a new value to `onShow`, and the highlighted row or button
 * follows when the parent renders again. Sorting and the row's texts both rely on the first
 * message of a conversation being its newest.
 */
import type { Conversation } from "../mailbox/letter.ts";
import { hostedPages, type PageFolder } from "../templates/hostedPages.ts";
import type { Shown } from "./Host.tsx";
import "./ConversationList.css";

interface Props {
  mailbox: Conversation[];
  /**
   * Its conversation must be the very object from `mailbox`, because the open row is found by
   * identity, not by id. An equal copy would leave no row marked.
   */
  shown: Shown;
  onShow(shown: Shown): void;
}

/** The thread page opens with a conversation; the other pages stand below the list. */
const otherPages = (Object.keys(hostedPages) as PageFolder[]).filter(
  (page) => page !== "mail/thread",
);

/**
 * A row opens the thread page with its own conversation, while a page button changes only `page`
 * and keeps the conversation that was chosen before.
 */
export function ConversationList({ mailbox, shown, onShow }: Props) {
  // `filter` makes a new array, so the in-place `sort` leaves the mailbox prop untouched. Times 5,
  // 9, 7 come out as 9, 7, 5, and equal times keep their mailbox order.
  const latestFirst = mailbox
    .filter(({ messages }) => messages.length > 0)
    .sort((one, other) => toTime(other) - toTime(one));
  return (
    <nav className="host-list" aria-label="Pages">
      <div className="host-rows">
        {latestFirst.map((conversation) => (
          <ConversationRow
            key={conversation.id}
            conversation={conversation}
            isOpen={shown.page === "mail/thread" && conversation === shown.conversation}
            onOpen={() => onShow({ page: "mail/thread", conversation })}
          />
        ))}
      </div>
      <div className="host-pages">
        {otherPages.map((page) => (
          <button
            key={page}
            type="button"
            className="host-button host-button_quiet"
            aria-current={shown.page === page}
            onClick={() => onShow({ ...shown, page })}
          >
            {page}
          </button>
        ))}
        <a className="host-button host-button_quiet" href="/calendar/">
          Calendar in the browser
        </a>
        <a className="host-button host-button_quiet" href="/kit/">
          Component kit
        </a>
      </div>
    </nav>
  );
}

/**
 * Reads only the first message. The filter has already dropped empty conversations, so the
 * fallback to 0 isn't needed for them here.
 */
const toTime = ({ messages }: Conversation) => messages[0]?.record.timestamp ?? 0;

interface RowProps {
  conversation: Conversation;
  isOpen: boolean;
  onOpen(): void;
}

/**
 * The sender's address stands in when the name is empty, the count appears from two messages on,
 * and the time is cut at its first comma.
 */
function ConversationRow({ conversation, isOpen, onOpen }: RowProps) {
  const { subject, messages } = conversation;
  const newest = messages[0]?.record;
  const from = newest?.fields.from[0];
  // One unread message anywhere in the conversation marks the whole row, even when the newest is
  // read.
  const isUnread = messages.some(({ record }) => !record.read);
  return (
    <button
      type="button"
      className={isUnread ? "host-row host-row_unread" : "host-row"}
      aria-current={isOpen}
      onClick={onOpen}
    >
      <span className="host-row-sender">
        {from?.name || from?.email}
        {messages.length > 1 && <small>{messages.length}</small>}
      </span>
      <span className="host-row-time">{newest?.time?.split(",")[0]}</span>
      <span className="host-row-subject" dir="auto">
        {subject}
      </span>
      <span className="host-row-line" dir="auto">
        {newest?.firstline}
      </span>
    </button>
  );
}
