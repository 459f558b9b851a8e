/*
 * Opens the built page in a browser with chosen configuration values and checks what it draws and
 * what it tells the native side. A test gives its session as changes to one full sample, drives
 * the page by taps or through curtain.onEvent, and then reads the list of messages the page has
 * sent since it opened. Metrics are kept apart from the other events, so either list can be
 * compared as a whole. The last test opens no page: it reads the built HTML and manifest from
 * disk.
 */
import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { basename, join } from "node:path";
import { expect, inject, it } from "vitest";
import { sampleSession } from "../host/curtain/sampleSession.ts";
import type { LoadedPage } from "../host/LoadedPage.ts";
import { openPage } from "../host/openPage.ts";
import { clickCounter, curtain } from "../settings.ts";

const sample = sampleSession("en", {
  isDark: false,
  hasServices: true,
  hasStories: true,
  hasMemories: true,
});
/**
 * Keys given here replace those of the sample, even when their value is undefined: that is how a
 * test takes a list away. A SESSION_CONFIG in the values replaces the merged session altogether.
 */
const openSession = (session: object, values = {}) =>
  openPage("pandrel", { values: { SESSION_CONFIG: { ...sample, ...session }, ...values } });

/** Every event so far, without metrics. */
const events = async (page: LoadedPage) =>
  (await page.messages()).filter(([name]) => name !== "sendMetric");
/**
 * The payload of a metric is a JSON string, unlike those of the other events, so it is parsed
 * before comparing.
 */
const metrics = async (page: LoadedPage) =>
  (await page.sent("sendMetric")).map((metric) => JSON.parse(String(metric)));
/**
 * Computed colours come back in the rgb() form whatever the style sheet says, hence the form of
 * the expected values.
 */
const ground = (page: LoadedPage) =>
  page.view.evaluate(() => getComputedStyle(document.body).backgroundColor);

it("is ready at once, then tells its height; its policy lets it have all its files", async () => {
  const page = await openPage("pandrel");
  const container = page.view.locator(".Sidebar");
  // The height comes some time after DOMReady, so the test waits for both before it compares their
  // order and payloads.
  await expect.poll(() => events(page)).toHaveLength(2);
  expect(await events(page)).toEqual([
    ["DOMReady", undefined],
    ["changeHeight", (await container.boundingBox())?.height],
  ]);
  expect(await ground(page)).toBe("rgb(230, 233, 240)");
  const loaded = await page.view.evaluate(async () => {
    await document.fonts.ready;
    const pictures = [...document.images].map(({ naturalWidth }) => naturalWidth > 0);
    return { pictures, fonts: [...document.fonts].map(({ status }) => status) };
  });
  expect(loaded.pictures).toEqual(Array(9).fill(true));
  // A browser fetches a font face only when some text needs it: here one face is in use and three
  // stay unloaded.
  expect(loaded.fonts).toEqual(["loaded", "unloaded", "unloaded", "unloaded"]);
});

// The second case passes null and the third undefined, since either may stand for a missing list.
// Memories need no data to be shown, so only an explicit empty record drops them in the third
// case.
it.each([
  ["everything", {}, ["services", "stories", "memories"]],
  ["no lists", { services: null, stories: null }, ["memories"]],
  ["stories alone", { services: undefined, memories: { empty: true } }, ["stories"]],
])("given %s, it shows what it has", async (_, session, widgets) => {
  const page = await openSession({ ...session, subscribeHeightChange: false });
  await expect.poll(() => metrics(page)).toEqual([{ event: "show", widgets }]);
  // Without the subscription no changeHeight follows, which leaves DOMReady alone.
  expect(await events(page)).toEqual([["DOMReady", undefined]]);
});

it("reports taps; stories and counters change when the native side says so", async () => {
  const page = await openSession({ subscribeHeightChange: false });
  const calendar = page.view.getByRole("button", { name: "Calendar 3 new" });
  const story = page.view.locator(".SidebarStory").first();
  await calendar.click();
  // The place is measured before the tap, as the event must carry the rectangle the story had when
  // it was touched. A story that isn't visible has no box, and the fallback then leaves the four
  // values undefined.
  const { x, y, width, height } = (await story.boundingBox()) ?? {};
  await story.click();
  await page.view.getByRole("link", { name: "Contacts" }).click();
  await page.view.getByRole("link", { name: "Two years ago today" }).click();
  // The slice drops DOMReady. The button and the story send events of their own, while both links
  // go through PageLink and arrive as externalLink with their address.
  expect((await events(page)).slice(1)).toEqual([
    ["serviceClick", { id: "calendar" }],
    ["showStory", { id: "inbox", rect: { left: x, top: y, width, height } }],
    ["externalLink", `${curtain.services.mail}com#contacts`],
    ["externalLink", "https://photos.example.com/memories/today"],
  ]);

  // The sample starts with one read story. No story has the id "constructor", yet plain objects
  // inherit a property of that name, so a careless lookup by id would find something; only "inbox"
  // may raise the count to two.
  const seen = () => page.view.locator(".SidebarStory_read").count();
  expect(await seen()).toBe(1);
  await page.call("curtain.onEvent", "setStoryRead", "constructor");
  await page.call("curtain.onEvent", "setStoryRead", "inbox");
  await page.call("curtain.onEvent", "setServicesNotifications", [{ id: "notes", count: 2 }]);
  await expect.poll(seen).toBe(2);
  // The new list replaces the old one instead of being merged: the calendar's 3 is gone and the 2
  // of the notes is the only counter left, once as a bare number and once as the text read out.
  expect(await page.view.locator(".SidebarService-count").allInnerTexts()).toEqual(["2\n2 new"]);
});

