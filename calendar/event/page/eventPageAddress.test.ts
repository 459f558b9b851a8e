/*
 * Checks how the address of the event page is read and what is requested when the loaded draft
 * differs from it. The cases use real address strings and small drafts, with no store or page
 * involved.
 */
import { beforeAll, expect, it } from "vitest";
import { fromFields, setDateConfig } from "../../core/dates/dates.ts";
import { getApplyToFuture, getFurtherRequest, readEventPageAddress } from "./eventPageAddress.ts";

// Fixes the offset before any case runs, so the expected local times don't depend on the machine.
beforeAll(() => setDateConfig({ timezoneOffset: -60 }));

/**
 * The base only lets URL parse a relative address; just the path and the query are passed on.
 */
const read = (address: string) => {
  const { pathname, search } = new URL(address, "https://calendar");
  return readEventPageAddress({ pathname, search });
};

// Zero and text that is no number both count as a new event. An id in the path wins over event_id,
// which is used only when the path has none.
it.each([
  ["/event", Number.NaN],
  ["/event/0", Number.NaN],
  ["/event/abc", Number.NaN],
  ["/event/42?event_id=7", 42],
  ["/event?event_id=42&layerId=7", 42],
])("finds the event of %s", (address, eventId) => {
  // This works for NaN as well, because toBe compares with Object.is.
  expect(read(address).eventId).toBe(eventId);
});

/**
 * The month is counted from zero: 2 is March, matching the 2024-03-05 expected below.
 */
const draft = (id: number, isRecurrence = false, isSeries = false) => ({
  id,
  isRecurrence,
  isSeries,
  instanceStartTs: fromFields(2024, 2, 5, 10),
});

// A flag in the address beats the draft, and one without a value counts as off. Only when it is
// absent does isSeries decide.
it.each([
  ["/event/42?applyToFuture", true, false],
  ["/event/42?applyToFuture=1", false, true],
  ["/event/42", true, true],
  ["/event/42", false, false],
])("edits at %s, with a series: %s, the whole of it: %s", (address, isSeries, expected) => {
  expect(getApplyToFuture(read(address), draft(42, false, isSeries))).toBe(expected);
});

it("ignores a date that is none", () => {
  expect(read("/event/42?event_date=tomorrow").eventDate).toBeUndefined();
});

const OF_SERIES = "/event/10?event_date=2024-03-05T10:00:00&layerId=3&show_date=2024-03-05";

// The new address names event 77, while the query still carries 10 together with the date. The
// layer stays in the query and is dropped from the address.
it("names a changed occurrence in the address, and asks for it with the old one", () => {
  expect(getFurtherRequest(read(OF_SERIES), draft(77, true, true))).toEqual({
    address:
      "/event/77?applyToFuture=1&event_date=2024-03-05T10%3A00%3A00&recurrenceAsOccurrence=1&show_date=2024-03-05",
    query: {
      eventId: 10,
      layerId: "3",
      instanceStartTs: "2024-03-05T10:00:00",
      recurrenceAsOccurrence: false,
    },
  });
  // An explicit 0 sets both flags in the new address to 0, and the action is carried along.
  const toDecline = read(`${OF_SERIES}&applyToFuture=0&action=decline`);
  expect(getFurtherRequest(toDecline, draft(77, true))?.address).toBe(
    "/event/77?action=decline&applyToFuture=0&event_date=2024-03-05T10%3A00%3A00&recurrenceAsOccurrence=0&show_date=2024-03-05",
  );
});

// In the last case the ids differ, yet nothing more is asked: once an occurrence is wanted as any
// other one, only a draft that is still a changed occurrence is wrong.
it.each([
  ["the event of the address", "/event/10", draft(10), false],
  ["another one", "/event/10", draft(11), true],
  ["a changed occurrence, unasked", "/event/77?recurrenceAsOccurrence=1", draft(77, true), true],
  ["the series in its place", "/event/77?recurrenceAsOccurrence=1", draft(10), false],
])("has an answer with %s", (_, address, event, isWrong) => {
  expect(getFurtherRequest(read(address), event) !== undefined).toBe(isWrong);
});
