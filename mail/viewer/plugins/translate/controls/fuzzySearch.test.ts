/*
 * Pins that order counts, gaps are allowed, an empty input matches and case matters.
 */
import { expect, test } from "vitest";
import { fuzzySearch } from "./fuzzySearch.ts";

test.each([
  ["english", "egl", true],
  ["english", "gle", false],
  ["english", "", true],
  ["en", "eng", false],
  ["English", "eng", false],
])("%s has %s: %s", (string, input, isFound) => {
  expect(fuzzySearch(string, input)).toBe(isFound);
});
