/*
 * Checks the small helpers of the event form with plain values, without drawing anything. The
 * English texts are loaded first, because the sentences about offices are compared word for word.
 */
import { beforeAll, expect, it } from "vitest";
import { Localizer } from "../../core/texts/Localizer.ts";
import { containsEmail } from "./containsEmail.ts";
import { filterSuggestedResources } from "./filterSuggestedResources.ts";
import { getSearchingResourceText } from "./getSearchingResourceText.ts";
import { isEmailAddress } from "./isEmailAddress.ts";

beforeAll(() => Localizer.load("en"));

it("offers no room twice, and none that is free for a part of the series only", () => {
  const suggestions = [
    { email: "taken@rooms" },
    { email: "free@rooms" },
    { email: "soon@rooms", dueDate: "2026-06-01" },
  ];
  // This room is already chosen, so each of the offers below lacks it.
  const resources = [{ officeId: 1, resource: { email: "taken@rooms" } }];
  const offer = (applyToFuture: boolean, canEdit: boolean) =>
    filterSuggestedResources(suggestions, { applyToFuture, canEdit, resources }).map(
      ({ email }) => email,
    );
  // Only this pair of flags, a whole series without the right to edit, drops the room with a due
  // date.
  expect(offer(true, false)).toEqual(["free@rooms"]);
  expect(offer(false, false)).toEqual(["free@rooms", "soon@rooms"]);
  expect(offer(true, true)).toEqual(["free@rooms", "soon@rooms"]);
});

it("knows somebody by an address in capitals, too", () => {
  // The capitals are in the address looked for, the small letters in the list.
  expect(containsEmail("Ann@X.org", [{ email: "bob@x.org" }, { email: "ann@x.org" }])).toBe(true);
  expect(containsEmail("eve@x.org", [{ email: "ann@x.org" }])).toBe(false);
});

it.each([
  [[], ""],
  [["A"], "Looking for a meeting room in A"],
  [["A", "B"], "Looking for a meeting rooms in A and B"],
  [["A", "B", "C"], "Looking for a meeting rooms in A, B and C"],
])("names the offices %j", (names, text) => {
  expect(getSearchingResourceText(names)).toBe(text);
});

// The domain needs a dot inside it, and separators, brackets or a second address spoil the whole
// text.
it.each([
  ["ann.lee+work@mail.example.com", true],
  ["анна@почта.рф", true],
  ["ann", false],
  ["ann@localhost", false],
  ["ann@example.com,", false],
  ["Ann <ann@example.com>", false],
  ["ann@example.com bob@example.com", false],
  ["ann@example..com", false],
])("takes %s for an address: %s", (text, isAddress) => {
  expect(isEmailAddress(text)).toBe(isAddress);
});
