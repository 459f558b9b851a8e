/*
 * Runs the events, grid and layers sagas in a real store against a sample server, and judges them
 * by the requests sent, the actions dispatched and the resulting state. Most tests are about
 * order: an answer is held back, something else happens meanwhile, and its release must neither
 * undo newer data nor hide a change. A hold or a disturbance takes one request of its name, so the
 * order in which requests go out decides which one it hits.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { OWN } from "../../../host/calendar/sample/layers.ts";
import { eventActions } from "../../core/events/actions.ts";
import type { LayerId } from "../../core/events/EventData.ts";
import { gridActions } from "../../core/grid/actions.ts";
import { getGridRange } from "../../core/grid/selectors.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { gridSaga } from "../grid/gridSaga.ts";
import { layersSaga } from "../layers/layersSaga.ts";
import type { ModelName } from "../models/models.ts";
import { eventsSaga } from "./eventsSaga.ts";

async function open(path: string) {
  const opened = await openStore(path, [eventsSaga, gridSaga, layersSaga]);
  // Looks through all actions since the store was opened, so an earlier one of the same type
  // satisfies it at once. Where a type comes repeatedly, count the actions first and look only
  // behind them.
  const hears = (type: string) => vi.waitFor(() => expect(opened.getTypes()).toContain(type));
  return { ...opened, hears };
}

it("loads the periods beside the shown one first, and waits for the shown one alone", async () => {
  const { actions, dispatch, getSent, getState, hears, server } = await open("/month");
  // This promise never settles, and it catches the first request, which is for the period before
  // the shown one. If the grid waited for all three, the loading flag would never be set below.
  server.disturb("get-events", { heldBy: new Promise(() => {}) });
  dispatch(gridActions.init());
  await hears("Grid/SET_EVENTS_LOADING");
  expect(getSent("get-events")).toEqual([
    expect.objectContaining({ from: "2026-04-27", to: "2026-05-31" }),
    expect.objectContaining({ from: "2026-06-29", to: "2026-08-02" }),
    expect.objectContaining({ from: "2026-06-01", to: "2026-07-05" }),
  ]);
  // It came soon: no indicator was shown.
  const flags = actions.filter(({ type }) => type === "Grid/SET_EVENTS_LOADING");
  expect(flags).toEqual([gridActions.setEventsLoading(false)]);
  expect(getState().events.byUuid.size).toBeGreaterThan(0);
});

it("shows that a load takes long, and once that it has failed", async () => {
  const { dispatch, getState, hears, server } = await open("/week");
  // One entry for each of the three requests: two fail at once, the last after 300 ms, which is
  // long enough for the indicator to appear. Three failures must still give a single notification.
  for (const wait of [0, 0, 300]) {
    server.disturb("get-events", { wait, error: { name: "broken" } });
  }
  dispatch(gridActions.loadEvents());
  await vi.waitFor(() => expect(getState().grid.eventsLoading).toBe(true));
  await hears("Notifications/SHOW");
  expect(getState().grid.eventsLoading).toBe(false);
  expect(getState().notifications.map(({ message }) => message)).toEqual(["Couldn't load events."]);
});

it("asks for all of a colleague's week, but for no more of his schedule than when he is busy", async () => {
  const loadBy = async (path: string) => {
    const { dispatch, getSent, getState, hears } = await open(path);
    dispatch(gridActions.loadEventsInBackground());
    await hears("Grid/SET_EVENTS_LOADING");
    expect([...getState().events.byUuid.values()].map(({ ownerId }) => ownerId)).toContain(
      "amira.nasser",
    );
    return getSent("get-events-by-login");
  };
  // Two neighbouring weeks, each with full events: the address is no schedule, so
  // `makeEventsRequest` sets `opaqueOnly` to false.
  expect(await loadBy("/week/amira.nasser")).toEqual([
    expect.objectContaining({ from: "2026-06-15", opaqueOnly: false }),
    expect.objectContaining({ from: "2026-06-08", opaqueOnly: false }),
  ]);
  // A schedule asks once for its whole range of three weeks, 3 to 24 June, and for busy times
  // alone.
  expect(await loadBy("/schedule/amira.nasser")).toEqual([
    expect.objectContaining({ from: "2026-06-03", to: "2026-06-24", opaqueOnly: true }),
  ]);
});

it("keeps a colleague's week when the busy times of his schedule come after it", async () => {
  const { dispatch, getState, getTypes, hears, server } = await open("/schedule/amira.nasser");
  const release = server.hold("get-events-by-login");
  dispatch(gridActions.loadEventsInBackground());
  // The schedule's request must have left before the address changes, or the hold would catch the
  // week's request instead.
  await vi.waitFor(() => expect(server.log).not.toEqual([]));
  appHistory.push("/week/amira.nasser");
  dispatch(gridActions.loadEvents());
  await hears("Grid/SET_EVENTS_LOADING");
  const { byUuid } = getState().events;
  // The week's own load has already ended with the same action type, so only actions from here on
  // can tell that the late answer was handled.
  const count = getTypes().length;
  release();
  await vi.waitFor(() => expect(getTypes().slice(count)).toContain("Events/GET_EVENTS_DONE"));
  // Compared by identity: the late busy times end their load, but no events of theirs may reach
  // the store.
  expect(getState().events.byUuid).toBe(byUuid);
});

it("says once why a colleague's weeks didn't come", async () => {
  const { dispatch, getState, hears } = await open("/week/nobody");
  dispatch(gridActions.loadEvents());
  await hears("Notifications/SHOW");
  // For another person `tellFailure` passes the error on, so the server's own words reach the
  // user. With the user's own events the general message stands alone.
  expect(getState().notifications.map(({ message }) => message)).toEqual([
    expect.stringContaining("User not found."),
  ]);
});

/**
 * Opens the week, waits for its first load, and gives the tests one event that others rename on
 * the server. Each loading helper resolves only when its own kind of load has ended.
 */
