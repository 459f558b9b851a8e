/*
 * Drives the calendar grid in a real browser, with a sample store behind it and real pointer and
 * keyboard input. A test calls `open`, which writes the address, makes the store and waits for the
 * first event box; it then acts and reads the outcome from the page, the address, the store or the
 * recorded dispatches. Redrawing is measured by counting calls of three spied functions. The tests
 * share the address, the loaded texts and those spies, so the address is put back after each test
 * and the counts are cleared before each measurement.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { mount } from "../../../mail/kit/mount.ts";
import { datetimeActions } from "../../core/clock/actions.ts";
import { HOUR, parse, setDateConfig, toLocalText } from "../../core/dates/dates.ts";
import { eventActions } from "../../core/events/actions.ts";
import type { EventData } from "../../core/events/EventData.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { todoActions } from "../../core/todo/actions.ts";
import { getTooltip } from "./event/labels.ts";
import { layoutDateGridItems } from "./layout/layoutDateGridItems.ts";
import { layoutTimeGridItems } from "./layout/layoutTimeGridItems.ts";
import { loadEvents, makeSampleStore } from "./showcase/makeSampleStore.ts";
import { SampleGrid } from "./showcase/SampleGrid.tsx";

// Each is called once a drawing: of a box, of a row of days, of a column of hours.
vi.mock("./event/labels.ts", { spy: true });
// With `spy: true` the module keeps its real code and its calls are recorded, so the grid is laid
// out as usual while it is counted.
vi.mock("./layout/layoutDateGridItems.ts", { spy: true });
vi.mock("./layout/layoutTimeGridItems.ts", { spy: true });

/**
 * The test page's own address, read before a test replaces it.
 */
const address = window.location.pathname + window.location.search;

beforeAll(async () => {
  await page.viewport(1200, 800);
  // The week starts on Monday, and the column indexes below rely on it: 0 is Monday the 15th, 2
  // Wednesday the 17th, 3 Thursday the 18th.
  setDateConfig({ serverTime: Date.now(), weekStartDay: 1, timezoneOffset: -60 });
  // The screens are parts that load on demand: not within a test's patience.
  await Promise.all([
    Localizer.load("en"),
    import("./week/WeekGrid.tsx"),
    import("./month/MonthGrid.tsx"),
    import("./drag/dragCode.ts"),
  ]);
});
afterEach(() => history.replaceState(null, "", address));

/** "17 10:00" in March. */
function makeEvent(id: number, from: string, to: string, more: EventData = {}): EventData {
  // "17 10:00" becomes "2027-03-17T10:00"; a bare "17" has no space to replace and stays a date
  // without a time.
  const [start, end] = [from, to].map((text) => parse(`2027-03-${text.replace(" ", "T")}`));
  // `more` is spread last, so it can replace any default: `actions: {}` takes away the right to
  // edit, and an `externalId` of its own makes two events share one.
  return {
    id,
    externalId: String(id),
    name: `Event ${id}`,
    start: start ?? 0,
    end: end ?? 0,
    instanceStartTs: start ?? 0,
    layerId: 1,
    actions: { edit: true },
    ...more,
  };
}

