/*
 * Checks in a real browser that switching themes swaps only the theme's classes on the body, and
 * that text colours of three presets reach a contrast of 4.5 on their grounds. For the second part
 * the style sheets are the input: tokens are resolved by the browser, read back as numbers and
 * compared by the WCAG formula.
 */
import { afterEach, expect, test } from "vitest";
import { cnTheme, configureRootTheme, type ThemePreset } from "./theme.ts";

const LIGHT: ThemePreset = { root: "kw-light", color: "kw-light" };
const DARK: ThemePreset = { root: "kw-dark", color: "kw-dark" };
const DEFAULT: ThemePreset = { root: "default", color: "zelmar-default" };

const { body } = document;
afterEach(() => body.removeAttribute("class"));

test("a page's theme takes the place of the one before and leaves other classes", () => {
  body.className = "own";
  configureRootTheme({ theme: DEFAULT });
  expect(body.className).toBe("own Theme Theme_root_default Theme_color_zelmar-default");
  configureRootTheme({ theme: DARK });
  // The list is compared here because taking out the old names leaves a space behind: "own " and "
  // Theme" join with two spaces in the attribute.
  expect([...body.classList]).toEqual([
    "own",
    "Theme",
    "Theme_root_kw-dark",
    "Theme_color_kw-dark",
  ]);
  // A default applies to undefined alone, so null gets through to the check and throws before the
  // body is touched.
  expect(() => configureRootTheme({ theme: LIGHT, root: null })).toThrow(
    /не является DOM-элементом/,
  );
  expect(body.className).toContain("kw-dark");
});

type Color = readonly number[];

/** What shows of a ground under a colour that may let it through. */
function cover([r = 0, g = 0, b = 0, alpha = 1]: Color, ground: Color): Color {
  // Black at alpha 0.5 on white gives 0 * 0.5 + 255 * 0.5 = 127.5 for each part. A colour without
  // a fourth number counts as opaque.
  return [r, g, b].map((part, index) => part * alpha + (ground[index] ?? 0) * (1 - alpha));
}

function luminance(color: Color): number {
  const [r = 0, g = 0, b = 0] = color.map((part) => {
    const share = part / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

function contrast(text: Color, ground: Color): number {
  // Sorting by luminance makes the order of the arguments irrelevant. Black and white give (1 +
  // 0.05) / (0 + 0.05) = 21 either way.
  const [dark = 0, light = 0] = [luminance(text), luminance(ground)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

const GROUNDS = ["--look-card", "--color-bg-elevated"];
const STATES = [
  "--color-bg-inverse",
  "--color-bg-success",
  "--color-bg-warning",
  "--color-bg-alert",
];
const TEXTS = [
  ...["primary", "secondary", "ghost", "brand", "promo", "success", "warning", "alert"].map(
    (name) => `--color-typo-${name}`,
  ),
  ...["passive", "ghost"].map((name) => `--color-control-typo-${name}`),
  ...["", "-minor", "-external", "-hover"].map((name) => `--color-link${name}`),
];
/** These are read in hovered fields and menus, too. */
const CONTROL_TEXTS = ["primary", "secondary", "link", "error"].map(
  (name) => `--color-control-typo-${name}`,
);

test.each([LIGHT, DARK, DEFAULT])("every text colour can be read in $color", (theme) => {
  const sample = body.appendChild(document.createElement("i"));
  sample.className = cnTheme(theme);
  const colorOf = (token: string) => {
    // Custom properties come back from computed styles as written, so the token is applied to
    // `color`, which the browser resolves to numbers. "rgb(1, 2, 3)" becomes [1, 2, 3], and an
    // alpha follows as the fourth.
    sample.style.color = `var(${token})`;
    return (getComputedStyle(sample).color.match(/[\d.]+/g) ?? []).map(Number);
  };
  const pairs = [
    ...TEXTS.flatMap((text) => GROUNDS.map((ground) => [text, ground] as const)),
    ...STATES.map((ground) => ["--color-typo-inverse", ground] as const),
    ["--look-on-accent", "--color-control-bg-action"] as const,
  ];
  const hovered = CONTROL_TEXTS.flatMap((text) => GROUNDS.map((ground) => [text, ground] as const));
  // The failing pairs are collected, not checked one at a time, so a failed run names them all
  // together.
  const faint = [
    ...pairs.filter(([text, ground]) => contrast(colorOf(text), colorOf(ground)) < 4.5),
    ...hovered.filter(
      ([text, ground]) =>
        contrast(colorOf(text), cover(colorOf("--look-fill"), colorOf(ground))) < 4.5,
    ),
  ];
  sample.remove();
  expect(faint).toEqual([]);
});
