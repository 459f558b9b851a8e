/*
 * Checks in a real browser page what the calendar shows from its stored copy when there is no
 * network. Each test first fills the copy while online, then takes the site down and opens a day
 * anew, so that only stored events can appear. Whether something is missing is checked after
 * another event of that day is visible, because an empty page would pass as well.
 */
import { expect, it } from "vitest";
import { inApplication } from "../../../host/calendar/fillCalendar.ts";
import { type LoadedCalendar, openCalendar } from "../../../host/calendar/openCalendar.ts";
import { makeEvent } from "../../../host/calendar/sample/KeptEvent.ts";

const session = { ...inApplication.session, eventsDynamicUpdate: true };

/** From the next start on. */
function setOnline({ site }: LoadedCalendar, isOnline: boolean): void {
  // The site stops answering, and the session tells the page so when it starts. A page that is
  // already open isn't told by this.
  site.isDown = !isOnline;
  site.values.session = { ...session, isOnline };
}

async function renewStoredCopy(page: LoadedCalendar): Promise<void> {
  await page.view.goto("https://calendar.test/day?update-offline-data=1");
  // The message comes when the load has ended, which may take longer than the single second that a
  // poll waits by default.
  await expect.poll(() => page.sent("CACHE_READY"), { timeout: 10_000 }).toHaveLength(1);
}

/** The application's page, with a stored copy of the next days. */
async function openApplication(): Promise<LoadedCalendar> {
  const page = await openCalendar("/day?update-offline-data=1", {
    device: "tablet",
    environment: { ...inApplication.environment, isTouch: false },
    session,
  });
  await expect.poll(() => page.sent("CACHE_READY"), { timeout: 10_000 }).toHaveLength(1);
  return page;
}

it("shows the stored days without a network, and fresh ones as soon as there is one", async () => {
  const page = await openApplication();
  const { view, site } = page;
  const shown = (name: string) => view.getByText(name).first();
  // Of its layer the only event on that day.
  const { events } = site.server.calendar;
  // With it gone, the answer for that day has no event of this layer at all. The stored one can be
  // dropped only by going through the layers that were asked for, not those that came back.
  events.splice(
    events.findIndex(({ name }) => name === "Wooden Brass"),
    1,
  );
  await renewStoredCopy(page);

  setOnline(page, false);
  await view.goto("https://calendar.test/day");
  await shown("Pizza in the yard").waitFor();
  expect(await view.getByText("Wooden Brass").count()).toBe(0);

  const pizza = events.find(({ name }) => name === "Pizza in the yard");
  Object.assign(pizza ?? {}, { name: "Soup in the kitchen" });
  // Set directly, as `setOnline` would reach only the next start: here the open page has to hear
  // of the network through the call below.
  site.isDown = false;
  await page.call("calendar.setOnlineStatus", true);
  await shown("Soup in the kitchen").waitFor();
});

it("keeps the days that weren't looked at, but nothing that was deleted", async () => {
  const page = await openApplication();
  const { view, site } = page;
  const { calendar } = site.server;
  // Months count from 0, so this is 9 to 15 June. The trip covers the day opened next as well as
  // the 12th, which is looked at only offline.
  const [start, end] = [Date.UTC(2026, 5, 9), Date.UTC(2026, 5, 15)];
  calendar.add(makeEvent({ id: calendar.makeId(), name: "Trip", start, end, isAllDay: true }));
  await view.goto("https://calendar.test/day");
  await view.getByText("Trip").first().waitFor();
  await view.getByText("Stand-up").first().click();
  await view.locator(".qa-EventFormDelete-Button").click();
  // Deletes more than the clicked day: the 12th, not loaded again since, must lose its stand-up,
  // too.
  await view.locator(".qa-EventFormDelete-ModalButtonDeleteMultiple").click();
  await expect.poll(() => view.getByText("Stand-up").count()).toBe(0);

  setOnline(page, false);
  await view.goto("https://calendar.test/day?show_date=2026-06-12");
  await view.getByText("Walk through with security").waitFor();
  expect(await view.getByText("Trip").count()).toBe(1);
  expect(await view.getByText("Stand-up").count()).toBe(0);
});

it("leaves no event on the day from which it was moved after a link had opened it", async () => {
  const page = await openCalendar("/day?show_date=2026-06-16", {
    device: "phone",
    ...inApplication,
    session,
  });
  const { view } = page;
  const flight = view.getByText("Flight to Lisbon");
  const goTo = (path: string) => view.goto(`https://calendar.test${path}`);
  // The flight has to be loaded for the 16th first, or its absence at the end would prove nothing.
  await flight.first().waitFor();
  // A full page load empties the store in memory, so the page knows the event from its link and
  // not from the day it was shown on.
  await goTo("/event/1023");
  await view.getByLabel("Edit", { exact: true }).tap();
  await view.locator("input[type=datetime-local]").first().fill("2026-06-18T07:10");
  await page.pause();
  await view.locator(".qa-TouchEventForm > header [aria-label=Save]").tap();
  // The page leaves the form for the day once the event is saved; going offline sooner could cut
  // the saving short.
  await expect.poll(() => page.path).toBe("/day");
  await flight.first().waitFor();

  setOnline(page, false);
  await goTo("/day?show_date=2026-06-16");
  await view.getByText("Studio tour").first().waitFor();
  expect(await flight.count()).toBe(0);
});
