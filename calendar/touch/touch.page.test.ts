/*
 * Covers what the touch screens share: redirects from desktop addresses, the side menu, the to-do
 * panel, and the exchange with the host application. Tests with `inApplication` play the host:
 * `call` speaks to the page, and `sent` lists what the page has told the host. Many checks read
 * the address after a redirect or a tap, without the language and user parameters.
 */
import { expect, it } from "vitest";
import { inApplication } from "../../host/calendar/fillCalendar.ts";
import type { LoadedCalendar } from "../../host/calendar/openCalendar.ts";
import { getAddress, openTouch } from "./openTouch.fixture.ts";

const BURGER = "[aria-label='Expand side panel']";
const getMenu = ({ view }: LoadedCalendar) => view.locator("[class*=TouchAside__panel]");
/**
 * Opens the menu and leaves it open, so a test can go on to tap an item.
 */
const getItems = async (page: LoadedCalendar) => {
  await page.tap(BURGER);
  return getMenu(page).locator("[class*=TouchMenuItem__wrap]").allInnerTexts();
};

it("leads the desktop calendar's addresses to its own screens, with all that they carry", async () => {
  const page = await openTouch("/week?show_date=2026-06-12&x=1#here");
  // Loads the page anew and reads the address once the splash screen is gone.
  const follow = async (path: string) => {
    await page.view.goto(`https://calendar.test${path}`);
    await page.view.locator(".splashScreen").waitFor({ state: "detached" });
    return getAddress(page);
  };
  expect([getAddress(page), new URL(page.view.url()).hash]).toEqual([
    "/day?show_date=2026-06-12&x=1",
    "#here",
  ]);
  // The slash inside the login has to stay encoded, or it would split the path in two.
  expect(await follow("/month/a%2Fb")).toBe("/schedule/a%2Fb");
  // The redirect isn't exact: the rest of the path is dropped, the query is kept.
  expect(await follow("/week/create/anything?x=1")).toBe("/event?x=1");
  expect(await follow("/invite/create")).toBe("/event");
  // Takes effect with the next load. /invite/abc leads to "/", and from there the setting picks
  // the agenda.
  page.site.server.calendar.settings.touchViewMode = "SCHEDULE";
  expect(await follow("/invite/abc")).toBe("/schedule");
  expect(await follow("/day/extra")).toBe("/day/extra");
  await page.view.getByText("Page not found.").waitFor();
});

it("opens the to-do lists over any screen, and nothing that has no phone layout", async () => {
  // Every plain object inherits a `constructor`, so a careless lookup of the panel by name would
  // find something. No panel may open.
  const page = await openTouch("/day?sidebar=constructor");
  const panel = page.view.locator("[class*=TouchSidebarsManager__content]");
  expect(await panel.count()).toBe(0);
  await page.tap(BURGER);
  await page.view.getByText("To-do list").tap();
  await panel.waitFor();
  expect(getAddress(page)).toBe("/day?sidebar=todo");
  await getMenu(page).waitFor({ state: "detached" });
  // Closes the panel, so opening it has to add a history entry.
  await page.view.goBack();
  await panel.waitFor({ state: "detached" });
});

it("steps back out of the side menu, then out of the calendar", async () => {
  const page = await openTouch("/day", inApplication);
  expect(await getItems(page)).toEqual(["To-do list", "Help and support"]);
  // The first step back is used up by the open menu, and nothing is sent. Only the second, with
  // nothing left to close, asks the host to close the calendar.
  await page.call("calendar.goBack");
  await getMenu(page).waitFor({ state: "detached" });
  expect(await page.sent("close")).toHaveLength(0);
  await page.call("calendar.goBack");
  expect(await page.sent("close")).toHaveLength(1);

  await page.tap(BURGER);
  await page.view.getByText("Help and support").tap();
  expect(await page.sent("externalLink")).toEqual(["https://help.example.com/calendar"]);
  // The link went to the host as a message, so the calendar's own page is still the only one open.
  expect(page.view.context().pages()).toHaveLength(1);
});

it("changes to the agenda when the menu has closed, also without a network", async () => {
  const page = await openTouch("/day", inApplication);
  // Waits for the events before the network goes, so that they have arrived by then.
  await page.view.getByText("Stand-up").first().waitFor();
  await page.call("calendar.setOnlineStatus", false);
  await page.view.getByText("No internet connection").waitFor();
  // Without a network, no new event is offered.
  expect(await page.view.getByLabel("New event").count()).toBe(0);
  await page.tap(BURGER);
  await page.tap("[value=SCHEDULE]");
  await expect.poll(() => getAddress(page)).toBe("/schedule");
  await page.view.getByText("Wed, June 10, today").waitFor();
  expect(await getMenu(page).count()).toBe(0);
});

it("at work, shows itself to the host, subscribes it, and takes a report of an error", async () => {
  // `isCorp` turns on both things checked first: the request to be made visible and the listener
  // for subscriptions.
  const page = await openTouch("/day", {
    environment: { isCorp: true, appType: "ios" },
    // Stands in for the form's site. Its first message is valid JSON but holds no object, and the
    // page has to get over it to reach the second with the height.
    prepare: ({ view }) =>
      view.route("https://forms.example.com/**", (route) =>
        route.fulfill({
          contentType: "text/html",
          body: `<script>parent.postMessage('null', '*');
            parent.postMessage('{"name":"bug","iframe-height":300}', '*')</script>`,
        }),
      ),
  });
  expect(await page.calls("postMessage")).toContainEqual(["makeWebAppVisible", {}]);
  await page.view.evaluate(() =>
    window.dispatchEvent(new CustomEvent("subscribe-pulvex", { detail: { token: "abc" } })),
  );
  // A function, so that each poll reads the log again.
  const getSubscriptions = () =>
    page.site.server.log.filter(({ name }) => name === "create-subscription");
  await expect.poll(getSubscriptions).toHaveLength(1);
  expect(getSubscriptions()[0]?.params).toMatchObject({ data: { token: "abc" } });

  expect(await getItems(page)).not.toContain("Switch account");
  await page.view.getByText("Report an error").tap();
  // The form reports a height of 300, and the frame's style comes out with 320px.
  await expect.poll(() => page.view.locator("iframe").getAttribute("style")).toMatch("320px");
  // The menu is still there while the form is shown.
  expect(await getMenu(page).count()).toBe(1);
});
