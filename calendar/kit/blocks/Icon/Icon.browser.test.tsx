/*
 * Checks the icon in a real browser, where its style sheet applies: how an address becomes a
 * background, where a glyph lands inside its box, and which nodes count as icons.
 */
import { expect, test } from "vitest";
import { mount } from "../../../../mail/kit/mount.ts";
import { Icon, type IconProps, isIcon } from "./Icon.tsx";

const drawn = (props: IconProps) =>
  mount(<Icon {...props} />).container.querySelector<HTMLElement>(".icon");

test("shows a picture by its address, whatever signs that holds, beside a style of its own", () => {
  const style = drawn({ url: "data:,it's", style: { width: 16 } })?.style;
  // The browser writes the address back in double quotes, so the apostrophe in it needs no escape
  // there.
  expect(style?.backgroundImage).toBe('url("data:,it\'s")');
  expect(style?.width).toBe("16px");
});

test.each<[string, IconProps, number[]]>([
  ["a glyph", { glyph: "type-arrow", size: "s" }, [13, 8]],
  ["its smaller drawing", { glyph: "type-arrow", size: "xs" }, [11, 7]],
  ["a glyph at a size that it has no rule for", { glyph: "x-sign", size: "n" }, [20, 20]],
  [
    "what it holds, without a picture",
    { glyph: "hack", children: <svg width="9" height="5" /> },
    [9, 5],
  ],
])("centres %s", (_, props, expected) => {
  const icon = drawn({ ...props, style: { width: 40, height: 40 } });
  const box = icon?.getBoundingClientRect();
  const picture = icon?.querySelector("svg")?.getBoundingClientRect();
  expect([picture?.width, picture?.height]).toEqual(expected);
  // In a box 40 wide, a glyph 13 wide should start at (40 - 13) / 2 = 13.5. Zero digits of
  // precision allow a difference below half a pixel.
  expect((picture?.left ?? 0) - (box?.left ?? 0)).toBeCloseTo((40 - (expected[0] ?? 0)) / 2, 0);
});

test("knows icons among other nodes, wrapped ones too", () => {
  // It draws nothing and shares only the display name, so being recognised cannot depend on the
  // component itself.
  const Wrapped = Object.assign(() => null, { displayName: Icon.displayName });
  const nodes = [<Icon key="i" />, <Wrapped key="w" />, <span key="s" />, "icon", null];
  expect(nodes.map(isIcon)).toEqual([true, true, false, false, false]);
});
