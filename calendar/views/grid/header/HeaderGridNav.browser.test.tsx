/*
 * Clicks the real header buttons in a browser and reads the result from the address bar. Each test
 * sets the address first and then mounts the header on a sample store. The timed parts depend on
 * the 300 ms interval of the component, so the waits here must not become shorter than it.
 */
import { Provider } from "react-redux";
import { afterEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { setDateConfig } from "../../../core/dates/dates.ts";
import { appHistory } from "../../../core/router/appHistory.ts";
import { makeSampleStore } from "../showcase/makeSampleStore.ts";
import { HeaderGridNav } from "./HeaderGridNav.tsx";

const address = window.location.pathname + window.location.search;
// The tests rewrite the address of the page they run in, so it is put back after each one.
afterEach(() => history.replaceState(null, "", address));

const getAddress = () => window.location.pathname + window.location.search;

function open(path: string) {
  setDateConfig({ serverTime: Date.now(), weekStartDay: 1, timezoneOffset: -60 });
  history.replaceState(null, "", path);
  const { container } = mount(
    <Provider store={makeSampleStore([])}>
      <HeaderGridNav />
    </Provider>,
  );
  // A missing button yields the container instead of null, so the page without buttons can be
  // opened the same way.
  const find = (name: string) =>
    container.querySelector<HTMLElement>(`button.qa-HeaderGridNav-${name}`) ?? container;
  return { container, previous: find("Prev"), today: find("Today"), next: find("Next") };
}

test("quick clicks make two steps, and other keys of the address stay", async () => {
  const { previous, today, next } = open("/week?show_date=2027-03-17&sidebar=settings");
  // March 17 lies in the week of March 15. The first click leads to March 22 at once; the other
  // four merge into one later step, to March 29.
  for (let clicks = 0; clicks < 5; clicks++) {
    next.click();
  }
  expect(getAddress()).toBe("/week?show_date=2027-03-22&sidebar=settings");
  await expect.poll(getAddress).toBe("/week?show_date=2027-03-29&sidebar=settings");
  await new Promise((resolve) => setTimeout(resolve, 300));

  // Today takes a waiting step back.
  previous.click();
  // The first click steps back at once, and this second one is left waiting for the interval to
  // end.
  previous.click();
  await userEvent.click(today);
  // Longer than the interval: a step that was still waiting would have put a date back into the
  // address by now.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(getAddress()).toBe("/week?sidebar=settings");
});

test.each([
  ["/month?show_date=2027-03-17", "/month?show_date=2027-04-01"],
  ["/schedule?show_date=2027-03-17", "/schedule?show_date=2027-03-24"],
  ["/embed/day?show_date=2027-03-17", "/embed/day?show_date=2027-03-18"],
])("from %s the next period is %s", (path, expected) => {
  // Steps count from the start of the period: March 17 gives April 1 by month, but the schedule
  // adds a week to the day itself. The first click acts at once, so nothing is awaited.
  open(path).next.click();
  expect(getAddress()).toBe(expected);
});

test("an event's page has no periods", () => {
  const { container } = open("/week");
  appHistory.push("/event/1");
  return expect.poll(() => container.textContent).toBe("");
});
