/*
 * Runs the built calendar page in a browser against a sample site and checks how it starts: from
 * data in the page, from a stored copy, without a network and in old web views. Most tests open
 * the page, change the site or its session, load the page again and look at what is shown or
 * requested. Data for an offline start must have been stored by an earlier online one in the same
 * test, so the order of steps matters. The last test reads the built files instead of opening a
 * page.
 */
import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { basename, join } from "node:path";
import { expect, inject, it } from "vitest";
import { inApplication } from "../../../host/calendar/fillCalendar.ts";
import { type LoadedCalendar, openCalendar } from "../../../host/calendar/openCalendar.ts";
import { SAMPLE_NOW, sampleZone } from "../../../host/calendar/sampleConfig.ts";
import { pageTexts } from "../../core/page/texts.ts";

/** On a tablet, which shows the desktop calendar. */
const application = {
  ...inApplication,
  environment: { ...inApplication.environment, isTouch: false },
};
/**
 * The given session fields are laid over those of the application, and `prepare` is handed on so
 * that a test can change the site or the view for the first start.
 */
const openInApplication = (
  path = "/day",
  prepare?: (page: LoadedCalendar) => unknown,
  session = {},
) =>
  openCalendar(path, {
    device: "tablet",
    ...application,
    session: { ...application.session, ...session },
    prepare,
  });

/** From the next start on. */
function setOnline({ site }: LoadedCalendar, isOnline: boolean): void {
  // Two things change together: whether the site answers, and what the session tells the page
  // about its network. The session is built anew from the application's, so fields given to
  // openInApplication are gone afterwards.
  site.isDown = !isOnline;
  site.values.session = { ...application.session, isOnline };
}

/** For another application, which may be the end of the page. */
async function leave({ view }: LoadedCalendar): Promise<void> {
  await view.evaluate(() => {
    // An own property hides the browser's getter. It stays true for this document; a reload brings
    // a fresh one. The event makes restoreStore's listener flush what waits to be written.
    Object.defineProperty(document, "hidden", { value: true });
    document.dispatchEvent(new Event("visibilitychange"));
  });
  // Nothing tells the test when the writing is done, so it gets a moment before the page is loaded
  // again.
  await view.waitForTimeout(100);
}

/** The calendar is there once it has taken the splash away. */
const isOpen = (page: LoadedCalendar) =>
  expect.poll(() => page.view.locator(".splashScreen").count(), { timeout: 10_000 }).toBe(0);
const splashError = (page: LoadedCalendar) => page.view.locator(".splashScreen__error");

/**
 * The count runs on over reloads, so a test compares it with the total since the page was first
 * opened.
 */
const countBoots = ({ site }: LoadedCalendar) =>
  site.requests.filter((path) => path.includes("boot-dynamic-data")).length;
const reports = ({ site }: LoadedCalendar) =>
  site.requests.filter((path) => path.startsWith("/monitoring/")).map(decodeURIComponent);

it("starts with what the server has put into the page, whatever the user is called", async () => {
  // The name would end the script block that carries the session and set another title if it were
  // put into the page unescaped. The unchanged title below shows that it is read as text.
  const page = await openCalendar("/week", {
    session: { displayName: "</script><script>document.title = 'taken'</script>" },
  });
  await isOpen(page);
  expect(await page.view.title()).toBe("Zelmar.Calendar");
  expect(await page.view.evaluate(() => typeof window.calendar)).toBe("undefined");
  // Outside the application loadBootData takes what the page already holds, so no request for boot
  // data may be seen, nor any error report.
  expect([countBoots(page), reports(page)]).toEqual([0, []]);
});

it.each([
  ["/week", "WeekGrid"],
  ["/month", "MonthGrid"],
])("asks on %s for the code of its grid together with the frame's", async (path, grid) => {
  // The handler neither answers nor aborts, so the request for the frame's code hangs. A grid
  // asked for only after that code had arrived would never show up among the requests.
  const { site } = await openCalendar(path, {
    // It never comes.
    prepare: ({ view }) => view.route(/\/App\.[^/]+\.js$/, () => {}),
  });
  const isGrid = (file: string) => file.includes(`/${grid}.`) && file.endsWith(".js");
  await expect.poll(() => site.requests.some(isGrid), { timeout: 10_000 }).toBe(true);
});

