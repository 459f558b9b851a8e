/*
 * Checks both radio groups in a real browser, where focus, arrow keys and measured widths are the
 * native ones. Periods plays the owner that keeps the value, and can refuse a choice by leaving
 * its state alone. The tests act on a label or an input, then wait until the checked flags, one
 * for each option in drawn order, match the owner's value.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { RadioBox } from "./RadioBox.tsx";
import { RadioButton } from "./RadioButton.tsx";
import type { RadioBoxProps, RadioButtonProps } from "./types.ts";

const inputsOf = (container: Element) => [...container.querySelectorAll("input")];
const checkedOf = (container: Element) => inputsOf(container).map((input) => input.checked);

// The flags stand for three options: the number 1, the text "1", and one with a checked of its
// own. Values are not converted, so 1 marks the first and "1" the second, while the third is
// marked whatever the group's value is.
test.each<[string, RadioBoxProps["value"], boolean[]]>([
  ["a text", "1", [false, true, true]],
  ["a number", 1, [true, false, true]],
  ["nothing", undefined, [false, false, true]],
])("a radio box whose value is %s", (_, value, expected) => {
  const { container } = mount(
    <RadioBox value={value} name="every">
      Every
      <RadioBox.Radio value={1} name="a" />
      <RadioBox.Radio value="1" />
      <RadioBox.Radio checked />
    </RadioBox>,
  );
  expect(
    [...container.querySelectorAll("label")].map((label) => label.className.includes("checked")),
  ).toEqual(expected);
  // Text between the options survives the cloning, and below, the group's name has replaced the
  // first option's own "a".
  expect(container.textContent).toBe("Every");
  expect(new Set(inputsOf(container).map(({ name }) => name))).toEqual(new Set(["every"]));
});

function Periods({
  refuses = false,
  onChoice,
  ...props
}: RadioButtonProps & {
  refuses?: boolean;
  onChoice?: (value: string) => void;
}) {
  const [value, setValue] = useState("day");
  return (
    <RadioButton
      {...props}
      value={value}
      onChange={({ target }) => {
        onChoice?.(target.value);
        // When refused, the state stays "day", and the input that the browser has just checked
        // must be put back.
        if (!refuses) {
          setValue(target.value);
        }
      }}
    >
      {["day", "week", "month"].map((period) => (
        <RadioButton.Radio key={period} value={period}>
          {period}
        </RadioButton.Radio>
      ))}
    </RadioButton>
  );
}

test("a choice is reported once and shown", async () => {
  const onChoice = vi.fn();
  const { container } = mount(<Periods onChoice={onChoice} />);
  // The browser answers a click on a label with another on its input, yet the two may give only
  // one report.
  container.querySelectorAll("label")[1]?.click();
  await vi.waitFor(() => expect(checkedOf(container)).toEqual([false, true, false]));
  expect(onChoice.mock.calls).toEqual([["week"]]);
  expect(document.activeElement).toBe(inputsOf(container)[1]);
  // Among inputs of one name an arrow key both moves the focus and chooses: from "week" to
  // "month".
  await userEvent.keyboard("{ArrowRight}");
  await vi.waitFor(() => expect(onChoice).toHaveBeenLastCalledWith("month"));
});

test("a click that gives no focus by itself makes the choice, too", async () => {
  const { container } = mount(<Periods />);
  // Cancelling the press keeps the browser from focusing the input, but the click still follows.
  container.addEventListener("mousedown", (event) => event.preventDefault());
  await userEvent.click(inputsOf(container)[2] ?? container);
  await vi.waitFor(() => expect(checkedOf(container)).toEqual([false, false, true]));
  expect(document.activeElement).toBe(inputsOf(container)[2]);
});

test("a refused choice goes back and can be made again", async () => {
  const onChoice = vi.fn();
  const { container } = mount(<Periods refuses onChoice={onChoice} />);
  // Two rounds, because an input left checked after the first refusal would send no change for the
  // second click.
  for (const times of [1, 2]) {
    inputsOf(container)[1]?.click();
    await vi.waitFor(() => expect(checkedOf(container)).toEqual([true, false, false]));
    expect(onChoice).toHaveBeenCalledTimes(times);
  }
});

test("a disabled group reports nothing and keeps its choice", async () => {
  const onChoice = vi.fn();
  const { container, draw } = mount(<Periods disabled onChoice={onChoice} />);
  inputsOf(container)[1]?.click();
  await vi.waitFor(() => expect(checkedOf(container)).toEqual([true, false, false]));
  expect(onChoice).not.toHaveBeenCalled();
  // Enabled again, the same group must report the next click: the ignored one has not left the
  // input checked.
  draw(<Periods onChoice={onChoice} />);
  inputsOf(container)[1]?.click();
  await vi.waitFor(() => expect(onChoice).toHaveBeenCalledTimes(1));
});

/**
 * An option without a side gives an empty text, so the lists below keep one entry for each option.
 */
const sidesOf = (container: Element) =>
  [...container.querySelectorAll("label")].map(
    (label) => /side_(\w+)/.exec(label.className)?.[1] ?? "",
  );

test("the outer options of joined buttons know their sides", () => {
  expect(sidesOf(mount(<Periods />).container)).toEqual(["left", "", "right"]);
  const { container } = mount(
    <RadioButton>
      <RadioButton.Radio value="a" />
    </RadioButton>,
  );
  expect(sidesOf(container)).toEqual(["both"]);
});

test("the plate slides behind the chosen option", async () => {
  // Three options share 300 pixels, 100 each. The plate is 94 wide and starts 3 pixels in, so
  // behind the third option it lies at 200 + 3 = 203.
  const attrs = { style: { width: 300 } };
  const { container } = mount(<Periods view="default" attrs={attrs} />);
  const plate = container.querySelector<HTMLElement>(".radio-button__plate");
  expect([plate?.style.left, plate?.style.width]).toEqual(["3px", "94px"]);
  expect(container.querySelector("label")?.style.width).toBe("33.3333%");
  inputsOf(container)[2]?.click();
  await vi.waitFor(() =>
    expect([plate?.style.left, plate?.style.width]).toEqual(["203px", "94px"]),
  );
});
