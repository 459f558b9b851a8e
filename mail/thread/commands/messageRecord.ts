import { prepareBody } from "../markup/prepareBody.ts";
import type { ThreadMessage } from "../types.ts";

/**
 * Gives the record its prepared body. Cleaning is slow, so it waits until something reads the
 * result, and copies made by spreading the record do without it.
 */
export function withPreparedBody(record: ThreadMessage, markup = record.body): ThreadMessage {
  let prepared: string | undefined;
  return Object.defineProperty(record, "bodyProcessed", {
    configurable: true,
    enumerable: false,
    get: () => {
      prepared ??= prepareBody(markup, record.mid);
      return prepared;
    },
  });
}

/** Hands on what the held record has prepared, or will prepare. */
export function sharePreparedBody(held: ThreadMessage, record: ThreadMessage): ThreadMessage {
  const prepared = Object.getOwnPropertyDescriptor(held, "bodyProcessed");
  return prepared ? Object.defineProperty(record, "bodyProcessed", prepared) : record;
}

/** A changed copy; no record that cards have seen changes itself. */
export function extendRecord(held: ThreadMessage, changes: Partial<ThreadMessage>): ThreadMessage {
  const record = { ...held, ...changes };
  if ("bodyProcessed" in changes) {
    return withPreparedBody(record, changes.bodyProcessed);
  }
  return "body" in changes ? withPreparedBody(record) : sharePreparedBody(held, record);
}
