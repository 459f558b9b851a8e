/*
 * Runs the schedule in a whole calendar with a sample server, to check what scrolling, picking
 * dates, going back and remote changes do together. openSchedule opens an address, waits for the
 * first row and adds helpers that read the shown day from the address and from the screen. Much of
 * this happens after a pause, so results are mostly polled for.
 */
import { expect, test } from "vitest";
import { type CalendarOptions, openCalendar } from "../../../host/calendar/openCalendar.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";

async function openSchedule(path: string, options?: CalendarOptions) {
  const page = await openCalendar(path, options);
  const { view } = page;
  const rows = view.locator("[class*='ScheduleEvent__event--']");
  await rows.first().waitFor({ timeout: 10_000 });
  return {
    ...page,
    view,
    rows,
    site: page.site,
    // Reads the address at each call, since scrolling rewrites it.
    getShowDate: () => new URL(view.url()).searchParams.get("show_date"),
    /** The number of the day whose date stands at the top of the view. */
    getTopDay: () =>
      view.evaluate(() => {
        // A day counts as the top one while more than 35 pixels of it are below the list's upper
        // edge; a mere remainder is passed over.
        const list = document.querySelector("[class*=InfiniteList__container]");
        const top = list?.getBoundingClientRect().top ?? 0;
        return [...document.querySelectorAll("[class*=ScheduleDay__wrap]")]
          .find((day) => day.getBoundingClientRect().bottom > top + 35)
          ?.querySelector("[class*=dayOfMonth]")?.textContent;
      }),
  };
}

test("keeps what is read in its place while earlier weeks come in, and tells the address its day", async () => {
  const { view, getShowDate, getTopDay } = await openSchedule("/schedule?show_date=2026-06-10");
  expect(await getTopDay()).toBe("10");
  const entries = await view.evaluate(() => history.length);
  const list = view.locator("[class*=InfiniteList__container]");
  const getSize = () =>
    list.evaluate(({ scrollHeight, scrollTop }) => ({ scrollHeight, scrollTop }));
  // The wheel turns whatever lies under the mouse.
  await list.hover();
  // Days that come in wait for a moment without scrolling.
  await view.clock.pauseAt(SAMPLE_NOW + 60_000);
  const { scrollHeight, scrollTop } = await getSize();
  await view.mouse.wheel(0, -1200);
  // Exactly 1200: with the clock stopped, no days have been put in above to shift the position.
  await expect.poll(async () => (await getSize()).scrollTop).toBe(scrollTop - 1200);
  /** Some row in the middle, as one that is being read. */
  const row = await view.evaluateHandle(() =>
    document.elementFromPoint(700, 400)?.closest("[class*=ScheduleDay__wrap]"),
  );
  // The handle holds the element itself, so the same day is measured after the list has grown.
  const getPlace = () => row.evaluate((day) => day?.getBoundingClientRect().top);
  const place = await getPlace();
  // If no day was hit, both places would be undefined and the comparison below would pass.
  expect(place).toBeDefined();
  // Timers run again, and the earlier days can be drawn.
  await view.clock.resume();
  await expect.poll(async () => (await getSize()).scrollHeight).toBeGreaterThan(scrollHeight + 500);
  expect(await getPlace()).toBe(place);
  const day = await getTopDay();
  await expect.poll(getShowDate).toBe(`2026-06-${day}`);
  // Scrolling replaces the address and adds no entry to go back through.
  expect(await view.evaluate(() => history.length)).toBe(entries);
});

test("goes to the day that one picks, near or far, and back", async () => {
  const { view, getTopDay } = await openSchedule("/schedule?show_date=2026-06-10");
  // The class has the day in three digits, so 12 is found as 012.
  const pick = (day: string) => view.locator(`.react-datepicker__day--0${day}`).first().click();
  await pick("12");
  await expect.poll(getTopDay).toBe("12");
  await pick("29");
  await expect.poll(getTopDay).toBe("29");
  // Each pick is a step in the history, so one step back from the 29th leads to the 12th.
  await view.goBack();
  await expect.poll(getTopDay).toBe("12");
});

test("shows the clicked event beside the days until it is closed, or gone", async () => {
  const { view, rows, site } = await openSchedule("/schedule");
  const preview = view.locator(".qa-EventFormPreview");
  const getTitle = () => preview.locator(".qa-EventFormPreview-Title").textContent();
  const ferry = rows.filter({ hasText: "Write the running order" }).first();
  const standUp = rows.filter({ hasText: "Stand-up" }).last();
  await standUp.click();
  await expect.poll(getTitle).toBe("Stand-up");
  await ferry.click();
  await expect.poll(getTitle).toBe("Write the running order");
  // A second click on the active event closes the preview.
  await ferry.click();
  await expect.poll(() => preview.count()).toBe(0);

  await ferry.click();
  await preview.waitFor();
  const { calendar, push } = site.server;
  // Removes it on the server alone; the page learns of it through the push that follows.
  calendar.remove(calendar.events.filter(({ name }) => name === "Write the running order"));
  push.announce();
  await expect.poll(() => ferry.count(), { timeout: 10_000 }).toBe(0);
  // Not polled: the preview has to be gone as soon as the row is.
  expect(await preview.count()).toBe(0);
  const list = view.locator("[class*=SchedulePage__schedule]");
  // The days get back the width that the preview took.
  await expect.poll(() => list.evaluate((box) => box.clientWidth)).toBeGreaterThan(1000);
});
