/*
 * Tests the time picker, the access switcher and the copy input in a browser, mostly with real
 * clicks and keys, since focus, selection and scrolling are part of what is checked. The picker is
 * drawn inside a small owner that stores each reported time and hands it back as the value. The
 * tests then compare the reports with what the input shows.
 */
import { act } from "preact/test-utils";
import { useState } from "react";
import { beforeAll, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { drawInStore } from "../../common/drawInStore.fixture.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { AccessSwitcher } from "./AccessSwitcher.tsx";
import { CopyInput } from "./CopyInput.tsx";
import { TimePicker, type TimePickerProps } from "./TimePicker.tsx";

// The last test expects an English message, so the texts must be there before anything is drawn.
beforeAll(() => Localizer.load("en"));

/**
 * Throws where nothing matches, so that a test stops with the selector named and not at a later
 * null.
 */
const get = (selector: string) => {
  const found = document.querySelector<HTMLElement>(selector);
  if (!found) {
    throw new Error(`Nothing is ${selector}`);
  }
  return found;
};

/**
 * The picker returns to its value on blur, so it needs an owner that takes over what was reported.
 * The reports lie outside the component and so outlast its renders.
 */
function drawTimePicker({ value: first, ...props }: Omit<TimePickerProps, "onChange">) {
  const reports: string[] = [];
  function Owner() {
    const [value, setValue] = useState(first);
    const onChange = (time: string) => {
      reports.push(time);
      setValue(time);
    };
    return <TimePicker {...props} value={value} onChange={onChange} />;
  }
  drawInStore(<Owner />);
  const input = document.querySelector("input") ?? document.createElement("input");
  // Looks only into a popup marked as visible, so a closed list counts as empty even if its items
  // are still in the document.
  const getOffered = () =>
    [...document.querySelectorAll(".popup2_visible_yes [role=option]")].map(
      ({ textContent }) => textContent,
    );
  return { reports, input, getOffered };
}

test("a typed time is reported at once, half a time is forgotten", async () => {
  const { reports, input } = drawTimePicker({ value: "10:45", minTime: "10:00" });
  await userEvent.click(input);
  // The click has selected the old text, so the first key replaces it. The field goes through "1",
  // "11:", "11:3" and "11:30", and only the last is a time, hence one report.
  await userEvent.keyboard("1130");
  expect(reports).toEqual(["11:30"]);
  // "7" is unfinished, "0930" becomes 09:30 and lies before 10:00, and "1175" has no valid
  // minutes. Tabbing out brings back the owner's 11:30.
  for (const refused of ["7", "0930", "1175"]) {
    await userEvent.click(input);
    await userEvent.keyboard(refused);
    await userEvent.tab();
    expect(input.value).toBe("11:30");
  }
  expect(reports).toEqual(["11:30"]);
});

test("the list opens at the time, and a choice leaves the focus in the field", async () => {
  const { reports, input, getOffered } = drawTimePicker({ value: "18:45", minTime: "12:00" });
  await userEvent.click(input);
  expect(getOffered()[0]).toBe("12:00");
  // The list begins at 12:00, so index 13 is 13 half hours later: 18:30, the half hour in which
  // 18:45 falls.
  const item = [...document.querySelectorAll("[role=option]")][13];
  expect(item?.textContent).toBe("18:30");
  const menu = get(".menu").getBoundingClientRect();
  // Zero means that the item's lower edge meets the menu's. It is polled because the list scrolls
  // in an effect after opening.
  await expect
    .poll(() => Math.round((item?.getBoundingClientRect().bottom ?? 0) - menu.bottom))
    .toBe(0);
  await userEvent.click(item ?? input);
  expect(reports).toEqual(["18:30"]);
  expect(input.value).toBe("18:30");
  expect(document.activeElement).toBe(input);
  expect(getOffered()).toEqual([]);
  await userEvent.click(input);
  // A key other than Escape closes the list.
  await userEvent.keyboard("{ArrowLeft}");
  expect(getOffered()).toEqual([]);
});

test("an access is open, closed, or not known yet", () => {
  const onChange = vi.fn();
  const texts = { unrestrictedText: "All", restrictedText: "Some" };
  const { draw } = drawInStore(<AccessSwitcher {...texts} input={{ value: true, onChange }} />);
  const getChecked = () => document.querySelector<HTMLInputElement>("input:checked")?.value;
  expect(getChecked()).toBe("true");
  act(() => get("label:last-child").click());
  expect(onChange).toHaveBeenCalledExactlyOnceWith(false);
  // Turned into the text "undefined", which is the value of neither radio button.
  draw(<AccessSwitcher {...texts} input={{ value: undefined, onChange }} />);
  expect(getChecked()).toBeUndefined();
});

test("the button copies, says so, and tells the owner", async () => {
  const onCopy = vi.fn();
  const { actions } = drawInStore(<CopyInput text="https://calendar.example/7" onCopy={onCopy} />);
  const copied: string[] = [];
  // The copy command takes the selection, so reading it during the event shows what is copied
  // without asking the clipboard.
  const onCopyEvent = () => void copied.push(String(getSelection()));
  document.addEventListener("copy", onCopyEvent);
  await userEvent.click(get("button"));
  document.removeEventListener("copy", onCopyEvent);
  expect(copied).toEqual(["https://calendar.example/7"]);
  expect(onCopy).toHaveBeenCalledOnce();
  expect(actions).toMatchObject([{ payload: { message: "Copied to clipboard." } }]);
});
