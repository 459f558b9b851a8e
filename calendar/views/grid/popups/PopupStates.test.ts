/*
 * Checks how the two popups take turns: which one shows, when an opener's onClose runs, and how
 * long a closed popup still counts as open. Fake timers drive both the short spell after opening
 * in which closing is ignored and the 100 ms of fading out.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { PopupStates } from "./PopupStates.ts";

let popups: PopupStates;
/**
 * Ids in the order in which their onClose ran; a double call would show as a repeated id.
 */
let closed: string[];

beforeEach(() => {
  vi.useFakeTimers();
  popups = new PopupStates();
  closed = [];
});
afterEach(() => {
  vi.useRealTimers();
});

/** A click on an item, after which the browser goes on to other things. */
function click(name: "todos" | "preview", id: string) {
  popups.open(name, { id, target: {}, onClose: () => closed.push(id) });
  // The same click arrives as one outside the popup.
  popups.close(name);
  // Lets the zero-delay timer set by open run, after which close works again.
  vi.advanceTimersByTime(1);
}

function getShown() {
  const { todos, preview } = popups.getAll();
  return [todos, preview].map(({ params, isVisible }) => (isVisible ? params?.id : null));
}

test("one popup is open at a time, and each opener hears of its end once", () => {
  click("preview", "a");
  expect(getShown()).toEqual([null, "a"]);
  click("preview", "b");
  expect([getShown(), closed]).toEqual([[null, "b"], ["a"]]);
  click("todos", "monday");
  expect([getShown(), closed]).toEqual([
    ["monday", null],
    ["a", "b"],
  ]);
  // Here open itself closes the popup. The close that follows finds it hidden and returns, so
  // "monday" is noted once.
  click("todos", "monday");
  expect([getShown(), closed]).toEqual([
    [null, null],
    ["a", "b", "monday"],
  ]);
});

test("a popup counts as open until it has faded out", () => {
  click("preview", "a");
  popups.close("preview", "b");
  expect(getShown()).toEqual([null, "a"]);
  popups.close("preview", "a");
  expect([getShown(), popups.isOpen("preview")]).toEqual([[null, null], true]);
  vi.advanceTimersByTime(100);
  expect(popups.isOpen("preview")).toBe(false);
});

test("a popup opened while the last one fades out stays", () => {
  click("preview", "a");
  popups.close("preview");
  vi.advanceTimersByTime(50);
  // The removal of "a" is still 50 ms away; opening "b" has to cancel it, or it would take "b" off
  // the screen.
  click("preview", "b");
  vi.advanceTimersByTime(200);
  expect([getShown(), closed]).toEqual([[null, "b"], ["a"]]);
});
