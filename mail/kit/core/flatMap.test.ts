/*
 * Checks that `flatMap` takes single results, empty lists and nested lists.
 */
import { expect, test } from "vitest";
import { flatMap } from "./flatMap.ts";

test("opens the lists among the results once", () => {
  // `lists` gives two lists within one; only the outer is opened, so `["b"]` stays a list.
  const parts: Record<string, string | string[][]> = { none: [], one: "a", lists: [["b"], ["c"]] };
  const open = (name: string) => parts[name] ?? [];
  expect(flatMap<string, string | string[]>(open, ["one", "none", "lists"])).toEqual([
    "a",
    ["b"],
    ["c"],
  ]);
});
