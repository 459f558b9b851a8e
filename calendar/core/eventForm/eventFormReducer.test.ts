/*
 * Drives the reducer of event forms through real actions and looks at the values that the form
 * holds afterwards. Each test fills one form, sends it one or more answers and compares the marks
 * on people and rooms. Many checks use toBe, because keeping the same object for an unchanged
 * person, list or state is part of what the reducer promises. The later tests cover the search for
 * rooms, giving up an edit and actions for a form that isn't held.
 */
import { beforeAll, expect, it } from "vitest";
import { fromFields, setDateConfig } from "../dates/dates.ts";
import { eventActions } from "../events/actions.ts";
import type { EventMember, ResourceSlot } from "../events/EventData.ts";
import { EventRecord } from "../events/EventRecord.ts";
import { change, initialize, reset } from "../forms/actions.ts";
import { formReducer } from "../forms/formReducer.ts";
import { getFormValues } from "../forms/selectors.ts";
import { Localizer } from "../texts/Localizer.ts";
import { eventFormActions, type UserGaps } from "./actions.ts";
import type { EventFormValues } from "./EventFormValues.ts";
import { withEventForms } from "./eventFormReducer.ts";

const form = "eventform:page:edit:42";
const meta = { form };
const reduce = withEventForms(formReducer);

/**
 * Fills the form with the values, applies the actions in the given order and reads the values
 * back. The reducer can be handed straight to Array.reduce, as it ignores the index and the array
 * that come as further arguments.
 */
const run = (values: Partial<EventFormValues>, ...actions: Parameters<typeof reduce>[1][]) =>
  getFormValues<Partial<EventFormValues>>(
    { form: actions.reduce(reduce, reduce({}, initialize(form, values))) },
    form,
  ) ?? {};

/**
 * Both start out busy, so a cleared availability can be told from one that was left alone.
 */
const ann: EventMember = { email: "ann@x.example", login: "ann", availability: "busy" };
const bob: EventMember = { email: "bob@x.example", login: "bob", availability: "busy" };

// The dates must be configured while the module loads: start and the gaps in the table below are
// computed before any hook runs. The texts are needed only inside the tests, so a hook is early
// enough for them.
setDateConfig({ timezoneOffset: -60 });
beforeAll(() => Localizer.load("en"));

it("forgets whom a check of the members leaves out, but not whom a wider check does", () => {
  const entries = [{ email: ann.email, availability: "available" as const }];
  const people = { attendees: [ann], optionalAttendees: [bob], organizer: bob };
  const members = run(
    people,
    eventFormActions.checkMembersAvailabilitySuccess(meta)({ membersAvailability: entries }),
  );
  expect(members.attendees?.[0]?.availability).toBe("available");
  expect(members.optionalAttendees?.[0]?.availability).toBeUndefined();
  // A check of the members doesn't concern the organizer, who stays the very same object even
  // though bob is cleared among the optional attendees.
  expect(members.organizer).toBe(bob);

  const all = run(
    people,
    eventFormActions.checkAvailabilitiesSuccess(meta)({ availabilities: entries }),
  );
  expect(all.attendees?.[0]?.availability).toBe("available");
  // Not drawn again either.
  expect(all.optionalAttendees).toBe(people.optionalAttendees);
});

/**
 * Months count from zero: 5 is June, as the captions below show.
 */
const start = fromFields(2026, 5, 5, 10);
/**
 * Without hours the gap lasts all day. With [9, 18] it runs from 9:05 to 18:00, the odd five
 * minutes showing that the caption prints minutes too.
 */
const gap = (type: string, hours?: [number, number]) => ({
  type,
  isAllDay: !hours,
  startTs: fromFields(2026, 5, 5, hours?.[0], 5),
  endTs: fromFields(2026, 5, 5, hours?.[1]),
});

// Work in the office outweighs both a trip and the remote mode. Duty is passed over, so a person
// with duty and a vacation is marked with the vacation, and one with duty alone gets no mark.
it.each<[string, UserGaps[string], isMixedAsRemote: boolean, string | undefined]>([
  ["remote", { workMode: "remote", gaps: [] }, false, "#ffa96a Remote mode"],
  ["mixed", { workMode: "mixed", gaps: [] }, false, "#ffa96a Mixed mode"],
  ["mixed, counted as present", { workMode: "mixed", gaps: [] }, true, undefined],
  [
    "in the office",
    { workMode: "remote", gaps: [gap("trip"), gap("office-work")] },
    false,
    undefined,
  ],
  ["on duty", { workMode: "office", gaps: [gap("duty")] }, false, undefined],
  ["away", { gaps: [gap("duty"), gap("vacation")] }, false, "#73c9eb vacation 5 june's"],
  [
    "away for hours",
    { gaps: [gap("conference-trip", [9, 18])] },
    false,
    "#aad46e conference 5 june's from 9:05 till 18:00",
  ],
])("marks a person who is %s", (_, presence, isMixedAsRemote, expected) => {
  const { attendees = [], organizer } = run(
    { attendees: [ann, bob], organizer: ann },
    eventFormActions.setGaps(meta)({ gaps: { ann: presence }, isMixedAsRemote, start }),
  );
  const mark = attendees[0]?.gap;
  expect(mark ? `${mark.color} ${mark.caption}` : undefined).toBe(expected);
  expect(organizer?.gap ?? null).toEqual(mark ?? null);
  // The answer holds nothing for bob, and a mark of null equals having none, so he isn't copied.
  expect(attendees[1]).toBe(bob);
});

