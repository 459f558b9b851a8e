/*
 * Runs the persistors against the browser's own IndexedDB, with a small Redux store in place of
 * the calendar's. A test puts state into the store by `change`, waits for `flush`, and then opens
 * another store, as a new page load would, or asks the database itself. What comes back arrives
 * with the `rehydrated` action and is collected in `restored`. The tests share the persistors and
 * the opened database, so the tables and the address are emptied before each of them.
 */
import { Map as ImmutableMap, OrderedMap } from "immutable";
import { legacy_createStore as createStore } from "redux";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { DAY, now, parse, setDateConfig, startOf, toLocalText } from "../dates/dates.ts";
import { getWeekdayName } from "../eventForm/repetitionFormValues.ts";
import { EventRecord, withTimes } from "../events/EventRecord.ts";
import { LayerRecord } from "../layers/LayerRecord.ts";
import { OfficeRecord } from "../offices/OfficeRecord.ts";
import { AppConfig, mergeConfig } from "../runtime/appConfig.ts";
import { SettingsRecord } from "../settings/SettingsRecord.ts";
import { TodoItemRecord } from "../todo/TodoItemRecord.ts";
import { CommonPersistor } from "./CommonPersistor.ts";
import { openDatabase } from "./database.ts";
import { EventsPersistor } from "./EventsPersistor.ts";
import { flush } from "./flush.ts";
import { formPersistFlag } from "./formPersistFlag.ts";
import { getStoredEvents } from "./getStoredEvents.ts";
import { PersistOptions } from "./PersistOptions.ts";
import { rehydrated, type StoredState } from "./rehydrated.ts";

/**
 * The version turns up again beside each stored event, as the selector writes `migrations` into
 * every record.
 */
const empty = {
  events: { byUuid: ImmutableMap<string, EventRecord>(), lastUpdateTs: 0 },
  migrations: { version: 3 },
};
type State = typeof empty;

/** A store that keeps what it is told, and remembers what came back. */
function openStore() {
  const restored: StoredState[] = [];
  const store = createStore((state: State = empty, action: { type: string }): State => {
    if (action.type === rehydrated.type && "payload" in action) {
      restored.push(Object(action.payload));
    }
    // Slices are replaced whole, and those that a change doesn't name stay the same objects. The
    // selector relies on that to see that no event has changed.
    return "state" in action ? { ...state, ...Object(action.state) } : state;
  });
  const change = (state: object) => store.dispatch(Object.assign({ type: "change" }, { state }));
  return { store, restored, change };
}

const today = startOf(now(), "day");

/**
 * By default an event lasts one millisecond, so it lies on a single day. Its `instanceStartTs`
 * follows the start, which lets one id have several occurrences side by side.
 */
const makeEvent = (id: number, start: number, end = start + 1) =>
  new EventRecord({ id, layerId: 5, ownerId: "nora", start, end, instanceStartTs: start });

/**
 * Each call makes the full set of the page's events: one that is left out has gone from the page.
 */
const toEvents = (...events: EventRecord[]) => ({
  events: { byUuid: ImmutableMap(events.map((event) => [event.uuid, event])), lastUpdateTs: 9 },
});

/**
 * The function hands out the same object each time, so a test can show other days later by
 * changing that object.
 */
const startKeeping = (
  { store }: ReturnType<typeof openStore>,
  shown = { from: today, to: today, layersIds: [5] },
) => EventsPersistor.init(store, () => shown);

const readKeys = async (table: "events" | "common") =>
  (await (await openDatabase()).getAllKeys(table)).map((key) => key.replace("nira:undefined:", ""));

beforeEach(async () => {
  PersistOptions.setOption("allowPersistData", true);
  const database = await openDatabase();
  await Promise.all([database.clear("events"), database.clear("common")]);
  // A flag left in the address by one test would bring half-written events back in the next.
  history.replaceState(null, "", "?");
});

