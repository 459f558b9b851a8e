/*
 * Drives the hover card with fake timers and hand-made mouse events, then reads the outcome from
 * the DOM. The tests mount a card, point at elements by id and advance the clock. A closing card
 * loses its visible class before it is removed, so "not open" and "not there" are separate checks.
 */
import { act } from "preact/test-utils";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { mount } from "../../mail/kit/mount.ts";
import { HoverPopup } from "./HoverPopup.tsx";

// Only the two timeout functions are replaced; other clocks of the browser keep running for real.
beforeEach(() => void vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] }));
afterEach(() => void vi.useRealTimers());

const find = (id: string) => document.getElementById(id);
const wait = (time: number) => act(() => void vi.advanceTimersByTime(time));
const point = (id: string, type: "mouseenter" | "mouseleave" | "mouseover" | "click") => {
  // Browsers don't let mouseenter and mouseleave bubble, so neither do these. The mouseover on a
  // card's content has to rise to reach the card's own listener.
  const bubbles = type === "mouseover" || type === "click";
  act(() => void find(id)?.dispatchEvent(new MouseEvent(type, { bubbles })));
};
/** The card around the content; events of the card itself don't rise from there. */
const leaveCard = (id: string) =>
  act(() => void find(id)?.closest(".tooltip")?.dispatchEvent(new MouseEvent("mouseleave")));
/**
 * False for a missing card as well as for one that is still fading.
 */
const isOpen = (id: string) => Boolean(find(id)?.closest(".popup2_visible_yes"));

test("a card opens for a pointer that rests, and stays while it is on the way to the card", () => {
  mount(
    <HoverPopup trigger={<i id="trigger" />}>
      <b id="card" />
    </HoverPopup>,
  );
  point("trigger", "mouseenter");
  // 10 ms short of the opening delay: leaving clears the timer, so the long wait brings no card.
  wait(140);
  point("trigger", "mouseleave");
  wait(1000);
  expect(find("card")).toBeNull();

  point("trigger", "mouseenter");
  wait(150);
  expect(isOpen("card")).toBe(true);
  point("trigger", "mouseleave");
  // The pointer reaches the card 10 ms before the closing timer would fire.
  wait(190);
  point("card", "mouseover");
  wait(1000);
  expect(isOpen("card")).toBe(true);
  leaveCard("card");
  wait(200);
  expect(isOpen("card")).toBe(false);
  wait(100);
  expect(find("card")).toBeNull();
});

test("a card stays open as long as one that was opened from it", () => {
  mount(
    <HoverPopup trigger={<i id="trigger" />}>
      <HoverPopup trigger={<i id="outer" />}>
        <b id="inner" />
      </HoverPopup>
    </HoverPopup>,
  );
  point("trigger", "mouseenter");
  wait(150);
  point("outer", "mouseover");
  point("outer", "mouseenter");
  wait(150);
  point("outer", "mouseleave");
  leaveCard("outer");
  // One mouseover clears the inner card's closing timer and, through the context, the outer card's
  // too.
  point("inner", "mouseover");
  wait(1000);
  expect([isOpen("outer"), isOpen("inner")]).toEqual([true, true]);
  leaveCard("inner");
  wait(200);
  expect([isOpen("outer"), isOpen("inner")]).toEqual([false, false]);
});

test("a click that does something closes the card", () => {
  const onClick = vi.fn();
  mount(
    <HoverPopup trigger={<button type="button" id="trigger" onClick={onClick} />}>
      <b id="card" />
    </HoverPopup>,
  );
  point("trigger", "mouseenter");
  wait(150);
  point("trigger", "click");
  expect(isOpen("card")).toBe(false);
  // The handler gets no arguments: the click event isn't handed on.
  expect(onClick).toHaveBeenCalledExactlyOnceWith();
});
