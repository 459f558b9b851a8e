/*
 * Checks the form selectors against small hand-made states, along with the parsing of form names.
 * Each case builds a new state through `makeState` and reads it with a selector made for `FORM`.
 * Those selectors are partly memoized by form name and so shared between cases, which is why cases
 * differ in their state objects and never change one in place.
 */
import { beforeEach, expect, it } from "vitest";
import { calendar } from "../../../settings.ts";
import { parse, setDateConfig, toLocalText } from "../dates/dates.ts";
import { SettingsRecord } from "../settings/SettingsRecord.ts";
import { EventFormId } from "./EventFormId.ts";
import type { EventFormValues } from "./EventFormValues.ts";
import {
  getAppliesToSeriesSelector,
  getMinutesLeftSelector,
  getOtherParticipantLoginSelector,
  isOneToOneMeetingSelector,
  makeEventFormSelectors,
} from "./selectors.ts";

const FORM = "eventform:page:create";
/**
 * A function, so that the text is parsed inside a test, after `beforeEach` has set the offset.
 */
const start = () => parse("2026-04-06T10:00:00");

beforeEach(() => setDateConfig({ timezoneOffset: -180 }));

/**
 * Unless `initial` is given, the form counts as unchanged since it opened.
 */
function makeState(
  values: Partial<EventFormValues>,
  { search = "", time = 0, initial = values } = {},
) {
  return {
    form: { [FORM]: { initial, values } },
    router: { location: { pathname: "/event", search, hash: "" } },
    datetime: { date: 0, time },
    settings: new SettingsRecord({ login: "me" }),
  };
}

// A form for a new event answers to a missing or empty id, and the edit form to its id as text.
// The sheet name has the usual shape but is still refused.
it.each([
  ["eventform:page:create", true, undefined],
  ["eventform:popup:edit:7", true, "7"],
  ["eventform:sheet:create", false, ""],
  ["layer", false, 0],
])("knows the form %s", (name, isValid, eventId) => {
  const id = EventFormId.fromId(name);
  expect(id.isValid).toBe(isValid);
  expect(id.toString()).toBe(isValid ? name : "");
  expect(id.isFormForEvent(eventId)).toBe(isValid);
  expect(id.isFormForEvent(8)).toBe(false);
});

it("counts the minutes of a meeting that is going on", () => {
  const values = { start: start(), end: start() + 600_000 };
  const countAt = (time: number) => getMinutesLeftSelector(FORM)(makeState(values, { time }));
  // At 539 seconds 61 are left, which round up to 2 minutes. A millisecond before the start or
  // after the end gives 0.
  expect([-1, 0, 539_000, 600_001].map((passed) => countAt(start() + passed))).toEqual([
    0, 10, 2, 0,
  ]);
});

// In order: a new event, a series without and with the query's flag, an event that only now begins
// to repeat, and one that no longer does. The text "0" must count as off, though it is a truthy
// string.
it.each<[Partial<EventFormValues>, Partial<EventFormValues>, string, boolean]>([
  [{ repeat: true }, {}, "", true],
  [{ id: 7, repeat: true }, { repeat: true }, "?applyToFuture=0", false],
  [{ id: 7, repeat: true }, { repeat: true }, "?applyToFuture=1", true],
  [{ id: 7, repeat: true }, { repeat: false }, "", true],
  [{ id: 7, repeat: false }, { repeat: true }, "?applyToFuture=1", false],
])(
  "applies %j after %j with the query %j to the series: %s",
  (values, initial, search, applies) => {
    expect(getAppliesToSeriesSelector(FORM)(makeState(values, { search, initial }))).toBe(applies);
  },
);

it("takes a desk for the whole day, unless it is taken again and again", () => {
  // The settings must list a desk office: the fallback 0 would match none, and no desk would be
  // found.
  const [officeId = 0] = calendar.deskBookingOffices;
  const values = {
    start: start(),
    end: start() + 1,
    attendees: [{ email: "anna@x" }],
    optionalAttendees: [{ email: "boris@x" }],
    resources: [{ officeId, resource: { email: "desk@x" } }],
  };
  const { getEventFormValue, getEventFormValues } = makeEventFormSelectors(FORM);
  const state = makeState({ ...values, repeat: false });
  expect(toLocalText(getEventFormValue(state, "start") ?? 0)).toBe("2026-04-06T00:00:00");
  expect(toLocalText(getEventFormValue(state, "end") ?? 0)).toBe("2026-04-06T23:59:00");
  expect(getEventFormValues(state)).toMatchObject({
    attendees: [],
    optionalAttendees: [],
    availability: "available",
  });
  expect(getEventFormValue(makeState({ ...values, repeat: true }), "attendees")).toHaveLength(1);
});

// The user is "me". There must be exactly two people, organizer included, and the user must be one
// of them: anna with boris gives null.
it.each([
  [["anna"], "me", "anna"],
  [["me"], "anna", "anna"],
  [["anna", "boris"], "me", null],
  [["anna"], "boris", null],
  [[], "me", null],
])("finds the other one of %j with %s", (logins, organizer, other) => {
  const toMember = (login: string) => ({ login, email: `${login}@x` });
  const state = makeState({ attendees: logins.map(toMember), organizer: toMember(organizer) });
  expect(getOtherParticipantLoginSelector(FORM)(state)).toBe(other);
  expect(isOneToOneMeetingSelector(FORM)(state)).toBe(other !== null);
});
