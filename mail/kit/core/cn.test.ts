/*
 * Compares the class texts that `cn` and `classnames` write with the expected ones, one row for
 * each case. The texts are built while the table is, before any test runs.
 */
import { expect, test } from "vitest";
import { classnames, cn } from "./cn.ts";

const cnButton = cn("Button2");

// A modifier that is `true` writes its name alone, while `id: 3` also writes its value. The double
// space in `"x  y"` yields an empty piece, which is dropped.
test.each([
  ["the block", cnButton(), "Button2"],
  ["modifiers that are off", cnButton({ pressed: false, view: undefined, size: null }), "Button2"],
  [
    "modifiers in their order, then the mix",
    cnButton({ checked: true, view: "action", id: 3 }, ["x  y", undefined]),
    "Button2 Button2_checked Button2_view_action Button2_id_3 x y",
  ],
  ["an element", cnButton("Text", null, [undefined]), "Button2-Text"],
  [
    "an element's modifiers",
    cnButton("Icon", { side: "left" }, ["x"]),
    "Button2-Icon Button2-Icon_side_left x",
  ],
  ["an element with a mix alone", cnButton("Icon", ["x", "y"]), "Button2-Icon x y"],
  ["a class that is there already", cnButton(null, ["Button2 x"]), "Button2 x"],
  ["joined classes", classnames("a  b", "b", undefined), "a b"],
  ["nothing to join", classnames(), ""],
])("writes %s", (_, classes, expected) => {
  expect(classes).toBe(expected);
});
