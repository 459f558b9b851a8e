/*
 * Mounts the menu, the switch and the confirmation, clicks their elements and checks what the
 * owners are told or what is enabled. Clicks that change a component's state go through act, so
 * the redraw is done before the next step.
 */
import { act } from "preact/test-utils";
import { expect, test, vi } from "vitest";
import { mount } from "../../../mail/kit/mount.ts";
import { TouchConfirm } from "./TouchConfirm.tsx";
import { TouchMenu } from "./TouchMenu.tsx";
import { TouchTumbler } from "./TouchTumbler.tsx";

const getAll = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];

test("a menu reports new choices, after the item itself", () => {
  const told: unknown[] = [];
  const { container } = mount(
    <TouchMenu value={2} onChange={(value) => told.push(["menu", value])}>
      {[1, 2, 3].map((value) => (
        <TouchMenu.Item key={value} value={value} onClick={(tapped) => told.push(tapped)}>
          {value}
        </TouchMenu.Item>
      ))}
      {null}
      <TouchMenu.Item checked>always</TouchMenu.Item>
      <TouchMenu.Item value={2} checked={false}>
        never
      </TouchMenu.Item>
    </TouchMenu>,
  );
  const items = [...(container.firstElementChild?.children ?? [])];
  // The tick is the only svg here. Item 2 has it by its value; the last two decide for themselves,
  // so the final one lacks it although its value is 2 as well.
  const isChecked = items.map((item) => Boolean(item.querySelector("svg")));
  expect(isChecked).toEqual([false, true, false, true, false]);
  for (const item of getAll("div > div > div").slice(1, 3)) {
    item.click();
  }
  // Item 2 is already chosen, so its tap reaches the item alone; item 3 is told before the menu.
  expect(told).toEqual([2, 3, ["menu", 3]]);
});

test("a switch reports the opposite of what its owner says, also when he says no", () => {
  const onChange = vi.fn();
  const { draw } = mount(<TouchTumbler label="Wi-Fi" value={false} onChange={onChange} />);
  const tap = () => act(() => getAll("input")[0]?.click());
  tap();
  tap();
  draw(<TouchTumbler label="Wi-Fi" value onChange={onChange} />);
  tap();
  // The second tap says true again because the owner still draws false.
  expect(onChange.mock.calls).toEqual([[true], [true], [false]]);
});

test("a tick is for one question", () => {
  const question = (text: string) => (
    <TouchConfirm visible text={text} confirmText="Sure" disagreeText="No" agreeText="Yes" />
  );
  const { draw } = mount(question("Delete Monday?"));
  // The agree button comes last, as no onCloseClick is given and so no cross follows it.
  const mayAgree = () => getAll("button").at(-1)?.matches(":enabled");
  expect(mayAgree()).toBe(false);
  act(() => getAll("input")[0]?.click());
  // The same text drawn anew must keep the tick.
  draw(question("Delete Monday?"));
  expect(mayAgree()).toBe(true);
  draw(question("Delete Tuesday?"));
  expect(mayAgree()).toBe(false);
});
