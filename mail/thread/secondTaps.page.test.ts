/*
 * Drives the thread page by taps and checks which of them count when the page changes between two
 * of them. Each test opens its own page, fills it through `thread.addMessages` and taps either
 * elements or fixed coordinates; a fixed spot hits whatever has moved there. The outcome is read
 * from the page's elements, from the requests it makes, or from the names of the messages it has
 * sent. Where a change takes time to show, the tests poll for it before they go on.
 */
import { expect, it } from "vitest";
import type { LoadedPage } from "../../host/LoadedPage.ts";
import { openPage } from "../../host/openPage.ts";

const person = { name: "Ann Lee", email: "ann@example.com" };
/**
 * The base that the tests spread their own fields over, so a later spread wins. Thirty block links
 * fill the body, so that a tap which slips through to it would open one and show up as a request.
 */
const message = {
  mid: "m",
  timestamp: 1,
  read: true,
  labels: [],
  controls: ["more"],
  fields: { from: [person], to: [person], cc: [], hidden: [] },
  body: '<a style="display: block" href="https://stranger.example/">Link</a>'.repeat(30),
};
const translator = { sourceLang: "German", targetLang: "English", submitButtonText: "OK" };
/**
 * Five letters each, so the chips are about equally wide: when the first one goes, the cross of
 * the next comes to lie about where its own was.
 */
const [alpha, betas, gamma] = ["Alpha", "Betas", "Gamma"].map((name) => {
  return { lid: name, name, color: "#fd0" };
});
const cross = ".message-details__label-remove";

/** To tap there again when something else has come. */
async function findMiddle({ view }: LoadedPage, selector: string) {
  // An element without a box gives the point 0, 0. Otherwise it is the middle: a box at x 10 with
  // width 20 gives 20.
  const box = await view.locator(selector).first().boundingBox();
  const { x = 0, y = 0, width = 0, height = 0 } = box ?? {};
  return { x: x + width / 2, y: y + height / 2 };
}

// Each row holds the body kind, the fields shown at first, those left after the first tap, and the
// control to tap. An empty third column takes the bar or the only label away; the last row keeps
// two labels, so another cross moves up.
it.each([
  [true, { isSpam: true, spamFlags: [78] }, {}, ".qa-MessageViewer-SpamReasonBar button"],
  [false, { translator }, {}, ".translator-closeButton"],
  [false, { labels: [alpha] }, {}, cross],
  [true, { labels: [alpha, betas, gamma] }, { labels: [betas, gamma] }, cross],
])(
  "leaves alone what a tap has brought under the finger: isNewBody %s, %j",
  async (isNewBody, shown, left, control) => {
    const page = await openPage("mail/thread", { values: { isNewBody } });
    const { view } = page;
    const opened: string[] = [];
    // Listens on the whole context, so a link that opens in a page of its own is heard, too.
    view.context().on("request", (request) => opened.push(request.url()));
    await page.call("thread.addMessages", [{ ...message, ...shown }], false);
    // The crosses lie in the details of the header, which have to be unfolded first.
    if (control === cross) {
      await page.tap(".message-from__details");
    }
    // Waits until it lies still.
    await view.locator(control).first().tap({ trial: true });
    // Measured once, before anything changes: both taps must hit the same coordinates, not the
    // same element.
    const spot = await findMiddle(page, control);
    const told = async () =>
      (await page.messages()).filter(([name]) => /notSpam|disable|remove/.test(name)).length;

    await page.hurry();
    await page.tap(spot);
    // The first tap has to be heard before the update removes its control; the count must then
    // stay at 1.
    await expect.poll(told).toBe(1);
    await page.call("thread.updateMessages", [{ ...message, ...left }], false);
    const isOnOther = () =>
      view.evaluate(
        ([at, selector]) =>
          Boolean(document.elementFromPoint(at.x, at.y)?.closest(`a, ${selector}`)),
        [spot, cross] as const,
      );
    // Without this the test could pass for the wrong reason: the second tap proves something only
    // if a link or another cross already lies at the spot.
    await expect.poll(isOnOther).toBe(true);
    await page.tap(spot);
    // One can't poll for something that must not happen, so a late message or request gets 300 ms
    // to arrive.
    await view.waitForTimeout(300);
    expect(await told()).toBe(1);
    expect(opened).toEqual([]);
  },
);

// The counterpart of the test above: where nothing moves, the second quick tap has to count as
// well.
it.each([true, false])(
  "takes each tap, however quick, on what stays: isNewBody %s",
  async (isNewBody) => {
    const page = await openPage("mail/thread", { values: { isNewBody } });
    const body = '<div style="width: 900px; height: 300px">Wide</div>';
    await page.call("thread.addMessages", [{ ...message, body }], false);
    await page.hurry();
    const getWidth = async () => (await page.view.locator(".message-body").boundingBox())?.width;
    const fitted = Number(await getWidth());
    for (const target of [
      ".message-body",
      "[data-action=more]",
      ".message-from__details",
      ".message-from .message-details__zqbble",
    ]) {
      await page.tap(target);
      await page.tap(target);
    }
    // Two quick taps on the body enlarge it. If it was fitted to 360 pixels, it must now be wider
    // than 540.
    await expect.poll(getWidth).toBeGreaterThan(fitted * 1.5);
    const told = (await page.messages()).map(([name]) => name);
    // Two for each of the last three targets, in the order of the loop. The taps on the body add
    // no name that matches.
    expect(told.filter((name) => /selected|toggled/.test(name))).toEqual([
      "operation.selected",
      "operation.selected",
      "message.header.toggled",
      "message.header.toggled",
      "zqbble.toggled",
      "zqbble.toggled",
    ]);
  },
);

