/*
 * Mounts the wrapped controls in a browser, drives them with keys and clicks, and checks which
 * plain values reach onChange and which classes land on the elements.
 */
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../mail/kit/mount.ts";
import { VornButton, VornIcon, VornRadioButton, VornSelect } from "./index.ts";

/**
 * Falls back to the body, so that callers need not handle null and a missing element shows up as a
 * failed check.
 */
const get = (selector: string) => document.querySelector<HTMLElement>(selector) ?? document.body;

test("selects and radio buttons report plain values", async () => {
  const reports: unknown[] = [];
  const report = (value: unknown) => void reports.push(value);
  const items = ["a", "b"].map((val) => ({ val, text: val }));
  const { draw } = mount(<VornSelect items={items} val="a" onChange={report} />);
  get(".button2").focus();
  await userEvent.keyboard("b");
  // The new key makes React mount a fresh select, so this one starts from its own val and not from
  // the state of the first.
  draw(<VornSelect key="2" type="check" items={items} val="a" onChange={report} />);
  get(".button2").focus();
  await userEvent.keyboard("{Enter}{ArrowDown}{Enter}");
  draw(
    <VornRadioButton value="a" onChange={report}>
      <VornRadioButton.Radio value="a">a</VornRadioButton.Radio>
      <VornRadioButton.Radio value="b">b</VornRadioButton.Radio>
    </VornRadioButton>,
  );
  await userEvent.click(get(".radio-button__radio:last-child"));
  expect(reports).toEqual(["b", ["a", "b"], "b"]);
});

test("a caller's look wins, and a wrapped icon is still an icon", () => {
  mount(
    <VornButton size="s" theme={undefined}>
      <VornIcon />
      Text
    </VornButton>,
  );
  // An explicit undefined must still give the default theme, while the caller's size stays.
  expect(get(".button2").className).toMatch(/size_s.*theme_normal/);
  expect(get(".icon_glyph_hack").className).toContain("button2__icon_side_left");
});
