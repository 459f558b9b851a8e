/*
 * Pins down the exact class strings that `toClassName` writes for mixes and modifiers.
 */
import { expect, test } from "vitest";
import { type Mix, toClassName } from "./entity.ts";

test.each<[string, Mix, string]>([
  ["a name as it is", "qa-Save wide", "qa-Save wide"],
  ["an element", { block: "select2", elem: "button" }, "select2__button"],
  ["a list with gaps, and lists in it", [false, undefined, ["", { block: "a" }], null, "b"], "a b"],
])("mixes in %s", (_, mix, expected) => {
  // The block's own class comes first, and gaps in a list leave no extra spaces.
  expect(toClassName({ block: "button2" }, mix)).toBe(`button2 ${expected}`);
});

// Of the five modifiers, `pressed` and `pin` vanish, and the others keep their order.
test("writes true as yes and leaves out what is absent or false", () => {
  const mods = { size: "m", checked: true, pressed: false, pin: undefined, "has-icon": true };
  expect(toClassName({ block: "menu", elem: "item", mods })).toBe(
    "menu__item menu__item_size_m menu__item_checked_yes menu__item_has-icon_yes",
  );
});
