/*
 * Draws letters in a real browser, lets darkenNode recolour them and checks the computed styles.
 * Sample letters go through readTexts, which measures the contrast of each text with what is
 * painted behind it. Short snippets go through look, which reads the colours of the one element
 * with the id "x". Both rest on draw, which replaces the whole page content, so a test may draw
 * several times but must read a result before the next drawing.
 */
import "../../../kit/Theme/look.css";
import "../../MessageBody.css";
import { afterEach, expect, test } from "vitest";
import { prepareBody } from "../../../thread/markup/prepareBody.ts";
import { DARK_BODY_CLASS, DEFAULT_BG } from "./darkBody.ts";
import { darkenNode } from "./darkenNode.ts";
import { readTexts } from "./readability.fixture.ts";

/**
 * Read eagerly as raw text, so that the letters are known when test.each sets up its cases; the
 * file paths become the test names.
 */
const letters = {
  ...import.meta.glob<string>("./letters/*.html", {
    query: "?raw",
    import: "default",
    eager: true,
  }),
  ...import.meta.glob<string>("../../../../host/mailbox/bodies/*.html", {
    query: "?raw",
    import: "default",
    eager: true,
  }),
};

afterEach(() => {
  document.body.innerHTML = "";
});

/** A dark card that holds the letter. */
function draw(markup: string): HTMLElement {
  // The card needs a painted ground: groundsOf climbs through clear ancestors and takes white when
  // it finds none.
  document.body.innerHTML = `
    <div class="is-dark-theme" style="background: var(--look-card)" data-mid="1">
      <div class="message-body MessageBody_body_pmf3j ${DARK_BODY_CLASS}">${prepareBody(markup, "1")}</div>
    </div>`;
  const body = document.querySelector<HTMLElement>(".message-body") ?? document.body;
  darkenNode(body, { defaultBg: DEFAULT_BG });
  return body;
}

test.each(Object.entries(letters))("every text of %s can be read", (_name, markup) => {
  // A letter without measurable text would pass the contrast check unnoticed, hence the check for
  // an empty list first.
  const texts = readTexts(draw(markup));
  expect(texts).not.toEqual([]);
  expect(texts.filter(({ contrast }) => contrast < 4.5)).toEqual([]);
});

/** Colours of the element that carries the id "x". */
function look(markup: string) {
  // Without an element "x" the colours of the page's body are read instead. The top border speaks
  // for all four.
  const element = draw(markup).querySelector("#x") ?? document.body;
  const { color, backgroundColor, backgroundImage, borderTopColor } = getComputedStyle(element);
  return { color, ground: backgroundColor, image: backgroundImage, line: borderTopColor };
}

/**
 * Computed colours come back in this notation, so the expected ones are written the same way.
 * Black, #333 and windowtext all have to end as INK, #777 as QUIET.
 */
const INK = "rgb(200, 201, 203)";
const QUIET = "rgb(160, 165, 176)";
const CLEAR = "rgba(0, 0, 0, 0)";

// Each row holds a title, the markup, the expected ground and the expected text colour. In the row
// with bgcolor="fdd835" legacyColour splits the digits into fd, d8 and 35, which gives 253, 216,
// 53. In the last row the important #900 beats the inline white, and the print rule doesn't count
// on a screen.
test.each([
  ["a white box leaves no seam", `<p id=x style="background: #fff; color: #333">`, CLEAR, INK],
  ["quiet text stays quiet", `<p id=x style="color: #777">`, CLEAR, QUIET],
  [
    "a form may have a field of any name",
    `<form id=x style="color: black"><input name="style">`,
    CLEAR,
    INK,
  ],
  ["a system colour is no surprise", `<p id=x style="color: windowtext">`, CLEAR, INK],
  [
    "a brand keeps its colours",
    `<a id=x href="https://x.example" style="background: #0b7a5b; color: white">`,
    "rgb(11, 122, 91)",
    "rgb(255, 255, 255)",
  ],
  [
    "a bright ground without text colour gets one",
    `<table><tr><td id=x bgcolor="fdd835">`,
    "rgb(253, 216, 53)",
    "rgb(28, 31, 38)",
  ],
  [
    "dark boxes stay as they are",
    `<p id=x style="background: #111; color: #999">`,
    "rgb(17, 17, 17)",
    "rgb(153, 153, 153)",
  ],
  [
    "a class is stronger than names",
    `<style>.c { background: #900; color: #fff } body p { background: #fff; color: #000 }</style><p id=x class=c>`,
    "rgb(153, 0, 0)",
    "rgb(255, 255, 255)",
  ],
  [
    "the strongest rule counts, not the last one",
    `<style>#x { color: #fff; background: #900 !important } p { color: #000 } @media print { p { background: #fff !important } }</style><p id=x style="background: white">`,
    "rgb(153, 0, 0)",
    "rgb(255, 255, 255)",
  ],
])("%s", (_title, markup, ground, color) => {
  expect(look(markup)).toMatchObject({ ground, color });
});

test("pictures, and text that lies on them, keep the ground that they were made for", () => {
  // A data address, so that the picture needs no server.
  const picture = "data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7";
  const white = { ground: "rgb(255, 255, 255)", color: "rgb(28, 31, 38)" };
  // An image gets its white as a background image, not as a background colour, so the white is
  // looked for in that string.
  const whitePlate = { image: expect.stringContaining(white.ground), color: white.color };
  const box = `<table bgcolor="white"><tr>`;
  expect(look(`${box}<td id=x background="about:blank">Text`)).toMatchObject(white);
  // Only an image with an alternative text, on a white ground, gets a plate. An empty alt or a
  // coloured table leaves it without one.
  expect(look(`${box}<td><img id=x alt="Our logo" src="${picture}">`)).toMatchObject(whitePlate);
  expect(look(`${box}<td><img id=x alt="" src="${picture}">`)).toMatchObject({ image: "none" });
  expect(
    look(`<table bgcolor="#0b7a5b"><tr><td><img id=x alt="Our logo" src="${picture}">`),
  ).toMatchObject({ image: "none" });
});

test("lines stay as faint or as strong as they were", () => {
  // Takes the first number of the computed colour, its red part. For greys that tells the
  // brightness, and on a dark ground a brighter line is a stronger one: black has to come out
  // above 120, #eee below 70.
  const strengthOf = (line: string) =>
    Number(/\d+/.exec(look(`<p id=x style="border: 1px solid ${line}">`).line));
  expect(strengthOf("#eee")).toBeLessThan(70);
  expect(strengthOf("#ccc")).toBeGreaterThan(strengthOf("#eee"));
  expect(strengthOf("black")).toBeGreaterThan(120);
  // The colour is given on the table but measured on its cell.
  const { line } = look(`<table border="1" bordercolor="#000000"><tr><td id=x>`);
  expect(Number(/\d+/.exec(line))).toBeGreaterThan(120);
});

test("a shadow that was made for a light ground goes, one on a picture stays", () => {
  // Reads the shadow itself, as look doesn't report it.
  const shadowOn = (ground: string) => {
    draw(`<p id=x style="text-shadow: 0 1px 0 white; background: ${ground}">`);
    return getComputedStyle(document.querySelector("#x") ?? document.body).textShadow;
  };
  expect(shadowOn("#eee")).toBe("none");
  expect(shadowOn("url(about:blank)")).not.toBe("none");
});
