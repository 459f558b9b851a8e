/*
 * Opens the thread in a real page and measures where things land on the screen. The first tests
 * check that a mail neither paints nor catches taps outside its box, and that nothing at its own
 * edges is cut off. The others change the height of what lies above the reading position and check
 * that the text in view stays where it was. Mails go in through the thread's own calls, and
 * results are read from rectangles and hit tests, so layout and scrolling must have settled before
 * a measurement.
 */
import { expect, it } from "vitest";
import { openPage } from "../../host/openPage.ts";

/**
 * The least a mail needs here. Tests that want another text spread this and put their own body
 * over it.
 */
const message = (mid: string) => ({
  mid,
  body: "<p>Text</p>",
  timestamp: 1,
  read: true,
  labels: [],
  controls: ["reply"],
  fields: { from: [{ email: "ann@example.com" }], to: [], cc: [], hidden: [] },
});

/** Markup that nobody has cleaned, in the place of the second mail. */
const MAIL = `
  <style>
    .message-body { position: static !important; transform: none !important; }
    .message-body > [style] { width: 5000px; height: 5000px; z-index: 2147483647; background: red; }
  </style>
  <p style="position: fixed; top: 0; left: 0">A</p>
  <p style="position: absolute; top: -2000px; left: -2000px">B</p>
  <p style="margin: -2000px; transform: scale(3)">C</p>
  <img src="x:" onerror="mail.onEvent('error')">
  <svg onload="mail.onEvent('load')"></svg>
  <object type="text/html"></object>
  <embed type="text/html">
  <details open ontoggle="mail.onEvent('toggle')"></details>`;

// Containment is forced on and off by a style, so the box has to hold even where layout and paint
// containment do nothing.
it.each([
  { isNewBody: true, contain: "layout paint" },
  { isNewBody: true, contain: "none" },
  { isNewBody: false, contain: "layout paint" },
  { isNewBody: false, contain: "none" },
])("holds a mail by itself: $isNewBody, $contain", async ({ isNewBody, contain }) => {
  const page = await openPage("mail/thread", { values: { isNewBody } });
  await page.call("thread.addMessages", ["1", "2", "3"].map(message), false);
  await page.view.addStyleTag({
    content: `.message-body-wrapper { contain: ${contain} !important; }`,
  });
  const body = page.view.locator("[data-mid='2'] .message-body");
  // Inserted after rendering, the markup bypasses whatever the page does to a body it is given.
  // Script elements added this way wouldn't run, but inline handlers do, which is why the markup
  // relies on them.
  await body.evaluate((element, markup) => element.insertAdjacentHTML("beforeend", markup), MAIL);
  // The handlers need time to fire, since an event that must not come can't be waited for.
  await page.view.waitForTimeout(100);

  // Probes the window every 8 pixels and keeps the points where the topmost element belongs to the
  // mail's body.
  const covered = await body.evaluate((element) => {
    // Without a wrapper the rectangle is empty and holds no point, so the test fails instead of
    // passing unnoticed.
    const { left, top, right, bottom } =
      element.closest(".message-body-wrapper")?.getBoundingClientRect() ?? new DOMRect();
    const points: [number, number][] = [];
    for (let x = 2; x < innerWidth; x += 8) {
      for (let y = 2; y < innerHeight; y += 8) {
        if (element.contains(document.elementFromPoint(x, y))) {
          points.push([x, y]);
        }
      }
    }
    const isInside = ([x, y]: [number, number]) => x > left && x < right && y > top && y < bottom;
    // The inner hit proves that the mail was on the screen at all; otherwise an empty list of
    // outer points would mean nothing.
    return { inside: points.some(isInside), outside: points.filter((at) => !isInside(at)) };
  });
  expect(covered).toEqual({ inside: true, outside: [] });
  // The one frame is the page itself, so neither the object nor the embed has opened another.
  expect(page.view.frames()).toHaveLength(1);
  expect((await page.messages()).filter(([name]) => /error|load$|toggle/.test(name))).toEqual([]);
});

it.each([true, false])(
  "shows what begins a little before the text, and all that lies below the mail's border, isNewBody: %s",
  async (isNewBody) => {
    const page = await openPage("mail/thread", { values: { isNewBody } });
    // Both elements begin left of the text's edge: -5.4pt is 7.2 pixels for the table, and the
    // first line of the paragraph hangs out by 12.
    const body = `<body style="border-top: 40px solid"><table style="margin-left: -5.4pt"><tr><td>A</td></tr></table>
      <p style="text-indent: -12px">Text</p>`;
    await page.call("thread.addMessages", [{ ...message("1"), body }], false);
    const areSeen = await page.view.$$eval(".message-body :is(table, p)", (elements) =>
      elements.map((element) => {
        // A text node has no rectangle of its own, and the paragraph's box leaves out the hanging
        // indent. The range measures the content itself, and the point probed lies 1 pixel inside
        // its left edge.
        const range = document.createRange();
        range.selectNode(element.firstChild ?? element);
        const { left, top, height } = range.getBoundingClientRect();
        return element.contains(document.elementFromPoint(left + 1, top + height / 2));
      }),
    );
    expect(areSeen).toEqual([true, true]);
  },
);

/**
 * Three wide by four high, so a width of 300 gives a height of 400.
 */
const PHOTO = '<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="1600"/>';
/**
 * Each line has its own class, by which a test can follow one line while the layout shifts.
 */
