/*
 * Checks that a key code is found among key names or codes, and never in an empty list.
 */
import { expect, test } from "vitest";
import { isKeyCode, type KeyName } from "./keys.ts";

test.each<[number, KeyName[], boolean]>([
  [13, ["SPACE", "ENTER"], true],
  [13, [32, 13], true],
  [13, ["ESC"], false],
  [13, [], false],
])("%i is among %j: %s", (code, keys, expected) => {
  expect(isKeyCode(code, keys)).toBe(expected);
});
