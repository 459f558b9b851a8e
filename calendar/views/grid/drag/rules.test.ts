/*
 * Runs the drag rules over a table written as text, with no grid or pointer involved. Each line is
 * split at its bars, its times are parsed as days of one month, and the rule of its group gets
 * them as a Grab. The span that comes back is turned into text again and compared. The table is
 * typed over GridInteraction, so a new kind needs an entry here to compile.
 */
import { expect, test } from "vitest";
import { format, parse, setDateConfig, startOf } from "../../../core/dates/dates.ts";
import type { GridInteraction } from "../../../core/grid/GridInteraction.ts";
import { dragRules } from "./rules.ts";

setDateConfig({ serverTime: Date.now(), weekStartDay: 1, timezoneOffset: -345 });

/** "5 10:05" in March. */
function time(text = ""): number {
  // A missing clock means midnight: "5" becomes 2027-03-05T00:00.
  const [day = "", clock = "00:00"] = text.trim().split(" ");
  return parse(`2027-03-${day.padStart(2, "0")}T${clock}`);
}

/**
 * Midnight is written as the bare day, and a bound that the rule leaves out as "-".
 */
const show = (ms: number | undefined) =>
  ms === undefined ? "-" : format(ms, "D HH:mm").replace(" 00:00", "");

/** What is done; the event; the day of the box, if not its first; where it is held; to where. */
const cases: Record<GridInteraction, string[]> = {
  EVENT_CREATION_BY_TIME: [
    "down | 5 > 5 | | 5 10:07 | 5 11:53 | 5 10:00 > 5 12:00",
    "up | 5 > 5 | | 5 11:52 | 5 10:07 | 5 10:00 > 5 11:45",
    "over another day | 5 > 5 | | 5 10:00 | 7 11:00 | 5 10:00 > 5 11:00",
    "to the end of the day | 5 > 5 | | 5 23:00 | 5 23:59 | 5 23:00 > 6",
    "within a quarter | 5 > 5 | | 5 10:01 | 5 10:05 | 5 10:00 > 5 10:00",
  ],
  EVENT_CREATION_BY_DATE: [
    "into a later week | 5 > 6 | | 5 | 16 | 5 > 17",
    "backwards | 5 > 6 | | 5 | 3 | 3 > 6",
  ],
  EVENT_MOVE_BY_TIME: [
    "held below its top | 5 10:00 > 5 11:00 | | 5 10:20 | 5 14:37 | 5 14:15 > 5 15:15",
    "odd minutes stay | 5 10:05 > 5 11:00 | | 5 10:05 | 6 10:11 | 6 10:05 > 6 11:00",
    "less than half a step | 5 10:00 > 5 11:00 | | 5 10:30 | 5 10:23 | 5 10:00 > 5 11:00",
    "not at all, after midnight | 5 22:00 > 6 02:00 | 6 | 6 01:00 | 6 01:00 | 5 22:00 > 6 02:00",
  ],
  EVENT_MOVE_BY_DATE: [
    "the time of day stays | 5 10:00 > 5 11:00 | | 5 | 12 | 12 10:00 > 12 11:00",
    "held on its second day | 5 > 8 | | 6 | 7 | 6 > 9",
    "not at all, in the next week | 5 > 10 | 8 | 9 | 9 | 5 > 10",
  ],
  EVENT_EXTEND_UP: [
    "to an earlier hour | 5 10:00 > 5 11:00 | | 5 10:00 | 5 08:05 | 5 08:00 > -",
    "past the end | 5 10:00 > 5 11:00 | | 5 10:00 | 5 12:00 | 5 10:45 > -",
    "over another day | 5 10:00 > 5 11:00 | | 5 10:00 | 7 09:00 | 5 09:00 > -",
  ],
  EVENT_EXTEND_DOWN: [
    "past the start | 5 10:00 > 5 11:00 | | 5 11:00 | 5 09:00 | - > 5 10:15",
    "on the second day | 5 22:00 > 6 02:00 | 6 | 6 02:00 | 6 03:00 | - > 6 03:00",
  ],
  EVENT_EXTEND_LEFT: [
    "into the event | 5 > 8 | | 5 | 7 | 7 > -",
    "past its end | 5 > 8 | | 5 | 8 | nothing",
  ],
  EVENT_EXTEND_RIGHT: [
    "to a last day | 5 > 6 | | 5 | 7 | - > 8",
    "the time of day stays | 5 10:00 > 5 11:00 | | 5 | 7 | - > 7 11:00",
    "to before its start | 5 > 8 | | 7 | 4 | nothing",
  ],
};

/**
 * Pairs each rule with the lines under its own name, which gives one test for each line.
 */
const rows = Object.entries(dragRules).flatMap(([kind, rule]) =>
  Object.entries(cases).flatMap(([name, lines]) =>
    name === kind ? lines.map((line) => ({ kind, line, rule })) : [],
  ),
);

// In "held below its top" the pointer is 20 minutes below the corner, so 14:37 stands for a start
// at 14:17. The way of 4:17 is rounded to 4:15, and the event comes to 14:15.
test.each(rows)("$kind: $line", ({ line, rule }) => {
  const [, event = "", boxDay, pointer, to, gives] = line.split("|").map((text) => text.trim());
  const [start = 0, end = 0] = event.split(">").map(time);
  const periodStart = boxDay ? time(boxDay) : startOf(start, "day");
  // An event from 5 22:00 taken by its box on the 6th has its corner at 6 00:00, not at its start.
  const corner = Math.max(start, periodStart);
  const span = rule(
    { event: { start, end }, periodStart, pointer: time(pointer), corner },
    time(to),
  );
  expect(span ? `${show(span.start)} > ${show(span.end)}` : "nothing").toBe(gives);
});
