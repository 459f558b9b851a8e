/*
 * Checks where `putRoom` places room "r" of office 5. Cases give the rows as pairs of office and
 * address, null standing for an empty row, and the form field the action should name.
 */
import { expect, it } from "vitest";
import { putRoom } from "./putRoom.ts";

const toSlot = ([officeId, email]: [number, string | null]) => ({
  officeId,
  resource: email === null ? null : { email },
});

it.each<[string, [number, string | null][], string | undefined]>([
  [
    "the empty row of its office",
    [
      [7, null],
      [5, "q"],
      [5, null],
    ],
    "resources[2]",
  ],
  [
    "the place of another room there",
    [
      [7, "s"],
      [5, "q"],
      [5, "p"],
    ],
    "resources[1]",
  ],
  ["a row of its own", [[7, null]], "resources"],
  [
    "no second row",
    [
      [5, null],
      [5, "r"],
    ],
    undefined,
  ],
])("gives a room %s", (_, rows, field) => {
  const slot = { officeId: 5, resource: { email: "r" } };
  const action = putRoom("form", rows.map(toSlot), slot);
  // Without a field, `field &&` yields undefined, which is the result expected for a room already
  // there.
  expect(action).toEqual(
    field && expect.objectContaining({ meta: { form: "form", field }, payload: slot }),
  );
});