test("slices return as they were, without what was true of the moment; what is broken stays away", async () => {
  const first = openStore();
  await CommonPersistor.init(first.store);
  const layer = new LayerRecord({ id: 5, name: "</script> \u2028" });
  const item = new TodoItemRecord({ uuid: "a", listId: 1, dueDate: "2026-06-10" });
  // The ids descend on purpose: a plain object would list 2 before 9, so the expected order shows
  // that the order of the map is kept as well.
  const offices = OrderedMap([
    [9, new OfficeRecord({ id: 9, name: "Berlin" })],
    [2, new OfficeRecord({ id: 2, name: "Oslo" })],
  ]);
  const settings = new SettingsRecord({ login: "nora" });
  // `grid` isn't stored at all, and `initial` and `sidebar` are missing from their slices when
  // these come back below.
  first.change({
    settings,
    offices,
    layers: { byId: ImmutableMap([["5", layer]]), lastUpdateTs: 3, initial: true },
    todo: { items: ImmutableMap([["a", item]]), sidebar: { tab: "all" } },
    grid: "stays in the page",
  });
  await flush();
  // Parsed once, this text gives a lone brace, which is no valid JSON itself. The slice must then
  // be missing from the result, while the others still come back.
  await (await openDatabase()).put("common", '"{"', "nira:undefined:common:holidays");

  const second = openStore();
  await CommonPersistor.init(second.store);
  const [stored] = second.restored;
  expect(Object.keys(stored ?? {}).sort()).toEqual([
    "form",
    "layers",
    "migrations",
    "offices",
    "settings",
    "todo",
  ]);
  expect(stored?.settings?.equals(settings)).toBe(true);
  expect([...(stored?.offices?.values() ?? [])].map(({ name }) => name)).toEqual([
    "Berlin",
    "Oslo",
  ]);
  expect(stored?.layers).toEqual({ byId: ImmutableMap([["5", layer]]), lastUpdateTs: 3 });
  expect(stored?.todo).toEqual({ items: ImmutableMap([["a", item]]) });
});

test("one slice is written at a time, in the order of the changes", async () => {
  const { store, change } = openStore();
  await CommonPersistor.init(store, true);
  change({ settings: new SettingsRecord() });
  change({ settings: new SettingsRecord({ login: "nora" }), migrations: { version: 4 } });
  // The short interval is there to catch the moment between two writes, when the settings are
  // stored and the migrations are not yet.
  await expect.poll(() => readKeys("common"), { interval: 10 }).toEqual(["common:settings"]);
  // `getAllKeys` sorts by key, so this order says nothing about which was written first.
  await expect.poll(() => readKeys("common")).toEqual(["common:migrations", "common:settings"]);
});

test("an event is found on each of its days; only events that changed are written again", async () => {
  const page = openStore();
  const { restored, change } = page;
  startKeeping(page);
  // It ends at the midnight that opens its fourth day, and that day doesn't count: its key below
  // names `today + 2 * DAY` as the last one.
  const trip = makeEvent(1, today + DAY / 2, today + 3 * DAY);
  const lunch = makeEvent(2, today + 5 * DAY);
  change(toEvents(trip, lunch));
  await flush();

  const put = vi.spyOn(IDBObjectStore.prototype, "put");
  // The selector sets `hovered` back to false before it compares, so the trip equals what is
  // stored. The change after it leaves the events' slice untouched, and the selector returns the
  // same map.
  change(toEvents(trip.set("hovered", true), lunch));
  change({ appStatus: {} });
  await flush();
  expect(put).not.toHaveBeenCalled();
  change(toEvents(trip, lunch.set("name", "Lunch")));
  await flush();
  expect(put.mock.calls.map(([, key]) => key)).toEqual([
    `nira:undefined:events:5:${today + 5 * DAY}:${today + 5 * DAY}:${lunch.uuid}`,
  ]);
  put.mockRestore();

  // The trip neither starts nor ends on this day, so it is found by its span. The layer's id is a
  // text here, though the event holds a number.
  const second = { from: today + DAY, to: today + DAY, layersIds: ["5", 6] };
  await EventsPersistor.rehydrateEvents(second);
  await EventsPersistor.rehydrateEvents({ ...second, layersIds: [6] });
  expect(restored).toEqual([
    {
      lastUpdateTs: 9,
      [`events:5:${today}:${today + 2 * DAY}:${trip.uuid}`]: {
        migrations: { version: 3 },
        [trip.uuid]: trip,
      },
    },
    { lastUpdateTs: 9 },
  ]);
});