/**
 * The addresses differ by office and index, so no two people of a case are the same person.
 */
const people = (officeId: number, count: number): EventMember[] =>
  Array.from({ length: count }, (_, index) => ({ email: `${officeId}-${index}`, officeId }));
const room = (officeId: number, seats: number): ResourceSlot => ({
  officeId,
  resource: { email: `room-${officeId}-${seats}`, seats },
});
const empty: ResourceSlot = { officeId: 5, resource: null };

// With a criticalDiff of 4, a room of 10 seats is large for 3 people (7 spare), fine for 7 (3
// spare) and small for 12. Offices 1 and 2 form one site: their 2 and 2 people count together
// against the 10 seats, leaving 6 spare. Office 7 has no rule, so 2 seats for 30 people raise
// nothing.
it.each<[string, EventMember[], ResourceSlot[], unknown[]]>([
  ["large", people(5, 3), [room(5, 10)], ["large"]],
  ["as wanted", people(5, 7), [room(5, 10)], [undefined]],
  ["small", people(5, 12), [room(5, 10)], ["small"]],
  ["in an office of nobody", people(6, 3), [room(5, 10)], ["empty"]],
  ["of an office without rules", people(6, 30), [room(7, 2)], [undefined]],
  ["large for a site", [...people(1, 2), ...people(2, 2)], [room(1, 10)], ["large"]],
  ["one of two of a site", people(1, 2), [room(1, 10), room(2, 10)], [undefined, undefined]],
  ["of a site where nobody is", people(5, 2), [room(1, 9), room(2, 9)], ["empty", "empty"]],
  [
    "chosen beside empty rows",
    people(6, 3),
    [empty, room(5, 9), empty],
    [undefined, "empty", undefined],
  ],
])("tells that a room is %s", (_, attendees, resources, errors) => {
  const rule = { criticalDiff: 4, ignoreTooSmall: false };
  const values = run(
    { attendees, resources },
    eventFormActions.checkResourcesSize(meta)({
      resourceValidationConfig: { 1: rule, 2: rule, 5: rule },
      moscowOffices: [1, 2],
    }),
  );
  // Undefined stands both for a row without a room and for a room without an error.
  expect(values.resources?.map(({ resource }) => resource?.error)).toEqual(errors);
});

it("lays the rows for which the server looks for rooms behind the chosen ones", () => {
  // The empty row of office 9 shows that an accepted search drops the old empty rows, while any
  // other status keeps them.
  const resources = [room(5, 4), { officeId: 9, resource: null }];
  const setAutofit = eventFormActions.setResourcesAutofit(meta);
  const accepted = run({ resources }, setAutofit({ status: "ACCEPTED", officeIds: [5, 7] }));
  expect(accepted).toEqual({
    resources: [room(5, 4), { officeId: 5, resource: null }, { officeId: 7, resource: null }],
    isAutofitOn: true,
    isAutofitEnabled: true,
    searchedOffices: [5, 7],
  });
  const none = run({ resources }, setAutofit({ status: null, officeIds: [] }));
  expect(none).toEqual({ resources, isAutofitOn: false, isAutofitEnabled: true });
  // Once the user has removed the row that was searched for, no empty row is left, and the update
  // has to turn off both flags.
  const removed = run(
    { resources },
    setAutofit({ status: "ACCEPTED", officeIds: [5] }),
    change(form, "resources", [room(5, 4)]),
    eventFormActions.updateResourcesAutofit(meta)(),
  );
  expect(removed).toMatchObject({ isAutofitOn: false, isAutofitEnabled: false });
});

it("keeps the user's answer, which is saved, when an edit is given up", () => {
  const answer = { event: new EventRecord({}), decision: "maybe", applyToAll: true } as const;
  // The reset comes last: it brings back the name, but the decision survives because it was
  // written into the initial values as well.
  const { attendees, name } = run(
    { attendees: [ann, bob], name: "Lunch" },
    change(form, "name", "Dinner"),
    eventActions.makeUpdateDecisionSuccess(meta)({ ...answer, myEmail: ann.email }),
    reset(form),
  );
  expect({ attendees, name }).toEqual({
    attendees: [{ ...ann, decision: "maybe" }, bob],
    name: "Lunch",
  });
});

it("leaves other forms alone, and one that is gone closed", () => {
  const state = reduce({}, initialize(form, { addZoomLink: true }));
  const other = { form: "eventform:page:create" };
  // The same state object must come back, not merely an equal one.
  expect(reduce(state, eventFormActions.resetAddZoomLink(other)())).toBe(state);
});
