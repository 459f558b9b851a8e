/*
 * Draws the schedule page in a browser over a store filled with two weeks of events, to check how
 * many rows an action draws anew and whether the rows hold their text. openSchedule fills the
 * store and hands back countDraws, which counts the calls of the spied time formatter during one
 * batch of actions: one call stands for one drawn row.
 */
import { act } from "preact/test-utils";
import { beforeAll, expect, test, vi } from "vitest";
import { drawInStore } from "../../common/drawInStore.fixture.tsx";
import { datetimeActions } from "../../core/clock/actions.ts";
import { add, HOUR, setDateConfig } from "../../core/dates/dates.ts";
import { eventActions } from "../../core/events/actions.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { scheduleActions } from "../../core/schedule/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { formatScheduleTimeRange } from "./formatScheduleTimeRange.ts";
import { SchedulePage } from "./SchedulePage.tsx";

// Each row asks for its time once when it is drawn.
vi.mock("./formatScheduleTimeRange.ts", { spy: true });

const MONDAY = Date.UTC(2026, 5, 8);

beforeAll(async () => {
  // With no offset the calendar's days begin at UTC midnight, as MONDAY does.
  setDateConfig({ weekStartDay: 1, timezoneOffset: 0 });
  await Localizer.load("en");
});

const rooms = ["Heron", "A room with a name that is much longer than its place"].map((name) => ({
  officeId: 1,
  resource: { email: `${name.length}@rooms`, name },
}));
const attendees = { "ann@example.com": { email: "ann@example.com" } };

/** Two weeks; each day has an event for each of the kinds of rows. */
function openSchedule() {
  const { store, draw } = drawInStore(null);
  // act finishes the drawing before it returns, so countDraws can read its count at once.
  const dispatch = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(() => {
      for (const action of actions) {
        store.dispatch(action);
      }
    });
  const days = Array.from({ length: 14 }, (_, day) => add(MONDAY, day, "day"));
  const end = add(MONDAY, 14, "day");
  // The store is filled before the page is first drawn. A day's events begin at 10, 11 and 12
  // o'clock and last an hour; the clock stands at Monday 9:00. Ids go up by three a day, so the
  // second day has 4, 5 and 6.
  dispatch(
    datetimeActions.update({ dateTs: MONDAY, timeTs: MONDAY + 9 * HOUR }),
    layersActions.getLayersSuccess({ layers: [{ id: 1, color: "#4887e1" }] }),
    scheduleActions.setShowDate(MONDAY),
    scheduleActions.updateRange(MONDAY, end),
    scheduleActions.updateRangeSuccess(MONDAY, end),
    eventActions.getEventsSuccess({
      from: MONDAY,
      to: days[13] ?? 0,
      lastUpdateTs: 1,
      events: days.flatMap((day, place) =>
        [{}, { attendees }, { attendees, resources: rooms }].map((kind, row) => ({
          id: place * 3 + row + 1,
          layerId: 1,
          name: `Event ${place}.${row} with a name that goes on and on`,
          start: day + (10 + row) * HOUR,
          end: day + (11 + row) * HOUR,
          instanceStartTs: day + (10 + row) * HOUR,
          ...kind,
        })),
      ),
    }),
  );
  draw(
    <div style={{ width: 700, height: 500 }}>
      <SchedulePage />
    </div>,
  );
  const countDraws = (...actions: Parameters<typeof store.dispatch>[0][]) => {
    // Forgets the calls of the first drawing and of earlier counts.
    vi.mocked(formatScheduleTimeRange).mockClear();
    dispatch(...actions);
    return vi.mocked(formatScheduleTimeRange).mock.calls.length;
  };
  return { store, countDraws };
}

test("a row is drawn anew only for what happens to its event", () => {
  const { store, countDraws } = openSchedule();
  const [first, second] = [...store.getState().events.byUuid.values()];
  if (!first || !second) {
    throw new Error("There are no events");
  }
  expect(countDraws(eventActions.setActiveEvent(first))).toBe(1);
  // Two rows change: the first is no longer active, the second now is.
  expect(countDraws(eventActions.setActiveEvent(second))).toBe(2);
  const name = first.set("name", "Another name");
  expect(countDraws(eventActions.replaceEvent({ oldEvent: first, newEvent: name }))).toBe(1);
  const at = (time: number) => datetimeActions.update({ dateTs: MONDAY, timeTs: MONDAY + time });
  // At 9:30 no event has begun. By 11:30 the one from 10 to 11 is over, and one row is drawn anew.
  expect(countDraws(at(9.5 * HOUR))).toBe(0);
  expect(countDraws(at(11.5 * HOUR))).toBe(1);
});

test("rows have room for all that they say", () => {
  openSchedule();
  const rows = [...document.querySelectorAll("[class*='ScheduleEvent__event--']")];
  // Without rows the next check would pass and prove nothing.
  expect(rows.length).toBeGreaterThan(20);
  expect(rows.filter(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight)).toEqual([]);
  const heights = new Set(rows.map(({ clientHeight }) => clientHeight));
  // As getEventHeight counts: 35 for a bare event, 50 with a line for people, 65 with two rooms,
  // whose lines stand beside that of the people.
  expect([...heights].sort()).toEqual([35, 50, 65]);
});