/** The ids of what a start without a network would show. */
async function readStored(days: number): Promise<(number | string | null)[]> {
  const stored = await EventsPersistor.rehydrateEvents({
    from: today,
    to: today + days * DAY,
    layersIds: [5],
  });
  return getStoredEvents(stored ?? {}).map(({ id }) => id);
}

test("what was cancelled doesn't return from the storage, what wasn't loaded stays", async () => {
  const page = openStore();
  const { change } = page;
  startKeeping(page);
  const flight = makeEvent(2, today + DAY);
  const picnic = makeEvent(3, today + 9 * DAY);
  change(toEvents(makeEvent(1, today), flight, makeEvent(3, today + 8 * DAY), picnic));
  await flush();
  // Event 1 was on a day that is shown, so its absence means that it is gone. Both occurrences of
  // event 3 lie outside the shown days and stay, since the page can't tell.
  change(toEvents(flight));
  expect(await readStored(9)).toEqual([2, 3, 3]);

  // Another page knows only the trip that touches the same days.
  const other = openStore();
  // This page has never held events 2 and 3, so dropping its own trip must not touch their
  // records, although the trip spans their days.
  startKeeping(other);
  other.change(toEvents(makeEvent(4, today, today + 9 * DAY)));
  other.change(toEvents());
  expect(await readStored(9)).toEqual([2, 3, 3]);
  // The page holds no events now, so the flight on the next day goes. The occurrences after eight
  // and nine days lie beyond this range.
  await EventsPersistor.forgetGoneEvents({ from: today, to: today + 6 * DAY, layersIds: [5] });
  expect(await readStored(9)).toEqual([3, 3]);
  // Opened by its address it has no owner.
  await EventsPersistor.forgetEvents([picnic.set("ownerId", null)], false);
  expect(await readStored(9)).toEqual([3]);
  // With `true` the occurrence after eight days goes too, though the one named here is already
  // gone; `false` above removed just that one.
  await EventsPersistor.forgetEvents([picnic], true);
  expect(await readStored(9)).toEqual([]);
});

test("an event that was put back where it was isn't stored twice, whatever days are shown by then", async () => {
  const page = openStore();
  const shown = { from: today, to: today, layersIds: [5] };
  startKeeping(page, shown);
  const lunch = makeEvent(1, today);
  page.change(toEvents(lunch));
  page.change(toEvents(withTimes(lunch, { start: today + DAY, end: today + DAY + 1 })));
  await flush();
  // The day to which lunch was moved is no longer shown. Its record must go all the same, because
  // the page still holds the uuid under another key: that is a move, not an unknown event.
  Object.assign(shown, { from: today + 7 * DAY, to: today + 7 * DAY });
  page.change(toEvents(lunch));
  // The range covers both days, so a record left on the second one would give the id twice.
  expect(await readStored(1)).toEqual([1]);
});

test("whole days of earlier versions are read, unless an event's own record is newer", async () => {
  const page = openStore();
  startKeeping(page);
  const trip = makeEvent(1, today, today + 2 * DAY);
  page.change(toEvents(trip));
  await flush();
  const database = await openDatabase();
  const [key = ""] = (await database.getAllKeys("events")).filter((each) => each.includes(":5:"));
  const text = (await database.get("events", key)) ?? "";
  // A key of the earlier form names a layer and one day, without a last day or a uuid. The event's
  // text moves under it and its own record is deleted, so nothing newer hides it.
  const day = `nira:undefined:events:5:${today + DAY}`;
  await database.put("events", text, day);
  await database.delete("events", key);
  expect(await readStored(1)).toEqual([1]);
  // Not while the page has it.
  await EventsPersistor.forgetEvents([trip], true);
  expect(await readStored(1)).toEqual([1]);
  page.change(toEvents());
  await EventsPersistor.forgetEvents([trip], true);
  expect(await readStored(1)).toEqual([]);
});