it("in the application, fetches its data once and starts without a network from then on", async () => {
  const page = await openInApplication();
  await isOpen(page);
  // From here on the stored copy from the first start has to be enough.
  setOnline(page, false);
  await page.view.reload();
  await isOpen(page);
  // Still the request of the first start: with an offline session fetchBootData returns before it
  // asks.
  expect(countBoots(page)).toBe(1);
  setOnline(page, true);
  await page.view.reload();
  await isOpen(page);
  // Polled, because the page opens from its copy while the second request may still be on its way.
  await expect.poll(() => countBoots(page)).toBe(2);
});

it("says so when there is nothing to start with, and asks the application to close it", async () => {
  // No earlier start has stored anything and the session is offline, so neither the copy nor the
  // server gives data and loadBootData throws NoBootDataError.
  const page = await openInApplication("/day", undefined, { isOnline: false });
  await expect.poll(() => splashError(page).innerText()).toBe(pageTexts.noBootData.en);
  await page.tap(".splashScreen__error-closer");
  expect(await page.sent("close")).toEqual([undefined]);
  expect(countBoots(page)).toBe(0);
});

it("waits for the application's new token when the old one has expired", async () => {
  const page = await openInApplication("/day", ({ site }) => {
    // Set before the page loads, so that the very first request for boot data meets the expired
    // token.
    site.expiredToken = "sample-token-1";
  });
  await expect.poll(() => page.sent("updateToken")).toEqual(["updateToken"]);
  await page.call("calendar.updateToken", "fresh-token");
  await isOpen(page);
  // The refused request counts as well as the one with the fresh token: 1 + 1 = 2.
  expect(countBoots(page)).toBe(2);
});

it("works in a web view of 2018", async () => {
  const page = await openCalendar("/week", { device: "tablet", ...application, isOld: true });
  await page.view.getByText("Programme meeting").first().click();
  await page.view.locator(".qa-EventFormPreview-Title").waitFor();
});

it("has its button for a new event on a phone of 2018, too", async () => {
  const page = await openCalendar("/day", { device: "phone", isOld: true });
  await page.view.getByRole("link", { name: "New event" }).tap();
  await expect.poll(() => page.path).toBe("/event");
});

it.each([true, false])("starts where the browser stores nothing, and says so: %s", async (says) => {
  const page = await openInApplication("/day", ({ view }) =>
    view.addInitScript((isRefused) => {
      // Two ways of storing nothing: with true, opening the database throws at once; with false,
      // it returns a request whose added listeners never hear anything. The start must neither
      // fail on the first nor wait forever on the second.
      const { open } = IDBFactory.prototype;
      IDBFactory.prototype.open = function (...names) {
        if (isRefused) {
          throw new DOMException("refused", "SecurityError");
        }
        return Object.assign(open.apply(this, names), { addEventListener() {} });
      };
    }, says),
  );
  await isOpen(page);
});

it("starts from its copy, then takes over the settings that another device has changed", async () => {
  const page = await openInApplication("/week");
  const firstDay = page.view.locator("[class^=WeekGridHeaderDay__weekday]").first();
  await firstDay.filter({ hasText: "Mo" }).waitFor();
  // Changed on the server alone. The copy still begins the week on Monday, so the page first
  // starts with that and turns to Sunday when refreshSettings gets the reply.
  page.site.server.calendar.settings.weekStartDay = 0;
  await page.view.reload();
  await firstDay.filter({ hasText: "Su" }).waitFor();
});

it("begins the week and folds the left column as the user has chosen in the last run", async () => {
  const page = await openCalendar("/week?sidebar=settings", application);
  const { view } = page;
  const firstDay = view.locator("[class^=WeekGridHeaderDay__weekday]").first();
  await view.locator(".qa-SettingsWeekStartDay button").click();
  await view.getByRole("option", { name: "Sunday" }).click();
  await view.getByRole("button", { name: "Save" }).click();
  await firstDay.filter({ hasText: "Su" }).waitFor();
  await view.getByTitle("Minimize side panel").click();
  // Leaving has the choices written; without it the offline start below might find the older ones.
  await leave(page);
  setOnline(page, false);
  // The address no longer carries the sidebar parameter, so the page opens without the settings
  // form.
  await view.goto("https://calendar.test/week");
  await view.getByTitle("Expand side panel").waitFor();
  // innerText gives the text as it is styled, capitals included, so the pattern ignores case.
  expect(await firstDay.innerText()).toMatch(/su/i);
  // To-dos come back from storage too, and must lie under the right days although the week now
  // begins on Sunday.
  await view.getByText("1 to-do").first().waitFor();
});

