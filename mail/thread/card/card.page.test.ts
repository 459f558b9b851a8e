/*
 * Drives the thread page in a browser: commands put messages in, fingers act on selectors, and the
 * tests read back what the page sent or how its elements measure. The cards are spread from one
 * collapsed record without a body, and a test that needs an open card overrides those fields. The
 * first test checks the exact order of what is sent; the others check layout and the size of touch
 * targets at narrow widths or with long texts.
 */
import { expect, it } from "vitest";
import { openPage } from "../../../host/openPage.ts";

const person = { name: "Ann Lee", email: "ann@example.com" };
const message = {
  mid: "m1",
  timestamp: 1,
  time: "14:05",
  read: false,
  isCollapsed: true,
  labels: [],
  controls: ["reply", "more"],
  fields: { from: [person], to: [person], cc: [], hidden: [] },
};

it("hears a real finger: one touch does one thing, and no click follows it", async () => {
  const page = await openPage("mail/thread");
  await page.call("thread.addMessages", [message], false);

  // The chip belongs to a collapsed card, so this tap must ask for the body and not switch the
  // chip: the list below has no toggle before `load.message.body`.
  await page.tap(".message-from .message-details__zqbble");
  await expect.poll(() => page.sent("load.message.body")).toEqual([["m1"]]);
  const loaded = { ...message, isCollapsed: false, body: "Hello" };
  await page.call("thread.updateMessages", [loaded], false);

  // A drag must leave no entry in the list below.
  await page.drag(".message-second-row-content", { x: 0, y: 30 });
  await page.tap("[data-action=more]");
  await page.tap(".message-from .message-details__zqbble__text");
  await page.tap(".message-from__details");
  // Held long enough for a long tap: one `zqbble.longtap` is expected for it, and no toggle when
  // the finger lifts.
  await page.hold(".message-details .message-details__zqbble", 600);
  await page.tap(".message-details .message-details__zqbble");
  // Leaves time for a late click, which would show as one more entry at the end.
  await page.view.waitForTimeout(400);

  // Two arguments are compared at most; `zqbble.toggled`, for one, may carry more.
  const told = (await page.messages()).map(([name, args]) => [name, ...args.slice(0, 2)]);
  expect(told.filter(([name]) => name !== "messageDrawTimings")).toEqual([
    ["DOMReady"],
    ["load.message.body", "m1"],
    ["operation.selected", "m1", "more"],
    ["zqbble.toggled", person.name, person.email],
    ["message.header.toggled", true, "m1"],
    ["zqbble.longtap", person.name, person.email],
    ["zqbble.toggled", person.name, person.email],
  ]);
});

it("shows time and participants whole below many controls, and takes a tap on the arrow there", async () => {
  const page = await openPage("mail/thread", { language: "ru" });
  const controls = ["reply-all", "trash", "more"];
  const row = { time: "24 ноября, 15:31", participantsCount: 12 };
  const card = { ...message, ...row, controls, isCollapsed: false, body: "Hello" };
  await page.call("thread.addMessages", [card], false);
  const time = page.view.locator(".message-head__time");
  // Text that is cut off has a `scrollWidth` above its `clientWidth`, so a difference of 0 means
  // that the time fits.
  expect(await time.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);
  await page.tap(".svg-expand");
  await expect.poll(() => page.sent("message.header.toggled")).toEqual([[true, "m1"]]);
  // The tap on the arrow must not land on one of the controls nearby.
  expect(await page.sent("operation.selected")).toEqual([]);
});

it("cuts nothing off on a tablet whose screen is split", async () => {
  const page = await openPage("mail/thread", { device: "tablet", values: { isNewBody: false } });
  // The page was opened as a tablet and keeps those settings, while its width is now that of a
  // phone.
  await page.view.setViewportSize({ width: 320, height: 600 });
  const card = {
    ...message,
    isCollapsed: false,
    fields: { ...message.fields, from: [{ ...person, name: "Ann Miller" }] },
    body: "Hello",
    translator: {
      sourceLang: "Spanish",
      targetLang: "English",
      submitButtonText: "Translate",
      tablet: true,
    },
    classifier: { title: "Is this your bank?", yes: "Yes, it is my bank", no: "No, another one" },
  };
  await page.call("thread.addMessages", [card], false);
  // Measuring before the classifier is there would miss its elements.
  await page.view.locator(".classifier .btn_deny").waitFor();
  const cut = await page.view.$$eval(".message-snippet *", (elements) =>
    elements
      .filter((element) => {
        const { clientWidth, clientHeight, scrollWidth, scrollHeight } = element;
        const isCut = scrollWidth > clientWidth || scrollHeight > clientHeight;
        // Content that overflows visibly can still be read, so an element counts just when it
        // hides the rest. The class names then tell in the failure which ones do.
        return isCut && getComputedStyle(element).overflow === "hidden";
      })
      .map(({ className }) => className),
  );
  expect(cut).toEqual([]);
});

it("offers nothing to touch that is smaller than a finger", async () => {
  const page = await openPage("mail/thread");
  await page.view.setViewportSize({ width: 320, height: 600 });
  const labels = [{ lid: "1", name: "Work", color: "#fd0" }];
  const card = { ...message, isCollapsed: false, body: "Hello", labels };
  await page.call("thread.addMessages", [card], false);
  // Opens the details, so that the buttons in them are measured too.
  await page.tap(".message-from__details");
  await page.view.waitForTimeout(300);

  const sizes = await page.view.$$eval(
    ".message-snippet [role=button], .message-snippet button",
    (buttons) =>
      buttons.map((button) => {
        const { width, height } = button.getBoundingClientRect();
        // The smaller side decides: a button of 60 by 40 gives 40 and fails the limit of 44.
        return [button.className, Math.min(width, height)];
      }),
  );
  // If the selector found nothing, the check below would pass on an empty list.
  expect(sizes.length).toBeGreaterThan(3);
  expect(sizes.filter(([, size]) => Number(size) < 44)).toEqual([]);
});