/** The grid of Wednesday, 17 March 2027, at twenty past two. */
async function open(view: "day" | "week" | "month", events: EventData[]) {
  // The address must be there before the store and the grid are made, so that they start with the
  // wanted view and date.
  history.replaceState(null, "", `/${view}?show_date=2027-03-17`);
  const store = makeSampleStore(events, parse("2027-03-17T14:20"));
  // Spied before the mount, so the components already get the recording `dispatch`; it still
  // passes each action on to the store.
  const dispatch = vi.spyOn(store, "dispatch");
  const { container } = mount(
    <div style={{ width: 1100, height: 700 }}>
      <SampleGrid store={store} />
    </div>,
  );
  // The grids load on demand, so the first box takes a while. This also makes it a precondition
  // that at least one of the given events lies in the shown period.
  await expect.poll(() => container.querySelectorAll(".qa-GridEvent").length).toBeGreaterThan(0);
  // Searches the page anew at each call, because a box may have been replaced since. The name
  // matches as a part of the text and the first box wins: "Event 1" would also find "Event 12".
  const find = (name: string) => {
    const boxes = [...container.querySelectorAll<HTMLElement>(".qa-GridEvent")];
    const box = boxes.find((element) => element.textContent?.includes(name));
    if (!box) {
      throw new Error(`No "${name}"`);
    }
    return box;
  };
  /** The new times of the last event that was let go elsewhere. */
  const getDropped = () => {
    // Reads the recorded dispatches rather than the store, and gives undefined as long as no drop
    // was sent. Otherwise it is both times in one string, as "2027-03-18T12:05:00
    // 2027-03-18T13:05:00".
    const actions = dispatch.mock.calls.map(([action]) => action);
    const [last] = actions.filter(isDrop).slice(-1);
    return (
      last &&
      [last.newEvent.start, last.newEvent.end].map((time) => toLocalText(Number(time))).join(" ")
    );
  };
  return { store, container, dispatch, find, getDropped };
}

const isDrop = (action: { type: string }): action is ReturnType<typeof eventActions.dropEvent> =>
  action.type === eventActions.dropEvent.type;

/**
 * Sets the three spies to zero and returns a function that reads the calls made since, fit for
 * polling. The spies are shared, so a second count also resets what the first one reads.
 */
function countDraws() {
  const spies = {
    boxes: vi.mocked(getTooltip),
    rows: vi.mocked(layoutDateGridItems),
    columns: vi.mocked(layoutTimeGridItems),
  };
  for (const spy of Object.values(spies)) {
    spy.mockClear();
  }
  return () =>
    Object.fromEntries(Object.entries(spies).map(([name, spy]) => [name, spy.mock.calls.length]));
}

test("a box writes no more of a title than can be typed, its tooltip all", async () => {
  const name = "W".repeat(1500);
  const { find } = await open("week", [makeEvent(1, "17 10:00", "17 13:00", { name })]);
  // Of the 1500 letters the box holds the first 1000, while `title` has them all.
  expect(find("W").querySelector(".qa-GridEvent-Name")?.textContent).toHaveLength(1000);
  expect(find("W").title).toContain(name);
});

test("a hovered event draws its box, a minute the line of the time", async () => {
  const { store, container, find } = await open("week", [
    makeEvent(1, "17 10:00", "17 11:00"),
    makeEvent(2, "17 12:00", "17 13:00"),
    makeEvent(3, "18 10:00", "18 11:00"),
    makeEvent(4, "16", "18", { isAllDay: true }),
  ]);
  const count = countDraws();
  await userEvent.hover(find("Event 1"));
  // The other events are there to betray a wider redraw: Event 2 shares the column, Event 3 lies
  // in the next one, and Event 4 is in the row of days. One box and its column are drawn again.
  await expect.poll(count).toEqual({ boxes: 1, rows: 0, columns: 1 });

  const countLater = countDraws();
  const date = parse("2027-03-17");
  // Midnight plus 15 hours moves the clock from 14:20 to 15:00. The counts are read after the line
  // shows the new time, when its drawing is certainly over.
  store.dispatch(datetimeActions.update({ dateTs: date, timeTs: date + 15 * HOUR }));
  await expect
    .poll(() => container.querySelector(".qa-WeekGridCurrentTime-Time")?.textContent)
    .toBe("15:00");
  expect(countLater()).toEqual({ boxes: 0, rows: 0, columns: 0 });
});

