/*
 * Drives the event preview in a whole page against a simulated server: answering an invitation,
 * deleting, going on to the form, and fitting into low and tablet windows. The first four tests
 * start from `openWeek`; the last two open the calendar themselves, as they need a preparation or
 * a device of their own. Tests change the server through its calendar data or `disturb`, and the
 * first one reads its log to see what was sent.
 */
import { expect, test } from "vitest";
import { openCalendar } from "../../../host/calendar/openCalendar.ts";
import { DAY, MINUTE } from "../../core/dates/dates.ts";

/**
 * Waits for "Stand-up" before it returns, so that no test clicks in a week without events. `find`
 * and `preview` are locators, which search the page at each use and so stay good after another
 * event is opened.
 */
async function openWeek() {
  const { view, site } = await openCalendar("/week");
  const find = (name: string) => view.locator("[class*=GridEvent__wrap]", { hasText: name });
  await find("Stand-up").first().waitFor({ timeout: 10_000 });
  const preview = view.locator(".qa-EventFormPreview");
  // Params of the logged requests for one model, in the log's order. The array around `params`
  // lets `flatMap` drop the other entries, and keeps params that are a list themselves from being
  // spread.
  const getSent = (model: string) =>
    site.server.log.flatMap(({ name, params }) => (name === model ? [params] : []));
  return {
    view,
    site,
    find,
    preview,
    getSent,
    // Waits for the name as well as for the preview: one that still shows the event before would
    // otherwise be taken for the new one.
    async open(name: string) {
      await find(name).first().click();
      await preview.filter({ hasText: name }).waitFor();
    },
  };
}

test("an invitation is answered where it is read, with a word for the organizer", async () => {
  const { view, site, find, preview, getSent, open } = await openWeek();
  await open("Sponsors' tour");
  await preview.locator(".qa-EventDecision-ButtonNo").click();
  await view.locator("textarea:focus").pressSequentially("I am away");
  // Cancelling must not lose the text: the reply that is checked at the end carries it, though it
  // is typed only once.
  await view.locator(".qa-EventDecision-Cancel").click();
  // Makes the first reply fail; the second one below goes through.
  site.server.disturb("handle-reply", { error: { name: "event-not-found" } });
  await preview.locator(".qa-EventDecision-ButtonNo").click();
  await view.locator(".qa-EventDecision-RejectThisEvent").click();
  await expect.poll(() => getSent("handle-reply").length).toBe(1);
  // After the failure it can be tried again.
  await preview.locator(".qa-EventDecision-ButtonNo").click();
  await view.locator(".qa-EventDecision-RejectThisEvent").click();
  await expect.poll(() => preview.count()).toBe(0);
  expect(getSent("handle-reply").at(-1)).toMatchObject({ decision: "no", reason: "I am away" });
  await expect.poll(() => find("Sponsors' tour").count()).toBe(0);
});

test("a word for the organizer outlives the time in which nothing can be changed", async () => {
  const { view, site, preview, open } = await openWeek();
  const refuse = view.locator(".qa-EventDecision-RejectThisEvent");
  // The status is changed on the server alone, so the page's clock has to run on before the page
  // hears of it. The button's state then shows that the news has arrived, and the test can go on.
  const hearStatus = async (readOnly: boolean) => {
    Object.assign(site.server.calendar.status, { readOnly });
    await view.clock.runFor(3 * MINUTE);
    await expect.poll(() => refuse.isDisabled()).toBe(readOnly);
  };
  await open("Sponsors' tour");
  await preview.locator(".qa-EventDecision-ButtonNo").click();
  await view.locator("textarea:focus").pressSequentially("I am away");
  await hearStatus(true);
  // The button in the preview goes, while the window with the text stays open.
  expect(await preview.locator(".qa-EventDecision-ButtonNo").count()).toBe(0);
  await hearStatus(false);
  // The locator matches only a focused field, so this checks the focus along with the text.
  expect(await view.locator("textarea:focus").inputValue()).toBe("I am away");
});

test("an event is deleted after a question; whatever is read by then stays open", async () => {
  const { view, site, find, preview, open } = await openWeek();
  await open("Call the ferry company");
  // Holds the answer back, so that another event can be opened before the deletion is done. Its
  // end must not close the preview that is open by then.
  site.server.disturb("delete-event", { wait: 500 });
  await preview.locator(".qa-EventFormDelete-Button").click();
  await view.locator(".qa-EventFormDelete-ModalButtonDeleteSingle").click();
  await open("Sponsors' tour");
  await expect.poll(() => find("Call the ferry company").count()).toBe(0);
  expect(await preview.textContent()).toContain("Sponsors' tour");
});

test("one event or its series is opened to be changed", async () => {
  const { view, preview, open } = await openWeek();
  await open("Stand-up");
  await preview.locator(".qa-EventFormPreview-EditButton").click();
  await view.locator(".menu__item", { hasText: "All events in series" }).click();
  await expect.poll(() => new URL(view.url()).pathname).toMatch(/^\/event\/\d+$/);
  expect(new URL(view.url()).searchParams.get("applyToFuture")).toBe("1");
});

test("of an event as wide as the month, all is in sight in a low window, too", async () => {
  const name = "Lisbon: a week with the new studio";
  const { view } = await openCalendar("/month", {
    prepare({ view, site }) {
      const event = site.server.calendar.events.find((each) => each.name === name);
      // Widens the event by four days, one before and three after, and gives it a long
      // description, so that the preview has little room on any side.
      Object.assign(event ?? {}, {
        start: (event?.start ?? 0) - DAY,
        end: (event?.end ?? 0) + 3 * DAY,
        description: "To be read before the flight. ".repeat(60),
      });
      return view.setViewportSize({ width: 1366, height: 625 });
    },
  });
  await view.getByText(name).click();
  const title = view.locator(".qa-EventFormPreview-Title");
  await title.waitFor();
  // Above 0, the title isn't cut off by the window's top edge. Without a box the comparison fails,
  // and the poll tries again.
  await expect.poll(async () => (await title.boundingBox())?.y).toBeGreaterThan(0);
});

test("on a tablet, the window shows all of a preview", async () => {
  const { view } = await openCalendar("/week", {
    device: "tablet",
    environment: { isTouch: false },
  });
  await view.getByText("Sponsors' tour").tap();
  const preview = view.locator(".qa-EventFormPreview");
  await preview.waitFor();
  const getRightEdge = () => preview.evaluate((element) => element.getBoundingClientRect().right);
  // Polled, since the preview may still be moving when it is first seen.
  await expect.poll(getRightEdge).toBeLessThanOrEqual(820);
});
