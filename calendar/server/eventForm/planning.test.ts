/*
 * Checks what an open form plans when its time, people or rooms change: which requests go out,
 * which times and office rows are offered, and when the automatic booking of rooms is on or
 * available. `openMeeting` opens the form in the corporate build, and the last test uses
 * `openForm` directly to show that nothing is planned elsewhere. Answers are held back or made to
 * fail where the order of events matters, and `settle` lets the planned work run before the
 * results are compared.
 */
import { expect, it } from "vitest";
import { writeMember } from "../../../host/calendar/models/writeEvent.ts";
import { openForm, setDuringTest } from "../../../host/calendar/openForm.ts";
import { BERLIN, HAMBURG, LISBON, rooms } from "../../../host/calendar/sample/offices.ts";
import { findPerson } from "../../../host/calendar/sample/people.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { DAY, format, HOUR } from "../../core/dates/dates.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { isEventFormChanged } from "../../core/eventForm/isEventFormChanged.ts";
import { draftActions } from "../../core/events/actions.ts";
import type { EventMember } from "../../core/events/EventData.ts";
import { initialize } from "../../core/forms/actions.ts";
import { Environment } from "../../core/runtime/environment.ts";

const getPerson = (login: string): EventMember => writeMember(findPerson(login)?.email ?? login);
const berliner = getPerson("jana.vogel");
const hamburger = getPerson("britta.hansen");
const lisboner = getPerson("beatriz.moura");
/** He works in Lisbon's office, but at home. */
const remote = getPerson("duarte.reis");
const [heron = null] = rooms;

/**
 * The given features are spread last, so a test can also override the one set here.
 */
const openMeeting = (values: Partial<EventFormValues>, features = {}) =>
  openForm(values, { isCorp: true, features: { forceSpaceship: true, ...features } });

const getOffices = ({ resources }: EventFormValues) => resources.map(({ officeId }) => officeId);

it("asks once for a time of which both ends have moved, and offers others", async () => {
  const { settle, server, set, getSent, getValues } = await openMeeting({
    attendees: [berliner, remote],
  });
  // Opening the form plans work of its own. It has to be over before the log is emptied, or its
  // requests would be counted below.
  await settle();
  expect(getValues().attendees.map(({ gap }) => gap?.type)).toEqual([undefined, "remote-work"]);
  server.log.length = 0;
  // Start and end change one after the other, and each change plans work. The offers must be empty
  // right after the first, without waiting for an answer, and one request of each kind must carry
  // the final time.
  set({ start: SAMPLE_NOW + 4 * HOUR });
  expect(getValues().suggestedIntervals).toEqual([]);
  set({ end: SAMPLE_NOW + 5 * HOUR });
  await settle();
  // Four hours after the sample's now is 13:30, so now is 9:30. The meeting lasts an hour, and so
  // do both offers.
  const time = { from: "2026-06-10T13:30:00", to: "2026-06-10T14:30:00" };
  expect(getSent("get-users-gaps")).toEqual([expect.objectContaining(time)]);
  expect(getSent("suggest-meeting-times")).toEqual([
    expect.objectContaining({ eventStart: time.from, eventEnd: time.to }),
  ]);
  const offered = getValues().suggestedIntervals?.map(({ start, end }) => [
    format(start, "H:mm"),
    end - start,
  ]);
  expect(offered).toEqual([
    ["14:00", HOUR],
    ["14:30", HOUR],
  ]);
});

it("offers whole days that end on their last day", async () => {
  const { settle, getValues } = await openMeeting({
    isAllDay: true,
    end: SAMPLE_NOW,
    organizer: getPerson("maya@okafor.example"),
    attendees: [getPerson("jonas@lind.example")],
  });
  await settle();
  const days = getValues().suggestedIntervals?.map((each) =>
    [each.start, each.end].map((time) => format(time, "D H:mm")),
  );
  // Start and end show the same midnight: the end names the last day itself, not the midnight
  // after it.
  expect(days?.[0]).toEqual(["11 0:00", "11 0:00"]);
});

it("finishes what a newer change interrupts", async () => {
  const { settle, set, hold, getValues } = await openMeeting({ attendees: [hamburger] });
  await settle();
  // The time change needs this answer for its office rows. Of the later changes,
  // `considerOptionalAttendees` plans new suggestions and `name` plans nothing, so neither would
  // ask for the rows again: the interrupted step must still finish, and Hamburg appears once the
  // answer is released.
  const release = hold("get-users-rooms-necessity");
  set({ start: SAMPLE_NOW + HOUR, end: SAMPLE_NOW + 2 * HOUR });
  await settle();
  set({ considerOptionalAttendees: true, name: "Tea" });
  await settle();
  expect(getOffices(getValues())).toEqual([]);
  await release();
  expect(getOffices(getValues())).toEqual([HAMBURG]);
});

it("adds no rows on phones, where they would open a list over the form", async () => {
  // The people and the change of time are the same as in the test above, where a Hamburg row is
  // added; the touch setting makes the difference.
  setDuringTest(Environment, { isTouch: true });
  const { settle, set, getValues } = await openMeeting({ attendees: [hamburger] });
  set({ start: SAMPLE_NOW + HOUR, end: SAMPLE_NOW + 2 * HOUR });
  await settle();
  expect(getValues().resources).toEqual([]);
});

it("adds rows for new people's offices, beside the room chosen meanwhile", async () => {
  const attendees = [berliner];
  const { form, dispatch, settle, set, hold, getValues } = await openMeeting({ attendees });
  // While the answer is held, the user picks a room in a Lisbon row. That row must survive and
  // serve for the new member from Lisbon. The old member and the one working at home bring no row,
  // which leaves Hamburg to be added.
  const release = hold("get-users-rooms-necessity");
  set({ attendees: [berliner, hamburger, remote, lisboner] });
  dispatch(eventFormActions.addOfficesForNewMembers({ form })({ oldMembers: attendees }));
  await settle();
  const chosen = { officeId: LISBON, resource: heron };
  set({ resources: [chosen] });
  await release();
  expect(getValues().resources).toMatchObject([chosen, { officeId: HAMBURG, resource: null }]);
});