test("a box tells its view and sizes by classes, also where these draw nothing", async () => {
  const { find } = await open("day", [
    makeEvent(1, "17 10:00", "17 10:15"),
    makeEvent(2, "17", "18", { isAllDay: true }),
  ]);
  // The pattern also fixes the order of the classes: view, height, width. A quarter of an hour
  // gives the height `xs`, an all-day event `s`.
  expect(find("Event 1").className).toMatch(/__viewDay.*__height_xs.*__width_l/);
  expect(find("Event 2").className).toMatch(/__viewDay.*__height_s.*__width_l/);
});

test("to-dos draw the days anew on which they are due", async () => {
  const { store, container } = await open("month", [makeEvent(1, "17 10:00", "17 11:00")]);
  const newSettings = { showTodosInGrid: true };
  store.dispatch(settingsActions.updateSettingsSuccess({ newSettings, oldSettings: {} }));
  const load = (...days: string[]) =>
    store.dispatch(
      todoActions.loadTodosSuccess(
        days.map((dueDate) => ({ type: "todo-item", uuid: dueDate, listId: 1, dueDate })),
      ),
    );
  const getGroups = () => container.querySelectorAll(".qa-GridTodoGroup").length;
  load("2027-03-17");
  await expect.poll(getGroups).toBe(1);
  const count = countDraws();
  // The month of March shows five weeks, from the 1st to 4 April, so the to-do of 5 May adds no
  // group. The 17th has the same to-do as before, and only the week of the 24th is laid out again:
  // one row.
  load("2027-03-17", "2027-03-24", "2027-05-05");
  await expect.poll(getGroups).toBe(2);
  expect(count()).toEqual({ boxes: 0, rows: 1, columns: 0 });

  // The list of a day goes with its month.
  await userEvent.click(container.querySelector(".qa-GridTodoGroup") ?? container);
  const countPopups = () => document.querySelectorAll(".popup2_visible_yes").length;
  await expect.poll(countPopups).toBe(1);
  appHistory.push("/month?show_date=2027-07-01");
  await expect.poll(countPopups).toBe(0);
});

test("a key opens the to-dos of a day below their badge", async () => {
  const { store, container } = await open("day", [makeEvent(1, "17 10:00", "17 11:00")]);
  const newSettings = { showTodosInGrid: true };
  store.dispatch(settingsActions.updateSettingsSuccess({ newSettings, oldSettings: {} }));
  const todo = { type: "todo-item", uuid: "1", listId: 1, dueDate: "2027-03-17" } as const;
  store.dispatch(todoActions.loadTodosSuccess([todo]));
  await expect.poll(() => container.querySelector(".qa-GridTodoGroup")).not.toBeNull();
  const badge = container.querySelector<HTMLElement>(".qa-GridTodoGroup");
  badge?.focus();
  await userEvent.keyboard("{Enter}");
  // Undefined while no popup is visible, which fails the comparison and keeps the poll going.
  const getTop = () => document.querySelector(".popup2_visible_yes")?.getBoundingClientRect().top;
  await expect.poll(getTop).toBeGreaterThan(badge?.getBoundingClientRect().top ?? 0);
});

/** In the hours an hour is 56 px high. */
const HOUR_HEIGHT = 56;
/**
 * Half of an hour's 56 px, so it is the middle of a box that lasts one hour.
 */
const middle = { x: 40, y: 28 };
/**
 * Decoded, so that the expected addresses can be written with plain colons.
 */
const getAddress = () => decodeURIComponent(window.location.pathname + window.location.search);

