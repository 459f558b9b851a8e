/*
 * Drives the event's page in a browser: clicks at an hour in a room's row of the panel, then reads
 * the chosen chips, the time inputs and the server's log. Each test opens a page of its own
 * through `open`, which waits for Robin's row. The helpers run the page's clock forward so that
 * pending timers fire, and what arrives later is polled or waited for.
 */
import { expect, it } from "vitest";
import { type LoadedCalendar, openCalendar } from "../../../host/calendar/openCalendar.ts";

const ROOM = ".qa-ResourcesField .qa-Picker-Item";

async function open(path: string): Promise<LoadedCalendar> {
  const page = await openCalendar(path, {
    prepare: ({ site }) => {
      site.server.calendar.status.features = { forceSpaceship: true, enableStretchEventTime: true };
    },
  });
  await getRow(page, "Robin").waitFor({ timeout: 10_000 });
  await page.view.clock.runFor(1000);
  return page;
}

/** The panel stands behind the form, which may name the room, too. */
const getRow = ({ view }: LoadedCalendar, name: string) =>
  view.getByRole("link", { name, exact: true }).last();

/** Clicks at an hour of somebody's day. */
async function clickAt(page: LoadedCalendar, name: string, hours: number) {
  const row = await getRow(page, name).boundingBox();
  const hour = await page.view.getByText("8", { exact: true }).last().boundingBox();
  const next = await page.view.getByText("9", { exact: true }).last().boundingBox();
  if (!row || !hour || !next) {
    throw new Error(`${name} is not shown`);
  }
  // The labels 8 and 9 lie one hour apart, which gives the scale. With 8 at x = 400 and 9 at x =
  // 450, hour 20.1 is at 400 + 12.1 * 50 = 1005.
  const x = hour.x + (hours - 8) * (next.x - hour.x);
  await page.view.mouse.click(x, row.y + row.height / 2);
  await page.view.clock.runFor(1000);
}

/**
 * Inputs whose value isn't like 09:30 drop out, so a date in the same field doesn't count.
 */
const getTimes = ({ view }: LoadedCalendar) =>
  view
    .locator(".qa-DatesField input")
    .evaluateAll((inputs) =>
      inputs.flatMap((input) =>
        input instanceof HTMLInputElement && /^\d\d:\d\d$/.test(input.value) ? input.value : [],
      ),
    );

it("takes a room and its time by one click, once, and gives it back by another", async () => {
  const page = await open(
    "/event?corp=1&startTs=2026-06-12T11:00:00&endTs=2026-06-12T12:00:00&isAllDay=0",
  );
  const { view, site } = page;
  const chosen = view.locator(ROOM);
  // 20.1 is 20:06 and lands on 20:00; the event keeps its length of an hour and ends at 21:00.
  await clickAt(page, "Robin", 20.1);
  await expect.poll(() => chosen.allInnerTexts()).toEqual([expect.stringContaining("Robin")]);
  expect(await getTimes(page)).toEqual(["20:00", "21:00"]);

  await view.locator(".qa-ResourcesField-Add").click();
  await clickAt(page, "Robin", 18.1);
  await expect.poll(() => getTimes(page)).toEqual(["18:00", "19:00"]);
  expect(await chosen.count()).toBe(1);

  // 18.5 lies within the event's new time, 18:00 to 19:00, so this click gives the room back and
  // leaves the time alone.
  await clickAt(page, "Robin", 18.5);
  await expect.poll(() => chosen.count()).toBe(0);
  expect(await getTimes(page)).toEqual(["18:00", "19:00"]);
  const last = site.server.log.filter(({ name }) => name === "do-reserve-resources").at(-1);
  expect(last?.params).toMatchObject({ emails: [], start: "2026-06-12T18:00:00" });
});

it("takes a room for an event that is hardly wider than its edges", async () => {
  const page = await open(
    "/event?corp=1&startTs=2026-06-12T11:00:00&endTs=2026-06-12T11:15:00&isAllDay=0",
  );
  // 11.125 is 11:07:30, the middle of the quarter of an hour and so the point farthest from both
  // edges.
  await clickAt(page, "Robin", 11.125);
  await expect.poll(() => page.view.locator(ROOM).count()).toBe(1);
});

it("shows other rooms for a whole day, and again everybody once a desk was given back", async () => {
  const page = await open(
    "/event?corp=1&startTs=2026-06-12T11:00:00&endTs=2026-06-12T12:00:00&attendees=theo.lang",
  );
  const { view } = page;
  const theo = getRow(page, "Theo Lang");
  // Somebody has it in the morning.
  const heron = getRow(page, "Heron");
  await heron.waitFor();
  // Heron is free from 11:00 to 12:00 but not all day, so its row goes and comes back with the
  // tick.
  const allDay = view.getByText("All day");
  await allDay.click();
  await heron.waitFor({ state: "detached" });
  await allDay.click();
  await heron.waitFor();

  await view.locator(".qa-ResourcesField button").first().click();
  await view.locator(".menu__item", { hasText: "desks" }).click();
  await getRow(page, "Desk 1.01").waitFor();
  await clickAt(page, "Desk 1.01", 15.1);
  await theo.waitFor({ state: "detached" });
  await view.locator(".qa-ResourcesField input").first().focus();
  // The first Backspace selects the chip, the second removes it.
  await view.keyboard.press("Backspace");
  await view.keyboard.press("Backspace");
  await theo.waitFor();
});
