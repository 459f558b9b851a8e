/*
 * Checks the inline style that Text works out for cut texts, its redraw when the typography
 * changes, and which props stay off the element. The component under test is composed with two
 * typographies and one weight, so other values find no wrapper here.
 */
import { expect, test } from "vitest";
import { compose, composeU } from "../core/modifiers.tsx";
import { mount } from "../mount.ts";
import { cnTheme } from "../Theme/theme.ts";
import * as kit from "./index.ts";

const Text = compose(
  composeU(kit.withTypographyBodyShortM, kit.withTypographyBodyLongL),
  kit.withWeightMedium,
)(kit.Text);

/**
 * Hands back the element along with a `draw` that keeps the theme around it, so a later draw
 * updates the same element.
 */
function drawn(props: kit.TextProps) {
  const themed = (next: kit.TextProps) => (
    <div className={cnTheme({ root: "kw-light", color: "kw-light" })}>
      <Text as="p" {...next} />
    </div>
  );
  const { container, draw } = mount(themed(props));
  const element = container.getElementsByTagName("p")[0] ?? container;
  return { element, draw: (next: kit.TextProps) => draw(themed(next)) };
}

const fixed = { lineHeight: "20px" };

// Each row holds a name, the props and the exact style text. Three lines of 20px give a
// `max-height` of 60px; an unknown height or zero lines give none. A fade drops the caller's
// `white-space`, an ellipsis keeps it.
test.each<[string, kit.TextProps, string]>([
  ["a fading line", { overflow: "fade" }, "white-space: nowrap;"],
  [
    "fading lines",
    { overflow: "fade", maxLines: 3, style: fixed },
    "line-height: 20px; max-height: 60px;",
  ],
  ["lines of unknown height", { overflow: "fade-horizontal", maxLines: 2 }, ""],
  [
    "white space that would keep one line",
    { overflow: "fade", maxLines: 2, style: { whiteSpace: "pre" } },
    "",
  ],
  ["no line at all", { overflow: "fade", maxLines: 0 }, ""],
  [
    "an ellipsis",
    { overflow: "ellipsis", maxLines: 2, style: { whiteSpace: "pre" } },
    "white-space: pre; -webkit-line-clamp: 2;",
  ],
  ["no cut", { maxLines: 2, style: fixed }, "line-height: 20px;"],
])("the style of %s", (_, props, expected) => {
  const { element } = drawn(props);
  expect(element.getAttribute("style") ?? "").toBe(expected);
});

test("fading lines follow a new typography", () => {
  const cut = { overflow: "fade", maxLines: 3 } as const;
  const { element, draw } = drawn({ ...cut, typography: "body-short-m" });
  // Three lines of 18px; the longer typography below has lines of 22px, hence 66px.
  expect(element.style.maxHeight).toBe("54px");
  draw({ ...cut, typography: "body-long-l" });
  expect(element.style.maxHeight).toBe("66px");
});

test("type and weight come from the theme and leave no attributes", () => {
  const { element } = drawn({ typography: "body-long-l", weight: "medium", color: "alert" });
  const { fontSize, fontWeight } = getComputedStyle(element);
  expect([fontSize, fontWeight]).toEqual(["16px", "500"]);
  expect(element.getAttributeNames()).toEqual(["class"]);
  // No wrapper for `caption-l` was composed in, so the class name gains no modifier.
  expect(drawn({ typography: "caption-l" }).element.className).toBe("Text");
});