test("an event moves by its box and is stretched by its edges", async () => {
  const { container, find, getDropped } = await open("week", [
    makeEvent(1, "17 10:05", "17 11:05"),
    makeEvent(2, "19 10:00", "19 11:00"),
  ]);
  const column = (day: number) =>
    container.querySelectorAll(".qa-WeekGridColumn")[day] ?? container;
  // To the next day, two hours later; the pointer holds the middle of the box.
  await userEvent.hover(find("Event 1"));
  // The pointer goes from about 10:35 to 12:30, and the event moves by two whole hours. 10:05
  // becomes 12:05: the odd five minutes are kept, not rounded away.
  await userEvent.dragAndDrop(find("Event 1"), column(3), {
    sourcePosition: middle,
    targetPosition: { x: 40, y: 12.5 * HOUR_HEIGHT },
  });
  await expect.poll(getDropped).toBe("2027-03-18T12:05:00 2027-03-18T13:05:00");

  // By the lower edge to one o'clock, let go over the next day.
  await userEvent.hover(find("Event 2"));
  // 51 of 56 px is close enough to the lower edge to stretch the box instead of moving it. Column
  // 5 is Saturday the 20th, yet the event still ends on Friday the 19th: the hour under the
  // pointer counts, not the day.
  await userEvent.dragAndDrop(find("Event 2"), column(5), {
    sourcePosition: { x: 40, y: 51 },
    targetPosition: { x: 20, y: 13 * HOUR_HEIGHT },
  });
  await expect.poll(getDropped).toBe("2027-03-19T10:00:00 2027-03-19T13:00:00");
});

// In the first row the event comes back under id 2 at the same hours, and the drop carries id 2.
// In the second it keeps id 1 but now lies at 08:00, so no drop is sent.
test.each([
  { what: "renamed", id: 2, start: "17 10:00", end: "17 11:00", sent: 2 },
  { what: "moved", id: 1, start: "17 08:00", end: "17 09:00", sent: undefined },
])(
  "an event that was $what while it was dragged is sent as it is now, or not at all",
  async (now) => {
    const { store, container, dispatch, find } = await open("week", [
      makeEvent(1, "17 10:00", "17 11:00"),
    ]);
    // The preview in the store tells that the drag has begun, and the events are replaced at that
    // moment. `stop` has to come first: `loadEvents` changes the store and would call this
    // listener again.
    const stop = store.subscribe(() => {
      if (store.getState().eventDnDPreview) {
        stop();
        // Event 3 has the `externalId` and the hours of the dragged event and differs in
        // `instanceStartTs`, so it must not be mistaken for it.
        loadEvents(store, [
          // Another day of the series, which lies there, too.
          makeEvent(3, "17 10:00", "17 11:00", { externalId: "1", instanceStartTs: 1 }),
          makeEvent(now.id, now.start, now.end, { externalId: "1" }),
        ]);
      }
    });
    await userEvent.hover(find("Event 1"));
    await userEvent.dragAndDrop(
      find("Event 1"),
      container.querySelectorAll(".qa-WeekGridColumn")[3] ?? container,
      { sourcePosition: middle, targetPosition: { x: 40, y: 12 * HOUR_HEIGHT } },
    );
    await expect.poll(() => store.getState().eventDnDPreview).toBeNull();
    const drop = dispatch.mock.calls.map(([action]) => action).find(isDrop);
    // Without a drop both ids are undefined, which is what the "moved" row expects; the user then
    // gets one notification instead.
    expect([drop?.oldEvent.id, drop?.newEvent.id]).toEqual([now.sent, now.sent]);
    expect(store.getState().notifications).toHaveLength(now.sent ? 0 : 1);
  },
);

test("an event that may not be edited stays, and says why", async () => {
  const { store, container, find, getDropped } = await open("week", [
    makeEvent(1, "17 10:00", "17 11:00", { actions: {} }),
  ]);
  await userEvent.hover(find("Event 1"));
  await userEvent.dragAndDrop(
    find("Event 1"),
    container.querySelectorAll(".qa-WeekGridColumn")[3] ?? container,
    { sourcePosition: middle, targetPosition: { x: 40, y: 12 * HOUR_HEIGHT } },
  );
  await expect
    .poll(() => store.getState().notifications.map(({ message }) => message))
    .toEqual([Localizer.get("errors", "noRightsToEditEvent")]);
  // Neither a drop was sent nor is a preview left behind.
  expect([getDropped(), store.getState().eventDnDPreview]).toEqual([undefined, null]);
});

