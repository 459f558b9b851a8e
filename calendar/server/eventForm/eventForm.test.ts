/*
 * Runs the form's sagas and reducers against a sample server and checks what the form holds
 * afterwards. The first tests delay answers with `hold` or `disturb` to let changes overtake them.
 * The later ones follow the defaults of a calendar, rows for rooms, and reminders that switch
 * between hours and whole days. Many check the initial values too, since a default that the form
 * takes by itself must not look like the user's change.
 */
import { expect, it } from "vitest";
import { writeMember } from "../../../host/calendar/models/writeEvent.ts";
import { openForm } from "../../../host/calendar/openForm.ts";
import { FAMILY, OWN, RUNNING } from "../../../host/calendar/sample/layers.ts";
import { BERLIN, LISBON, rooms, type SampleRoom } from "../../../host/calendar/sample/offices.ts";
import { findPerson } from "../../../host/calendar/sample/people.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { DAY, HOUR } from "../../core/dates/dates.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { EventFormId } from "../../core/eventForm/EventFormId.ts";
import { getDefaultNotification } from "../../core/eventForm/notificationOffset.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import type { EventMember, EventNotification } from "../../core/events/EventData.ts";
import { change, initialize } from "../../core/forms/actions.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { rehydrated } from "../../core/persistence/rehydrated.ts";
import { appHistory } from "../../core/router/appHistory.ts";

const getPerson = (login: string): EventMember => writeMember(findPerson(login)?.email ?? login);
/** She is at the stand-up then, as is the first room. */
const busy = getPerson("jana.vogel");
const free = getPerson("mats.berg");
const [heron, kingfisher] = rooms as [SampleRoom, SampleRoom];
/**
 * A chosen room without a mark, so a test can tell whether an answer has reached it.
 */
const resources = [{ officeId: BERLIN, resource: heron }];
const standUp = { start: SAMPLE_NOW + HOUR, end: SAMPLE_NOW + 2 * HOUR };
const evening = { start: SAMPLE_NOW + 9 * HOUR, end: SAMPLE_NOW + 10 * HOUR };

it("shows nobody as free by an answer for another time", async () => {
  const { form, dispatch, getValues, set, hold, getSent, settle } = await openForm({
    ...evening,
    attendees: [busy],
    organizer: free,
    resources,
  });
  // Keeps back the answer about the evening until the form has moved to the stand-up.
  const release = hold("get-availabilities");
  dispatch(eventFormActions.checkMembersAvailability({ form })());
  set(standUp);
  await settle();
  const getMarks = () => {
    const {
      attendees,
      organizer,
      resources: [row],
    } = getValues();
    return [...attendees, organizer, row?.resource].map((each) => each?.availability);
  };
  // The newer check gets its answer while the first is still held.
  expect(getMarks()).toEqual(["busy", "available", "busy"]);
  await release();
  // The late answer was about the evening and must not replace these marks.
  expect(getMarks()).toEqual(["busy", "available", "busy"]);
  // One check of everybody for two changes.
  expect(getSent("get-availabilities").slice(1)).toHaveLength(1);
});

it("shows no room as free for a series by an answer for one event", async () => {
  const values = { ...evening, id: 1001, repeat: true, resources };
  const { form, dispatch, getValues, hold } = await openForm(values);
  // The question goes out for one event; the address then makes the form mean the series.
  const release = hold("get-availabilities");
  dispatch(eventFormActions.checkResourcesAvailability({ form })());
  appHistory.push("/event/1001?applyToFuture=1");
  await release();
  // The row is as it was given, with no availability on it.
  expect(getValues().resources).toEqual(resources);
});

it("answers for everybody who is added in quick succession", async () => {
  const { form, dispatch, getValues, settle } = await openForm({
    ...standUp,
    attendees: [busy, free],
  });
  // Two searches with no wait between them. If the second check replaced the first, the first
  // guest would stay without a mark.
  for (const { email } of getValues().attendees) {
    dispatch(
      eventFormActions.findUsers({ form })({ loginOrEmails: email, shouldCheckAvailability: true }),
    );
  }
  await settle();
  expect(getValues().attendees.map(({ availability }) => availability)).toEqual([
    "busy",
    "available",
  ]);
});