it.each([
  ["no rows for people of an event who were only loaded", 1, []],
  ["rows for those whom the address of a new event names", null, [HAMBURG]],
])("adds %s", async (_, id, offices) => {
  const { form, dispatch, settle, set, getValues } = await openMeeting({
    id,
    attendees: [berliner],
  });
  const attendees = [berliner, hamburger];
  // The new attendee is put into the values and then into the initial ones as well, so he doesn't
  // count as a change by the user. With an id he was merely loaded and gets no row; in a new event
  // he still needs one.
  set({ attendees });
  dispatch(initialize(form, { ...getValues(), attendees }, { keepDirty: true }));
  dispatch(eventFormActions.addOfficesForNewMembers({ form })({ oldMembers: [berliner] }));
  await settle();
  expect(getOffices(getValues())).toEqual(offices);
});

it("leaves it to the user whether rooms are booked by themselves", async () => {
  const empty = { officeId: BERLIN, resource: null };
  const { form, dispatch, settle, set, getValues, getInitial } = await openMeeting(
    { resources: [empty] },
    { autofit: true },
  );
  await settle();
  // A new event has no search on the server, so the switch starts as off, but the empty row makes
  // it available.
  expect(getValues()).toMatchObject({ isAutofitOn: false, isAutofitEnabled: true });
  set({ isAutofitOn: true });
  // The new name arrives because the user hasn't touched that field, while his decision about the
  // switch outlives the new start of the form.
  dispatch(initialize(form, { ...getInitial(), name: "Tea" }, { keepDirty: true }));
  await settle();
  expect(getValues()).toMatchObject({ name: "Tea", isAutofitOn: true });
  // With a room in the one row there is nothing left to look for: the switch goes off and can't be
  // used until the row is empty again.
  const resources = [{ officeId: BERLIN, resource: heron }];
  set({ resources });
  expect(getValues()).toMatchObject({ isAutofitOn: false, isAutofitEnabled: false });
  set({ resources: [empty] });
  expect(getValues()).toMatchObject({ isAutofitEnabled: true });
  // One that was looked up for the form.
  dispatch(initialize(form, { ...getInitial(), resources }, { keepDirty: true }));
  // This room came with the initial values and not through a change of the field, so the switch
  // has to be updated when the form is initialized.
  expect(getValues()).toMatchObject({ isAutofitEnabled: false });
});

it("shows the search for the rooms of a series, though its form bears a changed day's id", async () => {
  const externalId = "series";
  const meeting = await openMeeting({ id: 77, externalId }, { autofit: true });
  const { form, dispatch, server, settle, hold, getValues, getInitial } = meeting;
  // Nothing is decided about the switch in these values, so initializing the form with them makes
  // it ask the server again.
  const initial = getInitial();
  await settle();
  // The first question is for the day, 77, and its answer waits. Then the draft makes 1001 the
  // shown event, and the second question is for that one.
  const releaseDay = hold("get-event-resources-booking");
  dispatch(initialize(form, initial));
  await settle();
  server.calendar.bookings.set(1001, [HAMBURG]);
  dispatch(draftActions.createDraft({ id: 1001, externalId }));
  dispatch(initialize(form, initial));
  await settle();
  // The day's own answer comes too late.
  await releaseDay();
  // The late answer belongs to 77, which is no longer shown, so it is dropped and the Hamburg row
  // of the series stays.
  expect(getOffices(getValues())).toEqual([HAMBURG]);
  expect(getValues().isAutofitOn).toBe(true);
});

it("doesn't take it for an end of the server's search for rooms that nothing is known of it", async () => {
  const values = { id: 1, resources: [{ officeId: BERLIN, resource: null }] };
  const { form, dispatch, server, settle, set, getValues, getInitial } = await openMeeting(values, {
    autofit: true,
  });
  const initial = getInitial();
  await settle();
  // After a failed question the switch becomes available, but whether it is on stays undefined.
  server.disturb("get-event-resources-booking", { error: { name: "unknown" } });
  dispatch(initialize(form, initial));
  await settle();
  expect(getValues()).toMatchObject({ isAutofitEnabled: true });
  // Even a chosen room doesn't turn undefined into off here, unlike in a new event, where the
  // state was known.
  set({ resources: [{ officeId: BERLIN, resource: heron }] });
  expect(getValues().isAutofitOn).toBeUndefined();
});

it("finds the other one's chat, which is no change of the event", async () => {
  const { settle, getValues, getInitial } = await openMeeting({ id: 1, attendees: [berliner] });
  await settle();
  // The account is written into the form's values after its start, and the comparison with the
  // initial ones must still find the event unchanged.
  expect(getValues().oneToOneWithCurrentUserOpponentTelegramAccount).toBe("jana_vogel");
  expect(isEventFormChanged(getInitial(), getValues())).toBe(false);
});

it("plans nothing outside the corporate build", async () => {
  const { settle, set, getSent } = await openForm({ attendees: [berliner, hamburger] });
  // In the corporate build a new start alone would plan all three of the steps whose requests are
  // looked for below.
  set({ start: SAMPLE_NOW + DAY, end: SAMPLE_NOW + DAY + HOUR });
  await settle();
  expect(getSent("get-users-gaps")).toEqual([]);
  expect(getSent("get-users-rooms-necessity")).toEqual([]);
  expect(getSent("suggest-meeting-times")).toEqual([]);
});