it("starts anew in the time zone that the user has just chosen", async () => {
  const { view } = await openCalendar("/week", application);
  const clock = view.locator(".qa-WeekGridCurrentTime-Time");
  expect(await clock.innerText()).toBe("09:30");
  await view.locator(".qa-AsideTimezone").click();
  await view.locator(".qa-AsideTimezone-Item", { hasText: "Tokyo" }).click();
  // 09:30 at UTC+01:00 is 08:30 UTC, and that is 17:30 at UTC+09:00.
  await clock.filter({ hasText: "17:30" }).waitFor();
});

it("stays in its time zone until the next start when another device has chosen a new one", async () => {
  const page = await openInApplication("/week");
  const { view, site } = page;
  const firstDay = view.locator("[class^=WeekGridHeaderDay__weekday]").first();
  const zone = view.locator(".qa-AsideTimezone");
  await firstDay.filter({ hasText: "Mo" }).waitFor();
  const tz = "Asia/Tokyo";
  // The new first day of the week serves as a signal: once the header shows Sunday, the reply has
  // been taken over, and the zone can be checked without guessing how long to wait.
  site.server.calendar.changeSettings({ tz, lastOfferedGeoTz: tz, weekStartDay: 0 });
  await view.reload();
  await firstDay.filter({ hasText: "Su" }).waitFor();
  // refreshSettings leaves out `tz`, so the running page keeps its zone although the reply names
  // another.
  expect(await zone.innerText()).toBe("UTC+01:00");
  expect(await view.getByText("Your time zone has changed").count()).toBe(0);

  await leave(page);
  setOnline(page, false);
  await view.reload();
  // fetchBootData stored the whole reply during the last start, new zone included, and an offline
  // start has nothing newer to read.
  expect(await zone.innerText()).toBe("UTC+09:00");
});

it("shows the calendars as another device, or the last run, has left them", async () => {
  const page = await openCalendar("/week", application);
  const { server, values } = page.site;
  const [renamed] = server.calendar.layers;
  Object.assign(renamed ?? {}, { name: "Renamed elsewhere" });
  const { layers } = server.calendar;
  // refreshLayers takes over a reply only if its time stamp is greater than that of the calendars
  // in the store; an equal one is ignored, hence the + 1.
  values.preloadedState = { "get-user-layers": { layers, lastUpdateTs: SAMPLE_NOW + 1 } };
  await page.view.reload();
  await page.view.getByText("Renamed elsewhere").first().waitFor();

  const family = page.view.getByRole("checkbox", { name: "Family" });
  await family.click();
  await expect.poll(() => family.isChecked()).toBe(false);
  // The switched-off calendar has to be written before the network goes, as the next start can
  // learn of it from storage alone.
  await leave(page);
  setOnline(page, false);
  await page.view.reload();
  expect(await family.isChecked()).toBe(false);
});

it("renews the stored copy unseen; without a network a trip is there on its second day", async () => {
  // The parameter "1" becomes the number 1 and so true, which makes the entry take its refresh
  // path.
  const page = await openInApplication("/day?update-offline-data=1");
  await expect.poll(() => page.sent("CACHE_READY"), { timeout: 10_000 }).toHaveLength(1);
  // The refresh path never calls draw, so the root element stays empty.
  expect(await page.view.locator("#root").innerHTML()).toBe("");

  setOnline(page, false);
  // Without the parameter the page is drawn as usual. The trip began the day before, so it must be
  // found by the days it covers and not just by its first.
  await page.view.goto("https://calendar.test/day?show_date=2026-06-13");
  await page.view.getByText("Grandma's here").first().waitFor();
});