it("holds the rooms that were wanted last, and none once the form is closed", async () => {
  const { dispatch, server, getSent, settle } = await openForm();
  // The emails of each request that was really sent, in order.
  const getEmails = () => getSent("do-reserve-resources").map((params) => Object(params).emails);
  const reserve = (...emails: string[]) =>
    dispatch(eventFormActions.reserveResources({ ...evening, reservationId: 7, emails }));
  const { reservations, clock } = server.calendar;
  const day = { start: clock.now, end: clock.now + DAY };
  // Looks at what the server holds under id 7, not at what the page has asked for.
  const getHeld = () =>
    [heron, kingfisher].filter(({ email }) =>
      reservations.find(email, day, "another page").some(({ id }) => id === 7),
    );
  // Slows the first request down, so that the two after it have to wait.
  server.disturb("do-reserve-resources", { wait: 20 });
  reserve(heron.email);
  reserve(heron.email, kingfisher.email);
  reserve(kingfisher.email);
  await settle();
  expect(getHeld()).toEqual([kingfisher]);
  // The second wish was replaced by the third while it waited, so it never went out.
  expect(getEmails()).not.toContainEqual([heron.email, kingfisher.email]);

  server.disturb("do-reserve-resources", { wait: 20 });
  reserve(heron.email);
  // The cancellation overtakes the slow reservation, which then takes the room again. Another
  // cancellation has to follow it.
  dispatch(eventFormActions.cancelResourcesReservation({ reservationId: 7 }));
  await settle();
  expect(getHeld()).toEqual([]);
  // Now the reservation is through before the form closes, and no request is left waiting.
  reserve(heron.email);
  await settle();
  dispatch(eventFormActions.cancelResourcesReservation({ reservationId: 7 }));
  await settle();
  expect(getHeld()).toEqual([]);
});

it("gives a new event what its calendar has by default, until the user has decided", async () => {
  const { dispatch, set, getValues, getInitial, server } = await openForm({ layerId: OWN });
  dispatch(layersActions.getLayersSuccess({ layers: server.calendar.layers }));
  const notifications: EventNotification[] = [{ channel: "display", offset: "-5m" }];
  const defaults = { notifications, isEventsClosedByDefault: true };
  // The form is in another calendar, so these defaults must not touch it yet.
  dispatch(layersActions.updateLayerSuccess(FAMILY, defaults));
  expect(getValues()).toMatchObject({ notifications: [], othersCanView: true });
  // An address has it as text.
  set({ layerId: String(FAMILY) });
  expect(getValues()).toMatchObject({ notifications, othersCanView: false });
  // The initial values follow, so taking the defaults doesn't count as an edit.
  expect(getInitial()).toMatchObject({ notifications, othersCanView: false });

  // The user empties the reminders himself. From here on the calendar no longer decides about
  // them.
  set({ notifications: [] });
  dispatch(
    layersActions.updateLayerSuccess(FAMILY, { ...defaults, isEventsClosedByDefault: false }),
  );
  // Each field is judged alone: the emptied reminders stay, while the visibility, which he hasn't
  // touched, follows the calendar.
  expect(getValues()).toMatchObject({ notifications: [], othersCanView: true });
});

it("leaves a calendar that is deleted meanwhile", async () => {
  const { dispatch, set, getValues, getInitial, server } = await openForm({ layerId: FAMILY });
  const { layers } = server.calendar;
  // The calendar can vanish in two ways: here a fresh list comes without it, and below its
  // deletion is reported.
  dispatch(layersActions.getLayersSuccess({ layers: layers.filter(({ id }) => id !== FAMILY) }));
  // Both move to the user's own calendar, or the form would look changed or point to nothing.
  expect([getValues().layerId, getInitial().layerId]).toEqual([OWN, OWN]);

  set({ layerId: RUNNING });
  dispatch(layersActions.deleteLayerSuccess(RUNNING));
  expect([getValues().layerId, getInitial().layerId]).toEqual([OWN, OWN]);
});

it("keeps the copy of a private event private in another calendar", async () => {
  const { dispatch, set, getValues, server } = await openForm({ othersCanView: false });
  // The address carries the choice, and it has to outlast the change of calendar below.
  appHistory.push("/event?othersCanView=0");
  dispatch(layersActions.getLayersSuccess({ layers: server.calendar.layers }));
  set({ layerId: FAMILY });
  expect(getValues().othersCanView).toBe(false);
});

it("gives a whole day the calendar's reminders at the usual time, and their own with its hours", async () => {
  const { form, dispatch, set, getValues, server } = await openForm({
    notifications: [{ channel: "display", offset: "-15m" }],
  });
  set({ isAllDay: true });
  const getOffsets = () => getValues().notifications.map(({ offset }) => offset);
  dispatch(layersActions.getLayersSuccess({ layers: server.calendar.layers }));
  // Whole days count from midnight, with 9:00 as the usual time. So -5m and -30m both become 540m
  // and, being mails, merge into one; -1440m becomes -1440 + 540 = -900m, which is 9:00 the day
  // before.
  const own = ["-5m", "-1440m", "-30m"];
  const notifications = own.map((offset) => ({ channel: "email" as const, offset }));
  dispatch(layersActions.updateLayerSuccess(FAMILY, { notifications }));
  set({ layerId: FAMILY });
  const opened = getValues();
  // One mail a day.
  expect(getOffsets()).toEqual(["540m", "-900m"]);
  // All three come back, also the two that had merged.
  set({ isAllDay: false });
  expect(getOffsets()).toEqual(own);

  // Starts the form anew with its whole-day values. The offsets for hours must still be found from
  // them.
  dispatch(initialize(form, opened));
  set({ isAllDay: false });
  expect(getOffsets()).toEqual(own);
  set({ isAllDay: true });
  expect(getOffsets()).toEqual(["540m", "-900m"]);
  // The mail at 540m is removed and the hours come back in one step. The two reminders behind it
  // go with it, and only -1440m is left.
  set({ notifications: opened.notifications.slice(1), isAllDay: false });
  expect(getOffsets()).toEqual(["-1440m"]);
});

