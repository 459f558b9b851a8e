/*
 * Checks the initials and colours that stand in for an author's picture, down to a missing name
 * and address.
 */
import { expect, test } from "vitest";
import { extractMonogram } from "./extractMonogram.ts";
import { getColor } from "./getColor.ts";

test.each([
  ["Ann Mary Lee", "a@x.example", "AL"],
  ["ann", undefined, "A"],
  [undefined, "bob@x.example", "B"],
  ["😀 Smith", undefined, "😀S"],
  ["", "", "—"],
])("the monogram of %s, %s is %s", (name, email, monogram) => {
  expect(extractMonogram(name, email)).toBe(monogram);
});

test("an author keeps a mid-tone colour, and one without an address gets grey", () => {
  const color = getColor("a@x.example");
  // Random digits run from 4 to 4 + 8 = 12, which is c in hexadecimal.
  expect(color).toMatch(/^#[4-9a-c]{6}$/);
  expect(getColor("a@x.example")).toBe(color);
  expect(getColor(undefined)).toBe("#666");
});
