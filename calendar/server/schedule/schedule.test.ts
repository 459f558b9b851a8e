/*
 * Runs the schedule's sagas together with those for events in a store, against a server whose
 * answers the tests can hold back, delay or break. `openSchedule` brings the list to its first
 * loaded window and then empties the logs, so that a test sees only what it causes itself. The
 * tests dispatch actions or change the address, wait until an action's type turns up, and then
 * compare the window, the requests and the notices. The expected dates rest on 10 June 2026 as
 * today and on a step of seven days.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { toDateText } from "../../core/dates/dates.ts";
import { eventActions } from "../../core/events/actions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { Session } from "../../core/runtime/session.ts";
import { scheduleActions } from "../../core/schedule/actions.ts";
import { eventsSaga } from "../events/eventsSaga.ts";
import { scheduleSaga } from "./scheduleSaga.ts";

async function openSchedule(path = "/schedule") {
  const opened = await openStore(path, [eventsSaga, scheduleSaga]);
  const { actions, dispatch, getState, getTypes } = opened;
  const hears = (type: string) => vi.waitFor(() => expect(getTypes()).toContain(type));
  dispatch(scheduleActions.init());
  await hears("Schedule/UPDATE_RANGE_DONE");
  // Both logs are emptied in place, since `opened` hands the same arrays on to the test. With the
  // first load's actions left in, a later wait for "Schedule/UPDATE_RANGE_DONE" would be over at
  // once.
  opened.server.log.length = 0;
  actions.length = 0;
  return {
    ...opened,
    hears,
    getWindow() {
      const { start, end } = getState().schedule.range;
      return `${toDateText(start)} ${toDateText(end)}`;
    },
  };
}

/**
 * The window without a date in the address: 10 June less seven days is 3 June, and fourteen days
 * on from there is 17 June.
 */
const around = "2026-06-03 2026-06-17";

it("opens two weeks around the address's day, and grows by a week at either end", async () => {
  const { dispatch, getSent, getWindow, hears } = await openSchedule();
  expect(getWindow()).toBe(around);
  dispatch(scheduleActions.extendRange());
  await hears("Schedule/EXTEND_RANGE_UP_DONE");
  await hears("Schedule/EXTEND_RANGE_DOWN_DONE");
  expect(getWindow()).toBe("2026-05-27 2026-06-24");
  // Only the missing week at each end is asked for, not the whole window again. The upper one
  // comes first, as the saga starts that end first.
  expect(getSent("get-events")).toEqual([
    expect.objectContaining({ from: "2026-05-27", to: "2026-06-03" }),
    expect.objectContaining({ from: "2026-06-17", to: "2026-06-24" }),
  ]);
});

it("keeps the window of a jump when an older extension comes late", async () => {
  const { dispatch, getWindow, hears, server } = await openSchedule();
  // Holds back the extension's answer while the jump's own load gets through. When it is released,
  // the start is 13 July and no longer 3 June, so the extension ends without moving the window.
  const release = server.hold("get-events");
  dispatch(scheduleActions.extendRangeUp());
  appHistory.push("/schedule?show_date=2026-07-20");
  await hears("Schedule/UPDATE_RANGE_SUCCESS");
  release();
  await hears("Schedule/EXTEND_RANGE_UP_DONE");
  expect(getWindow()).toBe("2026-07-13 2026-07-27");
});

it("doesn't show days as free that didn't come, and asks for them again", async () => {
  const { dispatch, getState, getWindow, hears, server, actions } = await openSchedule();
  server.disturb("get-events", { error: { name: "broken" } });
  dispatch(scheduleActions.extendRangeDown());
  await hears("Schedule/EXTEND_RANGE_DOWN_DONE");
  expect(getWindow()).toBe(around);
  expect(getState().schedule.range.isBottomLoading).toBe(false);
  expect(getState().notifications.map(({ message }) => message)).toEqual(["Couldn't load events."]);
  // The failed try has left its own DONE action in the log: without this the next wait would be
  // met by it, before the second answer is there.
  actions.length = 0;
  dispatch(scheduleActions.extendRangeDown());
  await hears("Schedule/EXTEND_RANGE_DOWN_DONE");
  expect(getWindow()).toBe("2026-06-03 2026-06-24");
});

