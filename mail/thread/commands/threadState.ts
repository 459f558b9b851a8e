/*
 * Makes the state changes for adding, replacing, altering and removing messages, and for the marks
 * of loading attachments. Each exported maker keeps its arguments and returns a function that
 * reads the state only when it runs, so changes can be applied one after another. Lists and
 * records are copied before they are altered; each record that enters or changes gets a prepared
 * body of its own or shares the held one.
 */
import type { ThreadMessage, ThreadState } from "../types.ts";
import { extendRecord, sharePreparedBody, withPreparedBody } from "./messageRecord.ts";

/** Computes what a command changes from the state that all earlier commands have left. */
export type Change<Field extends keyof ThreadState> = (
  state: Readonly<ThreadState>,
) => Pick<ThreadState, Field>;

/** The place of the first record whose field equals the value, or -1. */
export function getIndexByValue<Item, Field extends keyof Item>(
  items: readonly Item[],
  field: Field,
  value: Item[Field],
): number {
  return items.findIndex((item) => item[field] === value);
}

/** Message i goes to position i of the list that the earlier ones have left. */
export function insertMessages(
  given: readonly ThreadMessage[],
  indices: readonly number[],
): Change<"messages" | "loader"> {
  return (state) => {
    const messages = state.messages.slice();
    given.forEach((message, place) => {
      // With A, B in the state, X and Y given and the indices 0 and 2, X makes it X, A, B and Y
      // then X, A, Y, B. A message without an index goes to the end.
      messages.splice(indices[place] ?? messages.length, 0, withPreparedBody({ ...message }));
    });
    return { messages, loader: false };
  };
}

export function addMessages(
  given: readonly ThreadMessage[],
  useSort: boolean,
): Change<"messages" | "loader"> {
  return (state) => {
    const added = given.map((message) => withPreparedBody({ ...message }));
    const messages = [...state.messages, ...added];
    if (useSort) {
      // The whole list is sorted, newest first. Sorting is stable, so an added message comes after
      // held ones of the same timestamp.
      messages.sort((one, other) => other.timestamp - one.timestamp);
    }
    return { messages, loader: false };
  };
}

export function updateMessages(
  given: readonly ThreadMessage[],
  useCollapsed: boolean,
): Change<"messages"> {
  return (state) => {
    const messages = state.messages.slice();
    for (const message of given) {
      const index = getIndexByValue(messages, "mid", message.mid);
      const held = messages[index];
      // An unknown mid gives index -1 and no held record: this change skips it and adds nothing.
      if (held) {
        messages[index] = replaceRecord(held, message, useCollapsed);
      }
    }
    return { messages };
  };
}

/** Only the body and what hangs on it outlive a record that comes without them. */
function replaceRecord(
  held: ThreadMessage,
  given: ThreadMessage,
  useCollapsed: boolean,
): ThreadMessage {
  const record = { ...given };
  if (!useCollapsed && !("isCollapsed" in given)) {
    record.isCollapsed = held.isCollapsed;
  }
  // A different body needs its own preparation. An equal one falls through and shares the work
  // already done.
  if ("body" in given && given.body !== held.body) {
    return withPreparedBody(record);
  }
  if ("body" in held) {
    record.body = held.body;
  }
  // This overrides even a value that the given record brings, since the body is still the held
  // one.
  record.isInteractive = held.isInteractive;
  return sharePreparedBody(held, record);
}

/** Changes one message by what the function makes of it; nothing made, nothing changed. */
export function changeMessage(
  mid: string,
  toChanges: (message: ThreadMessage) => Partial<ThreadMessage> | undefined,
): Change<"messages"> {
  return ({ messages }) => {
    const index = getIndexByValue(messages, "mid", mid);
    // For an unknown mid this is undefined, and the list goes back as the same array.
    const held = messages[index];
    const changes = held && toChanges(held);
    if (!changes) {
      return { messages };
    }
    const changed = messages.slice();
    changed[index] = extendRecord(held, changes);
    return { messages: changed };
  };
}

export function markRead(mids: readonly string[], read: boolean): Change<"messages"> {
  return ({ messages }) => ({
    messages: messages.map((message) =>
      mids.includes(message.mid) ? extendRecord(message, { read }) : message,
    ),
  });
}

/**
 * The ids leave loadingMids together with the messages, or they would stay marked as loading.
 */
export function removeMessages(mids: readonly string[]): Change<"messages" | "loadingMids"> {
  return ({ messages, loadingMids }) => ({
    messages: messages.filter(({ mid }) => !mids.includes(mid)),
    loadingMids: loadingMids.filter((mid) => !mids.includes(mid)),
  });
}

export function toggleAttachesLoading(
  mids: readonly string[],
  enabled: boolean,
): Change<"loadingMids"> {
  return ({ messages, loadingMids }) => {
    if (!enabled) {
      return { loadingMids: loadingMids.filter((mid) => !mids.includes(mid)) };
    }
    // Only ids of messages in the list are added, in the list's order and not twice: with messages
    // a, b, c and b loading, asking for c, a, b gives b, a, c.
    const added = messages
      .map(({ mid }) => mid)
      .filter((mid) => mids.includes(mid) && !loadingMids.includes(mid));
    return { loadingMids: [...loadingMids, ...added] };
  };
}