const desk = rooms.find(({ name }) => name.startsWith("Desk"));
/**
 * Null stands for no office or no room, as in an empty row.
 */
const deskRow = { officeId: desk?.officeId ?? null, resource: desk ?? null };

it("lets a desk stand alone, and adds rows where people are", async () => {
  const { form, dispatch, getValues, set } = await openForm({
    attendees: [getPerson("beatriz.moura")],
    resources,
  });
  dispatch(eventFormActions.addResource({ form })());
  // The guest's office is Lisbon, and Berlin has a row already, so the new row is for Lisbon and
  // still empty.
  expect(getValues().resources).toEqual([resources[0], { officeId: LISBON, resource: null }]);
  set({ resources: [...resources, deskRow] });
  // Choosing the desk drops the room that stood beside it.
  expect(getValues().resources).toEqual([deskRow]);
});

it("gives reminders the times of whole days, and back the ones they had", async () => {
  const notifications: EventNotification[] = [
    { channel: "email", offset: "-5m" },
    { channel: "display", offset: "-30m" },
  ];
  const { set, getValues } = await openForm({ notifications });
  const getOffsets = () => getValues().notifications.map(({ offset }) => offset);
  set({ isAllDay: false });
  expect(getOffsets()).toEqual(["-5m", "-30m"]);
  set({ isAllDay: true });
  // Both turn into 9:00 but stay two, since one is a mail and the other is shown on screen.
  expect(getOffsets()).toEqual(["540m", "540m"]);
  const [, second] = getValues().notifications;
  // The user moves the mail to 10:00, which is 600m, and leaves the other alone.
  set({ notifications: [{ channel: "email", offset: "600m" }, ...(second ? [second] : [])] });
  set({ isAllDay: false });
  // The change was made to the whole-day time only, so the hours get their old offsets.
  expect(getOffsets()).toEqual(["-5m", "-30m"]);
  // A desk is taken for the whole day.
  set({ resources: [deskRow] });
  // The desk brings the whole-day times back, including the 10:00 chosen above.
  expect(getOffsets()).toEqual(["600m", "540m"]);
  set({ resources: [] });
  expect(getOffsets()).toEqual(["-5m", "-30m"]);
  // Removing a reminder and switching in one step must not revive the removed one: -30m alone
  // gives one 540m.
  set({ notifications: notifications.slice(1), isAllDay: true });
  expect(getOffsets()).toEqual(["540m"]);
});

it("turns the reminders for a desk that the address names, but none that were brought back", async () => {
  const notifications: EventNotification[] = [{ channel: "email", offset: "-5m" }];
  const { form, dispatch, getState, getValues, getInitial, set } = await openForm({
    notifications,
  });
  const keepDirty = true;
  // Here the desk comes through the initial values, not through a change by the user.
  dispatch(initialize(form, { ...getInitial(), resources: [deskRow] }, { keepDirty }));
  const turned = [{ channel: "email", offset: "540m" }];
  // Turned in both places, so the form doesn't look edited just after it has opened.
  expect([getValues(), getInitial()]).toMatchObject([
    { notifications: turned },
    { notifications: turned },
  ]);
  // The reminder from before the desk is still known and returns.
  set({ resources: [] });
  expect(getValues().notifications).toEqual(notifications);

  const { VIEWS, MODES } = EventFormId;
  const other = EventFormId.fromParams(VIEWS.POPUP, MODES.CREATE).toString();
  // 11:00, which differs from the usual 9:00, so an unwanted conversion would show.
  const chosen = [{ channel: "email" as const, offset: "660m" }];
  const values = { ...getInitial(), notifications: chosen, resources: [deskRow] };
  // These values come back from storage with the desk already in them. Their reminders are the
  // user's choice for the whole day and must stay as they are.
  dispatch(rehydrated({ form: { [other]: { initial: values, values } } }));
  dispatch(initialize(other, values, { keepDirty }));
  const getOthers = () => getFormValuesSelector(other)(getState())?.notifications;
  expect(getOthers()).toEqual(chosen);
  dispatch(change(other, "resources", []));
  // No offset for hours was kept with the restored form, so the default reminder takes its place.
  expect(getOthers()).toEqual([getDefaultNotification()]);
});