it("shows the days that came at one end though those at the other didn't", async () => {
  const { dispatch, getWindow, hears, server } = await openSchedule();
  server.disturb("get-events", { error: { name: "broken" } });
  // The disturbances are used up in the order of the requests: the upper end gets the error, the
  // lower one a late answer. So the failure is known while the other end still loads, and must not
  // stop it.
  server.disturb("get-events", { wait: 50 });
  dispatch(scheduleActions.extendRange());
  await hears("Schedule/EXTEND_RANGE_DOWN_DONE");
  expect(getWindow()).toBe("2026-06-03 2026-06-24");
});

it("says once that the days at both ends didn't come", async () => {
  const { dispatch, getState, hears, server } = await openSchedule();
  server.disturb("get-events", { error: { name: "broken" } });
  server.disturb("get-events", { error: { name: "broken" } });
  dispatch(scheduleActions.extendRange());
  await hears("Notifications/SHOW");
  expect(getState().schedule.range).toMatchObject({ isTopLoading: false, isBottomLoading: false });
  expect(getState().notifications).toHaveLength(1);
});

it("follows the address with one load, but not where the list itself has written it", async () => {
  // Of the user's own days nothing is held then.
  const { getSent, getState, getWindow, hears } = await openSchedule("/schedule/amira.nasser");
  // Marked as written by the list, this change leaves the show date at 10 June. The push after it
  // is unmarked: now the day is outside the window and the list is empty too, yet both reasons
  // together lead to one load.
  appHistory.replace({ search: "?show_date=2026-08-20", schedule: true });
  expect(toDateText(getState().schedule.showDate)).toBe("2026-06-10");
  appHistory.push("/schedule?show_date=2026-08-20");
  await hears("Schedule/UPDATE_RANGE_DONE");
  expect(getWindow()).toBe("2026-08-13 2026-08-27");
  expect(getSent("get-events")).toHaveLength(1);
});

it("drops the user's own name from the address", async () => {
  const { getState, getWindow } = await openSchedule("/schedule/nora.lind?show_date=2026-09-01");
  // The date goes with the name, so the window lies around today and not around 1 September.
  expect(getState().router.location).toMatchObject({ pathname: "/schedule", search: "" });
  expect(getWindow()).toBe(around);
});

it("keeps a colleague's name in the address where the page knows no address of the user", async () => {
  const { email } = Session;
  // A colleague named in the address has no email here either. Were two missing emails taken as
  // equal, the colleague would pass for the user and the name would be dropped.
  Object.assign(Session, { email: undefined });
  onTestFinished(() => void Object.assign(Session, { email }));
  const { getState } = await openSchedule("/schedule/amira.nasser");
  expect(getState().router.location.pathname).toBe("/schedule/amira.nasser");
});

it("reads a colleague's meeting in whole when it is chosen, unless it has no name", async () => {
  const { dispatch, findEvents, getSent, getState, hears } =
    await openSchedule("/schedule/amira.nasser");
  const intervals = [...getState().events.byUuid.values()];
  const named = intervals.find(({ name }) => name);
  const unnamed = intervals.find(({ name }) => !name);
  if (!named || !unnamed) {
    throw new Error("The sample has neither.");
  }
  // The unnamed one goes first: by the time the named one's answer is there, a request for it
  // would have shown up in the server's log as a second "get-event".
  dispatch(eventActions.setActiveEvent(unnamed));
  dispatch(eventActions.setActiveEvent(named));
  await hears("EventPage/GET_EVENT_SUCCESS");
  expect(getSent("get-event")).toHaveLength(1);
  const [whole] = findEvents(named.name).filter(({ uuid }) => uuid === named.uuid);
  expect(whole).toMatchObject({ isInterval: false, ownerId: "amira.nasser" });
  // It is read, not edited.
  expect(getState().eventDraft).toBeNull();
});
