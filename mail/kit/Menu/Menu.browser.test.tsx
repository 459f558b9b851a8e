/*
 * Works a composed menu in a real browser by pointer, by keys and by new properties, and reads the
 * outcome from roles, class names and the values given to `onChange`. `mountMenu` gathers those
 * values and returns `draw`, which redraws the same menu, so a test can see what survives a change
 * of items, focus or `disabled`.
 */
import { Fragment } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { compose } from "../core/modifiers.tsx";
import { mount } from "../mount.ts";
import { Registry, withRegistry } from "../registry/registry.tsx";
import type { MenuNode } from "../types.ts";
import { createCollection } from "./collection.tsx";
import * as kit from "./index.ts";

const Menu = compose(kit.withViewDefault, kit.withSizeM, kit.withWidthMax)(kit.Menu);

const toItem = (value: string): MenuNode => ({ value, content: value });
/**
 * Five rows in drawn order: off, a, b, c, last. Both ends are disabled, so keys that wrap round
 * have to skip them, and the empty title of the inner group must draw no heading.
 */
const ITEMS: MenuNode[] = [
  { value: "off", content: "off", disabled: true },
  toItem("a"),
  { title: "Letters", items: [toItem("b"), { title: "", items: [toItem("c")] }] },
  { value: "last", content: "last", disabled: true },
];

const menu = () => document.querySelector<HTMLElement>(".Menu") ?? document.body;
const rows = () => [...menu().querySelectorAll<HTMLElement>(".Menu-Item")];
/**
 * The whole text has to match, so "1" does not find "21". Without a match the menu itself is
 * returned.
 */
const getRow = (text: string) => rows().find((row) => row.textContent === text) ?? menu();
const getHovered = () => menu().querySelector(".Menu-Item_hovered")?.textContent;

// A menu that is drawn below the pointer is hovered.
beforeEach(() => userEvent.hover(document.documentElement, { position: { x: 1, y: 500 } }));

/** Draws a menu and keeps what it reports. */
function mountMenu(props: kit.MenuProps) {
  const values: unknown[] = [];
  const toMenu = (next: kit.MenuProps) => (
    <Menu items={ITEMS} onChange={({ target }) => values.push(target.value)} {...next} />
  );
  const { draw } = mount(toMenu(props));
  // The properties are not merged with the earlier ones: what `next` leaves out, such as
  // `focused`, is gone.
  return { values, draw: (next: kit.MenuProps) => draw(toMenu(next)) };
}

// Expected are the first row's role, the menu's role ("null" when it has none), the texts of the
// selected rows and the number of check glyphs. With several choices each of the five rows has a
// glyph, selected or not.
test.each<[string, kit.MenuProps, string[]]>([
  ["actions", {}, ["menuitem", "null", "", "0"]],
  ["a choice", { value: "b", size: "m" }, ["option", "listbox", "b", "0"]],
  ["a choice of several", { value: ["a", "c"], view: "default" }, ["option", "listbox", "ac", "5"]],
])("a menu of %s says so", (_, props, expected) => {
  mountMenu(props);
  const checked = rows().filter((row) => row.ariaSelected === "true");
  expect([
    rows()[0]?.getAttribute("role"),
    `${menu().getAttribute("role")}`,
    checked.map((row) => row.textContent).join(""),
    `${menu().querySelectorAll(".Icon_glyph_type-check").length}`,
  ]).toEqual(expected);
  // Rows are numbered straight through the nested groups, disabled ones included.
  expect(rows().map((row) => [row.id, row.dataset.key])).toEqual(
    [0, 1, 2, 3, 4].map((index) => [`item-0-${index}`, `item-${index}`]),
  );
  expect(menu().querySelectorAll('[role="group"] > [aria-hidden]')).toHaveLength(1);
});

// A single value is replaced, while a list is toggled: b is added to ["a"], and a click on a takes
// both copies out of ["a", "b", "a"].
test.each<[unknown, string, unknown[]]>([
  [undefined, "b", ["b"]],
  ["a", "c", ["c"]],
  [["a"], "b", [["a", "b"]]],
  [["a", "b", "a"], "a", [["b"]]],
])("with the value %j a click on %s reports %j", async (value, text, expected) => {
  const { values } = mountMenu({ value });
  await userEvent.click(getRow(text));
  expect(values).toEqual(expected);
  expect(getHovered()).toBe(text);
});

// With no value, ArrowDown starts at a, past the disabled "off", and ArrowUp starts at c. From c,
// ArrowDown wraps over both disabled ends to a. With a value the keys start there, and an arrow
// pressed with Shift does not move. In an empty menu the choice is reported as an empty string.
test.each<[string, kit.MenuProps, unknown[]]>([
  ["{ArrowDown}{ArrowDown}{Enter}", {}, ["b"]],
  ["{ArrowUp}{Enter}{ArrowDown} ", {}, ["c", "a"]],
  ["{Shift>}{ArrowDown}{Enter}{/Shift}", { value: "b" }, ["b"]],
  ["{ArrowDown}{Enter}", { value: ["b"] }, [["b", "c"]]],
  ["{ArrowDown}{Enter}", { items: [] }, [""]],
  ["{Enter}", {}, []],
  ["{ArrowDown}{Enter} ", { disabled: true }, []],
])("the keys %s choose in a focused menu", async (keys, props, expected) => {
  const { values } = mountMenu({ focused: true, ...props });
  await userEvent.keyboard(keys);
  await expect.poll(() => values).toEqual(expected);
});

