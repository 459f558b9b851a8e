/*
 * Drives the day screen of a phone page by swipes, taps and dates typed into the header, and reads
 * the outcome from the header's title, the address and the scroll position of the hours. Each test
 * opens a page of its own. `shows` polls until title and address are both right, while a bare
 * `getTitle` reads once, straight after the gesture. The sample's today is Wednesday, June 10, and
 * its address is a plain /day without a date.
 */
import { expect, it } from "vitest";
import type { LoadedCalendar } from "../../../host/calendar/openCalendar.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { getAddress, openTouch } from "../openTouch.fixture.ts";

/**
 * Keeps to the day that isn't marked as hidden, so that hours under an aria-hidden=true parent
 * don't match as well.
 */
const HOURS = "[aria-hidden=false] [class*=TouchGridDay__times]";
/** Over the hours, where the sample's Wednesday is free. */
const free = { x: 230, y: 230 };
/**
 * An offset from where the finger starts, not a target: from `free` it ends at x 10, y 240. Moving
 * left leads to the next day, moving right to the one before.
 */
const onward = { x: -220, y: 10 };

/** The browser takes a finger for its own until it has drawn what listens to it. */
async function openDay(): Promise<LoadedCalendar> {
  const page = await openTouch("/day");
  await page.view.locator(HOURS).waitFor();
  await page.view.waitForTimeout(300);
  return page;
}

const getTitle = ({ view }: LoadedCalendar) =>
  view.locator("[class*=TouchGridHeader__title]").innerText();
const shows = (page: LoadedCalendar, title: string, address: string) =>
  expect.poll(async () => [await getTitle(page), getAddress(page)]).toEqual([title, address]);
const getScroll = ({ view }: LoadedCalendar) =>
  view.locator(HOURS).evaluate((hours) => hours.scrollTop);

it("turns to the next day under the thumb, and back in the browser's history", async () => {
  const page = await openDay();
  await page.drag(free, onward);
  // Read without polling: the title has to name the new day as soon as the finger is up, while the
  // address may follow later.
  expect(await getTitle(page)).toBe("Thu, June 11");
  await shows(page, "Thu, June 11", "/day?show_date=2026-06-11");
  // A short flick does, a short pull doesn't.
  await page.drag(free, { x: 150, y: 0 }, 50);
  await shows(page, "Wed, June 10", "/day");
  // Neither of these two turns the day: the first covers just 60 pixels, the second goes 200 down
  // against 40 across.
  await page.drag(free, { x: 60, y: 0 }, 600);
  await page.drag(free, { x: 40, y: 200 });
  // A poll would pass at once here, as nothing is meant to change. The pause gives a wrong turn
  // time to show.
  await page.view.waitForTimeout(400);
  await shows(page, "Wed, June 10", "/day");
  // Ends at June 11, so the flick back to June 10 has to add an entry to the history rather than
  // replace one.
  await page.view.goBack();
  await shows(page, "Thu, June 11", "/day?show_date=2026-06-11");
});

it("counts each of several quick swipes", async () => {
  const page = await openDay();
  for (const day of ["Tue, June 9", "Mon, June 8", "Sun, June 7"]) {
    // Begins at x 100 to leave room on the right: the finger ends at 350, where from `free` it
    // would end at 480.
    await page.drag({ ...free, x: 100 }, { x: 250, y: -10 }, 60);
    expect(await getTitle(page)).toBe(day);
  }
  await shows(page, "Sun, June 7", "/day?show_date=2026-06-07");
});

it("opens a tapped event, also while the day still slides in", async () => {
  const page = await openTouch("/day");
  const meeting = page.view.locator("[aria-hidden=false] .qa-TouchGridEvent", {
    hasText: "Open studio",
  });
  // A swipe that begins on an event doesn't open it.
  await page.drag(".qa-TouchGridEvent >> text=Pick the opening act", onward, 60);
  // Dispatched directly, because a real tap would first wait until the element stands still, and
  // the slide would be over by then.
  await meeting.dispatchEvent("click");
  const address = /^\/event\/\d+\?applyToFuture=0&event_date=2026-06-11T13%3A00%3A00&layerId=\d+$/;
  expect(getAddress(page)).toMatch(address);
  await page.view.waitForTimeout(400);
  expect(getAddress(page)).toMatch(address);
});

it("keeps the hours where they are from day to day", async () => {
  const page = await openTouch("/day");
  // The hours start 448 pixels down. The drag below pulls them back by 150, and the check asks for
  // 100 at least, so it doesn't hang on the exact distance.
  expect(await getScroll(page)).toBe(8 * 56);
  await page.drag(free, { x: 0, y: 150 });
  await page.view.waitForTimeout(500);
  const scroll = await getScroll(page);
  expect(scroll).toBeLessThan(8 * 56 - 100);
  await page.view.locator("#TouchGridHeader_dateInput").fill("2026-07-22");
  await shows(page, "Wed, July 22", "/day?show_date=2026-07-22");
  expect(await getScroll(page)).toBe(scroll);
});

it("leads back to today from far away, also when today has just begun", async () => {
  const page = await openTouch("/day?show_date=2026-09-01&x=1");
  const today = page.view.getByText("Today", { exact: true });
  await page.drag(free, { x: 0, y: 150 });
  // The second tap finds the button on its way out.
  await today.dblclick();
  // Today's address carries no parameters: both the date and the `x` that the page was opened with
  // are gone.
  await shows(page, "Wed, June 10", "/day");
  await page.view.waitForTimeout(400);
  await shows(page, "Wed, June 10", "/day");
  expect(await getScroll(page)).toBe(8 * 56);

  // Fifteen hours on, the sample's clock stands in Thursday. The focus event makes the page read
  // the time again, and /day then means June 11. With the day so young, Today leads to the top of
  // the hours, not to 448.
  await page.view.clock.setSystemTime(SAMPLE_NOW + 15 * 60 * 60 * 1000);
  await page.view.evaluate(() => window.dispatchEvent(new Event("focus")));
  await shows(page, "Thu, June 11", "/day");
  await page.view.locator("#TouchGridHeader_dateInput").fill("2026-09-01");
  await today.tap();
  await shows(page, "Thu, June 11", "/day");
  expect(await getScroll(page)).toBe(0);
});
