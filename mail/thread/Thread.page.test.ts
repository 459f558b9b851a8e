/*
 * Opens the conversation page through openPage, feeds it messages by the native commands and
 * measures the result in the live document. The cases watch the border between a mail and the page
 * around it: class names that both use, links and forms inside a mail, pictures that arrive late,
 * and the length of a long collapsed thread. Messages carry only the fields that drawing needs,
 * with the same timestamp throughout. Sizes and places are read from the page, so the order is to
 * add messages, wait for the layout, then measure.
 */
import { expect, it } from "vitest";
import { openPage } from "../../host/openPage.ts";

it("gives no look of its own to a mail that names its elements like the page's", async () => {
  const page = await openPage("mail/thread", { values: { "dark-theme": true } });
  const sheets = `Array.from(document.styleSheets, ({ cssRules }) =>
    Array.from(cssRules, ({ cssText }) => cssText).join("")).join("")`;
  // Quoted text goes first, since a dot inside a string, such as a file ending, would otherwise
  // pass for the start of a class name.
  const css = String(await page.view.evaluate(sheets)).replace(/"[^"]*"/g, "");
  // The name must begin with a letter or an underscore, so a number such as .5 yields nothing. The
  // Set drops repeats.
  const names = [...new Set(css.match(/(?<=\.)[a-z_][-\w]*/gi))];
  // Without this floor, style sheets that could not be read would leave hardly any names, and the
  // comparison below would pass without testing much.
  expect(names.length).toBeGreaterThan(200);

  const draw = (name: string) =>
    `<section><div class="${name}"><a class="icon ${name}" href="x">A</a></div></section>`;
  // The last one could be any of the page's elements inside of any other.
  const body = ["", ...names, names.join(" ")].map(draw).join("");
  const fields = { from: [], to: [], cc: [], hidden: [] };
  const message = { mid: "m", timestamp: 1, read: true, labels: [], fields, body };
  await page.call("thread.addMessages", [message], false);

  // Yields one string for each section: the computed values of its div and link, and of their
  // ::before parts. Two sections look the same when their strings are equal.
  const looks = await page.view.$$eval(".message-body section", (sections) =>
    sections.map((section) =>
      Array.from(section.querySelectorAll("*"), (element) =>
        [undefined, "::before"]
          .map((part) => {
            const style = getComputedStyle(element, part);
            return Array.from(style, (property) => style.getPropertyValue(property)).join();
          })
          .join(),
      ).join(),
    ),
  );
  // The first section has an empty class and serves as the measure. After it, named[index] belongs
  // to names[index], and the last one to "all", so a failure lists the very class names that leak.
  const [plain, ...named] = looks;
  expect([...names, "all"].filter((_, index) => named[index] !== plain)).toEqual([]);
});

it.each([true, false])(
  "neither leaves nor reloads for a link or form that names no page, isNewBody: %s",
  async (isNewBody) => {
    const page = await openPage("mail/thread", { values: { isNewBody } });
    const fields = { from: [], to: [], cc: [], hidden: [] };
    // Addresses that lead nowhere in several forms: empty, relative, without a host, inside an SVG
    // and as the action of a form. The last link is different: %D0%B3 is the encoded form of the
    // heading's id, so it has to be decoded before the heading can be found.
    const body = `<a href="">Tap</a> <a href="promo/" target="_blank">Tap</a> <a href="http://">Tap</a>
      <svg><a xlink:href="?x"><text y="20">Tap</text></a></svg>
      <form action="#"><button>Tap</button></form>
      <a href="#%D0%B3">Down</a><p style="height: 2000px"></p><h2 id="г">Anchor</h2>`;
    // Both mails have the same body, hence the same heading id twice. A tap in mail 2 must reach
    // its own heading and not the first one in the document.
    const messages = ["1", "2"].map((mid) => {
      return { mid, timestamp: 1, read: true, labels: [], fields, body };
    });
    await page.call("thread.addMessages", messages, false);
    const asked: string[] = [];
    // Listens on the whole context, so a request from a newly opened tab counts too. It starts
    // after the messages are in, which keeps the page's own loading out of the list.
    page.view.context().on("request", (request) => asked.push(request.url()));
    for (const element of await page.view.locator("[data-mid='2'] >> text=Tap").all()) {
      await element.tap();
    }
    await page.tap("[data-mid='2'] >> text=Down");
    await expect
      .poll(async () => (await page.view.locator("h2 >> nth=1").boundingBox())?.y)
      .toBeLessThan(800);
    expect(asked).toEqual([]);
  },
);

// Mail 1 lies above the watched heading and mail 3 below it. Mail 2 gets a picture in both cases,
// above its own end.
it.each([
  ["1", "2"],
  ["3", "2"],
])("keeps the end of mail 2 in place when pictures come in %s and %s", async (...arriving) => {
  const page = await openPage("mail/thread");
  const fields = { from: [], to: [], cc: [], hidden: [] };
  const body = `<table width="600"><td><img>${"<p>Line</p>".repeat(40)}<h2>End</h2></table>`;
  const messages = ["1", "2", "3"].map((mid) => {
    return { mid, timestamp: 1, read: true, labels: [], fields, body };
  });
  await page.call("thread.addMessages", messages, false);
  const getPlace = async () => (await page.view.locator("h2 >> nth=1").boundingBox())?.y;
  await page.view.evaluate(
    `document.querySelectorAll("h2")[1].scrollIntoView({ block: "center" })`,
  );
  await page.view.waitForTimeout(100);
  const place = await getPlace();
  await page.view.evaluate((mids) => {
    // The picture is up to 900 pixels tall and comes from a data address, so no network is
    // involved. Left alone, it would push the heading far beyond the 30 pixels allowed below.
    const svg = '<svg xmlns="http://www.w3.org/2000/svg" width="600" height="900"/>';
    const address = `data:image/svg+xml,${encodeURIComponent(svg)}`;
    for (const mid of mids) {
      document.querySelector(`[data-mid="${mid}"] img`)?.setAttribute("src", address);
    }
  }, arriving);
  await page.view.waitForTimeout(300);
  // A heading without a box gives undefined, then NaN, and NaN is not less than 30, so the case
  // fails instead of passing by accident.
  expect(Math.abs(Number(await getPlace()) - Number(place))).toBeLessThan(30);
});

it("keeps its length while the reader scrolls through collapsed messages", async () => {
  const page = await openPage("mail/thread");
  const fields = { from: [], to: [], cc: [], hidden: [] };
  // Every other message has an empty first line, so cards with and without that text both count
  // towards the length.
  const messages = Array.from({ length: 150 }, (_, index) => {
    const message = { mid: `${index}`, timestamp: 1, read: true, labels: [], fields };
    return { ...message, isCollapsed: true, firstline: index % 2 ? "Hello" : "" };
  });
  const getLength = () => page.view.evaluate("document.documentElement.scrollHeight");
  await page.call("thread.addMessages", messages, false);
  for (const isAccessibility of [false, true]) {
    await page.call("thread.setSettings", { isAccessibility });
    await page.view.waitForTimeout(100);
    // Taken before any scrolling. If cards changed height on coming into view, one of the 15
    // jumps, to mids 0, 10 and so on up to 140, would alter it.
    const length = await getLength();
    for (let mid = 0; mid < 150; mid += 10) {
      await page.call("thread.scrollToMessageWithMID", `${mid}`);
      await page.view.waitForTimeout(30);
    }
    expect(await getLength()).toBe(length);
  }
});