test("a new event is drawn in the hours of a day, or begins where one clicks", async () => {
  const { container, store } = await open("week", [makeEvent(1, "17 10:00", "17 11:00")]);
  const thursday = container.querySelectorAll(".qa-WeekGridColumn")[3] ?? container;
  // Five pixels are about five minutes, so the pointer goes from 11:05 to 13:05, and the event
  // gets 11:00 to 13:00.
  await userEvent.dragAndDrop(thursday, thursday, {
    sourcePosition: { x: 40, y: 11 * HOUR_HEIGHT + 5 },
    targetPosition: { x: 40, y: 13 * HOUR_HEIGHT + 5 },
  });
  await expect
    .poll(getAddress)
    .toBe(
      "/week/create?endTs=2027-03-18T13:00:00&invited=&isAllDay=0" +
        "&show_date=2027-03-17&startTs=2027-03-18T11:00:00",
    );
  // Nothing else begins while the form is open.
  await userEvent.click(thursday, { position: { x: 40, y: 15 * HOUR_HEIGHT } });
  // The first start is still in the address; a click that counted would have put 15:00 there.
  expect(getAddress()).toContain("11:00:00");

  // Leaves the address of the form, so that the next click may begin an event again.
  appHistory.push("/week?show_date=2027-03-17");
  // 15.3 hours are 15:18, and the start is 15:00: it is rounded down, as the nearest half hour
  // would be 15:30.
  await userEvent.click(thursday, { position: { x: 40, y: 15.3 * HOUR_HEIGHT } });
  await expect.poll(getAddress).toContain("startTs=2027-03-18T15:00:00");
  expect(store.getState().eventDraft?.layerId).toBe(1);

  // A hand that trembles makes no event without a length.
  appHistory.push("/week?show_date=2027-03-17");
  // From 1 px to 6 px both ends fall into the same half hour. The event ends at 11:30, not at
  // 11:00 where it starts.
  await userEvent.dragAndDrop(thursday, thursday, {
    sourcePosition: { x: 40, y: 11 * HOUR_HEIGHT + 1 },
    targetPosition: { x: 40, y: 11 * HOUR_HEIGHT + 6 },
  });
  await expect.poll(getAddress).toContain("endTs=2027-03-18T11:30:00");
});

test("an event that can't be dragged yet, and is pulled, begins no new one", async () => {
  const { container, find } = await open("week", [
    makeEvent(1, "17 10:00", "17 11:00", { isInProgress: true }),
  ]);
  const wednesday = container.querySelectorAll(".qa-WeekGridColumn")[2] ?? container;
  await userEvent.dragAndDrop(find("Event 1"), wednesday, {
    sourcePosition: middle,
    targetPosition: { x: 40, y: 12 * HOUR_HEIGHT },
  });
  // The pull began on the box and ended on the column of the same day, and the address shows no
  // form. The click that follows proves that the column still takes new events.
  expect(getAddress()).toBe("/week?show_date=2027-03-17");
  await userEvent.click(wednesday, { position: { x: 40, y: 14 * HOUR_HEIGHT } });
  await expect.poll(getAddress).toContain("startTs=2027-03-17T14:00:00");
});

