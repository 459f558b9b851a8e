/*
 * Checks scroll locking in a real page at three levels: `lock` and `unlock` on one element, the
 * hook as its container changes, and touch handling on a mocked iOS platform. The styles show
 * whether an element is locked, and synthetic touch events show whether a finger could scroll.
 * Elements made by `add` are removed when their test ends, since they all share one body.
 */
import { type RefObject, useRef } from "react";
import { expect, onTestFinished, test, vi } from "vitest";
import { mount } from "../mount.ts";
import { lock, unlock } from "./scrollLock.ts";
import { usePreventScroll } from "./usePreventScroll.ts";

// Here scroll bars take no room.
vi.mock(import("./scroll.ts"), async (load) => ({ ...(await load()), getScrollBarGap: () => 15 }));

function add(style: string, inner = ""): HTMLElement {
  const element = document.body.appendChild(document.createElement("div"));
  element.style.cssText = style;
  element.innerHTML = inner;
  onTestFinished(() => element.remove());
  return element;
}

const TALL = '<div style="height: 500px"></div>';

// The old padding is cut to whole pixels before the mocked 15 is added: 12.5 becomes 12, and 12 +
// 15 = 27. The second row has no overflow but asks for a scroll bar in its style; the third has
// neither and keeps its 10.
test.each([
  ["padding-right: 12.5px; height: 100px; overflow: hidden auto", TALL, 27],
  ["padding-right: 12.5px; height: 100px; overflow: visible scroll", "", 27],
  ["padding-right: 10px; height: 100px", "", 10],
])("a lock of %s hides the overflow and nothing moves", (style, inner, padding) => {
  const element = add(style, inner);
  const before = element.style.cssText;
  lock(element);
  lock(element);
  // One of two locks is still held here, so the overflow must stay hidden.
  unlock(element);
  expect(element.style.overflow).toBe("hidden");
  expect(element.style.paddingRight).toBe(`${padding}px`);
  unlock(element);
  // One unlock more than there were locks must change nothing.
  unlock(element);
  expect(element.style.cssText).toBe(before);
});

function Locker({ enabled, at }: { enabled: boolean; at?: HTMLElement | null }) {
  const containerRef: RefObject<HTMLElement | null> = useRef(null);
  // Set while rendering, so that the hook's layout effects already find the new element in the
  // ref.
  containerRef.current = at ?? null;
  usePreventScroll({ enabled, containerRef });
  return null;
}

test("the hook's lock follows its container and ends with it", () => {
  const [first, second] = [add(""), add("")];
  // One digit each for the body, `first` and `second`: "010" means that only `first` is locked.
  const locked = () =>
    [document.body, first, second]
      .map(({ style }) => (style.overflow === "hidden" ? 1 : 0))
      .join("");
  const { draw } = mount(<Locker enabled={false} at={first} />);
  const seen = [locked()];
  // The key differs from the first mount's, so the first step mounts a new `Locker` and the next
  // four update it. Without `at` the lock moves to the body, "100", and the final `null` tests the
  // unmount.
  for (const next of [
    <Locker key="1" enabled at={first} />,
    <Locker key="1" enabled at={second} />,
    <Locker key="1" enabled />,
    <Locker key="1" enabled={false} />,
    <Locker key="1" enabled at={first} />,
    null,
  ]) {
    draw(next);
    seen.push(locked());
  }
  expect(seen).toEqual(["000", "010", "001", "100", "000", "010", "000"]);
});

/** Whether a finger that goes from one height to the other is kept from scrolling. */
function isStopped(target: Element, from: number, to: number, fingers = 1): boolean {
  const send = (type: string, pageY: number) => {
    const changedTouches = Array.from(
      { length: fingers },
      (_, identifier) => new Touch({ identifier, target, pageY }),
    );
    // Without `cancelable` a call of `preventDefault` would do nothing, and `defaultPrevented`
    // would stay false.
    const event = new TouchEvent(type, { bubbles: true, cancelable: true, changedTouches });
    target.dispatchEvent(event);
    return event.defaultPrevented;
  };
  send("touchstart", from);
  const isPrevented = send("touchmove", to);
  // Lets the locker forget the area it found, which it keeps between events.
  send("touchend", to);
  return isPrevented;
}

test("on iOS fingers scroll inner areas only, and the page comes back to its place", () => {
  // The mocked platform brings in the touch locker beside the usual one.
  vi.spyOn(navigator, "platform", "get").mockReturnValue("iPhone");
  onTestFinished(() => void vi.restoreAllMocks());
  add("height: 5000px");
  const list = add("height: 100px; overflow: auto", `<div style="overflow: auto">${TALL}</div>`);
  // The selector may count `list` itself as the outer div, so this is the inner one with
  // `overflow: auto`. It is as tall as its content, so the search for a scrolling area must pass
  // it and go on to `list`.
  const row = list.querySelector("div div") ?? list;
  window.scrollTo(0, 300);
  lock();
  // The lock has stored 300; moving away gives the unlock something to undo.
  window.scrollTo(0, 700);
  // The list shows 100 of 500 pixels, so 0, 200 and 400 are its top, middle and bottom. The two
  // booleans tell whether a finger going down, then one going up, is stopped.
  const ways: [number, boolean, boolean][] = [0, 200, 400].map((scrollTop) => {
    list.scrollTop = scrollTop;
    return [scrollTop, isStopped(row, 50, 60), isStopped(row, 50, 40)];
  });
  expect(ways).toEqual([
    [0, true, false],
    [200, false, false],
    [400, false, true],
  ]);
  expect(isStopped(document.body, 50, 60)).toBe(true);
  expect(isStopped(document.body, 50, 60, 2)).toBe(false);
  unlock();
  expect(isStopped(document.body, 50, 60)).toBe(false);
  expect(window.scrollY).toBe(300);
  window.scrollTo(0, 0);
});
