/*
 * Follows the agenda on a phone page: scrolling, the Today button, failed loading, another
 * person's agenda, opening an event, and the layout in larger text. The day at the top is found by
 * asking what lies at a fixed point under the header. Scrolling reaches the address and the button
 * with a delay, so those checks poll.
 */
import { expect, it } from "vitest";
import type { LoadedCalendar } from "../../../host/calendar/openCalendar.ts";
import { getAddress, openTouch } from "../openTouch.fixture.ts";

const middle = { x: 200, y: 400 };

/** The heading that stands at the top. */
const getTopDay = ({ view }: LoadedCalendar) =>
  view.evaluate(() => document.elementFromPoint(30, 75)?.textContent);
/**
 * Answers at once without waiting, which is why the tests poll it.
 */
const isTodayOffered = ({ view }: LoadedCalendar) =>
  view.getByText("Today", { exact: true }).isVisible();

it("begins with today, follows the thumb, and finds the way back", async () => {
  // The extra `x` shows what happens to foreign parameters: scrolling and the Today button keep
  // it, picking a date drops it.
  const page = await openTouch("/schedule?x=1");
  await expect.poll(() => getTopDay(page)).toBe("Wed, June 10, today");
  await page.drag(middle, { x: 0, y: -380 });
  await expect.poll(() => getTopDay(page)).toBe("Thu, June 11");
  await expect.poll(() => getAddress(page)).toBe("/schedule?show_date=2026-06-11&x=1");
  await page.view.getByText("Today", { exact: true }).tap();
  await expect.poll(() => getTopDay(page)).toBe("Wed, June 10, today");
  expect(getAddress(page)).toBe("/schedule?show_date=2026-06-10&x=1");
  // The button goes only after the list has come to rest and reported its days.
  await expect.poll(() => isTodayOffered(page)).toBe(false);
  await page.view.locator("input[type=date]").fill("2026-08-13");
  await expect.poll(() => getTopDay(page)).toBe("Thu, August 13");
  expect(getAddress(page)).toBe("/schedule?show_date=2026-08-13");
});

it("doesn't offer a free today that stands right above", async () => {
  const page = await openTouch("/schedule", {
    prepare: ({ site }) => {
      const { events } = site.server.calendar;
      const kept = events.filter(({ name }) => name === "Open studio");
      // Changes the array in place, since the server goes on using the same one. Today is left
      // without events and isn't drawn, so Thursday stands at the top while today still counts as
      // seen.
      events.splice(0, events.length, ...kept);
    },
  });
  await expect.poll(() => getTopDay(page)).toBe("Thu, June 11");
  await expect.poll(() => isTodayOffered(page)).toBe(false);
});

it("doesn't call days free that didn't come", async () => {
  const { view } = await openTouch("/schedule", {
    prepare({ site }) {
      // Set up nine times, so that requests after the first can fail as well.
      for (let request = 0; request < 9; request++) {
        site.server.disturb("get-events", { status: 500 });
      }
    },
  });
  await view.getByText("try again or come back later").waitFor();
  // Days that failed to load must not pass for empty ones. The count doesn't wait, so the error
  // text has to be there first.
  expect(await view.getByText("No events").count()).toBe(0);
});

it("says whose agenda it is, and makes no event in it", async () => {
  const page = await openTouch("/schedule/amira.nasser");
  await page.view.locator("header", { hasText: "Amira Nasser" }).waitFor();
  await page.view.getByText("Programme meeting").first().waitFor();
  // Zero would also be true of a half-drawn page, hence the waits for the name and an event before
  // it.
  expect(await page.view.getByLabel("New event").count()).toBe(0);
});

it("opens an event on the day in whose list it was tapped", async () => {
  const page = await openTouch("/schedule?show_date=2026-06-13");
  await expect.poll(() => getTopDay(page)).toBe("Sat, June 13");
  // The search is narrowed to Saturday's item, because the event began on Friday. The address then
  // keeps both days: June 12 as the event's own date, June 13 as the one to return to.
  await page.view
    .locator("[class*=InfiniteList__item]", { hasText: "Sat, June 13" })
    .getByText("Grandma's here")
    .tap();
  expect(getAddress(page)).toMatch(/event_date=2026-06-12T.*&show_date=2026-06-13$/);
});

it("shows whole times, and all names in one line, in larger text, too", async () => {
  const { view } = await openTouch("/schedule");
  const times = view.locator("[class*=TouchScheduleEvent__time]");
  await times.filter({ hasText: "from 22:00" }).first().waitFor();
  // Enlarges the text by its style variable after the page is drawn, so the time column has to
  // adapt.
  await view.addStyleTag({
    content: ":root { --look-small: 400 18px / 23px var(--look-font); }",
  });
  // A scroll width above the client width means that the time is cut off. The right edges tell
  // whether the column is even.
  const layout = await times.evaluateAll((all) =>
    all.map((time) => ({
      hidden: time.scrollWidth - time.clientWidth,
      end: time.getBoundingClientRect().right,
    })),
  );
  // Asking for exactly one 0 also fails when no times were found.
  expect(new Set(layout.map(({ hidden }) => hidden))).toEqual(new Set([0]));
  expect(new Set(layout.map(({ end }) => end)).size).toBe(1);
});