test("a click opens the preview of an event, and another click closes it", async () => {
  const { store, find } = await open("week", [
    makeEvent(1, "17 10:00", "17 11:00"),
    makeEvent(2, "18 10:00", "18 11:00"),
  ]);
  // Cuts everything up to the last colon, which leaves the id. It is null when no preview is
  // visible.
  const getPreview = () =>
    document.querySelector(".popup2_visible_yes")?.textContent?.replace(/.*:/, "") ?? null;
  const getActivated = () =>
    [...store.getState().events.byUuid.values()]
      .filter((event) => event.activated)
      .map(({ id }) => id);
  await userEvent.click(find("Event 1"));
  await expect.poll(getPreview).toBe("1");
  await userEvent.click(find("Event 2"));
  await expect.poll(getPreview).toBe("2");
  // The first event has lost its mark: one event at a time is activated, and closing the preview
  // leaves none.
  expect(getActivated()).toEqual([2]);
  await userEvent.click(find("Event 2"));
  await expect.poll(getPreview).toBeNull();
  expect(getActivated()).toEqual([]);

  // Only the box that opened it takes its preview along.
  await userEvent.click(find("Event 1"));
  await expect.poll(getPreview).toBe("1");
  const remove = (id: number) => {
    // Looked up at the time of the call, since the clicks have changed the events in the store.
    const event = store.getState().events.byUuid.find((held) => held.id === id);
    if (event) {
      store.dispatch(eventActions.deleteEventSuccess({ event }));
    }
  };
  remove(2);
  // Nothing should change here, so there is nothing to poll for: a poll would succeed at once,
  // before a wrong closing could show.
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(getPreview()).toBe("1");
  remove(1);
  await expect.poll(getPreview).toBeNull();
});

test("the hours open at the first event, unless the user has been there", async () => {
  const { store, container } = await open("day", [makeEvent(1, "17 06:30", "17 07:00")]);
  const hours = container.querySelector("[class*=times]") ?? container;
  // 6.5 hours of 56 px are 364: the top is at 06:30, where the event starts.
  expect(hours.scrollTop).toBe(364);
  appHistory.push("/day?show_date=2027-03-20");
  // Searched anew at each poll, and the last match taken, as the element found first may belong to
  // a day that was left.
  const getHours = () => [...container.querySelectorAll("[class*=times]")].pop() ?? hours;
  // 448 is 8 × 56: a day without events opens at 08:00. When its event at 12:00 arrives later, the
  // hours move on to 12 × 56 = 672.
  await expect.poll(() => getHours().scrollTop).toBe(448);
  loadEvents(store, [makeEvent(2, "20 12:00", "20 13:00")]);
  await expect.poll(() => getHours().scrollTop).toBe(672);
  appHistory.push("/day?show_date=2027-03-25");
  await expect.poll(() => getHours().scrollTop).toBe(448);
  // An event made by a script scrolls nothing, it just tells the grid that the user was there. So
  // 448 stays because the grid leaves the hours alone.
  getHours().dispatchEvent(new WheelEvent("wheel"));
  loadEvents(store, [makeEvent(3, "25 12:00", "25 13:00")]);
  // Without this wait the next check could pass before the new event has been drawn.
  await expect.poll(() => container.textContent).toContain("Event 3");
  expect(getHours().scrollTop).toBe(448);
});

test("a month is drawn once, and the wheel leads to the next", async () => {
  const busy = Array.from({ length: 12 }, (_, i) => makeEvent(i, "17 10:00", "17 11:00"));
  const { container } = await open("month", [
    ...busy,
    makeEvent(20, "30", "31"),
    makeEvent(21, "31 12:00", "31 13:00"),
  ]);
  const grid = container.querySelector(".qa-MonthGridRow") ?? container;
  const wheel = (init: WheelEventInit) =>
    grid.dispatchEvent(new WheelEvent("wheel", { bubbles: true, ...init }));
  // With Ctrl the wheel means zooming, and the month stays. It comes before the count, so that it
  // can't add to it.
  wheel({ deltaY: 5, ctrlKey: true });
  const count = countDraws();
  wheel({ deltaY: 5 });
  wheel({ deltaY: 5 });
  await expect.poll(getAddress).toBe("/month?show_date=2027-04-01");
  // Gives a second, needless drawing the time to happen and be counted.
  await new Promise((resolve) => setTimeout(resolve, 300));
  // April is shown in five weeks from Monday, 29 March, hence five rows. The two boxes are the
  // events of the 30th and 31st; the twelve of the 17th are out of view.
  expect(count()).toEqual({ boxes: 2, rows: 5, columns: 0 });

  // The month that has left must not have taken the known height along.
  const countBack = countDraws();
  appHistory.push("/month?show_date=2027-03-17");
  await expect.poll(() => container.querySelectorAll(".qa-GridMore").length).toBe(1);
  // Five weeks, five layouts: none was laid out a second time. The single "more" belongs to the
  // 17th with its twelve events.
  expect(countBack().rows).toBe(5);
  await userEvent.click(container.querySelector(".qa-GridMore") ?? container);
  await expect.poll(getAddress).toBe("/day?show_date=2027-03-17");
});

