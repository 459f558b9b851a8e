/*
 * Runs the date picker of the side column in a real browser: keys, leafing, the lists of months
 * and years, and the marks on days. Each test goes through open, which puts a date into the
 * address and mounts the picker with a sample store. Two things are then told apart: the focused
 * day or shown month, read from the page, and the picked date, read from the address. Changes
 * arrive after a redraw, so the checks mostly poll.
 */
import { Provider } from "react-redux";
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../mail/kit/mount.ts";
import { datetimeActions } from "../../core/clock/actions.ts";
import { parse, setDateConfig, setWeekStart } from "../../core/dates/dates.ts";
import { holidaysActions } from "../../core/holidays/actions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { makeSampleStore } from "../../views/grid/showcase/makeSampleStore.ts";
import { AsideDatePicker } from "./AsideDatePicker.tsx";

/**
 * Kept from before the first test, since each one pushes addresses of its own; it is put back
 * after each.
 */
const address = window.location.pathname + window.location.search;

beforeAll(() => Localizer.load("en"));
// Weeks begin on Monday again for each test: the last one switches them to Sunday, and the setting
// lives outside the store.
beforeEach(() => setDateConfig({ weekStartDay: 1 }));
afterEach(() => history.replaceState(null, "", address));

/**
 * Returns the first match in document order, which several tests rely on. Throwing when there is
 * none lets a poll try again and gives a failed test a readable reason.
 */
function find(part: string): HTMLElement {
  const element = document.querySelector<HTMLElement>(`.react-datepicker__${part}`);
  if (!element) {
    throw new Error(`The month has no "${part}".`);
  }
  return element;
}
const getMonth = () =>
  `${find("month-read-view").textContent} ${find("year-read-view").textContent}`;
/**
 * Joins the focused day and the shown month into "18 March 2027", so one comparison covers both.
 */
const getFocus = () => `${document.activeElement?.textContent} ${getMonth()}`;
const getShownDate = () => new URLSearchParams(appHistory.location.search).get("show_date");
const show = (date: string) => appHistory.push({ pathname: "/week", search: `?show_date=${date}` });

async function open(date: string) {
  // Before mounting, so that the first render already has its date in the address.
  show(date);
  const store = makeSampleStore([], parse("2027-03-10"));
  mount(
    <Provider store={store}>
      <AsideDatePicker />
    </Provider>,
  );
  await expect.poll(() => find("day--selected")).toBeTruthy();
  return store;
}

// Months are clamped to their last day, and the shorter day is kept: 31 January goes to 28
// February and then to 28 March, not 31. Home and End stay within the week, so Thursday 1 April
// leads back to Monday 29 March.
test.each([
  ["2027-03-17", "{ArrowRight}", "18 March 2027"],
  ["2027-03-31", "{ArrowRight}", "1 April 2027"],
  ["2027-03-01", "{ArrowLeft}", "28 February 2027"],
  ["2027-03-28", "{ArrowDown}", "4 April 2027"],
  ["2027-03-03", "{ArrowUp}", "24 February 2027"],
  ["2027-04-01", "{Home}", "29 March 2027"],
  ["2027-03-17", "{End}", "21 March 2027"],
  ["2027-01-31", "{PageDown}{PageDown}", "28 March 2027"],
  ["2027-03-31", "{PageUp}", "28 February 2027"],
  ["2028-02-29", "{Shift>}{PageDown}{/Shift}", "28 February 2029"],
  ["2027-03-17", "{Shift>}{PageUp}{/Shift}", "17 March 2026"],
])("from %s %s leads to %s", async (date, keys, expected) => {
  await open(date);
  find("day--selected").focus();
  await userEvent.keyboard(keys);
  await expect.poll(getFocus).toBe(expected);
  // Moving the focus picks nothing: the address still has the date the test began with.
  expect(getShownDate()).toBe(date);
});

test.each(["{Enter}", " "])(
  "the key '%s' picks the day, and keys go on from there",
  async (key) => {
    await open("2027-03-31");
    find("day--selected").focus();
    await userEvent.keyboard(`{ArrowRight}${key}`);
    await expect.poll(getShownDate).toBe("2027-04-01");
    await userEvent.keyboard("{ArrowRight}");
    await expect.poll(getFocus).toBe("2 April 2027");
  },
);

