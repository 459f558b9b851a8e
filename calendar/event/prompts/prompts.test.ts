/*
 * Pins down the decisions behind the form's prompts without drawing the form: when a change
 * concerns the guests alone, which room refuses a series, where a series is cut, and which
 * addresses leave the form. The cases share a few people, one room and one initial form, over
 * which each guest case lays only the fields it changes.
 */
import { expect, it } from "vitest";
import { makeFormValues } from "../../../host/calendar/makeFormValues.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { DAY, HOUR, startOf, toLocalText } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { leavesForm } from "./leavesForm.ts";
import { getRepetitionLimit } from "./repetitionLimit.ts";
import { areOnlyGuestsChanged, findUnrepeatableRoom } from "./submitChecks.ts";

const ann = { email: "ann@example.com" };
const bob = { email: "bob@example.com" };
const eve = { email: "eve@example.com" };
/**
 * The flag repetitionUnacceptable is what findUnrepeatableRoom looks for; the email is what ties
 * the room to an overlap error.
 */
const room = { email: "heron@example.com", name: "Heron", repetitionUnacceptable: true };
/**
 * Two guests, so that one can go and the list still isn't empty.
 */
const initial = makeFormValues({ attendees: [ann, bob] });

// The third column is the expected answer. An emptied list gives false because both sides need a
// guest, and another order gives false because the emails are sorted before they are compared.
it.each<[string, Partial<EventFormValues>, boolean]>([
  ["one more guest", { attendees: [ann, bob, eve] }, true],
  ["a guest less", { attendees: [bob] }, true],
  ["no guest left", { attendees: [] }, false],
  ["another order", { attendees: [bob, ann] }, false],
  ["a title, too", { attendees: [ann], name: "Lunch" }, false],
  ["a room, too", { attendees: [ann], resources: [{ officeId: 1, resource: room }] }, false],
  ["another organizer, too", { attendees: [ann], organizer: eve }, false],
])("knows whether only the guests are others: %s", (_, changes, expected) => {
  expect(areOnlyGuestsChanged(initial, { ...initial, ...changes })).toBe(expected);
});

it("finds a room that takes no series, for series alone", () => {
  // The empty first row shows that a place without a chosen room is skipped and the search goes
  // on.
  const resources = [
    { officeId: 1, resource: null },
    { officeId: 1, resource: room },
  ];
  expect(findUnrepeatableRoom({ repeat: true, resources })).toBe(room);
  expect(findUnrepeatableRoom({ repeat: false, resources })).toBeUndefined();
});

it("proposes to end a series on the day before its room is taken", () => {
  const resources = [{ officeId: 1, resource: room }];
  // Builds the error as the server's text form of the time, with the room known by its email
  // alone; only the overlap and the error's name vary.
  const getLimit = (overlapStart: number, name = "busy-overlap") =>
    getRepetitionLimit(
      { name, instanceStart: toLocalText(overlapStart), resourceEmail: room.email },
      { start: SAMPLE_NOW, resources },
    );
  // A week after the start leaves enough room: the last day is the start of the overlap's day less
  // one day.
  const overlapStart = SAMPLE_NOW + 7 * DAY;
  expect(getLimit(overlapStart)).toEqual({
    roomName: "Heron",
    overlapStart,
    lastDay: startOf(overlapStart, "day") - DAY,
  });
  // Exactly one day after the start is still accepted, as the bound is inclusive; an hour less is
  // too early for a series.
  expect(getLimit(SAMPLE_NOW + DAY)).toBeDefined();
  expect(getLimit(SAMPLE_NOW + DAY - HOUR)).toBeUndefined();
  // The same times under another error name propose nothing.
  expect(getLimit(overlapStart, "event-modified")).toBeUndefined();
});

// Path, event id and recurrenceAsOccurrence count; sidebar and applyToFuture don't. In the last
// row moreParams alone doesn't keep the form, as no values are carried over here.
it.each([
  ["/event/77", "/week", true],
  ["/event/77", "/event/77?sidebar=todo", false],
  ["/event/77?applyToFuture=0", "/event/77?applyToFuture=1", false],
  ["/event/77", "/event/77?recurrenceAsOccurrence=1", true],
  ["/event/77", "/event/77?recurrenceAsOccurrence=0", false],
  ["/event", "/event?event_id=77", true],
  ["/week/create", "/event?moreParams=1", true],
])("knows whether the form of %s goes at %s: %s", (from, to, expected) => {
  const toLocation = (address: string) => {
    // The base is there only because URL can't parse a bare path; it isn't part of the result.
    const { pathname, search, hash } = new URL(address, "https://calendar");
    return { pathname, search, hash };
  };
  expect(leavesForm(toLocation(from), toLocation(to))).toBe(expected);
});