it("hears of a tap on a link without an address, but asks nobody to open it", async () => {
  const page = await openSession({ memories: { pictures: sample.memories?.pictures } });
  await page.view.getByText("Memories").click();
  // PageLink calls the widget's own handler with or without an address, so the tap is still the
  // last metric.
  expect((await metrics(page)).pop()).toEqual({ event: "tap", widget: "memories" });
  expect(await page.sent("externalLink")).toEqual([]);
});

it("changes its theme; an unknown one is light, but leaves the ground", async () => {
  const page = await openSession({ theme: "dark" });
  const isDark = () => page.view.locator(".Sidebar.Theme_color_kw-dark").isVisible();
  expect([await ground(page), await isDark()]).toEqual(["rgb(15, 15, 15)", true]);
  await page.call("curtain.onEvent", "setTheme", "sepia");
  await expect.poll(isDark).toBe(false);
  // The class has already changed at this point, so a ground that is still dark was left alone and
  // isn't just late.
  expect(await ground(page)).toBe("rgb(15, 15, 15)");
  await page.call("curtain.onEvent", "setTheme", "light");
  await expect.poll(() => ground(page)).toBe("rgb(230, 233, 240)");
});

it("works in a web view of 2017", async () => {
  const page = await openPage("pandrel", { isOld: true });
  await page.call("curtain.onEvent", "setServicesNotifications", []);
  // An empty list takes the counter away. The exact match matters, because "Calendar" would
  // otherwise also match "Calendar 3 new".
  await page.view.getByRole("button", { name: "Calendar", exact: true }).waitFor();
});

it("speaks to the handlers of the other platform", async () => {
  const page = await openSession(
    { services: ["mail"] },
    { ENVIRONMENT_CONFIG: { appType: "ios" } },
  );
  // A service is sent back in the form it was given: a bare name here, a record with an id in the
  // test of taps.
  await page.view.getByRole("button", { name: "Mail" }).click();
  const calls = await page.calls("postMessage");
  expect([calls[0], calls.pop()]).toEqual([
    ["DOMReady", undefined],
    ["serviceClick", "mail"],
  ]);
  // Nothing may go out by the first platform's channel as well.
  expect(await page.messages()).toEqual([]);
  expect(await page.view.locator(".Sidebar_platform_ios").count()).toBe(1);
});

// The empty text and the one without a comma fail to parse; "null" parses well but holds no
// record, and must end in the same error.
it.each([
  ["missing", { SESSION_CONFIG: "" }],
  ["broken", { SESSION_CONFIG: '{"OAuthToken":"secret" "uid"' }],
  ["no record", { ENVIRONMENT_CONFIG: "null" }],
])("stops when its configuration is %s, and quotes nothing of it", async (_, values) => {
  const page = await openPage("pandrel", { values });
  // Taking the expected error out of the list also empties it. No message was sent, since both
  // configurations are read before the sender exists.
  expect(page.errors.splice(0)).toEqual(["No config!"]);
  expect(await page.messages()).toEqual([]);
});

// A null service breaks the first drawing, so the error precedes DOMReady; in the second case the
// null notification breaks a panel that was already drawn. Both cases get the notification, yet
// the error may be told only once.
it.each([
  ["at once", { services: [null] }, ["fatalError", "DOMReady"]],
  ["later", {}, ["DOMReady", "fatalError"]],
])("tells of a panel that breaks %s, once, and doesn't close", async (_, session, sent) => {
  const page = await openSession({ ...session, subscribeHeightChange: false });
  await page.call("curtain.onEvent", "setServicesNotifications", [null]);
  await expect.poll(() => page.view.locator(".Sidebar").count()).toBe(0);
  expect((await events(page)).map(([name]) => name)).toEqual(sent);
});

it("may send its errors to the counter's host", async () => {
  const page = await openPage("pandrel");
  // Waiting starts before the error is caused, or the request could pass unnoticed.
  const report = page.view.waitForRequest(clickCounter);
  // With void the evaluation returns nothing, so the rejection stays unhandled in the page and
  // doesn't fail the call itself.
  await page.view.evaluate(() => void Promise.reject(new Error("lost")));
  const body = decodeURIComponent((await report).postData() ?? "");
  expect(body).toContain("-msg=Unhandled rejection: lost,-env=testing,-project=tarnvel");
  expect(body).toContain("-platform=app,-version=1.1.18");
  page.errors.splice(0);
});

it("leaves the native application's placeholders, and names each file of the page for its cache", async () => {
  const folder = join(inject("pagesFolder"), "pandrel");
  const html = await readFile(join(folder, "index.html"), "utf8");
  const placeholders = new Set(html.match(/\{\{\w+\}\}/g));
  // A set keeps the order of first appearance and drops repeats, so this fixes both the names and
  // their order in the page.
  expect([...placeholders].join()).toBe(
    "{{LOCALE}},{{VIEWPORT_SCALE}},{{NONCE}},{{TLD}},{{ENVIRONMENT}},{{VERSION}}," +
      "{{SESSION_CONFIG}},{{ENVIRONMENT_CONFIG}}",
  );
  expect(html.match(/<script nonce="\{\{NONCE\}\}">/g)).toHaveLength(6);

  const manifest = JSON.parse(await readFile(join(folder, "manifest.json"), "utf8"));
  const { resources } = manifest.zelmar.cache;
  expect(resources).toHaveLength(10);
  expect(resources).toContain(manifest.index_page);
  for (const address of resources) {
    // Only the last part of each address is looked up, as the files lie side by side in the
    // folder.
    expect(existsSync(join(folder, basename(address)))).toBe(true);
  }
});