async function openWithOthers() {
  const opened = await open("/week");
  const { dispatch, findEvents, getSent, getState, getTypes, hears, server } = opened;
  dispatch(gridActions.init());
  await hears("Grid/SET_EVENTS_LOADING");
  const ferry = server.calendar.events.find(({ name }) => name === "Call the ferry company");
  const ask = async (action: { type: string }, end: string) => {
    // Counted before the dispatch, so that the end of an earlier load isn't taken for this one's.
    const count = getTypes().length;
    dispatch(action);
    await vi.waitFor(() => expect(getTypes().slice(count)).toContain(end));
  };
  return {
    server,
    getSent,
    isChanged: (name = "Call the harbour") => findEvents(name).length === 1,
    change(name = "Call the harbour") {
      // Renamed in the server's calendar alone, without an action: the store can learn of it only
      // by a load or by asking for changes.
      if (ferry) {
        ferry.name = name;
        server.calendar.touch(ferry);
      }
    },
    hear: () => ask(eventActions.getModifiedEvents(), "Events/GET_MODIFIED_EVENTS_SUCCESS"),
    /** The week so many after the shown one. */
    load(delta: number) {
      // Delta 0 is the shown week itself, 1 the one after it.
      const { start: from, end: to } = getGridRange(getState(), { delta });
      return ask(eventActions.getEvents({ from, to }), "Events/GET_EVENTS_DONE");
    },
    loadLayer: (id: LayerId) =>
      ask(eventActions.getEventsForLayer(id), "Events/GET_EVENTS_FOR_LAYER_SUCCESS"),
    /** The server has read what it will answer. */
    hasRead: (name: ModelName, count: number) =>
      vi.waitFor(() => expect(getSent(name)).toHaveLength(count)),
  };
}

it("hears of a change although the answer for the next week came after it", async () => {
  const { change, hear, isChanged, load } = await openWithOthers();
  change();
  // This answer is newer than the change but says nothing of the shown week. Its time must not
  // replace the older one: with 100 in the store and 200 in the answer, 100 stays, and `hear`
  // still asks for everything since then.
  await load(1);
  await hear();
  expect(isChanged()).toBe(true);
});

it("keeps a change that it has heard of while the week was being read", async () => {
  const { change, getSent, hasRead, hear, isChanged, load, server } = await openWithOthers();
  const release = server.hold("get-events");
  const loaded = load(0);
  // The held request counts as sent, so its answer has the old name. A change made any earlier
  // would be in the answer and test nothing.
  await hasRead("get-events", getSent("get-events").length + 1);
  change();
  await hear();
  // The old name arrives when the store already has the new one.
  release();
  await loaded;
  expect(isChanged()).toBe(true);
});

