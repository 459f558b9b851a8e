/*
 * Runs the date picker in a real browser, inside a store, with clicks and typed keys. A sample
 * component holds the date as a form would and records what the picker reports in a list that the
 * tests share. The picker's library is loaded on demand, so the tests poll until the field or the
 * days are there.
 */
import { act } from "preact/test-utils";
import { useState } from "react";
import { beforeAll, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { parse, setDateConfig, toLocalText } from "../../core/dates/dates.ts";
import { holidaysActions } from "../../core/holidays/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { drawInStore } from "../drawInStore.fixture.tsx";
import { DatePicker } from "./DatePicker.tsx";
import type { DatePickerProps } from "./types.ts";

beforeAll(() => Localizer.load("en"));

/**
 * Outlives each test, so those that compare the whole list empty it first.
 */
const reports: (string | null)[] = [];

function Sample({ start, ...props }: { start: string } & Partial<DatePickerProps>) {
  const [date, setDate] = useState<number | null>(() => parse(start));
  return (
    <DatePicker
      {...props}
      selected={date}
      onChange={(next) => {
        // Written as local text, so that the start of the picked day can be read as midnight.
        reports.push(next === null ? null : toLocalText(next));
        setDate(next);
      }}
    />
  );
}

/**
 * The first match in the page wins. Days of the neighbouring months can carry the same number, so
 * days near the ends of a month would be ambiguous.
 */
const findDay = (text: string) =>
  [...document.querySelectorAll<HTMLElement>(".react-datepicker__day")].find(
    (day) => day.textContent === text,
  );

// In one of them it is another day in the browser's own zone.
test.each([-14 * 60, 12 * 60])("days are the user's, %s minutes off", async (timezoneOffset) => {
  setDateConfig({ timezoneOffset });
  drawInStore(<Sample inline start="2027-01-20T23:30:00" />);
  await expect.poll(() => findDay("20")?.className).toContain("--selected");
  act(() => findDay("15")?.click());
  expect(reports.pop()).toBe("2027-01-15T00:00:00");
});

test("a year's holidays are asked for once, and mark its days", async () => {
  setDateConfig({});
  const { store, actions } = drawInStore(<Sample inline start="2027-01-10T12:00:00" />);
  await expect.poll(() => findDay("7")).toBeTruthy();
  act(() => {
    const holidays = [
      { date: "2027-01-07", type: "holiday" as const },
      { date: "2027-01-16", type: "weekday" as const },
    ];
    // The answer is put into the store by hand, in place of a server's.
    store.dispatch(holidaysActions.getHolidaysSuccess(holidays));
  });
  expect(findDay("7")?.className).toContain("day--holiday");
  expect(findDay("16")?.className).toContain("day--weekday");
  const next = () =>
    act(() => document.querySelector<HTMLElement>(".react-datepicker__navigation--next")?.click());
  // Thirteen steps lead from January 2027 to February 2028: one change of year, and one more month
  // within the new year that must not ask again.
  for (let month = 1; month <= 13; month++) {
    next();
  }
  const asked = actions.filter(({ type }) => type === holidaysActions.getHolidays.type);
  expect(asked).toMatchObject([
    { payload: { from: "2027-01-01" } },
    { payload: { from: "2028-01-01" } },
  ]);
});

test("a click into the field selects the date, Escape closes the month alone", async () => {
  setDateConfig({});
  const onKeyDown = vi.fn();
  // On the window the key is heard only if the picker lets it rise that far.
  window.addEventListener("keydown", onKeyDown);
  drawInStore(<Sample start="2027-01-10T12:00:00" />);
  const getField = () => document.querySelector("input:not([readonly])");
  await expect.poll(getField).toBeTruthy();
  const field = getField() ?? document.body;
  await userEvent.click(field);
  expect(String(getSelection())).toBe("01/10/2027");
  expect(findDay("10")).toBeTruthy();
  // The first Escape finds the calendar open and is stopped there; the second finds it closed and
  // reaches the window.
  await userEvent.keyboard("{Escape}");
  expect(findDay("10")).toBeUndefined();
  expect(onKeyDown).not.toHaveBeenCalled();
  await userEvent.keyboard("{Escape}");
  expect(onKeyDown).toHaveBeenCalledOnce();
  window.removeEventListener("keydown", onKeyDown);
});

test("a typed date counts once its year is whole", async () => {
  setDateConfig({});
  reports.length = 0;
  drawInStore(<Sample start="2027-01-10T12:00:00" />);
  const getField = () => document.querySelector("input:not([readonly])");
  await expect.poll(getField).toBeTruthy();
  const field = getField() ?? document.body;
  await userEvent.click(field);
  // On the way the text ends in "2", "20" and "202", which are held back as half typed; only the
  // whole year is reported.
  await userEvent.keyboard("6/20/2028");
  expect(reports).toEqual(["2028-06-20T00:00:00"]);
  await userEvent.click(field);
  // The year has two digits, so nothing is reported, and leaving the field brings back the last
  // chosen date.
  await userEvent.keyboard("7/21/20{Tab}");
  expect(reports).toHaveLength(1);
  expect(field).toHaveProperty("value", "06/20/2028");
});

test("Space picks the day that keys have led to", async () => {
  setDateConfig({});
  reports.length = 0;
  drawInStore(<Sample start="2027-01-10T12:00:00" />);
  const getField = () => document.querySelector("input:not([readonly])");
  await expect.poll(getField).toBeTruthy();
  await userEvent.click(getField() ?? document.body);
  // Down leads from the field to the selected 10th, Right to the 11th, and Space picks it. The
  // calendar then closes and the focus is back in the field.
  await userEvent.keyboard("{ArrowDown}{ArrowRight} ");
  expect(reports).toEqual(["2027-01-11T00:00:00"]);
  expect(findDay("11")).toBeUndefined();
  expect(document.activeElement).toBe(getField());
});

test("where days hear no keys, the arrows leave the focus in the field", async () => {
  setDateConfig({});
  reports.length = 0;
  drawInStore(<Sample start="2027-01-10T12:00:00" disabledKeyboardNavigation />);
  const getField = () => document.querySelector("input:not([readonly])");
  await expect.poll(getField).toBeTruthy();
  await userEvent.click(getField() ?? document.body);
  // Both arrows are dropped while the calendar is open, so the date's text stays selected and the
  // typing below replaces it.
  await userEvent.keyboard("{ArrowDown}{ArrowUp}");
  expect(document.activeElement).toBe(getField());
  await userEvent.keyboard("1/20/2027{Enter}");
  // Enter adds no second report to the one made when the year became whole.
  expect(reports).toEqual(["2027-01-20T00:00:00"]);
});
