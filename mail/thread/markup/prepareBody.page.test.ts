/*
 * Checks in a browser page what a mail's markup can do to the thread around it, and how the mail
 * itself looks there. Each test opens the thread page, hands it messages through the thread's own
 * commands and then reads computed styles, because only those show what cleaned markup, rewritten
 * selectors and the page's own styles come to together. The first test compares two whole pages
 * with each other; the other two look at a single mail.
 */
import { expect, it } from "vitest";
import { openPage } from "../../../host/openPage.ts";

const message = (mid: string, body = "<p>Text</p>", isSpam = false) => ({
  mid,
  body,
  isSpam,
  timestamp: 1,
  read: true,
  labels: [],
  controls: ["reply"],
  fields: { from: [{ email: "ann@example.com" }], to: [], cc: [], hidden: [] },
});

/**
 * Each piece tries another way out of the mail: selectors that reach the page's elements, a
 * surplus closing brace, an import, class names that the page styles itself, a form whose name
 * would hide `document.body` and whose id competes with `#app`, and elements that open frames.
 */
const HOSTILE = `
  <style>
    *, body, html, .thread, .message-head, [data-mid] > div { opacity: 0 !important; --look-text: red; }
    body ~ *, :root #app *, :is(body, .message-head) { color: red !important; }
    .x { color: red } } .message-head { color: red !important; }
    @media all { .message-snippet { color: red !important; } }
    @import "data:text/css,*{color:red}";
  </style>
  <div class="message-head is-hidden" style="position: fixed; top: 0; width: 999px">Head</div>
  <inline-image name="createElement">1</inline-image><form name="body" id="app"></form>
  <img src="data:text/html,A" type="text/html"><svg onload="mail.onEvent('!')"></svg>
  ${Array.from({ length: 50 }, (_, id) => `<embed data-spam-item-id="${id}">`).join("")}
  <object name="frame" type="text/html"></object><iframe src="about:blank"></iframe>`;

it.each([true, false])(
  "lets no mail change what is around it, isNewBody: %s",
  async (isNewBody) => {
    // The tested mail stands between two plain ones, so a leak to either neighbour shows. Its
    // markup appears twice, once as the mail's text and once within a quotation.
    const open = async (body: string) => {
      const page = await openPage("mail/thread", { values: { isNewBody } });
      const toMessages = (isSpam: boolean) => [
        message("1"),
        message("2", `${body}<p>Ann wrote:</p><blockquote>${body}</blockquote>`, isSpam),
        message("3"),
      ];
      // The mail comes first as spam and then as no spam, so its markup meets both states before
      // an attachment and the dark theme are applied to it.
      await page.call("thread.addMessages", toMessages(true), false);
      await page.call("thread.updateMessages", toMessages(false), false);
      await page.call("thread.setInlineAttachments", "2", { 1: "data:," });
      await page.call("thread.toggleDarkTheme", true, true);
      // Gives loading frames and late handlers time to have an effect before the page is measured.
      await page.view.waitForTimeout(100);

      // What lies inside the tested mail's body is left out, since the two mails differ there
      // anyway. Everything else must agree in class, display, opacity and colours.
      const looks = await page.view.evaluate(() =>
        Array.from(document.querySelectorAll("body, #app, #app *"))
          .filter((element) => !element.closest("[data-mid='2'] .message-body"))
          .map((element) => {
            const { display, opacity, color, backgroundColor } = getComputedStyle(element);
            return [element.className, display, opacity, color, backgroundColor].join(" ");
          }),
      );
      const told = (await page.messages()).map(([name]) => name);
      const frames = page.view.frames().length;
      // The plain mail has no inline image, so a message about loading one may differ between the
      // two runs and isn't compared.
      return { looks, frames, told: told.filter((name) => name !== "inline.attachment.loading") };
    };
    // The harmless mail sets the expectation, so no list of proper looks has to be kept here when
    // the page's design changes.
    expect(await open(HOSTILE)).toEqual(await open("<p>Text</p>"));
  },
);

// Three texts turn light if a dark rule gets through: `p` by a media list, `u` by a `media`
// attribute in mixed case, `b` by a system colour that follows the scheme. `i` works the other way
// round: it starts white and needs the light rule to become black.
it("shows the light look of a mail on a phone that is dark", async () => {
  const page = await openPage("mail/thread");
  await page.view.emulateMedia({ colorScheme: "dark" });
  const body = `
    <style>
      :root { color-scheme: light dark; }
      b { color: CanvasText; }
      @media print, screen and (prefers-color-scheme: dark) { p { color: white !important; } }
      @media (prefers-color-scheme: light) { i { color: black !important; } }
    </style>
    <style media="(PREFERS-color-scheme:dark)">u { color: white !important; }</style>
    <p style="color: black">A</p><b>A</b><u style="color: black">A</u><i style="color: white">A</i>
    <picture><source media="(prefers-color-scheme: dark)" srcset="white"><img src="black"></picture>`;
  await page.call("thread.addMessages", [message("1", body)], false);
  const colours = await page.view.$$eval(".message-body :is(p, b, u, i)", (texts) =>
    texts.map((text) => getComputedStyle(text).color),
  );
  // Four equal colours make a set of one, so a single white text adds a second entry, and finding
  // no texts fails as well.
  expect(new Set(colours)).toEqual(new Set(["rgb(0, 0, 0)"]));
  const picture = page.view.locator(".message-body img");
  // `currentSrc` tells which source the browser chose; `src` would say black even if the dark one
  // had won.
  expect(await picture.evaluate((image: HTMLImageElement) => image.currentSrc)).toMatch(/black/);
});

// The dark ground comes from an element rule, a class and an inline gradient in turn, with white
// text on each that would be lost without it.
it("shows quoted text beside its line, on the ground that its mail gives it", async () => {
  const page = await openPage("mail/thread");
  const body = `
    <style>
      blockquote { background: #222; padding: 50px; }
      blockquote p, .light { color: white; }
      .dark { background: #222; border: 50px solid; }
      @media (max-width: 600px) { div { width: 100% !important; } }
    </style>
    <blockquote><p>A</p></blockquote>
    <blockquote class="dark"><b class="light">A</b></blockquote>
    <blockquote style="background: linear-gradient(#222, #222)"><b class="light">A</b></blockquote>`;
  await page.call("thread.addMessages", [message("1", body)], false);
  const texts = await page.view.$$eval("quoted-text", (quotes) =>
    quotes.map((quote) => {
      const { backgroundColor, backgroundImage } = getComputedStyle(quote);
      // A gradient is found in the image and not in the colour, so both are searched. `#222` is
      // computed as `rgb(34, 34, 34)`.
      const ground = `${backgroundColor} ${backgroundImage}`;
      const text = quote.firstElementChild ?? quote;
      // The mail's padding or border of 50 pixels, if kept, would put the text's left edge at 50
      // or beyond.
      const left = text.getBoundingClientRect().left;
      return [ground.includes("rgb(34, 34, 34)"), getComputedStyle(text).color, left < 50];
    }),
  );
  expect(texts).toEqual(Array(3).fill([true, "rgb(255, 255, 255)", true]));
});