test("events keep their local times when the clocks change, and stay away in another zone", async () => {
  const page = openStore();
  const { restored, change } = page;
  const { date } = AppConfig;
  // The clocks are shared by the whole module, so they are put back even when an expectation
  // fails.
  onTestFinished(() => {
    mergeConfig({ date });
    setDateConfig(date);
  });
  // Offsets are minutes as `Date.getTimezoneOffset` counts them, negative to the east: -60 is
  // Berlin in winter, -120 in summer.
  const setClocks = (timezoneId: string, timezoneOffset: number) => {
    mergeConfig({ date: { timezoneId } });
    setDateConfig({ timezoneOffset });
  };
  const monday = "2024-04-01";
  const find = async () => {
    // Parsed at each call, since the moment at which a day begins depends on the clocks just set.
    const day = parse(monday);
    await EventsPersistor.rehydrateEvents({ from: day, to: day, layersIds: [5] });
    const days = Object.values(restored.pop() ?? {}).flatMap((each) => Object.values(Object(each)));
    return days.flatMap((event) => (event instanceof EventRecord ? toLocalText(event.start) : []));
  };

  setClocks("Europe/Berlin", -60);
  startKeeping(page);
  change(toEvents(makeEvent(1, parse(`${monday}T10:00:00`))));
  await flush();
  // Written at 10:00 with -60, the event is at 09:00 UTC. The shift is (-120 + 60) minutes, so it
  // comes back at 08:00 UTC, which is 10:00 again.
  setClocks("Europe/Berlin", -120);
  expect(await find()).toEqual([`${monday}T10:00:00`]);
  // The offset is the same as when the event was written, so only the zone's name keeps it away.
  setClocks("Europe/London", -60);
  expect(await find()).toEqual([]);

  setClocks("Europe/Berlin", -120);
  // This alone leaves the record, as its day isn't among those shown. The call below removes it,
  // although its key still counts the day by the old clocks, an hour off.
  change({ events: empty.events });
  const week = { from: parse(monday), to: parse("2024-04-07"), layersIds: [5] };
  await EventsPersistor.forgetGoneEvents(week);
  expect(await find()).toEqual([]);
});

test("a single event is the wanted occurrence, else the one nearest to now", async () => {
  const page = openStore();
  const { restored, change } = page;
  startKeeping(page);
  const far = makeEvent(1, today + 8 * DAY);
  // A moved occurrence: it starts in five days, but is still known by its first start, today.
  const moved = makeEvent(4, today + 5 * DAY).set("instanceStartTs", today);
  change(toEvents(far, makeEvent(1, today + DAY), makeEvent(1, today - 9 * DAY), moved));
  await flush();
  const find = async (wanted: object) =>
    (await EventsPersistor.rehydrateEventsWithRecentEvent({ eventId: "1", ...wanted }))?.start;
  // The others are eight and nine days away, this one is one day away.
  expect(await find({})).toBe(today + DAY);
  expect(await find({ layerId: 5, instanceStartTs: far.start, ownerId: "nora" })).toBe(far.start);
  const wanted = { eventId: 4, layerId: 5, instanceStartTs: today, ownerId: "nora" };
  expect(await find(wanted)).toBe(moved.start);
  expect(await find({ eventId: 7 })).toBe(undefined);
  // What the page shows stays as it is.
  expect(restored).toEqual([]);
});

