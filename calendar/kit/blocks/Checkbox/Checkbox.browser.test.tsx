/*
 * Mounts the check box inside an owner that holds its checked state, then drives it with clicks
 * and keys. State is read from two places: the modifier classes of the block's element and the
 * native input's own checked property. Drawing follows an event with a delay, so the assertions
 * that depend on it poll with vi.waitFor.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { Checkbox, type CheckboxProps } from "./Checkbox.tsx";

/**
 * Reports each change before storing it. With refuses it stores nothing, so checked stays false
 * whatever the user does. Its own checked and onChange stand after the spread and win over the
 * given ones.
 */
function Owner({ onChange, refuses = false, ...props }: CheckboxProps & { refuses?: boolean }) {
  const [checked, setChecked] = useState(false);
  return (
    <Checkbox
      {...props}
      checked={checked}
      onChange={(event) => {
        onChange?.(event);
        if (!refuses) {
          setChecked(event.target.checked);
        }
      }}
    />
  );
}

function drawn(props: CheckboxProps & { refuses?: boolean }) {
  const { container } = mount(<Owner {...props} />);
  const element = container.querySelector<HTMLElement>(".checkbox") ?? container;
  const input = container.querySelector("input") ?? document.createElement("input");
  return { element, input };
}

test.each([".checkbox__control", ".checkbox__label", ".checkbox"])(
  "a click on %s toggles once",
  async (selector) => {
    const onChange = vi.fn();
    const { element, input } = drawn({ text: "All day", onChange });
    // querySelector looks only at descendants, so the block itself needs the separate match.
    (element.matches(selector) ? element : element.querySelector<HTMLElement>(selector))?.click();
    await vi.waitFor(() => expect(element.className).toContain("checkbox_checked_yes"));
    expect(input.checked).toBe(true);
    // A click on the label makes the browser click the input too, and both clicks bubble through
    // the block, yet only one change may come out.
    expect(onChange).toHaveBeenCalledTimes(1);
  },
);

test("a refused choice is asked for again, not taken back", async () => {
  const asked: boolean[] = [];
  const { input } = drawn({ refuses: true, onChange: (event) => asked.push(event.target.checked) });
  input.click();
  // The second click must start from an unchecked box: from a checked one it would report false,
  // and asked would be [true, false].
  await vi.waitFor(() => expect(input.checked).toBe(false));
  input.click();
  await vi.waitFor(() => expect(asked).toEqual([true, true]));
});

test("Space shows the box pressed and toggles it", async () => {
  const { element, input } = drawn({ text: "All day" });
  input.focus();
  // The ">" keeps Space down, so the pressed state can be seen before "{/ }" lets the key go and
  // the toggle happens.
  await userEvent.keyboard("{ >}");
  await vi.waitFor(() => expect(element.className).toContain("checkbox_pressed_yes"));
  await userEvent.keyboard("{/ }");
  await vi.waitFor(() => expect(element.className).toContain("checkbox_checked_yes"));
  expect(element.className).not.toContain("pressed");
});

test("the label names the check box, and children win over the text", () => {
  const { element, input } = drawn({ text: "a", children: "b" });
  const label = element.querySelector("label");
  expect(label?.textContent).toBe("b");
  expect(label?.htmlFor).toBe(input.id);
  expect(input.getAttribute("aria-labelledby")).toBe(label?.id);
  expect(drawn({}).element.querySelector("label")).toBeNull();
});
