/*
 * Checks that a panel opened while the network is away fills itself once it is back, without being
 * opened again.
 */
import { expect, it } from "vitest";
import { inApplication } from "../../host/calendar/fillCalendar.ts";
import { openCalendar } from "../../host/calendar/openCalendar.ts";
import { FAMILY } from "../../host/calendar/sample/layers.ts";

it.each([
  ["a calendar's panel", `editLayer&sidebarLayerId=${FAMILY}`, ".qa-EditLayer-Save"],
  ["the to-do lists", "todo", ".qa-TodoItem"],
])("fills %s, opened without a network, as soon as there is one", async (_, sidebar, content) => {
  const page = await openCalendar("/week", {
    device: "tablet",
    ...inApplication,
    environment: { ...inApplication.environment, isTouch: false },
  });
  const { view, site } = page;
  await view.locator(".qa-Header-Todo").waitFor({ timeout: 10_000 });
  site.isDown = true;
  await page.call("calendar.setOnlineStatus", false);
  await view.evaluate((search) => {
    // `pushState` fires no event itself, so one is sent by hand. A real navigation would need the
    // network.
    history.pushState(null, "", `/week?sidebar=${search}`);
    dispatchEvent(new PopStateEvent("popstate"));
  }, sidebar);
  await view.waitForTimeout(500);
  expect(await view.locator(content).count()).toBe(0);
  // The site must answer again before the application hears of it, or its new requests would fail
  // too.
  site.isDown = false;
  await page.call("calendar.setOnlineStatus", true);
  await view.locator(content).first().waitFor();
});
