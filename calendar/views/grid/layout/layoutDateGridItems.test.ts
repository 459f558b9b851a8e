/*
 * Runs the layout of bars over one week and compares the result as a compact text. Small builders
 * make events and to-dos from day numbers, the layout places or folds them, and show() writes each
 * item as its name, first column, number of columns and line. Columns and lines count from 0, so
 * "D 1 2 1" is a bar over Tuesday and Wednesday in the second line.
 */
import { expect, test } from "vitest";
import type { GridItem, GridItemEvent } from "./GridItem.ts";
import { layoutDateGridItems } from "./layoutDateGridItems.ts";

const DAY = 24 * 60 * 60 * 1000;
/** A midnight east of Greenwich. */
const MONDAY = Date.UTC(2027, 2, 1) - 60 * 60 * 1000;
/**
 * The end is exclusive: day 7 is already outside, as the to-do on that day shows.
 */
const NEXT_MONDAY = MONDAY + 7 * DAY;

/** Days count from the first Monday; 1.5 is noon of the Tuesday. */
function event(uuid: string, from: number, to: number, more: Partial<GridItemEvent> = {}) {
  // The id is the code of the first letter, so bars with equal times are ordered by their letters.
  return {
    id: uuid.charCodeAt(0),
    uuid,
    start: MONDAY + from * DAY,
    end: MONDAY + to * DAY,
    isPreview: false,
    previewOriginalUuid: null,
    ...more,
  };
}

const preview = (from: number, to: number, previewOriginalUuid: string | null) =>
  event("preview", from, to, { id: "preview", isPreview: true, previewOriginalUuid });
const todo = (day: number) => ({ start: MONDAY + day * DAY });

function show(items: GridItem<GridItemEvent>[]): string {
  return items
    .map(({ column, spanColumns, row, ...item }) => {
      const name =
        item.kind === "event"
          ? item.item.uuid
          : `${item.kind === "more" ? "+" : "todos "}${item.item.count}`;
      return `${name} ${column} ${spanColumns} ${row}`;
    })
    .join("; ");
}

const A = event("A", 0, 3);
const B = event("B", 0, 1);
const D = event("D", 1, 3);
/**
 * Runs past the end of the week, so only its days 5 and 6 remain: two columns.
 */
const F = event("F", 5, 9);
/**
 * Begins before the week and is cut to Monday. It is as wide as B there, but its earlier start
 * puts it first.
 */
const G = event("G", -2, 1);
/**
 * Out of order on purpose, as the layout has to sort them.
 */
const week = [B, G, F, D, A];
/**
 * All four share the same hours of Monday and need a line each.
 */
const busyMonday = ["a", "b", "c", "d"].map((name) => event(name, 0.4, 0.5));
/**
 * From Monday afternoon to the end of Tuesday: two columns, which place it before the shorter bars
 * of Monday.
 */
const long = event("z", 0.6, 2);

test.each([
  ["bars", { events: week }, {}, "A 0 3 0; G 0 1 1; B 0 1 2; D 1 2 1; F 5 2 0"],
  [
    "a last line for counters",
    { events: week },
    { rowsLimit: 2, clearLastRow: true },
    "A 0 3 0; +2 0 1 1; +1 1 1 1; +1 2 1 1; F 5 2 0",
  ],
  [
    "to-dos above all days",
    { events: week, todos: [todo(3), todo(0), todo(3), todo(7), todo(-1)] },
    { rowsLimit: 3, clearLastRow: true },
    "todos 1 0 1 0; todos 2 3 1 0; A 0 3 1; +2 0 1 2; +1 1 1 2; +1 2 1 2; F 5 2 1",
  ],
  [
    "a full day without a counter",
    { events: busyMonday.slice(0, 3) },
    { rowsLimit: 3 },
    "a 0 1 0; b 0 1 1; c 0 1 2",
  ],
  [
    "a bar hidden for one busy day counts in its other days, too",
    { events: [...busyMonday.slice(0, 3), long, event("y", -1, 0.5)] },
    { rowsLimit: 3 },
    "z 0 2 0; y 0 1 1; +3 0 1 2",
  ],
  [
    "a long bar in the last line goes with its busy day",
    { events: [event("l", 0, 3), event("m", 0, 3), event("n", 0, 2), event("o", 1, 2)] },
    { rowsLimit: 3 },
    "l 0 3 0; m 0 3 1; +1 0 1 2; +2 1 1 2",
  ],
  [
    "a to-do group counts as one",
    { events: busyMonday, todos: [todo(0)] },
    { rowsLimit: 1 },
    "+5 0 1 0",
  ],
  [
    "no line at all",
    { events: [A, preview(0, 1, null)] },
    { rowsLimit: 0 },
    "+1 0 1 -1; +1 1 1 -1; +1 2 1 -1",
  ],
  [
    "events that end or begin at midnight, also without a length",
    {
      events: [
        event("a", 0, 1),
        event("b", 0.5, 1),
        event("c", 2, 2),
        event("d", 7, 7),
        event("e", -1, 0),
      ],
    },
    {},
    "a 0 1 0; b 0 1 1; c 2 1 0",
  ],
  [
    "a moved event's preview in its line, a new one's in the first",
    { events: [A, D, F, preview(4, 5, "D"), preview(3, 4, null)] },
    {},
    "A 0 3 0; D 1 2 1; preview 3 1 0; preview 4 1 1; F 5 2 0",
  ],
  [
    "a preview over a busy day, in the last line and uncounted",
    {
      events: [
        ...busyMonday,
        event("e", 1, 2),
        event("f", 1, 2),
        event("g", 1, 2),
        preview(0, 1, "g"),
      ],
    },
    { rowsLimit: 3 },
    "preview 0 1 2; a 0 1 0; b 0 1 1; +2 0 1 2; e 1 1 0; f 1 1 1; g 1 1 2",
  ],
])("lays out %s", (_, content, options, expected) => {
  // The order of the result is compared as well: a counter stands where the first hidden bar of
  // its day would have been.
  expect(show(layoutDateGridItems(MONDAY, NEXT_MONDAY, content, options))).toBe(expected);
});
