/*
 * Checks the colour helpers on hex, named and rgba texts. The table calls them while the tests are
 * being collected; the expected texts leave out an alpha of 1.
 */
import { expect, test } from "vitest";
import { darkenColor, flattenColorAlpha, lightenColor, setColorAlpha } from "./colors.ts";

test.each([
  [lightenColor("#000000", 50), "rgb(128, 128, 128)"],
  [lightenColor("#AAA", 0), "rgb(170, 170, 170)"],
  [darkenColor("white", 100), "rgb(0, 0, 0)"],
  [darkenColor("rgba(255, 255, 255, 0.5)", 50), "rgba(128, 128, 128, 0.75)"],
  [setColorAlpha("#4887e1", 0.25), "rgba(72, 135, 225, 0.25)"],
  [setColorAlpha("rgba(72, 135, 225, 0.5)", 1), "rgb(72, 135, 225)"],
  [flattenColorAlpha("rgba(0, 0, 0, 0.5)"), "rgb(128, 128, 128)"],
  [flattenColorAlpha("#4887e1"), "rgb(72, 135, 225)"],
])("%s", (color, expected) => expect(color).toBe(expected));