it.each([
  { what: "a week", requests: 2 },
  { what: "a week while changes are on their way", isHearing: true, requests: 2 },
  // And the whole week once more.
  { what: "a layer", isLayer: true, requests: 3 },
])("shows $what though others never rest, and their last change, too", async (row) => {
  const { change, getSent, hasRead, hear, isChanged, load, loadLayer, server } =
    await openWithOthers();
  // Only these two are faked, enough to skip the five seconds between requests for changes.
  // `vi.waitFor` moves faked timers on by itself while it polls.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  /** Changes are asked for no more often. */
  const pause = () => vi.advanceTimersByTimeAsync(5000);
  const count = getSent("get-events").length;
  // Both are set up before the load: the first takes its request, the second the repetition that
  // follows when the first answer is outdated.
  const releases = [server.hold("get-events"), server.hold("get-events")];
  const loaded = row.isLayer ? loadLayer(OWN) : load(0);
  // Each round outdates the answer that is on its way. Round 0 waits for request `count + 1` and
  // renames to "Change 0", round 1 for `count + 2` and "Change 1".
  for (const [index, release] of releases.entries()) {
    await hasRead("get-events", count + index + 1);
    change(`Change ${index}`);
    await hear();
    await pause();
    if (index === 1 && row.isHearing) {
      const releaseChanges = server.hold("get-modified-events");
      // Not awaited: its answer is held, and waiting here would keep the week from ever being
      // released.
      void hear();
      // The two rounds have sent one each, so this is the third.
      await hasRead("get-modified-events", 3);
      setTimeout(releaseChanges, 1000);
    }
    release();
  }
  await loaded;
  // The load gives up repeating although its last answer was outdated as well; otherwise it would
  // never end while others keep changing things.
  expect(getSent("get-events")).toHaveLength(count + row.requests);
  // The request that fetches the last change may still be throttled, so its five seconds have to
  // pass.
  await pause();
  await vi.waitFor(() => expect(isChanged("Change 1")).toBe(true));
});

it("asks for nothing while no layer is shown", async () => {
  const { dispatch, getState, getSent, hears } = await open("/week");
  for (const id of getState().layers.byId.keys()) {
    dispatch(layersActions.toggleLayerSuccess(id, false));
  }
  dispatch(eventActions.getEvents({ from: 0, to: 0 }));
  // The end comes even without a request, since whoever waits for the load would otherwise hang.
  await hears("Events/GET_EVENTS_DONE");
  expect(getSent("get-events")).toEqual([]);
});

it("lets the event page have the last event that it asked for", async () => {
  const { dispatch, getState, hears, server } = await open("/event/1009");
  // Catches the request for 1001 alone, so 1009, asked for later, is answered first.
  const release = server.hold("get-event");
  dispatch(eventActions.getEvent({ eventId: 1001 }));
  dispatch(eventActions.getEvent({ eventId: 1009 }));
  await hears("EventPage/GET_EVENT_SUCCESS");
  release();
  // No action is expected from the late answer, so there is nothing to wait for but time in which
  // it could do harm.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getState().eventDraft?.id).toBe(1009);
});

it.each([
  [{ decision: "no" }, "Invitation declined."],
  [{ error: { name: "inv-is-missing" } }, expect.any(String)],
])("tells once what became of an answer given in a letter: %j", async (answer, message) => {
  // Another cookie stands in front, so the answer has to be found by its name.
  const jar = { cookie: `a=1; event_invitation=${encodeURIComponent(JSON.stringify(answer))}` };
  vi.stubGlobal("document", jar);
  const { dispatch, getState } = await open("/week");
  dispatch(eventActions.handleEventInvitation());
  expect(getState().notifications.map((notice) => notice.message)).toEqual([message]);
  // A plain object keeps the last string assigned to it, where a browser would apply it. That
  // shows the cookie being expired, so the next start won't tell the same again.
  expect(jar.cookie).toBe("event_invitation=; path=/; max-age=0");
});