test("nothing chooses what is disabled", async () => {
  const { values, draw } = mountMenu({ value: "a" });
  // A click made by the DOM needs no pointer and does not wait for the row to be enabled, so it
  // reaches the handlers of disabled rows too.
  getRow("off").click();
  draw({ value: "a", disabled: true });
  getRow("b").click();
  await userEvent.hover(menu(), { force: true });
  expect(values).toEqual([]);
  expect(getHovered()).toBeUndefined();
});

test("a focused menu shows its choice and follows the keys until it loses the focus", async () => {
  const items = Array.from({ length: 40 }, (_, index) => toItem(`${index}`));
  const style = { height: 100, overflowY: "auto" } as const;
  const onActiveItemChange = vi.fn();
  const props = { items, value: "20", style, onActiveItemChange };
  const { draw, values } = mountMenu({ ...props, focused: true });
  const isInView = (text: string) => {
    const [row, box] = [getRow(text).getBoundingClientRect(), menu().getBoundingClientRect()];
    return row.top >= box.top && row.bottom <= box.bottom;
  };
  await expect.poll(getHovered).toBe("20");
  expect(isInView("20")).toBe(true);
  // Twenty-one steps from 20 make 41, which wraps round the 40 rows to 1, so the list has to
  // scroll back as well.
  await userEvent.keyboard("{ArrowDown>21/}");
  await expect.poll(getHovered).toBe("1");
  expect(isInView("1")).toBe(true);
  expect(onActiveItemChange).toHaveBeenLastCalledWith("item-0-1");

  // Row 1 is no longer among the items. The hover returns to the chosen 20 and not to 19, which
  // now has the index 1.
  draw({ ...props, focused: true, items: items.slice(18) });
  await expect.poll(getHovered).toBe("20");

  // Without `focused` the hover goes, and the keys below must change nothing.
  draw(props);
  await expect.poll(getHovered).toBeUndefined();
  await userEvent.keyboard("{ArrowDown}{Enter}");
  expect([values, getHovered()]).toEqual([[], undefined]);
});

test("a pointer that rests on the menu does not stop the keys", async () => {
  const items = Array.from({ length: 40 }, (_, index) => toItem(`${index}`));
  const props = { items, style: { height: 100, overflowY: "auto" } } as const;
  const { draw } = mountMenu(props);
  await userEvent.hover(getRow("0"));
  await userEvent.hover(getRow("0"), { position: { x: 3, y: 9 } });
  draw({ ...props, focused: true });
  // The keys scroll rows beneath a resting pointer, for which a browser can send mouse events. The
  // pauses let those arrive between the presses; twelve steps from row 0 must still end at 12.
  for (let row = 1; row <= 12; row++) {
    await userEvent.keyboard("{ArrowDown}");
    await new Promise((resolve) => setTimeout(resolve, 30));
  }
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(getHovered()).toBe("12");
  // A real movement of the pointer takes the hover over again.
  await userEvent.hover(getRow("11"));
  expect(getHovered()).toBe("11");
});

test("a hovered item that has left its group counts as nothing hovered", async () => {
  const { draw, values } = mountMenu({
    focused: true,
    value: "b",
    items: [{ items: [toItem("a"), toItem("b")] }],
  });
  draw({ focused: true, value: "b", items: [{ items: [toItem("a")] }] });
  // The first Enter finds b gone and reports an empty string. ArrowUp then starts from the end of
  // the list, as with nothing hovered, and reaches a.
  await userEvent.keyboard("{Enter}{ArrowUp}{Enter}");
  await expect.poll(() => values).toEqual(["", "a"]);
});

test("content can be written as children", () => {
  const JsxMenu = kit.withJsxContent(Menu);
  mount(
    <JsxMenu value="b">
      {false}
      <Fragment key="wrapped">
        <kit.Item value="a" className="own" data-own="1">
          A
        </kit.Item>
        <kit.Group label="Title">
          {["b", "c"].map((value) => (
            <kit.Item key={value} value={value} id={value}>
              {value}
            </kit.Item>
          ))}
        </kit.Group>
      </Fragment>
    </JsxMenu>,
  );
  // `false` is passed over, and the fragment and the array are opened up. An item's own id wins
  // over the numbered one.
  expect(rows().map((row) => row.id)).toEqual(["item-0-0", "b", "c"]);
  expect(rows()[0]?.className).toBe("Menu-Item Menu-Item_type_option own");
  expect(rows()[0]?.dataset.own).toBe("1");
  expect(getRow("b").parentElement?.textContent).toBe("Titlebc");
  // Loose text is refused with an error instead of being dropped silently.
  expect(() => createCollection("stray")).toThrow("Unknown element of the children");
});

test("items can be drawn by the owner and parts replaced, none is mounted anew", () => {
  const Themed = withRegistry(new Registry({ id: "Menu" }).set("Title", () => <h3>replaced</h3>))(
    Menu,
  );
  const toMenu = (mark: string) => (
    <Themed
      items={ITEMS}
      renderItem={(props, MenuItem) => <MenuItem {...props} className={mark} />}
    />
  );
  const { draw } = mount(toMenu("first"));
  const [row] = rows();
  expect(menu().querySelector("h3")?.textContent).toBe("replaced");
  draw(toMenu("second"));
  // `renderItem` is a new function at each drawing, yet the row must remain the same DOM node,
  // which shows that it was updated and not mounted again.
  expect(rows()[0]).toBe(row);
  expect(row?.classList.contains("second")).toBe(true);
});
