/*
 * Pins the monogram rules down by example: capitals inside a word, two-letter names, doubled
 * blanks, emails, and input without letters.
 */
import { expect, test } from "vitest";
import { getMonogram } from "./getMonogram.ts";

test.each([
  ["Ivan Petrov", "IP"],
  ["мария ёлкина", "МЁ"],
  ["McDonald", "MD"],
  ["iPhone", "IP"],
  ["Li Wei", "LI"],
  ["Anna  Lee", "A"],
  ["#team", "T"],
  ["O'Brien", "OB"],
  ["ivan.Petrov@example.com", "I"],
  ["@", ""],
  [undefined, ""],
])("%s: %s", (name, letters) => expect(getMonogram(name)).toBe(letters));
