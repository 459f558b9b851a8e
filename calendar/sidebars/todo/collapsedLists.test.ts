/*
 * Checks the text setting by its exact content: the leading comma comes from adding to an empty
 * setting, and "2_all" isn't found in "12_all" because whole entries are compared.
 */
import { expect, it } from "vitest";
import { collapse, expand, isCollapsed } from "./collapsedLists.ts";

it("keeps the collapsed lists of each tab in one text", () => {
  const setting = collapse(collapse("", "12_all"), "3_expired");
  expect(setting).toBe(",12_all,3_expired");
  expect(isCollapsed(setting, "12_all")).toBe(true);
  expect(isCollapsed(setting, "2_all")).toBe(false);
  expect(expand(setting, "12_all")).toBe(",3_expired");
  expect(expand(",12_all", "12_all")).toBe("");
});

it("forgets all tabs of a deleted list", () => {
  expect(expand(",5_all,7_all,5_completed", "5")).toBe(",7_all");
});
