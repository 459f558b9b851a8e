/*
 * Checks the filter helpers on plain slots and maps, with no form drawn. Each case in the table
 * gives the offices of the rows before and after a change, then the filters before and after it.
 */
import { expect, it } from "vitest";
import { readOptions, toggleOption, updateFilters } from "./filters.ts";

const toSlots = (ids: number[]) => ids.map((officeId) => ({ officeId, resource: null }));

it.each([
  ["a first row", [1], [1, 2], { 1: "video" }, { 1: "video", 2: "" }],
  ["a further row", [1], [1, 1], { 1: "video" }, { 1: "video" }],
  ["one row of two", [1, 1], [1], { 1: "video" }, { 1: "video" }],
  ["the last row", [1, 2], [1], { 1: "", 2: "small" }, { 1: "" }],
  ["another office", [1, 2], [3, 2], { 1: "video", 2: "small" }, { 2: "small" }],
])("keeps the filters of the offices that have rows: %s", (_, before, after, filters, kept) => {
  // In the last case the number of rows stays the same, so office 1 loses its filter and office 3
  // gets no entry yet, which reads as no options.
  expect(updateFilters(toSlots(before), toSlots(after), filters)).toEqual(kept);
});

it("turns options on and off, also where an office has no filter", () => {
  expect(readOptions(undefined)).toEqual([]);
  expect(toggleOption(undefined, "video")).toBe("video");
  expect(toggleOption("video,small", "large")).toBe("video,small,large");
  expect(toggleOption("video,small", "video")).toBe("small");
});
