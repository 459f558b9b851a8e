/*
 * Checks how a record of the thread is translated for the viewer: which body is taken, what absent
 * values become, and how recipients are counted.
 */
import { expect, test } from "vitest";
import type { ThreadMessage } from "../types.ts";
import { getMessageData } from "./messageData.ts";

const ann = { name: "Ann", email: "ann@example.com", avatar: { monogram: "A", color: "a1b2c3" } };
const nameless = { email: "list@example.com" };

const message: ThreadMessage = {
  mid: "7",
  body: "<p onclick='x'>raw</p>",
  timestamp: 1,
  time: "Yesterday",
  read: false,
  isDeleted: true,
  labels: [{ lid: "1", name: "Work", color: "f00" }],
  fields: { from: [ann], to: [ann, nameless], cc: [ann], hidden: [] },
  typeMask: 4,
};
// A property defined this way isn't enumerable, so spreading `message`, as the last test does,
// leaves it out. It must be read from the record itself.
Object.defineProperty(message, "bodyProcessed", { get: () => "<p>prepared</p>" });

test("the viewer gets the thread's record in its own terms", () => {
  const data = getMessageData(message, true);
  expect(data).toMatchObject({
    mid: "7",
    body: "<p>prepared</p>",
    shouldDarkenMessage: true,
    isDeleted: true,
    isNew: true,
    labels: null,
    lang: "ru",
    date: { full: "Yesterday", short: "Yesterday" },
    spamFlags: [],
    typeMask: 4,
  });
  // Two in `to` and one in `cc` make three: Ann stands in both lists and is counted twice.
  expect(data.fields.recipientsCount).toBe(3);
  // A contact without name and avatar gets empty strings, not `undefined`.
  expect(data.fields.to.map(({ name, monogram }) => [name, monogram])).toEqual([
    ["Ann", "A"],
    ["", ""],
  ]);
});

test("a read message is not new, and its spam flags are kept", () => {
  const data = getMessageData({ ...message, read: true, spamFlags: [3] }, false);
  expect([data.isNew, data.spamFlags]).toEqual([false, [3]]);
});
