/*
 * Draws icons into a detached element and checks the resulting svg attributes: how the sides are
 * chosen, which props get through, and what a bare glyph falls back to.
 */
import type { ReactNode } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { expect, test } from "vitest";
import SVGIcon, { GLYPHS } from "./SVGIcon.tsx";

function draw(icon: ReactNode): SVGElement[] {
  const box = document.createElement("div");
  // A root renders later by default; flushSync makes the svg elements exist before the query.
  flushSync(() => createRoot(box).render(icon));
  return [...box.querySelectorAll("svg")];
}

// A size beats the width: "m" is looked up as 20, while an unknown name such as "xl" passes
// through unchanged. The "constructor" row holds because the sizes sit in a Map, where inherited
// object members are not found. Zero and the empty string count as no side and give 100%.
test.each([
  [{ size: "m" }, "20", "20"],
  [{ size: 16, width: 30 }, "16", "16"],
  [{ size: "xl" }, "xl", "xl"],
  [{ size: "constructor" }, "constructor", "constructor"],
  [{ width: 30 }, "30", "100%"],
  [{ width: 0, height: "" }, "100%", "100%"],
])("the icon's sides with %o", (sizes, width, height) => {
  const [picture] = draw(<SVGIcon glyph={GLYPHS.close} {...sizes} />);
  expect([picture?.getAttribute("width"), picture?.getAttribute("height")]).toEqual([
    width,
    height,
  ]);
});

test("an icon passes on its look alone and is hidden from screen readers", () => {
  // GlyphIcon hands on only the props it names, so neither of these may reach the svg.
  const others = { "aria-label": "Close", onClick() {} };
  const style = { opacity: 0.5 };
  const [picture] = draw(<SVGIcon glyph={GLYPHS.close} className="x" style={style} {...others} />);
  expect(picture?.getAttributeNames().sort()).toEqual([
    "aria-hidden",
    "class",
    "height",
    "style",
    "viewBox",
    "width",
  ]);
  expect(picture?.getAttribute("aria-hidden")).toBe("true");
});

test("a glyph drawn directly keeps its defaults and shares its shapes with others", () => {
  const [first, second] = draw([<GLYPHS.more key={1} />, <GLYPHS.more key={2} fill="red" />]);
  expect(first?.getAttribute("width")).toBe("1em");
  expect(second?.getAttribute("fill")).toBe("red");
  expect(first?.innerHTML).toContain("<path");
  expect(second?.innerHTML).toBe(first?.innerHTML);
});