test("half-written events return only when the address asks for them, then it stops asking", async () => {
  PersistOptions.setOption("allowPersistData", false);
  const kept = {
    "eventform:page:create": { values: { name: "Picnic" } },
    "eventform:page:edit:5": { values: {} },
  };
  const first = openStore();
  await CommonPersistor.init(first.store);
  await expect.poll(() => first.restored).toHaveLength(1);
  // The empty popup form and the layer's form are not kept: only the two in `kept` come back.
  first.change({
    settings: new SettingsRecord(),
    form: { ...kept, "eventform:popup:edit:5": {}, layer: {} },
  });
  await flush();
  // Not in the database, which other tabs share.
  expect(await readKeys("common")).toEqual([]);

  const reload = async () => {
    const { store, restored } = openStore();
    await CommonPersistor.init(store);
    await expect.poll(() => restored).toHaveLength(1);
    return restored[0]?.form;
  };
  // Without the flag the forms are merely left out. This store changes nothing, so they are still
  // there for the next reload.
  expect(await reload()).toEqual({});
  formPersistFlag.persist();
  expect(await reload()).toEqual(kept);
  expect(location.search).toBe("");
});

test("a half-written event that the next start doesn't ask for is gone; an unseen start leaves it", async () => {
  const form = { "eventform:popup:create": { values: { name: "Picnic" } } };
  const start = async (isUnseen: boolean) => {
    const { store, restored, change } = openStore();
    await CommonPersistor.init(store, isUnseen);
    return { form: restored[0]?.form, change };
  };
  const { change } = await start(false);
  change({ form });
  await flush();
  // The unseen start has to come first: the other one removes the form for good.
  for (const [isUnseen, left] of [
    [true, form],
    [false, {}],
  ] as const) {
    (await start(isUnseen)).change({ form: {} });
    await flush();
    formPersistFlag.persist();
    // Reading by an unseen start leaves the stored form as it is, so the check doesn't disturb the
    // next round.
    expect((await start(true)).form).toEqual(left);
  }
});

test("in another zone a half-written event stays on its whole days, or at its very moment", async () => {
  const { date } = AppConfig;
  onTestFinished(() => setDateConfig(date));
  // Called once under each of the two clocks. Whole days are parsed as local midnights and so
  // differ by six hours, while the hour is a fixed moment in UTC; the second call thus gives what
  // the stored forms should have become.
  const makeForms = () => {
    const [start, dueDate] = [parse("2026-06-12"), parse("2026-07-31")];
    // Thursday evening in the other zone.
    const moment = Date.UTC(2026, 5, 12, 2);
    const wholeDay = { isAllDay: true, start, end: start, instanceStartTs: start };
    const hour = { isAllDay: false, start: moment, end: moment };
    const makeForm = (initial: object, values: { start: number; instanceStartTs: unknown }) => {
      // By the first clocks the hour falls on Friday at 04:00, by the second on Thursday at 22:00,
      // so its weekday changes. The whole day stays a Friday.
      const weekly = { each: 1, weeklyDays: getWeekdayName(values.start) };
      const repetition = { type: "weekly", dueDate, weekly };
      return { initial: { ...initial, repetition }, values: { ...values, repetition } };
    };
    // Saved and typed values differ in kind on purpose. `start` moves by what each half of the
    // form says itself, but `instanceStartTs` by what the saved event in `initial` was: it moves
    // in the second form and stays in the third. A null stays null.
    return {
      "eventform:page:create": makeForm(hour, { ...wholeDay, instanceStartTs: null }),
      "eventform:page:edit:5": makeForm(wholeDay, { ...hour, instanceStartTs: start }),
      "eventform:page:edit:6": makeForm(
        { ...hour, instanceStartTs: moment },
        { ...wholeDay, instanceStartTs: moment },
      ),
    };
  };
  setDateConfig({ timezoneOffset: -120 });
  const first = openStore();
  await CommonPersistor.init(first.store);
  first.change({ form: makeForms() });
  await flush();

  setDateConfig({ timezoneOffset: 240 });
  formPersistFlag.persist();
  const { store, restored } = openStore();
  await CommonPersistor.init(store);
  expect(restored[0]?.form).toEqual(makeForms());
});
