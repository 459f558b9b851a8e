/*
 * Drives the select in a real browser through its button, keys and rows, and reads the outcome
 * from the page: the button's text, the class for the opened state, and the lists given to
 * onChange. In many of the tests mountSelect supplies an owner that hands each reported list back
 * as the value, with four rows, 0 to 3, the last two in a group. The lookups give the body when
 * they find nothing, so they never return null.
 */
import { createRef, useState } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import type { MenuValue } from "../Menu/types.ts";
import { Select2 } from "./Select2.tsx";
import type { Select2Props, SelectHandle } from "./types.ts";

const { Item, Group } = Select2;
const get = (selector: string) => document.querySelector<HTMLElement>(selector) ?? document.body;
const isOpen = () => get(".select2").classList.contains("select2_opened_yes");
const getText = () => get(".button2__text").textContent;
const getRow = (text: string) =>
  [...document.querySelectorAll<HTMLElement>(".menu__item")].find(
    (row) => row.textContent === text,
  ) ?? document.body;

// The pointer stays where the last test left it; parked at the left edge, it is less likely to
// hover over a row that opens beneath it.
beforeEach(() => userEvent.hover(document.documentElement, { position: { x: 1, y: 500 } }));

/** A select whose owner takes every choice; keeps what it reports. */
function mountSelect({ val: first, ...props }: Select2Props) {
  // The caller gets this very array, so it goes on filling after the mount.
  const reports: MenuValue[][] = [];
  function Owner() {
    const [val, setVal] = useState(first);
    const onChange = (next: MenuValue[]) => {
      reports.push(next);
      setVal(next);
    };
    return (
      <Select2 type="radio" size="m" {...props} val={val} onChange={onChange}>
        <Item val={0}>Sunday</Item>
        <Item val={1}>Monday</Item>
        <Group title="Later">
          <Item val={2}>
            <b>Tues</b>day
          </Item>
          <Item val={3}>Wednesday</Item>
        </Group>
      </Select2>
    );
  }
  mount(<Owner />);
  return reports;
}

// Texts follow the order of the rows, not of the value: [3, 2] reads "Tuesday, Wednesday". A radio
// select given [1, 2] shows one text only. The dash stands for a value that no row has, and for a
// fixed width, where the text does not vary.
test.each<[Select2Props, string]>([
  [{ val: 0 }, "Sunday"],
  [{ val: [1, 2] }, "Tuesday"],
  [{ val: [3, 2], type: "check" }, "Tuesday, Wednesday"],
  [{ val: 7 }, "—"],
  [{ val: 1, width: "fixed" }, "—"],
  [{ val: 1, button: { text: "Day" } }, "Day"],
])("%j shows %s", (props, text) => {
  mountSelect(props);
  expect(getText()).toBe(text);
});

// Each row gives the keys, the props, the expected reports and whether the list ends up open. From
// 1, the first arrow only opens the list, the second moves to 2 and Enter takes it. Opening starts
// at the chosen row again, so a move undone by Escape is forgotten and 1 is reported. With "check"
// a space takes 0 away, then adds 1, and the list stays open; with "radiocheck" choosing the
// chosen row clears it.
test.each<[string, Select2Props, MenuValue[][], boolean]>([
  ["{ArrowDown}{ArrowDown}{Enter}", { val: 1 }, [[2]], false],
  [" {ArrowUp} ", { val: 1 }, [[0]], false],
  ["{Enter}", { val: 1 }, [], true],
  ["{Enter}{Escape}", { val: 1 }, [], false],
  ["{Enter}{ArrowDown}{Escape}{Enter}{Enter}", { val: 1 }, [[1]], false],
  ["{Enter} {ArrowDown} ", { val: [0], type: "check" }, [[], [1]], true],
  ["{Enter}{Enter}", { val: 1, type: "radiocheck" }, [[]], false],
  // On the closed select, as in a native one.
  ["w", { val: 1 }, [[3]], false],
  ["x", { val: 1 }, [], false],
  ["w", { val: 1, type: "check" }, [], false],
])("the keys %j report, with %j, %j", async (keys, props, expected, opened) => {
  const reports = mountSelect(props);
  get(".button2").focus();
  await userEvent.keyboard(keys);
  expect(reports).toEqual(expected);
  expect(isOpen()).toBe(opened);
});

test("a choice of several stays open, and leaves the owner's list as it is", async () => {
  const val = [1];
  const reports = mountSelect({ val, type: "check" });
  await userEvent.click(get(".button2"));
  await userEvent.click(getRow("Tuesday"));
  await userEvent.click(getRow("Monday"));
  // Starting from [1], Tuesday is added to make [1, 2], then Monday is taken out, leaving [2].
  expect(reports).toEqual([[1, 2], [2]]);
  expect(val).toEqual([1]);
  expect(isOpen()).toBe(true);
  // Pressing a row must not move the focus, since the button's blur closes the list.
  expect(document.activeElement).toBe(get(".button2"));

  await userEvent.click(get(".button2"));
  expect(isOpen()).toBe(false);
});

test("a list is drawn when it is opened, and not with its owner while it is closed", async () => {
  const draw = vi.fn();
  const Text = () => {
    draw();
    return "Monday";
  };
  const toSelect = () => (
    <Select2 type="radio" button={{ text: "Day" }}>
      <Item val={1}>
        <Text />
      </Item>
    </Select2>
  );
  const owner = mount(toSelect());
  expect(draw).not.toHaveBeenCalled();
  await userEvent.click(get(".button2"));
  expect(draw).toHaveBeenCalledTimes(1);
  await userEvent.keyboard("{Escape}");
  // The owner draws new elements while the list is closed, and the count below must still be 1.
  owner.draw(toSelect());
  expect(draw).toHaveBeenCalledTimes(1);
});

test("goes back to its first choice when it is told to", async () => {
  const select = createRef<SelectHandle>();
  const reports = mountSelect({ val: 1, ref: select });
  get(".button2").focus();
  await userEvent.keyboard("w");
  expect(getText()).toBe("Wednesday");
  select.current?.reset();
  await expect.poll(getText).toBe("Monday");
  // The one report came from the letter: going back changes the text without calling onChange.
  expect(reports).toHaveLength(1);
});

test("the list takes the roomier side of the window and ends with it", async () => {
  const items = Array.from({ length: 100 }, (_, val) => ({ val, text: `Item ${val}` }));
  const { container } = mount(<Select2 type="radio" items={items} val={60} />);
  // With the button 100 pixels above the lower edge of the window, the roomier side is above it.
  const top = window.innerHeight - 100;
  container.style.cssText = `position: absolute; left: 20px; top: ${top}px`;
  await userEvent.click(get(".button2"));
  const list = () => get(".menu").getBoundingClientRect();
  // A hundred rows fill the space: the list ends 5 pixels above the button and begins 5 below the
  // window's upper edge.
  await expect.poll(() => list().bottom).toBe(top - 5);
  expect(list().top).toBe(5);

  // Row 60 lies far down the list, so it can be in view only if opening has scrolled to it.
  const row = getRow("Item 60").getBoundingClientRect();
  expect(row.top >= list().top && row.bottom <= list().bottom).toBe(true);
});
