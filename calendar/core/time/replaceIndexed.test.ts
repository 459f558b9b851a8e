/*
 * Checks that items filed by uuid and by day stay consistent through adding, moving, changing and
 * removing. Each test builds a state from `empty` with `put`, then looks into single days or
 * compares whole states. Identity matters as much as content here: `toBe` proves that untouched
 * branches are the same objects.
 */
import { Map as ImmutableMap } from "immutable";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { DAY, now, parse, setDateConfig } from "../dates/dates.ts";
import { replaceIndexed } from "./replaceIndexed.ts";
import { getDayBucket, getTimePlaces, selectInRange, type TimeIndex } from "./TimeIndex.ts";

interface Item {
  uuid: string;
  start: number;
  end: number;
  name?: string;
}

const EMPTY_INDEX: TimeIndex<Item> = ImmutableMap();
const empty = {
  byUuid: ImmutableMap<string, Item>(),
  byTime: EMPTY_INDEX,
};
/**
 * `byUuid` is not named, since `replaceIndexed` keeps it without being asked.
 */
const indexes = { byTime: getTimePlaces };
const makeItem = (uuid: string, start: string, end = start): Item => ({
  uuid,
  start: parse(start),
  end: parse(end),
});
/**
 * Removes nothing by name; an item whose uuid is already held takes the place of the old one.
 */
const put = (state: typeof empty, ...items: Item[]) => replaceIndexed(state, [], items, indexes);
const findDay = ({ byTime }: typeof empty, day: string) => [
  ...getDayBucket(byTime, parse(day)).keys(),
];

beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: -180 }));

it("files an item under each day that it touches", () => {
  // "evening" ends at midnight and so does not reach the 29th, while "moment" has no length and
  // still gets its day.
  const state = put(
    empty,
    makeItem("night", "2020-02-28T23:00", "2020-03-01T01:00"),
    makeItem("evening", "2020-02-28T20:00", "2020-02-29T00:00"),
    makeItem("moment", "2020-02-29T00:00"),
  );
  expect(findDay(state, "2020-02-28")).toEqual(["night", "evening"]);
  expect(findDay(state, "2020-02-29")).toEqual(["night", "moment"]);
  expect(findDay(state, "2020-03-01")).toEqual(["night"]);
});

it("finds a range whose first week began last year", () => {
  const state = put(
    empty,
    makeItem("before", "2019-12-31T10:00"),
    makeItem("first", "2020-01-01T10:00"),
    makeItem("last", "2020-01-31T23:00"),
    makeItem("after", "2020-02-01T10:00"),
  );
  // 1 January 2020 is a Wednesday, so its week is filed under December 2019. "before" and "after"
  // share weeks with the range and are kept out only at the level of days.
  const found = selectInRange(state.byTime, parse("2020-01-01"), parse("2020-01-31"));
  expect([...found.keys()]).toEqual(["first", "last"]);
});

it("moves an item out of the days of its former time", () => {
  const state = put(empty, makeItem("a", "2020-03-02T10:00"), makeItem("b", "2020-03-02T10:00"));
  // The new item does not tell where the old one lay; those days are worked out from the item held
  // under "a".
  const moved = put(state, makeItem("a", "2020-03-09T10:00"));
  expect(findDay(moved, "2020-03-02")).toEqual(["b"]);
  expect(findDay(moved, "2020-03-09")).toEqual(["a"]);
});

it("keeps the order of a day when an item of it changes", () => {
  const first = makeItem("a", "2020-03-02T10:00");
  const state = put(empty, first, makeItem("b", "2020-03-02T10:00"));
  const changed = { ...first, name: "hovered" };
  // The uuid is both removed and added, and the addition wins. Taking "a" out first would put it
  // behind "b".
  expect(findDay(replaceIndexed(state, [first], [changed], indexes), "2020-03-02")).toEqual([
    "a",
    "b",
  ]);
});

it("leaves other days, and all when nothing changes", () => {
  const item = makeItem("a", "2020-03-02T10:00");
  const state = put(empty, item, makeItem("b", "2020-03-03T10:00"));
  expect(put(state, item)).toBe(state);
  // An unknown uuid has nothing to take out, so it counts as no change.
  expect(replaceIndexed(state, [{ uuid: "unknown" }], [], indexes)).toBe(state);
  const changed = put(state, { ...item, name: "new" });
  const day = parse("2020-03-03");
  expect(getDayBucket(changed.byTime, day)).toBe(getDayBucket(state.byTime, day));
});

it("changes an event of centuries at once, finds it this year, and removes all of it in the next", () => {
  const item = makeItem("a", "1890-01-01", "2300-01-01");
  // 410 years are about 150,000 days; only some 7,305 around the page's load are filed.
  expect(getTimePlaces(item).length).toBeLessThan(8000);
  const state = put(empty, item);
  const start = performance.now();
  const changed = put(state, { ...item, name: "hovered" });
  expect(performance.now() - start).toBeLessThan(1000);
  expect([...getDayBucket(changed.byTime, now()).values()]).toMatchObject([{ name: "hovered" }]);
  // The page stays open over New Year.
  onTestFinished(() => void vi.useRealTimers());
  // The filed days hang on the time of loading, not on the present. Were they counted from now,
  // the removal would miss the oldest year of them.
  vi.setSystemTime(Date.now() + 366 * DAY);
  expect(replaceIndexed(changed, [item], [], indexes)).toEqual(empty);
});

it("leaves no empty branches", () => {
  const item = makeItem("a", "2020-03-02T10:00", "2020-03-20T10:00");
  // The item spans three weeks; each week, month and year must go once its last day is emptied.
  expect(replaceIndexed(put(empty, item), [item], [], indexes)).toEqual(empty);
});
