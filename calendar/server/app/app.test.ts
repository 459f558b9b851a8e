/*
 * Runs the application's sagas on a store with a fake clock and a fake server. The tests dispatch
 * actions or let time pass, then look at the address, the state, the requests sent or the messages
 * to the host. Each opens its store with just the sagas it needs.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { appActions } from "../../core/app/actions.ts";
import { DAY, HOUR, MINUTE, parse, startOf } from "../../core/dates/dates.ts";
import { destroy, initialize } from "../../core/forms/actions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { getLocation } from "../../core/router/selectors.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { sidebarsActions } from "../../core/sidebar/actions.ts";
import { appStatusActions } from "../../core/status/actions.ts";
import { eventsSaga } from "../events/eventsSaga.ts";
import { gridSaga } from "../grid/gridSaga.ts";
import { sidebarsSaga } from "../sidebar/sidebarsSaga.ts";
import { appSaga } from "./appSaga.ts";
import { appStatusSaga } from "./appStatusSaga.ts";
import { datetimeSaga } from "./datetimeSaga.ts";

// The clock and the timers stand still at SAMPLE_NOW until a test moves them, so days pass without
// waiting.
beforeEach(() => void vi.useFakeTimers({ now: SAMPLE_NOW }));
afterEach(() => void vi.useRealTimers());

// A filled touch goes whatever its value, an empty one stays, and a show_date that is no date
// goes.
it.each([
  ["?touch=1&show_date=2026-06-12&a=1", "?a=1&show_date=2026-06-12"],
  ["?touch=&show_date=soon", "?touch="],
  ["?touch=0&show_date=soon", ""],
])("tidies the address %s", async (search, tidy) => {
  const { getState } = await openStore(`/week${search}`, [appSaga]);
  expect(appHistory.location.search).toBe(tidy);
  // The store must follow the history, or selectors would still see the old address.
  expect(getLocation(getState()).search).toBe(tidy);
});

it("keeps the open panel in the address, beside what else stands there", async () => {
  const { dispatch } = await openStore("/week?show_date=2026-06-12", [sidebarsSaga]);
  const searches = [
    sidebarsActions.showSidebar({ sidebar: "editLayer", sidebarLayerId: 5 }),
    sidebarsActions.showSidebar({ sidebar: "todo" }),
    sidebarsActions.hideSidebar(),
  ].map((action) => {
    dispatch(action);
    return appHistory.location.search;
  });
  // Changing to another panel leaves sidebarLayerId=5 standing; hiding takes it away together with
  // the panel.
  expect(searches).toEqual([
    "?show_date=2026-06-12&sidebar=editLayer&sidebarLayerId=5",
    "?show_date=2026-06-12&sidebar=todo&sidebarLayerId=5",
    "?show_date=2026-06-12",
  ]);
});

it("asks for the server's status every three minutes, but not without a network", async () => {
  const { dispatch, getSent } = await openStore("/week", [appStatusSaga]);
  dispatch(appStatusActions.startGettingStatus());
  // One millisecond short of the period: the first status comes from the config, so no request has
  // been sent yet.
  await vi.advanceTimersByTimeAsync(3 * MINUTE - 1);
  expect(getSent("get-status")).toHaveLength(0);
  await vi.advanceTimersByTimeAsync(1);
  expect(getSent("get-status")).toHaveLength(1);
  dispatch(appStatusActions.changeNetworkStatus({ offline: true }));
  // Covers two further turns of the poll, at six and at nine minutes; both find the network gone,
  // and the count stays at 1.
  await vi.advanceTimersByTimeAsync(6 * MINUTE);
  expect(getSent("get-status")).toHaveLength(1);
});

it("shows the server's notices once each, and takes away those that it withdraws", async () => {
  const { dispatch, getState } = await openStore("/week", [appStatusSaga]);
  const notices = (...uids: string[]) =>
    uids.map((uid) => ({ uid, level: "info", message: { en: uid } }));
  const getShown = () => getState().notifications.map(({ uid }) => uid);
  // Must come before the start, which reads its first status from this config.
  mergeConfig({ notifications: notices("a", "b"), readOnly: true, features: { autofit: true } });
  dispatch(appStatusActions.startGettingStatus());
  expect(getShown()).toEqual(["a", "b"]);
  expect(getState().appStatus).toMatchObject({ readOnly: true, notifications: ["a", "b"] });

  // "a" is missing now and disappears, "b" is known and isn't shown twice, "c" is new. The flags
  // left out fall back to their defaults instead of keeping the former values.
  dispatch(appStatusActions.getStatus({ notifications: notices("b", "c") }));
  expect(getShown()).toEqual(["b", "c"]);
  expect(getState().appStatus).toMatchObject({ readOnly: false, features: {} });
});

it("moves the clock on with every minute, and to the next day", async () => {
  const { getState } = await openStore("/week", [datetimeSaga]);
  const start = startOf(SAMPLE_NOW, "day");
  expect(getState().datetime).toEqual({ date: start, time: SAMPLE_NOW });
  // Sets the clock to 23:58:59 without firing timers. A minute later it is 23:59:59, and the state
  // holds 23:59:00: time is cut to the whole minute.
  vi.setSystemTime(start + DAY - 2 * MINUTE + 59_000);
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(getState().datetime).toEqual({ date: start, time: start + DAY - MINUTE });
  // Now 00:00:59 of the next day, so date moves along with time.
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(getState().datetime).toEqual({ date: start + DAY, time: start + DAY });
  await vi.advanceTimersByTimeAsync(HOUR);
  expect(getState().datetime.time).toBe(start + DAY + HOUR);
});

it("turns to the new day where the address names none, once nobody writes any more", async () => {
  const form = "eventform:popup:create";
  const { dispatch, getState } = await openStore("/day", [datetimeSaga, gridSaga]);
  const start = startOf(SAMPLE_NOW, "day");
  // An initialized form counts as being written, and holds the grid on the old day though midnight
  // passes.
  dispatch(initialize(form, { name: "Half written" }));
  await vi.advanceTimersByTimeAsync(DAY);
  expect(getState().grid.showDate).toBe(start);
  dispatch(destroy(form));
  // The next tick of the clock is enough to catch up once the form is gone.
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(getState().grid.showDate).toBe(start + DAY);
  // With a date in the address, another midnight leaves the grid where it is.
  appHistory.push("/day?show_date=2026-06-12");
  await vi.advanceTimersByTimeAsync(DAY);
  expect(getState().grid.showDate).toBe(parse("2026-06-12"));
});

it("tells the host that the offline copy is fresh, also after a failed load", async () => {
  const { dispatch, toHost, server, getSent } = await openStore("/week", [appSaga, eventsSaga]);
  server.disturb("get-events", { error: { name: "down" } });
  dispatch(appActions.offlineDataUpdate());
  // The load has failed by now, but the pause of 1000 ms before the message still runs.
  await vi.advanceTimersByTimeAsync(990);
  expect(getSent("get-events")).toHaveLength(1);
  expect(toHost).toEqual([]);
  // At 1090 ms the pause is over, and the failed load is reported like a good one.
  await vi.advanceTimersByTimeAsync(100);
  expect(toHost).toEqual([["CACHE_READY"]]);
});
