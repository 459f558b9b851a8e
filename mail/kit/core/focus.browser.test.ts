/*
 * Checks in a real browser where focus calls leave the focus, the scroll position and the caret.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { focusElement, focusWithoutScrolling, setCursorToEnd } from "./focus.ts";

function addField(): { box: HTMLElement; input: HTMLInputElement } {
  const box = document.body.appendChild(document.createElement("div"));
  // The input lies below 3000px of filler in a box 100px high, so a plain focus has to scroll the
  // box.
  box.style.cssText = "height: 100px; overflow: auto";
  box.innerHTML = '<div style="height: 3000px"></div><input value="12345">';
  onTestFinished(() => box.remove());
  return { box, input: box.querySelector("input") ?? expect.fail() };
}

test("focusing need not scroll, even where the browser has no option for it", () => {
  const { focus } = HTMLElement.prototype;
  const spy = vi.spyOn(HTMLElement.prototype, "focus").mockImplementation(function (
    this: HTMLElement,
  ) {
    focus.call(this);
  });
  const { box, input } = addField();
  focusElement(input, true);
  expect(document.activeElement).toBe(input);
  expect(box.scrollTop).toBe(0);
  // Without this the input would still have the focus, and focusing it again need not scroll.
  input.blur();
  focusElement(input);
  expect(box.scrollTop).toBeGreaterThan(0);

  spy.mockImplementation(() => {
    throw new Error("no focus");
  });
  expect(() => focusElement(input, true)).not.toThrow();
  expect(() => focusWithoutScrolling(input)).toThrow("no focus");
  spy.mockRestore();
});

test("the caret goes behind the text", () => {
  const { input } = addField();
  setCursorToEnd(input);
  setCursorToEnd(null);
  expect([input.selectionStart, input.selectionEnd]).toEqual([5, 5]);
});