it("renews the stored copy with the calendars and the zone that another device has chosen since", async () => {
  // The first renewal stores null here; the second has to replace it with the zone set further
  // down.
  const page = await openInApplication("/day?update-offline-data=1", ({ site }) =>
    site.server.calendar.changeSettings({ lastOfferedGeoTz: null }),
  );
  // A function, since the renewal is awaited twice, before and after the reload.
  const renewal = () => expect.poll(() => page.sent("CACHE_READY"), { timeout: 10_000 });
  await renewal().toHaveLength(1);
  const { calendar } = page.site.server;
  const { layers } = calendar;
  // Switching a calendar on changes the set of shown ones, which makes refreshLayers load the
  // events again. "Short run" can then be found offline.
  Object.assign(layers.find(({ name }) => name === "Running plan") ?? {}, { isToggledOn: true });
  calendar.changeSettings({ tz: "Asia/Tokyo", lastOfferedGeoTz: sampleZone.timezoneId });
  page.site.values.preloadedState = { "get-user-layers": { layers, lastUpdateTs: SAMPLE_NOW + 1 } };
  // The address still carries the parameter, so this is another unseen renewal and not a visible
  // start.
  await page.view.reload();
  await renewal().toHaveLength(1);

  setOnline(page, false);
  await page.view.goto("https://calendar.test/day?show_date=2026-06-12");
  await page.view.getByText("Short run").first().waitFor({ timeout: 8000 });
  expect(await page.view.getByText("Your time zone has changed").count()).toBe(0);
});

it("reports a program that doesn't load, and one that can't read its language", async () => {
  // Cuts off the files whose address matches. The token in the page's address is there to show
  // whether it leaks into a report.
  const block = (name: RegExp) =>
    openCalendar("/week?private_token=secret", {
      isOld: true,
      prepare: ({ view }) => view.route(name, (route) => route.abort()),
    });
  const early = await block(/\/index\.[\w-]+\.js/);
  await expect.poll(() => reports(early)).toHaveLength(1);
  const [report] = reports(early);
  expect(report).toMatch(/--1&\$\$=1&0\.type=preboot&0\.name=uncaught-preboot&0\.cver=2\.44\.2/);
  expect(report).toMatch(/0\.message=Error loading script&0\.url=https.*\/index\.[\w-]+\.js&/);
  expect(report).not.toContain("secret");

  // Without its language file Localizer.load fails. That isn't a NoBootDataError, so the entry
  // shows the other splash text, which must not depend on the blocked file.
  const mute = await block(/\/en\.[\w-]+\.js/);
  await expect.poll(() => splashError(mute).innerText()).toBe(pageTexts.firstRenderError.en);
});

it("leaves the host's placeholders, and names each file of the page for its cache", async () => {
  const folder = join(inject("pagesFolder"), "calendar");
  const manifest = JSON.parse(await readFile(join(folder, "manifest.json"), "utf8"));
  const html = await readFile(join(folder, basename(manifest.index_page)), "utf8");
  // The set drops repeated placeholders and sorting makes their order in the page irrelevant.
  // "{{DAY_NUMBER_FONT}}" comes before "{{DAY_NUMBER}}" because "_" sorts before "}".
  expect([...new Set(html.match(/\{\{\w+\}\}/g))].sort().join()).toBe(
    "{{COMPANY}},{{CONNECTION_ID}},{{DAY_NUMBER_FONT}},{{DAY_NUMBER}},{{ENVIRONMENT_CONFIG}}," +
      "{{FIRST_RENDER_ERROR}},{{LOCALE}},{{NONCE}},{{NO_BOOT_DATA}},{{SERVICE}},{{SESSION_CONFIG}}," +
      "{{SPLASH_SCREEN_VISIBILITY}},{{TITLE}},{{VIEWPORT_SCALE}},{{ZELMAR_DOMAIN}}",
  );
  // Counts the script tags that carry the host's nonce and nothing else; one more or one fewer in
  // the page needs a new number here.
  expect(html.match(/<script nonce="\{\{NONCE\}\}">/g)).toHaveLength(6);
  expect(html).not.toMatch(/\[\[\w+\]\]/);
  const { resources } = manifest.zelmar.cache;
  expect(resources).toContain(manifest.index_page);
  // Only the last part of each address is compared, as the built files lie side by side in one
  // folder.
  for (const address of resources) {
    expect(existsSync(join(folder, basename(address)))).toBe(true);
  }
});
