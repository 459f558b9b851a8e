/*
 * Drives a whole menu with mouse and keys and compares two things: the values it reports and the
 * rows it marks as checked or hovered. The shared menu mixes the awkward cases: a disabled item,
 * the values 0 and "", a group, a false child and a bare text. Elements are looked up afresh on
 * each call, so the helpers see the current page.
 */
import { beforeEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { Menu } from "./Menu.tsx";
import type { MenuProps, MenuValue } from "./types.ts";

const { Item, Group } = Menu;
const menu = () => document.querySelector<HTMLElement>(".menu") ?? document.body;
const rows = () => [...menu().querySelectorAll<HTMLElement>(".menu__item")];
/**
 * Falls back to the menu itself, so a wrong text shows up as a missing report and not as an error
 * on undefined.
 */
const getRow = (text: string) => rows().find((row) => row.textContent === text) ?? menu();
/**
 * Texts come in document order, joined by commas, as in "empty,one".
 */
const getTexts = (modifier: string) =>
  rows()
    .filter((row) => row.classList.contains(`menu__item_${modifier}_yes`))
    .map((row) => row.textContent)
    .join();

// A menu that is drawn below the pointer is hovered.
beforeEach(() => userEvent.hover(document.documentElement, { position: { x: 1, y: 500 } }));

/** Draws a menu and keeps what it reports. */
function mountMenu(props: MenuProps) {
  // The menu's handler and the items' own push into the same list, so it also fixes their order:
  // "one" from the menu comes before "own one" from the item.
  const reports: (MenuValue | string)[] = [];
  mount(
    <Menu tabIndex={0} onClick={(_, val) => reports.push(val)} {...props}>
      <Item val="off" disabled onClick={() => reports.push("own off")}>
        off
      </Item>
      <Item val={0}>zero</Item>
      <Group title="Group">
        <Item val="">empty</Item>
        <Item val="one" onClick={(_, val) => reports.push(`own ${val}`)}>
          one
        </Item>
      </Group>
      {false}
      none
    </Menu>,
  );
  return reports;
}

// In the last row the choice starts as "one" and 0; a click on "empty" adds "" and one on "zero"
// takes 0 away, which leaves "empty,one". A radio keeps its value when clicked again, while a
// radiocheck drops it. The bare text "none" reports null and changes no choice.
test.each<[MenuProps, string[], (MenuValue | string)[], string]>([
  [{}, ["one", "none"], ["one", "own one", null], ""],
  [{ type: "radio", val: "one" }, ["zero", "none", "zero"], [0, null, 0], "zero"],
  [{ type: "radiocheck", val: "" }, ["empty"], [""], ""],
  [{ type: "radiocheck", val: 0 }, ["empty"], [""], "empty"],
  [{ type: "check", val: ["one", 0] }, ["empty", "zero"], ["", 0], "empty,one"],
])("%j: clicks on %j report %j", async (props, clicks, reports, checked) => {
  const reported = mountMenu(props);
  for (const text of clicks) {
    await userEvent.click(getRow(text));
  }
  expect(reported).toEqual(reports);
  expect(getTexts("checked")).toBe(checked);
});

// The focus first hovers "off", which is disabled. From there ArrowDown goes to "zero", and
// ArrowUp wraps round to "none"; the next ArrowDown wraps back and passes over "off" to "zero"
// again. Typing "on" finds "one" by its first letters.
test.each<[string, MenuProps, (MenuValue | string)[], string]>([
  // The focus hovers the first item, even where that shows and does nothing.
  ["{Enter} ", {}, [], ""],
  ["{ArrowDown}{Enter}{ArrowDown} ", {}, [0, ""], "empty"],
  ["{ArrowUp}{Enter}{ArrowDown}{Enter}", {}, [null, 0], "zero"],
  ["on{Enter}", { type: "radio" }, ["one", "own one"], "one"],
  ["{ArrowDown}{Enter}", { type: "navigation" }, [], ""],
])("the keys %s report, with %j, %j", async (keys, props, reports, hovered) => {
  const reported = mountMenu(props);
  menu().focus();
  await userEvent.keyboard(keys);
  expect(reported).toEqual(reports);
  expect(getTexts("hovered")).toBe(hovered);
});

test("a disabled menu is inert", () => {
  const reported = mountMenu({ type: "radio", disabled: true });
  getRow("one").click();
  expect(reported).toEqual([]);
  // A div without a tabindex attribute reads as -1, so this shows that the given 0 was left out.
  expect(menu().tabIndex).toBe(-1);
});

test("the hover moves without drawing what the items hold", async () => {
  const draws: string[] = [];
  const Text = ({ name }: { name: string }) => {
    draws.push(name);
    return <>{name}</>;
  };
  mount(
    <Menu tabIndex={0}>
      {["a", "b", "c"].map((name) => (
        <Item key={name}>
          <Text name={name} />
        </Item>
      ))}
    </Menu>,
  );
  menu().focus();
  // Focusing has already hovered "a"; emptying the list leaves only the draws that the arrow key
  // causes.
  draws.length = 0;
  await userEvent.keyboard("{ArrowDown}");
  expect(getTexts("hovered")).toBe("b");
  expect(draws).toEqual([]);
});
