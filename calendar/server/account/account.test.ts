/*
 * Drives the account sagas through a real store against a sample server that tests can slow down,
 * hold back or make fail. Each test opens the store with just the saga it needs, dispatches
 * actions, and then looks at the state, the requests sent or the address. Timing matters in most
 * of them: they check what happens when answers come late, out of order or not at all.
 */
import { delay } from "es-toolkit";
import { afterEach, expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { people } from "../../../host/calendar/sample/people.ts";
import { sampleZone } from "../../../host/calendar/sampleConfig.ts";
import { avatarsActions } from "../../core/avatars/actions.ts";
import { getWeekStart } from "../../core/dates/dates.ts";
import { draftActions } from "../../core/events/actions.ts";
import { gridActions } from "../../core/grid/actions.ts";
import { holidaysActions } from "../../core/holidays/actions.ts";
import { memberCardActions, roomCardActions } from "../../core/people/actions.ts";
import { PersistOptions } from "../../core/persistence/PersistOptions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { queryParams } from "../../core/router/queryParams.ts";
import { Session } from "../../core/runtime/session.ts";
import { type SettingsUpdate, settingsActions } from "../../core/settings/actions.ts";
import { appStatusActions } from "../../core/status/actions.ts";
import { authSaga } from "./authSaga.ts";
import { avatarsSaga } from "./avatarsSaga.ts";
import { holidaysSaga } from "./holidaysSaga.ts";
import { memberCardSaga } from "./memberCardSaga.ts";
import { roomCardSaga } from "./roomCardSaga.ts";
import { settingsSaga } from "./settingsSaga.ts";

// Fake clocks and replaced globals would otherwise leak into the tests that follow.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Opens the month view with only the settings saga running, and adds two helpers to what the store
 * gives.
 */
async function openSettings() {
  const opened = await openStore("/month", [settingsSaga]);
  return {
    ...opened,
    /** Settles as a form hears of it. */
    save: (update: SettingsUpdate) =>
      new Promise<void>((resolveForm, rejectForm) =>
        opened.dispatch(settingsActions.updateSettings({ ...update, resolveForm, rejectForm })),
      ),
    getNotices: () => opened.getState().notifications.map(({ message }) => message),
  };
}

it("takes back a refused setting alone, and only if it wasn't changed once more", async () => {
  const { save, getState, getNotices, server } = await openSettings();
  // Strikes the first request only; the second save below goes through.
  server.disturb("do-update-user-settings", { error: { name: "down" }, wait: 20 });
  const options = { optimisticUpdate: true, notify: true };
  // Not awaited, so that the second save starts while this one is still on its way.
  const refused = save({ values: { showWeekends: false, dayStartHour: 6 }, options });
  // The new value shows at once, before the server has answered.
  expect(getState().settings.showWeekends).toBe(false);
  await save({ values: { showTodosInGrid: false, dayStartHour: 10 }, options });
  await expect(refused).rejects.toMatchObject({ name: "down" });
  // Only `showWeekends` returns to its old value. `dayStartHour` went from 6 to 10 in the
  // meantime, and undoing the first save must not touch the 10.
  expect(getState().settings).toMatchObject({
    showWeekends: true,
    showTodosInGrid: false,
    dayStartHour: 10,
  });
  expect(getState().grid.currentView).toBe("month");
  // Each save gives one notice of its own, the refused as well as the accepted.
  expect(getNotices()).toEqual([expect.stringContaining("went wrong"), "Changes saved."]);
});

it("leaves the server with the last choice, though the first one comes late", async () => {
  const { save, getState, server } = await openSettings();
  // The answer to the first save takes 20 ms, long enough for the second choice to be made before
  // it arrives.
  server.disturb("do-update-user-settings", { wait: 20 });
  const options = { optimisticUpdate: true };
  await Promise.all(
    [false, true].map((showWeekends) => save({ values: { showWeekends }, options })),
  );
  // Screen and server are checked apart, since a late first request could leave them with
  // different values.
  expect(getState().settings.showWeekends).toBe(true);
  expect(server.calendar.settings.showWeekends).toBe(true);
});

it("sends the next choice at once when the page is hidden, and again after late answers", async () => {
  const { save, getSent, server } = await openSettings();
  // Two holds, one for each of the next two requests; each returned function lets its own answer
  // out.
  const answerFirst = server.hold("do-update-user-settings");
  const answerEarly = server.hold("do-update-user-settings");
  const [first, second] = [{ showWeekends: false }, { showWeekends: true }];
  const saves = [first, second].map((values) => save({ values }));
  // Normally the second choice would wait for the first answer. A page being hidden may not live
  // that long, so both requests are expected right away.
  window.dispatchEvent(new Event("visibilitychange"));
  await vi.waitFor(() => expect(getSent("do-update-user-settings")).toEqual([first, second]));
  answerFirst();
  await saves[0];
  // Gives waiting work a turn, so that a request sent too early would be counted here.
  await delay(0);
  expect(getSent("do-update-user-settings")).toHaveLength(2);
  answerEarly();
  await saves[1];
  // With two requests under way at once the server may have handled them in either order, so the
  // last choice is sent a final time after both answers.
  expect(getSent("do-update-user-settings")).toEqual([first, second, second]);
});

it("saves nothing without a network, and says so", async () => {
  const { save, dispatch, getState, getNotices } = await openSettings();
  // The getter is made to answer true just for the refused save, and is restored before the
  // checks.
  const keepsData = vi.spyOn(PersistOptions, "allowPersistData", "get").mockReturnValue(true);
  dispatch(appStatusActions.changeNetworkStatus({ offline: true }));
  const refused = save({ values: { dayStartHour: 6 }, options: { notify: true } });
  // The form is turned down without an error object; the reason is told by the notice instead.
  await expect(refused).rejects.toBe(undefined);
  keepsData.mockRestore();
  expect(getState().settings.dayStartHour).not.toBe(6);
  expect(getNotices()).toEqual([expect.stringContaining("No internet")]);
});

it("has the new first day of the week before screens and reducers hear of it", async () => {
  const { save, subscribe, getState } = await openSettings();
  const seen: unknown[] = [];
  // Records at each change of the store what the settings say beside what the date helpers use.
  subscribe(() => seen.push([getState().settings.weekStartDay, getWeekStart()]));
  await save({ values: { weekStartDay: 0 } });
  expect(seen).toContainEqual([0, 0]);
  // Such a pair would mean that subscribers saw the new setting while dates were still counted
  // from Monday.
  expect(seen).not.toContainEqual([0, 1]);
});

// 09:30 in the zone used before is 08:30 UTC, and an event with an hour must keep that moment. A
// whole day keeps its written date, as it belongs to no zone.
it.each([
  ["an hour", false, Date.UTC(2026, 5, 11, 8, 30)],
  ["a whole day", true, "2026-06-11T09:30:00"],
])("starts anew in a new time zone, with the half-written event (%s)", async (...row) => {
  const [, isAllDay, date] = row;
  // The reload comes after a delay, which the test steps through to the millisecond.
  vi.useFakeTimers();
  const reload = vi.fn();
  Object.assign(window.location, { reload });
  const { save, dispatch } = await openSettings();
  // Saving the zone already in use is no change, so even a full second later nothing reloads.
  await save({ values: { tz: sampleZone.timezoneId } });
  await vi.advanceTimersByTimeAsync(1000);
  expect(reload).not.toHaveBeenCalled();
  await save({ values: { tz: "Asia/Tokyo" } });
  // The panel of the settings closes.
  const instanceStartTs = "2026-06-11T09:30:00";
  appHistory.push(`/event/7?event_date=${instanceStartTs}`);
  dispatch(draftActions.createDraft({ id: 7, isAllDay, instanceStartTs }));
  // One millisecond short of the 500 after which the page starts anew.
  await vi.advanceTimersByTimeAsync(499);
  expect(reload).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(reload).toHaveBeenCalledTimes(1);
  // The address carries the draft over the reload: the date is rewritten to the expected form, and
  // a flag tells that a form is to be restored.
  expect(queryParams.getAll()).toEqual({ event_date: String(date), persistForm: "1" });
});

it("looks after the login of whoever comes back, and names him in every address", async () => {
  // A plain event target whose `hidden` can be switched at will. It has to be in place before the
  // store opens, so that the saga listens to it.
  const page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal("document", page);
  const { dispatch, getSent, server } = await openStore("/week?show_date=2026-06-10", [authSaga]);
  // The user's id is added to the address as soon as the saga starts, behind the parameters
  // already there.
  expect(appHistory.location.search).toBe(`?show_date=2026-06-10&uid=${Session.uid}`);
  const show = (isShown: boolean) => {
    page.hidden = !isShown;
    page.dispatchEvent(new Event("visibilitychange"));
  };
  // The first check of the login fails; the second round of the loop shows that the saga has
  // survived it.
  server.disturb("get-user-status", { error: { name: "down" } });
  for (const count of [1, 2]) {
    show(false);
    show(true);
    await vi.waitFor(() => expect(getSent("get-user-status")).toHaveLength(count));
  }
  // Without a network, coming back to the page must not ask, so the count below stays at 2.
  dispatch(appStatusActions.changeNetworkStatus({ offline: true }));
  show(false);
  show(true);
  appHistory.push("/day");
  // A new address without parameters gets the id as well.
  expect(appHistory.location.search).toBe(`?uid=${Session.uid}`);
  expect(getSent("get-user-status")).toHaveLength(2);
});

it("leaves the login alone in other sites' frames, whose address first names no view", async () => {
  const page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal("document", page);
  const { getSent } = await openStore("/embed", [authSaga]);
  // The frame opens on an address without a view and is then moved on to one; neither step may set
  // off a check.
  appHistory.replace("/embed/week");
  page.dispatchEvent(new Event("visibilitychange"));
  // Lets everything already queued run first, since a count of zero proves nothing before that.
  await new Promise((resolve) => setTimeout(resolve));
  expect(getSent("get-user-status")).toHaveLength(0);
});

it("asks for the holidays of the last of several quick requests", async () => {
  vi.useFakeTimers();
  const { dispatch, getSent, getState } = await openStore("/week", [holidaysSaga]);
  // The requests follow each other by 150 ms, too soon for any but the last to be sent.
  for (const year of [2024, 2025, 2026]) {
    dispatch(holidaysActions.getHolidays({ from: `${year}-01-01`, to: `${year}-12-31` }));
    await vi.advanceTimersByTimeAsync(150);
  }
  // Makes 250 ms since the last request, enough for it to go out.
  await vi.advanceTimersByTimeAsync(100);
  expect(getSent("get-holidays")).toEqual([{ from: "2026-01-01", to: "2026-12-31" }]);
  expect(getState().holidays.size).toBeGreaterThan(0);
});

it("asks once for the picture of a person outside", async () => {
  const { dispatch, getSent, getState } = await openStore("/week", [avatarsSaga]);
  // Any sample person with a picture will do; the defaults only satisfy the types when none is
  // found.
  const { email = "" } = people.find((person) => person.picture) ?? {};
  dispatch(avatarsActions.getAvatarUrl({ email }));
  // The same address again, and then an empty one: neither may lead to a request.
  dispatch(avatarsActions.getAvatarUrl({ email }));
  dispatch(avatarsActions.getAvatarUrl({ email: "" }));
  await vi.waitFor(() => expect(getState().avatars.get(email)).toBeTruthy());
  // Compared as a whole list, so a second or an empty request would fail the test.
  expect(getSent("social-avatars")).toEqual([{ email }]);
});

it("asks again for a card that didn't come, but not for one that is on its way", async () => {
  const { dispatch, getSent, getState, server } = await openStore("/week", [memberCardSaga]);
  const login = "amira.nasser";
  const ask = () => dispatch(memberCardActions.getPersolithCard(login));
  // Only the first request fails, so a later one can bring the card.
  server.disturb("get-persolith-card", { error: { name: "down" } });
  ask();
  // Asked while the first request is still under way, and therefore not sent.
  ask();
  // Waits until the failure has ended the loading, because only then does asking again count as
  // new.
  await vi.waitFor(() => expect(getState().memberCard[login]?.isLoading).toBe(false));
  expect(getSent("get-persolith-card")).toHaveLength(1);
  ask();
  await vi.waitFor(() => expect(getState().memberCard[login]?.member).toBeTruthy());
});

it("writes nobody's name over the user's own calendar, and ends a room's card that finds nothing", async () => {
  const { dispatch, getTypes, server } = await openStore("/week", [roomCardSaga]);
  // Holds the answer back long enough for the user info to be cleared before it arrives.
  server.disturb("get-user-or-resource-info", { wait: 20 });
  dispatch(roomCardActions.getUserOrResourceInfo({ login: "amira.nasser" }));
  dispatch(gridActions.clearUserInfo());
  // Outlasts the 20 ms of the answer, so its absence below isn't just a matter of waiting too
  // briefly.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getTypes()).not.toContain("RoomCard/GET_USER_OR_RESOURCE_INFO_SUCCESS");

  server.disturb("get-user-or-resource-info", { error: { name: "down" } });
  const email = "kingfisher@rooms.example.com";
  // The callback passed with the action settles the promise, with the room found or with
  // undefined.
  const ask = () =>
    new Promise((resolve) => dispatch(roomCardActions.getRoomInfo({ email }, resolve)));
  // A failed request must still call back, or whoever opened the card would wait forever.
  expect(await ask()).toBe(undefined);
  // The failure isn't remembered: the same room is asked for anew and found.
  expect(await ask()).toMatchObject({ email });
});
