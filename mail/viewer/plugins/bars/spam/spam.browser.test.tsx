/*
 * Follows links and images through a message's change to spam and back, both in the body and in
 * quotes that are folded away. `mountMessage` starts a message with the given plugins and data,
 * and `viewer.update` changes the data later. Disabled markup can be checked at once, while
 * restored markup is polled for, since it may arrive after the update returns.
 */
import { expect, test } from "vitest";
import { mountMessage } from "../../../mountMessage.fixture.tsx";
import { DarkenMessagePlugin } from "../../darken/DarkenMessagePlugin.ts";
import { FoldedQuote } from "../../shared/foldedQuote.fixture.ts";
import { SpamMessageBar } from "../SpamMessageBar.tsx";
import { blankImg } from "./spamNodes.ts";

const blank = `src="${blankImg}"`;

/**
 * The ids differ from run to run, so `data-spam-item-id="12"` is reduced to `marked` and widget
 * ids are dropped.
 */
const withoutIds = (markup: string | undefined) =>
  markup?.replace(/ data-spam-item-id="\d+"/g, " marked").replace(/ data-widget-id="\w+"/g, "");

// Each row holds a name, the markup, its disabled form and its restored form. Attributes that were
// removed come back at the end, behind the mark, which stays. For the image, `width` and `src` are
// taken and the empty `alt` is left; `src` is then added as the blank picture, so restoring
// overwrites it in place and appends `width`.
test.each([
  [
    "a link",
    `<a href="#x" title="t">x</a>`,
    `<a title="t" marked>x</a>`,
    `<a title="t" marked href="#x">x</a>`,
  ],
  ["a link that leads nowhere", `<a href="">x</a>`, `<a href="">x</a>`, `<a href="">x</a>`],
  ["an area of an image map", `<area href="#x">`, `<area marked>`, `<area marked href="#x">`],
  [
    "a link in a drawing",
    `<svg><a xlink:href="#x"></a></svg>`,
    `<svg><a marked></a></svg>`,
    `<svg><a marked xlink:href="#x"></a></svg>`,
  ],
  [
    "an image",
    `<img width="2" src="data:,1" alt="">`,
    `<img alt="" ${blank} marked>`,
    `<img alt="" src="data:,1" marked width="2">`,
  ],
  ["an image without attributes", "<img>", `<img ${blank}>`, `<img ${blank}>`],
  [
    "an image with alternatives",
    `<picture><source srcset="data:,2" media="all"><img src="data:,1"></picture>`,
    `<picture><source media="all" marked><img ${blank} marked></picture>`,
    `<picture><source media="all" marked srcset="data:,2"><img src="data:,1" marked></picture>`,
  ],
])("%s in spam is disabled and put back, also in quotes", async (_, markup, disabled, restored) => {
  const folded = new FoldedQuote();
  const spamBar = new SpamMessageBar();
  // The same markup stands in the body and in a quote, as the two are disabled by different
  // routes.
  const body = `${markup}<blockquote>${markup}</blockquote>`;
  const viewer = mountMessage([folded, spamBar], { isSpam: true, body });
  const contents = () => [withoutIds(viewer.body.innerHTML), withoutIds(folded.content)];
  // The folded quote holds the content, which leaves an empty `blockquote` in the body.
  const both = (expected: string) => [
    `${expected}<blockquote></blockquote>`,
    `<blockquote>${expected}</blockquote>`,
  ];
  // Read while the message is spam. Rows in which nothing is taken have no mark, and the null is
  // looked up as it is.
  const id = viewer.body.querySelector("[data-spam-item-id]")?.getAttribute("data-spam-item-id");
  expect(contents()).toEqual(both(disabled));
  expect(viewer.shown()).toEqual(["SpamMessageBar"]);

  viewer.update({ isSpam: false });
  expect(viewer.shown()).toEqual([]);
  await expect.poll(contents).toEqual(both(restored));
  // Once the body is restored, the saved attributes must be gone too.
  expect(spamBar.storage.loadProps(id ?? null).size).toBe(0);
});

test("a message that turns into spam while it is shown is disabled in place, each time", async () => {
  const image = `<img src="data:,1" width="2">`;
  const viewer = mountMessage([new SpamMessageBar()], { body: `<a href="#x">${image}</a>` });
  // Kept through all rounds, so the test fails if the element is replaced instead of changed.
  const link = viewer.body.querySelector("a");
  // In the second round the elements still carry marks from the first.
  for (let round = 0; round < 2; round++) {
    viewer.update({ isSpam: true });
    expect(await viewer.metrics()).toEqual(["Widgets: Not spam: Show"]);
    expect(link?.hasAttribute("href")).toBe(false);
    expect(link?.querySelector("img")?.hasAttribute("width")).toBe(false);
    viewer.update({ isSpam: false });
    await expect.poll(() => link?.getAttribute("href")).toBe("#x");
    expect(link?.querySelector("img")?.getAttribute("src")).toBe("data:,1");
  }
});

test("pictures come back as the theme wants them that the reader has chosen meanwhile", async () => {
  const body = `<img alt="Logo" src="data:,1"><blockquote><img alt="Logo" src="data:,1"></blockquote>`;
  for (const isDark of [true, false]) {
    const folded = new FoldedQuote();
    const plugins = [new DarkenMessagePlugin(), folded, new SpamMessageBar()];
    // The message starts in the opposite theme, so that the update below is a real change made
    // while the pictures are blank.
    const viewer = mountMessage(plugins, { isSpam: true, shouldDarkenMessage: !isDark, body });
    viewer.update({ shouldDarkenMessage: isDark });
    viewer.update({ isSpam: false });
    const markup = () => `${viewer.body.innerHTML}${folded.content}`;
    // Waits until neither the body nor the quote shows the blank picture.
    await expect.poll(markup).not.toContain(blankImg);
    // In the dark theme one white gradient is expected for the picture in the body and one for
    // that in the quote. `match` returns null when it finds nothing, hence the empty list.
    expect(markup().match(/linear-gradient\(rgb\(255, 255, 255\)/g) ?? []).toHaveLength(
      isDark ? 2 : 0,
    );
  }
});
