import { expect, test } from "vitest";
import type { GridItemEvent } from "./GridItem.ts";
import { getTimeGridItemStyle } from "./getTimeGridItemStyle.ts";
import { layoutTimeGridItems } from "./layoutTimeGridItems.ts";

const HOUR = 60 * 60 * 1000;
const MIDNIGHT = Date.UTC(2027, 2, 1) - HOUR;
const WIDTH = 190;
const GEOMETRY = {
  minHeight: 13,
  itemsGap: 1,
  rowHeight: 56 / 60,
  hourSepHeight: 1,
  groupShift: 5,
  marginRight: 10,
};

/** "10:30-11" or, for a preview, "~10:30-11". Hours may be negative or above 24. */
function event(text: string, id: number): GridItemEvent {
  const time = (part = "") => {
    const [hours, minutes = 0] = part.split(":").map(Number);
    return MIDNIGHT + (Number(hours) + minutes / 60) * HOUR;
  };
  const isPreview = text.startsWith("~");
  const [start, end] = text.replace("~", "").split(/(?<=\d)-/);
  return {
    id: isPreview ? "preview" : id,
    uuid: text,
    start: time(start),
    end: time(end),
    isPreview,
    previewOriginalUuid: null,
  };
}

/** A length as the browser works it out. */
function toPixels(css: string): number {
  const [, percent = 0, sign = "+", pixels = 0] =
    /^(?:calc\((.+)% (.) )?(.+)px\)?$/.exec(css) ?? [];
  return (Number(percent) / 100) * WIDTH + Number(`${sign}${pixels}`);
}

function layOut(texts: string) {
  return layoutTimeGridItems(MIDNIGHT, texts.split(" ").map(event)).map((item) => {
    const { top, height, left, width } = getTimeGridItemStyle(item, GEOMETRY);
    const box = [top, height, left, width].map((css) => Math.round(toPixels(css)));
    return `${item.item.uuid}: ${box.join(" ")}, ${item.nonOverlapRows}`;
  });
}

// Top, height, left and width in a column of 190 px; the rows that no nested event covers.
test.each([
  ["10-11", ["10-11: 561 53 1 179, 60"]],
  ["10:30-11:30 10-11", ["10-11: 561 53 1 89, 60", "10:30-11:30: 589 53 91 89, 60"]],
  ["10-12 11-11:30", ["10-12: 561 109 1 174, 60", "11-11:30: 617 25 6 174, 30"]],
  [
    "10-11 10-10:20 10-10:15 10:30-10:45",
    [
      "10-11: 561 53 1 59, 60",
      "10-10:20: 561 16 61 59, 20",
      "10-10:15: 561 13 121 59, 15",
      "10:30-10:45: 589 13 61 119, 15",
    ],
  ],
  ["10-10:05 10:10-10:40", ["10-10:05: 561 13 1 89, 15", "10:10-10:40: 570 25 91 89, 30"]],
  ["10-10:30 10:30-11", ["10-10:30: 561 25 1 179, 30", "10:30-11: 589 25 1 179, 30"]],
  // The run goes on to the end of the long event, so the last one is nested as well.
  [
    "10-14 11-11:30 12-12:30",
    ["10-14: 561 221 1 174, 60", "11-11:30: 617 25 6 174, 30", "12-12:30: 673 25 6 174, 30"],
  ],
  // Exactly 45 minutes later is a group of its own.
  ["10-12 10:44-12", ["10-12: 561 109 1 89, 120", "10:44-12: 602 68 91 89, 76"]],
  ["10-12 10:45-12", ["10-12: 561 109 1 174, 45", "10:45-12: 603 67 6 174, 75"]],
  // Three levels: each leaves room for what lies over it.
  [
    "10-14 11-14 12-14",
    ["10-14: 561 221 1 169, 60", "11-14: 617 165 6 169, 60", "12-14: 673 109 11 169, 120"],
  ],
  // Two side by side, three over them: the second is covered by the one above it.
  [
    "10-14 10:10-14 11-12 11:10-12 11:20-12",
    [
      "10-14: 561 221 1 87, 60",
      "10:10-14: 570 212 89 87, 60",
      "11-12: 617 53 6 57, 60",
      "11:10-12: 626 44 64 57, 50",
      "11:20-12: 636 34 123 57, 40",
    ],
  ],
  ["23:30-25", ["23:30-25: 1317 25 1 179, 30"]],
  ["-1:30-1 24-24 0-0", ["-1:30-1: 1 53 1 89, 60", "0-0: 1 13 91 89, 15"]],
  // A preview lies over the day at full width and changes no other event.
  [
    "10-11 ~10:30-11:30 11-12",
    ["10-11: 561 53 1 179, 60", "11-12: 617 53 1 179, 60", "~10:30-11:30: 589 53 1 179, 60"],
  ],
])("lays out %s", (texts, expected) => {
  expect(layOut(texts)).toEqual(expected);
});
