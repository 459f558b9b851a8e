/*
 * Opens the calendar in a browser against a test site and checks two startups: one with a lost
 * login, and one in the application where the network returns early.
 */
import { expect, it } from "vitest";
import { inApplication } from "../../../host/calendar/fillCalendar.ts";
import { type LoadedCalendar, openCalendar } from "../../../host/calendar/openCalendar.ts";

/**
 * The splash screen goes away when the application mounts, so a count of 0 means that the page has
 * started.
 */
const isOpen = (page: LoadedCalendar) =>
  expect.poll(() => page.view.locator(".splashScreen").count(), { timeout: 10_000 }).toBe(0);

it("sends a user whose login is lost to the login page, and brings him back", async () => {
  const page = await openCalendar("/week?show_date=2026-06-12", {
    prepare: ({ site }) => site.server.disturb("get-timezones", { status: 302 }),
  });
  const getLogins = () => page.site.requests.filter((path) => path.startsWith("/login?"));
  await expect.poll(getLogins, { timeout: 10_000 }).toHaveLength(1);
  const { searchParams } = new URL(getLogins()[0] ?? "", "https://calendar.test");
  expect(searchParams.get("retpath")).toBe(
    "https://calendar.test/week?lang=en&persistForm=1&show_date=2026-06-12",
  );
  await isOpen(page);
});

it("in the application, hears that the network is back while it still starts", async () => {
  // Without eventsDynamicUpdate the network's return would load no events, and the last check
  // would have nothing to count.
  const session = { ...inApplication.session, eventsDynamicUpdate: true };
  const environment = { ...inApplication.environment, isTouch: false };
  const page = await openCalendar("/day", { environment, session });
  await isOpen(page);
  const { server, values } = page.site;
  const countLoads = () => server.log.filter(({ name }) => name === "get-events").length;
  const loads = countLoads();
  // Takes effect with the reload below; the loads counted so far belong to a start with a network.
  values.session = { ...session, isOnline: false };
  // The setter runs at the moment when the page assigns its bridge, so the host speaks up before
  // the start is over.
  await page.view.addInitScript(() => {
    let bridge: Window["calendar"];
    Object.defineProperty(window, "calendar", {
      get: () => bridge,
      set(given: Window["calendar"]) {
        bridge = given;
        given?.setOnlineStatus(true);
      },
    });
  });
  await page.view.reload();
  await isOpen(page);
  await expect.poll(countLoads).toBeGreaterThan(loads);
});
