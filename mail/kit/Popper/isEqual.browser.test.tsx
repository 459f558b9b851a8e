/*
 * Runs `isEqual` in a browser, since it needs real page nodes, on pairs built afresh so that
 * identity alone settles no equal pair.
 */
import type { ReactNode } from "react";
import { expect, test } from "vitest";
import { mount } from "../mount.ts";
import { isEqual } from "./isEqual.ts";

const cyclic = () => {
  const engine: Record<string, unknown> = { name: "a" };
  // The walk goes from `engine` over `plugin` back to `engine`, which is already on the path, so
  // the answer is false and not an endless recursion.
  engine.plugin = { engine };
  return engine;
};
const list = () => [1, { a: new Date(5), b: /x/g, c: [Number.NaN] }];
/**
 * Both links turn into the same string, so only the check for page nodes keeps them apart.
 */
const link = () => Object.assign(document.createElement("a"), { href: "#x" });

test.each<[string, unknown, unknown, boolean]>([
  ["the same content", list(), list(), true],
  ["another order", [1, 2], [2, 1], false],
  ["another date", new Date(5), new Date(6), false],
  ["other flags", /x/g, /x/i, false],
  ["more keys", { a: 1 }, { a: 1, b: 2 }, false],
  ["other keys", { a: undefined }, { b: undefined }, false],
  ["two functions", () => 1, () => 1, false],
  ["two elements of the page", link(), link(), false],
  ["two cycles", cyclic(), cyclic(), false],
  ["a list and a record", [], {}, false],
  ["nothing and an object", null, {}, false],
])("%s", (_, a, b, expected) => {
  expect(isEqual(a, b)).toBe(expected);
});

test("drawn elements are equal by what they draw", () => {
  const draw = (text: ReactNode) => <p className="x">{text}</p>;
  const drawn = draw(<b>a</b>);
  mount(drawn);
  expect(isEqual(drawn, draw(<b>a</b>))).toBe(true);
  expect(isEqual(drawn, draw(<b>b</b>))).toBe(false);
  expect(isEqual(drawn, draw(<i>a</i>))).toBe(false);
});