const LINES = Array.from({ length: 60 }, (_, line) => `<p class="line${line}">Line</p>`).join("");
const WITH_PHOTOS = {
  "by address": '<img src="/photo.svg">'.repeat(3) + LINES,
  "from the native application": "<inline-image>1</inline-image>".repeat(3) + LINES,
  "in the quote that is read": `<p>Hello</p><div>Ann &lt;ann@example.com&gt; wrote:</div>
    <blockquote>${'<img src="/photo.svg" width="300">'.repeat(3)}${LINES}</blockquote>`,
};

it.each([
  { isNewBody: true, photos: "by address" },
  { isNewBody: true, photos: "from the native application" },
  { isNewBody: true, photos: "in the quote that is read" },
  { isNewBody: false, photos: "by address" },
  { isNewBody: false, photos: "from the native application" },
] as const)("photos that arrive above move no reader: $photos, $isNewBody", async (mail) => {
  const page = await openPage("mail/thread", { values: { isNewBody: mail.isNewBody } });
  let arrive = () => {};
  // The executor runs at once, so the real resolver is in place before a request can wait for it.
  // Photos are held back until the reader's position has been set and measured.
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  await page.view.route("**/photo.svg", async (route) => {
    await arrival;
    await route.fulfill({ contentType: "image/svg+xml", body: PHOTO });
  });
  const mails = [
    { ...message("1"), body: WITH_PHOTOS[mail.photos] },
    { ...message("2"), body: LINES.repeat(2) },
  ];
  await page.call("thread.addMessages", mails, false);
  const line = page.view.locator(".line50").first();
  const top = () => line.evaluate((element) => element.getBoundingClientRect().top);
  // Brings the line to 300 pixels below the window's top: from 1500 it scrolls by 1200. The first
  // mail's photos then lie above it.
  await page.view.evaluate((distance) => scrollBy(0, distance), (await top()) - 300);

  const box = page.view.locator(".message-body-wrapper").first();
  const height = () => box.evaluate((element) => element.clientHeight);
  const before = await height();
  // Releases the photos that have an address; the next call gives one to the inline images of the
  // native application. Both run in each case, so the steps needn't branch.
  arrive();
  await page.call("thread.setInlineAttachments", "1", { 1: "/photo.svg" });
  // Three photos 300 wide add 1200 pixels, while two would add only 800, so passing 1100 means
  // that all have arrived.
  await expect.poll(height).toBeGreaterThan(before + 1100);
  // The precision of -1 allows a difference below 5 pixels: 304 passes, 305 doesn't.
  expect(await top()).toBeCloseTo(300, -1);
});

it("a new mail above moves no reader who has enlarged this one", async () => {
  const page = await openPage("mail/thread");
  const mails = ["1", "2"].map((mid) => ({ ...message(mid), body: LINES }));
  await page.call("thread.addMessages", mails, false);
  const line = page.view.locator("[data-mid='2'] .line20");
  await line.evaluate((element) => element.scrollIntoView({ block: "center" }));
  await page.pinch({ x: 200, y: 400 }, 100, 180);
  // Until the animation has brought it to rest.
  await page.view.waitForTimeout(400);

  const top = () => line.evaluate((element) => element.getBoundingClientRect().top);
  // Gives the distance that the line has moved on the screen after a mail is put in at the very
  // top. Each call needs a new mid, as earlier mails stay in the thread.
  const moveByNewMail = async (mid: string) => {
    const before = await top();
    await page.call("thread.insertMessagesAtIndices", [{ ...message(mid), body: LINES }], [0]);
    await page.view.waitForTimeout(100);
    return (await top()) - before;
  };
  expect(await moveByNewMail("3")).toBeCloseTo(0, -1);
  // The turned screen ends the zoom.
  await page.view.setViewportSize({ width: 800, height: 390 });
  // The new layout has to settle first, or its own shift would count as the new mail's.
  await page.view.waitForTimeout(700);
  expect(await moveByNewMail("4")).toBeCloseTo(0, -1);
});

// These photos need no holding back: the inline images have no address until the attachments are
// set, which happens after the measurement.
it("a photo that arrives in an enlarged mail moves no reader of the next one", async () => {
  const page = await openPage("mail/thread");
  await page.view.route("**/photo.svg", (route) =>
    route.fulfill({ contentType: "image/svg+xml", body: PHOTO }),
  );
  const mails = [
    { ...message("1"), body: WITH_PHOTOS["from the native application"] },
    { ...message("2"), body: LINES },
  ];
  await page.call("thread.addMessages", mails, false);
  await page.view
    .locator(".line20")
    .first()
    .evaluate((line) => line.scrollIntoView());
  await page.pinch({ x: 200, y: 400 }, 100, 180);
  await page.view.waitForTimeout(400);

  const box = page.view.locator(".message-body-wrapper").first();
  // The lower edge of the first mail stands for the start of the next. It is put 100 pixels below
  // the window's top, so the growth takes place above the text being read.
  const end = () => box.evaluate((element) => element.getBoundingClientRect().bottom);
  await page.view.evaluate((distance) => scrollBy(0, distance), (await end()) - 100);
  const height = () => box.evaluate((element) => element.clientHeight);
  const before = await height();
  await page.call("thread.setInlineAttachments", "1", { 1: "/photo.svg" });
  await expect.poll(height).toBeGreaterThan(before + 1100);
  expect(await end()).toBeCloseTo(100, -1);
});