test("the year and its first month fit into the day of a small window", async () => {
  const { container } = await open("month", [makeEvent(1, "17 10:00", "17 11:00")]);
  // The first `div` is the frame that `open` made 1100 px wide; now seven days share 840 px, at
  // most 120 px each.
  const frame = container.querySelector<HTMLElement>("div");
  frame?.style.setProperty("width", "840px");
  appHistory.push("/month?show_date=2027-01-04");
  const getLabel = () =>
    [...container.querySelectorAll("[class*=MonthGridDay__month]")].find(({ textContent }) =>
      textContent?.includes("2027"),
    );
  await expect.poll(getLabel).toBeDefined();
  // Equal widths mean that the text doesn't overflow. If the label were gone, 0 would be compared
  // with undefined and the test would fail.
  const { scrollWidth = 0, clientWidth } = getLabel() ?? {};
  expect(scrollWidth).toBe(clientWidth);
});

test("a range of days is drawn over two weeks", async () => {
  const { container } = await open("month", [makeEvent(1, "17 10:00", "17 11:00")]);
  const rows = [...container.querySelectorAll(".qa-MonthGridRow")];
  // The rows are the weeks from the 1st, 8th, 15th and 22nd. A day is about 157 px wide, so 200 px
  // lies in the second day, Tuesday the 9th, and 700 px in the fifth, Friday the 26th.
  const [second = container, , fourth = container] = rows.slice(1);
  // From Tuesday the 9th to Friday the 26th.
  await userEvent.dragAndDrop(second, fourth, {
    sourcePosition: { x: 200, y: 60 },
    targetPosition: { x: 700, y: 60 },
  });
  await expect.poll(getAddress).toContain("startTs=2027-03-09T00:00:00");
  // For whole days the address names the last day itself, not the one after it.
  expect(getAddress()).toContain("endTs=2027-03-26T00:00:00&invited=&isAllDay=1");
});

test("the all-day strip opens for what it hides", async () => {
  const { container, dispatch } = await open(
    "week",
    [1, 2, 3].map((id) => makeEvent(id, "17", "18", { isAllDay: true })),
  );
  const getStrip = () => container.querySelector(".qa-WeekGridAllday-Events");
  const getNames = () => [...(getStrip()?.querySelectorAll(".qa-GridEvent-Name") ?? [])].length;
  // "Event 12 more" is the name "Event 1" followed directly by "2 more".
  expect([getStrip()?.clientHeight, getNames(), getStrip()?.textContent]).toEqual([
    28,
    1,
    "Event 12 more",
  ]);
  await userEvent.click(container.querySelector(".qa-GridMore") ?? container);
  await expect.poll(() => [getStrip()?.clientHeight, getNames()]).toEqual([56, 3]);
  expect(dispatch).toHaveBeenCalledWith(
    expect.objectContaining({ payload: { values: { isAlldayExpanded: true } } }),
  );
  // It stays so from week to week, whether or not it could be saved.
  appHistory.push("/week?show_date=2027-03-24");
  // The next week has no events. Waiting for that makes sure the strip was drawn without them
  // before the way back, so the three names can't be left from before.
  await expect.poll(getNames).toBe(0);
  appHistory.push("/week?show_date=2027-03-17");
  await expect.poll(getNames).toBe(3);
});
