/*
 * Plays scripted keystrokes through typeAhead and compares the index found after each one. The
 * times are plain numbers in the script, so no test has to wait.
 */
import { expect, test } from "vitest";
import { NOTHING_TYPED, typeAhead } from "./typeAhead.ts";

/**
 * The undefined entry is an item that cannot be chosen. It is never found but keeps its index, so
 * "Sun" is 3.
 */
const TEXTS = ["Mon", "May", undefined, "Sun", "Ёлка"];

/** Types letters at their times, each time from the item found before. */
function type(letters: readonly (readonly [string, number])[], start = -1): number[] {
  let current = start;
  let typed = NOTHING_TYPED;
  return letters.map(([character, now]) => {
    const search = typeAhead({ texts: TEXTS, current, typed, character, now });
    typed = search.typed;
    // A miss reports -1 but leaves the current item where it was.
    current = search.found < 0 ? current : search.found;
    return search.found;
  });
}

// Each row holds a title, the letters with their times, the expected indexes and perhaps a start
// index. The pause of 1501 ms exceeds the limit of 1500, while one of exactly 1500 still continues
// the word.
test.each<[string, (readonly [string, number])[], number[], number?]>([
  [
    "one letter again and again steps on",
    [
      ["m", 2000],
      ["m", 2100],
      ["m", 2200],
    ],
    [0, 1, 0],
  ],
  [
    "letters make a word",
    [
      ["s", 2000],
      ["u", 2100],
    ],
    [3, 3],
  ],
  [
    "a word goes on from a repeated letter",
    [
      ["m", 2000],
      ["m", 2100],
      ["s", 2200],
    ],
    [0, 1, -1],
  ],
  [
    "a pause begins a new word",
    [
      ["m", 2000],
      ["s", 3501],
    ],
    [0, 3],
  ],
  [
    "a shorter pause doesn't",
    [
      ["m", 2000],
      ["s", 3500],
    ],
    [0, -1],
  ],
  ["the search goes on at the start", [["m", 2000]], [0], 3],
  [
    "ё and е are one letter",
    [
      ["е", 2000],
      ["л", 2100],
    ],
    [4, 4],
  ],
])("%s", (_, letters, expected, start) => {
  expect(type(letters, start)).toEqual(expected);
});
