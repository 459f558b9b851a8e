/*
 * Makes darkening throw and checks that a styled card falls back to light without a toggle, while
 * a plain one stays dark and keeps it.
 */
import { expect, it, vi } from "vitest";
import { mountCard } from "./mountCard.fixture.tsx";

// Vitest hoists this above the imports, so the card loads the throwing version.
vi.mock("../../viewer/plugins/darken/darkenNode.ts", () => ({
  darkenNode() {
    throw new Error("no colour that it knows");
  },
}));

it.each([
  ["<p style='color: red'>Hello</p>", false],
  ["Hello", true],
])("a card whose darkening fails is dark only with a plain body: %s", (body, isDark) => {
  globalThis.isNewBody = false;
  const { find, container } = mountCard({ body }, { isDark: true, smartDarken: true });
  expect(find(".message-snippet").classList.contains("is-dark")).toBe(isDark);
  expect(container.querySelector(".svg-dark-mode-off") !== null).toBe(isDark);
});