it("takes quick taps on one box after another, and on both words of a line that folds", async () => {
  const page = await openPage("mail/thread");
  const { view } = page;
  // Each label is 10 pixels high, so the taps below, 5 pixels under each top edge, land only 10
  // pixels apart and still have to count one by one.
  const box = '<label style="display: block; height: 10px"><input type="checkbox"> Yes</label>';
  const fold = "<details><summary><i>Mo</i><b>re</b></summary>Text</details>";
  await page.call("thread.addMessages", [{ ...message, body: box.repeat(3) + fold }], false);
  await page.hurry();
  for (const label of await view.locator(".message-body label").all()) {
    const { x = 0, y = 0 } = (await label.boundingBox()) ?? {};
    await page.tap({ x: x + 10, y: y + 5 });
  }
  await expect.poll(() => view.locator(".message-body :checked").count()).toBe(3);
  // Both words belong to one summary but are different elements: the first tap unfolds the text,
  // the second folds it again.
  await page.tap("summary i");
  await expect.poll(() => view.locator("details[open]").count()).toBe(1);
  await page.tap("summary b");
  await expect.poll(() => view.locator("details[open]").count()).toBe(0);
});

const head = { ...message, controls: ["trash"], time: "14:05", firstline: "Hello" };
/**
 * Inherits the body of links, so once it is open, a second tap may well find a link under it.
 */
const collapsed = { ...head, mid: "next", isCollapsed: true };

it("opens a mail by two quick taps, and takes the second one for nothing in it", async () => {
  const page = await openPage("mail/thread");
  await page.call("thread.addMessages", [collapsed], false);
  const { x, y } = await findMiddle(page, ".message-time-collapsed");
  await page.hurry();
  // On the time, the text, the sender, and free room.
  for (const spot of [
    { x, y },
    { x: 90, y: y + 24 },
    { x: 90, y },
    { x: 150, y: y - 16 },
  ]) {
    await page.tap(spot);
    // Counted at once, without polling: the body must be there as soon as the tap is done.
    expect(await page.view.locator(".message-body").count()).toBe(1);
    await page.tap(spot);
    // Folds the mail again, as each spot needs a collapsed one to begin with.
    await page.call("thread.updateMessages", [collapsed], true);
  }
  const told = (await page.messages()).map(([name]) => name);
  expect(told.filter((name) => /selected|toggled/.test(name))).toEqual([]);
});

it("opens the mail that a quick scroll has brought under the finger", async () => {
  const page = await openPage("mail/thread");
  const mails = Array.from({ length: 20 }, (_, place) => ({
    ...collapsed,
    mid: `m${place}`,
    body: "Hello",
  }));
  await page.call("thread.addMessages", mails, false);
  const spot = { x: 90, y: 400 };
  await page.tap(spot);
  await page.touch("touchStart", spot);
  // Moves the list by 150 pixels, from 400 to 250. The last position comes twice, so the finger is
  // at rest before it lifts.
  for (const y of [370, 340, 310, 280, 250, 250]) {
    await page.touch("touchMove", { ...spot, y });
  }
  // A finger that rests gives the list no swing: a tap would only stop it.
  await page.view.waitForTimeout(200);
  await page.touch("touchEnd");
  await page.tap(spot);
  // Of 20 mails the first tap opens one and the tap after the scroll another, which leaves 18.
  expect(await page.view.locator(".is-collapsed").count()).toBe(18);
});

// Each row names the control, the thread command that answers its tap, and the arguments of that
// command.
it.each([
  ["[data-action=trash]", "removeMessage", "m"],
  [".thread__load-more", "addMessages", [{ ...collapsed, mid: "earlier" }], false],
])(
  "opens no mail that a tap on %s has brought under the finger",
  async (control, name, ...args) => {
    const page = await openPage("mail/thread");
    // One more than the two mails added below, so there is still something to load for the second
    // row.
    await page.call("thread.setSettings", { count: 3 });
    await page.call("thread.addMessages", [{ ...head, body: "Hello" }, collapsed], false);
    const spot = await findMiddle(page, control);
    const isOnCollapsed = () =>
      page.view.evaluate(
        ({ x, y }) => Boolean(document.elementFromPoint(x, y)?.closest(".is-collapsed")),
        spot,
      );
    await page.hurry();
    await page.tap(spot);
    await page.call(`thread.${name}`, ...args);
    await expect.poll(isOnCollapsed).toBe(true);
    await page.tap(spot);
    expect(await isOnCollapsed()).toBe(true);
  },
);
