/*
 * Checks what a filled form becomes when it is saved, when it counts as changed, and which offices
 * get a room booked by themselves. Each case states only the values that matter to it, and
 * makeValues fills in the rest of a complete form. The payload cases compare a current form with
 * an initial one, since the right to edit depends on both. The cases of change always start from
 * the same default form.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { parse, setDateConfig } from "../dates/dates.ts";
import type { EventFormValues } from "./EventFormValues.ts";
import { prepareEventValuesForServer } from "./eventPayload.ts";
import { isEventFormChanged } from "./isEventFormChanged.ts";
import { getRepetitionFormValues } from "./repetitionFormValues.ts";
import { getOfficesToStartBooking } from "./rooms.ts";

// makeValues parses its times, so it has to be called inside the tests: the it.each tables are
// built before this hook has run.
beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: -180 }));

const [anna, boris] = [{ email: "anna@x", login: "anna" }, { email: "boris@x" }];
const red = { officeId: 1, resource: { email: "red@x", name: "Red" } };
const emptySlot = { officeId: 2, resource: null };

/**
 * A plain event of one hour that doesn't repeat, with anna as both organizer and attendee and a
 * row for a room still unchosen. The given values replace whole fields, so a list passed here
 * isn't joined with the default one.
 */
function makeValues(values: Partial<EventFormValues> = {}): EventFormValues {
  const start = parse("2026-04-06T10:00:00");
  return {
    name: "Lunch",
    description: "",
    descriptionHtml: "",
    location: "",
    locationHtml: "",
    start,
    end: parse("2026-04-06T11:00:00"),
    isAllDay: false,
    repeat: false,
    repetition: getRepetitionFormValues(start, null),
    attendees: [anna, boris],
    optionalAttendees: [],
    subscribers: [],
    organizer: anna,
    resources: [emptySlot],
    resourcesFilter: {},
    notifications: [],
    organizerLetToEditAnyMeeting: false,
    originalParticipantsCanEdit: false,
    participantsCanEdit: true,
    participantsCanInvite: true,
    othersCanView: true,
    availability: "busy",
    layerId: 5,
    ignoreUsersEvents: false,
    considerOptionalAttendees: false,
    shouldCheckAvailability: true,
    addParlocamLink: false,
    addZoomLink: false,
    parlocamAllowExternal: true,
    ...values,
  };
}

describe("what is sent", () => {
  // changeOrganizer is on by default here, though prepareEventValuesForServer itself takes a
  // missing one as false.
  const prepare = (
    values: Partial<EventFormValues>,
    initial: Partial<EventFormValues> = {},
    changeOrganizer = true,
  ) => prepareEventValuesForServer(makeValues(values), makeValues(initial), { changeOrganizer });

  it("names people and rooms by their addresses", () => {
    // The empty slot adds no address, and the address of the chosen room comes after those of the
    // people.
    const payload = prepare({ resources: [emptySlot, red], optionalAttendees: [boris] });
    expect(payload).toMatchObject({
      attendees: ["anna@x", "boris@x", "red@x"],
      optionalAttendees: ["boris@x"],
    });
    expect(Object.keys(payload)).not.toContain("resources");
  });

  it("changes the organizer only while no room is booked in his name", () => {
    expect(prepare({})).toMatchObject({ organizer: "anna@x" });
    // Either reason is enough to move the address into meta: a chosen room, or a caller that
    // doesn't ask for the change.
    for (const payload of [prepare({ resources: [red] }), prepare({}, {}, false)]) {
      expect(payload).toMatchObject({ meta: { organizer: "anna@x" } });
      expect(payload).not.toHaveProperty("organizer");
    }
    const nobody = prepare({ organizer: null });
    expect(nobody).not.toHaveProperty("organizer");
    expect(nobody).not.toHaveProperty("meta");
  });

  it("ends an all-day event at the midnight after its last day, and repeats it from its first", () => {
    // Noon of April 30 goes back to its midnight. The end, May 1 at 00:00, counts as a day of the
    // event, so it moves on to May 2. April 30, 2026 is the fifth and last Thursday of its month,
    // which is why the rule comes out with monthlyLastweek true although the form holds false.
    const time = { start: parse("2026-04-30T12:00:00"), end: parse("2026-05-01T00:00:00") };
    const repetition = {
      ...getRepetitionFormValues(time.start, null),
      type: "monthly",
      monthly: { eachDay: 1, eachWeekDay: 1, monthlyLastweek: false, every: "everyNthWeekDay" },
    } as const;
    expect(prepare({ ...time, isAllDay: true, repeat: true, repetition })).toMatchObject({
      start: parse("2026-04-30"),
      end: parse("2026-05-02"),
      repetition: { type: "monthly-day-weekno", monthlyLastweek: true },
    });
    // The form keeps a filled repetition while repeat is off, and it must not be sent then.
    expect(prepare({ repetition })).not.toHaveProperty("repetition");
  });

  it("leaves the event's own right when the organizer allows all in general", () => {
    const initial = { organizerLetToEditAnyMeeting: true };
    // With the same organizer the value sent is originalParticipantsCanEdit, false here; with
    // another one it is participantsCanEdit, true here.
    expect(prepare({}, initial).participantsCanEdit).toBe(false);
    expect(prepare({ organizer: boris }, initial).participantsCanEdit).toBe(true);
  });
});

describe("a form", () => {
  // People are compared by sorted addresses, so neither their order nor an added availability
  // matters. The other values are left out of the comparison, and an empty slot has no address to
  // compare.
  it.each<[string, Partial<EventFormValues>]>([
    ["other order of people", { attendees: [boris, anna] }],
    ["what the server found out", { attendees: [anna, { ...boris, availability: "busy" }] }],
    ["a search for rooms", { resourcesFilter: { 1: "red" }, isAutofitOn: true }],
    ["a chat account", { oneToOneWithCurrentUserOpponentTelegramAccount: "boris" }],
    ["an empty row of rooms", { resources: [] }],
  ])("is unchanged with %s", (_, changes) => {
    expect(isEventFormChanged(makeValues(), makeValues(changes))).toBe(false);
  });

  it.each<[string, Partial<EventFormValues>]>([
    ["a reminder more", { notifications: [{ channel: "email", offset: "-15m" }] }],
    ["a room", { resources: [red] }],
    ["another organizer", { organizer: boris }],
    ["no organizer", { organizer: null }],
    ["other times", { end: 0 }],
  ])("is changed with %s", (_, changes) => {
    expect(isEventFormChanged(makeValues(), makeValues(changes))).toBe(true);
  });
});

it("books rooms by itself only in the offices that still want one", () => {
  // Office 1 has its room already, so only office 2 is left.
  expect(getOfficesToStartBooking([red, emptySlot], true)).toEqual([2]);
  expect(getOfficesToStartBooking([red, emptySlot], false)).toEqual([]);
});