test("who leafs finds the same arrows and days under his pointer, until another date is shown", async () => {
  await open("2027-03-17");
  // The elements themselves are kept, to see later whether the same nodes are still in the same
  // places.
  const elements = [
    find("navigation--next"),
    ...document.querySelectorAll(".react-datepicker__day"),
  ];
  await userEvent.click(find("navigation--next"));
  await userEvent.click(find("navigation--next"));
  await expect.poll(getMonth).toBe("May 2027");
  expect(getShownDate()).toBe("2027-03-17");
  await userEvent.click(find("day--012"));
  await expect.poll(getShownDate).toBe("2027-05-12");
  // Leafs away to April first, so that the new date has to bring May back.
  await userEvent.click(find("navigation--previous"));
  show("2027-05-19");
  await expect.poll(getMonth).toBe("May 2027");
  expect(find("day--selected").textContent).toBe("19");
  const after = [find("navigation--next"), ...document.querySelectorAll(".react-datepicker__day")];
  // Compares nodes by identity, not by text. A node made anew would slip away from under the
  // pointer between two clicks.
  expect(after.map((element, index) => element === elements[index])).not.toContain(false);
});

test("a double click on a day of the next month picks that day", async () => {
  await open("2027-03-17");
  // March 2027 begins on a Monday, so its first day from outside is 1 April, in the fifth row. In
  // April's own grid that place holds the 29th, which the second click must not pick.
  await userEvent.dblClick(find("day--outside-month"));
  await expect.poll(getMonth).toBe("April 2027");
  expect(getShownDate()).toBe("2027-04-01");
});

test("months and years are chosen from lists, by keys or by mouse", async () => {
  await open("2027-01-31");
  find("month-read-view").focus();
  // Going up from January passes over the start of the list to December and then November, while
  // the year stays 2027.
  await userEvent.keyboard("{Enter}{ArrowUp}{ArrowUp}{Enter}");
  await expect.poll(getMonth).toBe("November 2027");
  await userEvent.click(find("year-read-view"));
  await userEvent.click(find("navigation--years-upcoming"));
  await userEvent.click(find("year-option:nth-child(2)"));
  await expect.poll(getMonth).toBe("November 2033");
  await userEvent.click(find("year-read-view"));
  await userEvent.keyboard("{Escape}");
  await expect.poll(() => document.querySelector(".react-datepicker__year-option")).toBeNull();
  await userEvent.click(find("month-read-view"));
  // Leafing with the list of months open moves on by one month and closes the list, with no month
  // chosen from it.
  await userEvent.click(find("navigation--next"));
  await expect.poll(getMonth).toBe("December 2033");
  expect(document.querySelector(".react-datepicker__month-option")).toBeNull();
});

test("marks holidays, the new day at midnight, and weeks that begin on another day", async () => {
  const store = await open("2027-03-17");
  store.dispatch(
    holidaysActions.getHolidaysSuccess([
      { date: "2027-03-08", type: "holiday" },
      { date: "2027-03-20", type: "weekday" },
    ]),
  );
  // The sample store starts on 10 March, so the mark of the current day has to move to the 11th.
  store.dispatch(datetimeActions.update({ dateTs: parse("2027-03-11"), timeTs: 0 }));
  await expect.poll(() => find("day--holiday").textContent).toBe("8");
  expect(find("day--weekday").textContent).toBe("20");
  expect(find("day--now[aria-current='date']").textContent).toBe("11");
  expect(find("day-name").textContent).toContain("Mo");
  // The start of the week is held in two places: this call sets it for the date functions, the
  // action below for the store.
  setWeekStart(0);
  const oldSettings = { weekStartDay: 1 };
  store.dispatch(
    settingsActions.updateSettingsSuccess({ newSettings: { weekStartDay: 0 }, oldSettings }),
  );
  await expect.poll(() => find("day-name").textContent).toContain("Su");
  // With weeks from Sunday, the grid of March 2027 begins with 28 February, and the week of the
  // 17th begins on the 14th instead of the 15th.
  expect(find("day").textContent).toBe("28");
  expect(find("day--highlighted").textContent).toBe("14");
});
