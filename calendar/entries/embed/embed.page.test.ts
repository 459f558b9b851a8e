/*
 * Opens the embeddable page in a browser and checks it from the outside: its addresses, what it
 * stores, where its popup lies, where its button leads and how it fails. Each test opens a page of
 * its own, with the state or the blocked requests that it needs.
 */
import { expect, it } from "vitest";
import { openCalendar } from "../../../host/calendar/openCalendar.ts";

/**
 * Works only with exactly one layer. The attach button is then the first link of the footer; with
 * no layer the logo would be the first, and with several the button is no link. The href is
 * resolved against the page because it may be relative.
 */
const getAttachAddress = async (path: string, values = {}) => {
  const { view } = await openCalendar(path, values);
  const button = view.locator("footer a").first();
  await button.waitFor({ timeout: 15_000 });
  return { view, url: new URL((await button.getAttribute("href")) ?? "", view.url()) };
};

const oneLayer = {
  preloadedState: { "get-layers": [{ id: 5, type: "user", name: "Harbour", color: "#4887e1" }] },
};

it("shows shared calendars for reading, and keeps nothing", async () => {
  const { view, site } = await openCalendar("/embed?show_date=2026-06-08");
  await view.getByText("Pizza in the yard").first().waitFor({ timeout: 15_000 });
  expect(new URL(view.url()).pathname).toBe("/embed/week");

  await view.getByText("Pizza in the yard").first().click();
  await view.getByText("Time and date").waitFor();
  expect(await view.getByRole("link", { name: "Pizza in the yard" }).getAttribute("href")).toMatch(
    /^\/event\/\d+$/,
  );
  await view.keyboard.press("Escape");

  await view.getByRole("radio", { name: "Month" }).click();
  await expect.poll(() => new URL(view.url()).pathname).toBe("/embed/month");
  expect(new URL(view.url()).searchParams.get("show_date")).toBe("2026-06-08");
  // Counted inside the page, since storage belongs to its origin, and only after an event was
  // opened and the view changed, so that those steps are covered too.
  expect(
    await view.evaluate(async () => [localStorage.length, (await indexedDB.databases()).length]),
  ).toEqual([0, 0]);
  // The frame of the desktop's calendar isn't for visitors.
  expect(site.requests.filter((path) => path.includes("/App."))).toEqual([]);
});

it("fits what it tells of an event into a narrow frame", async () => {
  const { view } = await openCalendar("/embed/day?show_date=2026-06-08", {
    prepare: ({ view }) => view.setViewportSize({ width: 390, height: 800 }),
  });
  const position = { x: 30, y: 10 };
  await view.getByText("Programme meeting").first().click({ position, timeout: 15_000 });
  // Gives the left and right edges of the popup. In a frame 390 wide, [10, 380] leaves 10 pixels
  // on each side. While there is no box it gives [0, 0], and the poll goes on.
  const getSpan = async () => {
    const { x = 0, width = 0 } =
      (await view.locator(".popup2_visible_yes").last().boundingBox()) ?? {};
    return [x, x + width];
  };
  await expect.poll(getSpan).toEqual([10, 380]);
});

it("opens at the first event also in a part of a page that is shown later", async () => {
  const { view } = await openCalendar("/embed");
  await view.setContent(
    '<div hidden><iframe src="/embed/week?show_date=2026-06-08" width="900" height="600"></iframe></div>',
  );
  // Inside the hidden part nothing has a size or is visible, so the test can only wait for the
  // event to be attached.
  const frame = view.frameLocator("iframe");
  await frame
    .getByText("Programme meeting")
    .first()
    .waitFor({ state: "attached", timeout: 15_000 });
  await view.locator("div[hidden]").evaluate((part) => part.removeAttribute("hidden"));
  const day = frame.locator(".qa-WeekGridColumn").first();
  // A negative top means that the column has been scrolled up past the edge, though it had no
  // layout when it was first drawn.
  await expect.poll(async () => (await day.boundingBox())?.y).toBeLessThan(0);
});

it("offers the calendar to the visitor: by its feed, in the house by sharing", async () => {
  const path = "/embed/week?private_token=secret";
  const { url } = await getAttachAddress(path, oneLayer);
  // The feed is an address with a query of its own, encoded as one value. Hence its tz_id is part
  // of ics and not a parameter beside it.
  expect(Object.fromEntries(url.searchParams)).toMatchObject({
    modal: "confirmFeeding",
    layer_name: "Harbour",
    ics: expect.stringMatching(/\/export\/ics\.xml\?private_token=secret&tz_id=/),
  });
  const inside = await getAttachAddress(path, { ...oneLayer, environment: { isCorp: true } });
  expect(Object.fromEntries(inside.url.searchParams)).toMatchObject({
    modal: "confirmSharing",
    layer_ids: "5",
    private_token: "secret",
  });
});

it("says so when its texts don't come, and doesn't seem to load for ever", async () => {
  // Aborting the request for the English texts makes Localizer.load reject, so the page never gets
  // to its first drawing.
  const { view, errors } = await openCalendar("/embed/week", {
    prepare: ({ view }) => view.route(/\/en\.[^/]+\.js$/, (route) => route.abort()),
  });
  await view.locator(".splashScreen__error-firstRender").waitFor({ timeout: 15_000 });
  // Reported, as every failure that nobody caught.
  expect(errors.splice(0)).toEqual([expect.stringContaining("Failed to fetch")]);
});
