/*
 * Checks which of the two marks the body carries after presses, keys and a return to the window.
 * Each test gets a new marker on fake timers, and reads the body's class after a `focusin`, as
 * only that event swaps the marks.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { PointerFocus } from "./pointerFocus.ts";

const { body } = document;
const fire = (type: string) => document.dispatchEvent(new Event(type));
const source = () => body.className;
let marker: PointerFocus;

beforeEach(() => {
  // Comes before the marker, so that its timeouts run on the fake clock.
  vi.useFakeTimers();
  marker = PointerFocus.create();
});

afterEach(() => {
  marker.dispose();
  vi.useRealTimers();
  // Clears what a test wrote by hand; `dispose` removes only the marker's two classes.
  body.className = "";
});

test("the last input says where a focus came from", () => {
  expect(source()).toBe("utilityfocus");
  fire("mousedown");
  fire("focusin");
  expect(source()).toBe("pointerfocus");
  fire("keydown");
  fire("focusin");
  expect(source()).toBe("utilityfocus");
});

test("a press counts for 600 ms after the latest one", () => {
  fire("pointerdown");
  vi.advanceTimersByTime(500);
  // Starts the 600 ms again: 599 ms later the press still counts, and one more ends it.
  fire("pointerup");
  vi.advanceTimersByTime(599);
  fire("focusin");
  expect(source()).toBe("pointerfocus");
  vi.advanceTimersByTime(1);
  fire("focusin");
  expect(source()).toBe("utilityfocus");
});

test("coming back to the window keeps the look of the focus", () => {
  fire("mousedown");
  fire("focusin");
  // Lets the press run out, so that only the mark on the body can tell how the element was
  // focused.
  vi.advanceTimersByTime(1000);
  window.dispatchEvent(new Event("blur"));
  window.dispatchEvent(new Event("focus"));
  fire("focusin");
  expect(source()).toBe("pointerfocus");
  // The return counts as a pointer only until a timeout without delay has run.
  vi.advanceTimersByTime(1);
  fire("focusin");
  expect(source()).toBe("utilityfocus");
});

test("a page that is marked already keeps its mark, a disposed marker leaves none", () => {
  marker.dispose();
  expect(source()).toBe("");
  fire("mousedown");
  fire("focusin");
  expect(source()).toBe("");
  body.className = "pointerfocus";
  marker = PointerFocus.create();
  expect(source()).toBe("pointerfocus");
});
