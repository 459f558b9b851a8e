/*
 * Checks in a real browser that the styles of a mail act on that mail alone and still look as its
 * sender wrote them. Most tests prepare a style element with some content, draw the result in a
 * message card and read computed styles; a second card with the same content shows whether a rule
 * has leaked. Others look at the prepared markup itself.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { prepareBody } from "./prepareBody.ts";

/** Both renderers draw the body element into such a card; the bar belongs to the page. */
const card = (mid: string, markup: string) => `
  <div data-mid='${mid}' class="card">
    <div class="bar">Warning</div>
    <div class="message-body-wrapper">
      <div class="message-body">${markup}</div>
      <div class="bar">Widgets</div>
    </div>
  </div>`;

// The page's own animation ends at an opacity of 0.5 and stays there, so a mail that replaces its
// key frames or switches it off shows in that number.
beforeEach(() => {
  document.head.insertAdjacentHTML(
    "beforeend",
    `<style id="page">@keyframes turn { to { opacity: 0.5 } } .bar { animation: turn 1ms forwards }</style>`,
  );
});

afterEach(() => {
  document.getElementById("page")?.remove();
  document.body.replaceChildren();
});

const content = `<div class="a"><p class="bar b" title="x">Mail</p><p class="c">Mail</p></div>`;

/**
 * The default id holds a quote, a bracket and an angle sign, which would end the attribute
 * selector or open a tag if it went into the style unescaped. Card 8 gets the content without the
 * style.
 */
function draw(css: string, mid = 'a"]<b'): void {
  const mail = prepareBody(`<style>${css}</style>${content}`, mid);
  document.body.innerHTML = card(mid, mail) + card("8", content);
}

it.each([
  ".bar { color: red }",
  "p.c, .bar { color: red }",
  ":is(.x, .bar) { color: red }",
  "* { color: red }",
  "html body > * { color: red }",
  "body { color: red }",
  ":root { color: red }",
  ".card, html, body.x { color: red !important }",
  "body + *, body ~ * , html>body~.bar, :root .a .bar { color: red }",
  'body[title="]"] + *, body:not(.x) ~ *, .a { color: red }',
  '[title="\\"], .bar, \\""], .a { color: red }',
  "body { color: red; & + .bar { color: red } }",
  "@media all { .bar, .a { color: red } }",
  "@supports (color: red) { .bar, body ~ .bar { color: red } }",
  "@layer x { .bar { color: red } } .a { color: red }",
  "<!-- .bar { color: red } -->",
  "/* <td> */ .bar { color: red; content: '<b>' }",
  "} .bar { color: red } .a { color: red }",
  ".bar { color: red; animation: none } @keyframes turn { to { color: red; opacity: 1 } }",
  '@import "data:text/css,.bar{color:red}"; .a { color: red }',
  // Selectors that browsers hand on unread.
  ":is(&'x\n) { --a: ') {} .bar { color: red } .x { --a: ' } .a { color: red }",
  ":is(& '))' url(x , body ) {} .bar { color: red } (x)) { --a: 1 } .a { color: red }",
  ":where(:\\73 cope 'x\n '), .x {} .bar { color: red } .x(') { --a: 1 } .a { color: red }",
])("holds %s to its own message", async (css) => {
  draw(css);
  // Colour is inherited, so this also finds elements inside a painted one.
  const red = Array.from(document.querySelectorAll("*")).filter(
    (element) => getComputedStyle(element).color === "rgb(255, 0, 0)",
  );
  // A rule that was simply dropped would pass the next check, so something has to be red.
  expect(red).not.toEqual([]);
  expect(
    red.filter((element) => !element.closest('.card:not([data-mid="8"]) .message-body')),
  ).toEqual([]);

  // The first bar in the document is the page's own, above the mail. The animation takes a moment,
  // hence the polling.
  const bar = document.querySelector(".bar");
  await expect.poll(() => bar && getComputedStyle(bar).opacity).toBe("0.5");
});

// A root name in a selector counts towards its weight. "body p" becomes the scope with
// ":not(body)" and then "p", which still outweighs a later plain "p" in the same scope. In the
// last row the media condition must survive, so the text stays black.
it.each([
  { css: "p.c { color: red !important } body p.c { color: blue }", color: "rgb(255, 0, 0)" },
  { css: "body p { color: red } p { color: blue }", color: "rgb(255, 0, 0)" },
  { css: "html > body .a > p { color: red } body .a > p { color: blue }", color: "rgb(255, 0, 0)" },
  { css: "@media (max-width: 1px) { .c { color: red } }", color: "rgb(0, 0, 0)" },
])("keeps the weight of $css", ({ css, color }) => {
  draw(css);
  const text = document.querySelector(".c");
  expect(text && getComputedStyle(text).color).toBe(color);
});

// A background is fetched only when its rule applies, so a selector that asks about surroundings
// could report them. The last row has a space inside a quoted value and a plus inside a formula;
// neither relates elements, so it stays.
it.each([
  { css: "p:not(.card:has([data-mid='8'] [title=x]) *)", isKept: false },
  { css: ":is(.x, .bar > .card *)", isKept: false },
  { css: ":nth-child(1 of .card *)", isKept: false },
  { css: "p:not(.x, [title='a b']):nth-child(2n + 1)", isKept: true },
])("learns nothing of other messages by $css", ({ css, isKept }) => {
  const markup = prepareBody(
    `<style>${css} { background: url(https://example.com/) }</style>`,
    "7",
  );
  expect(markup.includes("example.com")).toBe(isKept);
});

// Class names are changed in the markup and in the selectors alike, so both forms must still meet.
// The third paragraph lacks the second class and stays black.
it("applies to names that are the page's own too", () => {
  const css = '.x.loader, p[class="thread"] { color: red }';
  const mail = `<p class="x loader">A</p><p class="thread">A</p><p class="x">A</p>`;
  document.body.innerHTML = card("7", prepareBody(`<style>${css}</style>${mail}`, "7"));
  const colors = Array.from(document.querySelectorAll("p"), (text) => getComputedStyle(text).color);
  expect(colors).toEqual(["rgb(255, 0, 0)", "rgb(255, 0, 0)", "rgb(0, 0, 0)"]);
});

it("leaves the size and place of the body to the page", () => {
  // One rule names both the body and an inner element. It is written out twice: with the box
  // properties for the inner element, without them for the body, which keeps only the padding.
  draw(
    "body, .c { height: 100% !important; width: 10px !important; position: fixed; padding: 3px }",
  );
  const [body, text] = [".message-body", ".c"].map((selector) => {
    const element = document.querySelector(selector);
    return element && getComputedStyle(element);
  });
  expect([body?.position, body?.padding]).toEqual(["static", "3px"]);
  expect([text?.position, text?.width]).toEqual(["fixed", "10px"]);
});

// Of the two style elements only the shallow one may remain, and the deeply nested inline style
// has to go as a whole attribute.
it("drops styles that are nested too deep for the browser, and no others", () => {
  const deep = `<style>${"@media all {".repeat(6000)}</style>
    <i style="width: ${"var(--a, ".repeat(3000)}"></i>`;
  document.body.innerHTML = card("7", prepareBody(`${deep}<style>i { top: 1px }</style>`, "7"));
  expect(document.body.querySelectorAll("style")).toHaveLength(1);
  expect(document.querySelector("i")?.attributes).toHaveLength(0);
});
