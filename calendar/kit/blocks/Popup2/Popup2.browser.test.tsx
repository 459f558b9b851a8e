/*
 * Checks Popup2 in a real browser, where layout, scrolling and stacking can be measured. Most
 * tests open popups through Opener, which owns the visible state as a page would; the others draw
 * Popup2 directly at a position. Placement settles after events and observers have run, so boxes
 * and styles that depend on it are mostly polled.
 */
import { useRef, useState } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { escapeIsTaken } from "../../escapeIsTaken.ts";
import { Popup2 } from "./Popup2.tsx";
import type { Popup2Props } from "./types.ts";

// Without the default margin, pixels of the document and measured boxes agree exactly.
beforeEach(() => {
  document.body.style.margin = "0";
});

/**
 * Before a popup is first drawn this gives the body, which lacks the popup's classes, so isShown
 * answers false instead of throwing.
 */
const get = (selector: string) => document.querySelector<HTMLElement>(selector) ?? document.body;
const getBox = (selector: string) => get(selector).getBoundingClientRect();

/** A button that opens its popup; what asks the popup to close is reported and does so. */
function Opener({ name, children, ...props }: Popup2Props & { name: string }) {
  const [visible, setVisible] = useState(false);
  const anchor = useRef<HTMLButtonElement>(null);
  return (
    <>
      <button type="button" id={name} ref={anchor} onClick={() => setVisible(!visible)}>
        {name}
      </button>
      <Popup2
        theme="normal"
        directions={["bottom-left"]}
        autoclosable
        anchor={anchor}
        visible={visible}
        cls={`${name}-popup`}
        {...props}
        onOutsideClick={(event) => {
          // A test's own handler is called from here. Since this property stands after the spread,
          // such a handler can't replace the closing.
          props.onOutsideClick?.(event);
          setVisible(false);
        }}
      >
        <div style={{ width: 100, height: 50 }}>{children}</div>
      </Popup2>
    </>
  );
}

/**
 * Goes by the class, because a popup that was shown once may stay in the document when it is
 * hidden.
 */
const isShown = (name: string) => get(`.${name}-popup`).classList.contains("popup2_visible_yes");

test("stands beside its anchor, follows the page and draws its content once", async () => {
  const draw = vi.fn();
  const Content = () => {
    draw();
    return null;
  };
  const { container } = mount(
    <Opener name="a" hasTail>
      <Content />
    </Opener>,
  );
  container.style.cssText = "padding: 100px 0 3000px 200px";
  expect(document.querySelector(".popup2")).toBeNull();

  await userEvent.click(get("#a"));
  // The left edges align and the gap is 7: the tail's height exceeds the usual offset of 5, and
  // the larger of the two counts.
  const distance = () => [
    getBox(".a-popup").left - getBox("#a").left,
    getBox(".a-popup").top - getBox("#a").bottom,
  ];
  await expect.poll(distance).toEqual([0, 7]);
  container.style.paddingTop = "150px";
  // New padding fires neither a scroll nor a resize event, so the popup learns of the move only by
  // this one.
  document.dispatchEvent(new Event("documentchange"));
  await expect.poll(distance).toEqual([0, 7]);
  // Placing the popup renders Popup2 again, but its children are still the same element object, so
  // React doesn't render Content a second time.
  expect(draw).toHaveBeenCalledTimes(1);
});

test("closes by a click that began outside after it was shown", async () => {
  const onOutsideClick = vi.fn();
  const { container } = mount(
    <>
      <Opener name="outer" onOutsideClick={onOutsideClick}>
        <Opener name="inner" />
      </Opener>
      <p id="outside">outside</p>
    </>,
  );
  container.style.paddingTop = "300px";
  await userEvent.click(get("#outer"));
  await userEvent.click(get("#inner"));
  await userEvent.click(get(".inner-popup"));
  // A click in the inner popup counts as inside the outer one too, so both stay.
  expect([isShown("outer"), isShown("inner")]).toEqual([true, true]);

  // Text that is selected from the inside ends outside.
  await userEvent.dragAndDrop(get(".outer-popup"), get("#outside"));
  expect(onOutsideClick).not.toHaveBeenCalled();

  await userEvent.click(get("#outside"));
  expect([isShown("outer"), isShown("inner")]).toEqual([false, false]);
  // One click closes both popups, and the outer handler hears of it once.
  expect(onOutsideClick).toHaveBeenCalledTimes(1);

  // By a key, the same.
  get("#outer").focus();
  // Enter on a focused button fires a click with no pointer press before it. The popup must open
  // by it and stay open.
  await userEvent.keyboard("{Enter}");
  expect(isShown("outer")).toBe(true);
});

test("Escape closes all open popups, and screens around them leave it alone", async () => {
  const taken: boolean[] = [];
  const onKeyDown = (event: KeyboardEvent) => taken.push(escapeIsTaken(event));
  mount(
    <Opener name="outer">
      <Opener name="inner" />
    </Opener>,
  );
  await userEvent.click(get("#outer"));
  await userEvent.click(get("#inner"));
  // One screen hears of the key before the popups do, another after them.
  window.addEventListener("keydown", onKeyDown, true);
  window.addEventListener("keydown", onKeyDown);
  await userEvent.keyboard("{Escape}");
  expect([isShown("outer"), isShown("inner")]).toEqual([false, false]);
  await userEvent.keyboard("{Escape}");
  window.removeEventListener("keydown", onKeyDown, true);
  window.removeEventListener("keydown", onKeyDown);
  // Both listeners see the first Escape as taken, even the later one, which runs when the popups
  // have already reacted. The second Escape finds nothing open and is free for the screens.
  expect(taken).toEqual([true, true, false, false]);
});

test("the last popup shown lies on top, one of a higher group above all others", async () => {
  const toPopups = (isFirstVisible: boolean) => (
    <>
      <Popup2 target="position" cls="first" visible={isFirstVisible} />
      <Popup2 target="position" cls="second" visible />
      <Popup2 target="position" cls="high" visible zIndexGroupLevel={20}>
        <Popup2 target="position" cls="child" visible />
      </Popup2>
    </>
  );
  const names = [".first", ".second", ".high", ".child"];
  const getOrder = () => names.map((name) => Number(get(name).style.zIndex));
  const { draw } = mount(toPopups(true));
  // The usual group counts from 1001 and group 20 from 21001. The child names no group, takes that
  // of the popup around it and gets the next number there.
  await expect.poll(getOrder).toEqual([1001, 1002, 21001, 21002]);
  draw(toPopups(false));
  draw(toPopups(true));
  // Shown again, the first popup gets a new number, 1003, and so passes the second at 1002. Those
  // that stayed visible keep theirs.
  await expect.poll(getOrder).toEqual([1003, 1002, 21001, 21002]);
});

test("hides, with what was opened from it, while its anchor is scrolled out of a list", async () => {
  mount(
    <div id="list" style={{ height: 100, overflow: "auto" }}>
      <div style={{ height: 500 }}>
        <Opener name="a" hiding>
          <Opener name="b" hiding />
        </Opener>
      </div>
    </div>,
  );
  await userEvent.click(get("#a"));
  await userEvent.click(get("#b"));
  // Reads the computed display, since a popup out of sight keeps its visible class and is hidden
  // by style alone.
  const getDisplays = () =>
    ["a", "b"].map((name) => getComputedStyle(get(`.${name}-popup`)).display).join(" ");
  const getGap = (name: string) => getBox(`.${name}-popup`).top - getBox(`#${name}`).bottom;
  expect(getDisplays()).toBe("block block");
  // The list is 100 pixels high, so 200 pixels of scrolling carry button "a" out of it. Button "b"
  // stands in the popup of "a", so its popup has to go too.
  get("#list").scrollTop = 200;
  await expect.poll(getDisplays).toBe("none none");
  // After only 5 pixels a part of the button is still in sight. Both popups return, each with the
  // usual gap of 5.
  get("#list").scrollTop = 5;
  await expect.poll(getDisplays).toBe("block block");
  await expect.poll(() => [getGap("a"), getGap("b")]).toEqual([5, 5]);
});

test("stays with an anchor that the page's scrolling leaves in place", async () => {
  mount(
    <div style={{ height: 3000 }}>
      <div id="head" style={{ position: "fixed", top: 10, left: 10 }}>
        <Opener name="a" />
      </div>
    </div>,
  );
  // The button stays 10 pixels below the window's top although the page is scrolled by 500, so a
  // place in document pixels would put the popup wrong.
  window.scrollTo(0, 500);
  await userEvent.click(get("#a"));
  await expect.poll(() => getBox(".a-popup").top - getBox("#a").bottom).toBe(5);
});

test("moves to another scope while it is shown", async () => {
  const { container, draw } = mount(null);
  const scope = container.appendChild(document.createElement("div"));
  // The scope is shifted by 30 and 40 pixels, yet the same document position must give the same
  // box. The popup's left and top therefore have to be converted for the scope.
  scope.style.cssText = "position: absolute; left: 30px; top: 40px";
  const position = { left: 100, top: 100 };
  const toPopup = (props: Popup2Props) => (
    <Popup2 cls="a" target="position" visible position={position} {...props} />
  );
  const getPlace = () => [getBox(".a").left, getBox(".a").top, scope.contains(get(".a"))];
  draw(toPopup({}));
  await expect.poll(getPlace).toEqual([100, 100, false]);
  draw(toPopup({ scope }));
  await expect.poll(getPlace).toEqual([100, 100, true]);
});

test("stays within the window when its content comes late", async () => {
  const { container } = mount(
    <Opener name="a" directions={["bottom-left", "top-left"]}>
      <div id="late" />
    </Opener>,
  );
  // The button begins 100 pixels above the window's bottom: enough for a content of 50 pixels
  // below it, but not for one of 200.
  container.style.paddingTop = `${window.innerHeight - 100}px`;
  await userEvent.click(get("#a"));
  await expect.poll(() => getBox(".a-popup").top).toBeGreaterThan(getBox("#a").top);
  get("#late").style.height = "200px";
  // The wrapper has a fixed height of 50, so it must be released before the late content can make
  // the popup grow. No event is sent; the change of size alone has to turn the popup upwards.
  get("#late").parentElement?.style.setProperty("height", "auto");
  await expect.poll(() => getBox(".a-popup").bottom).toBeLessThanOrEqual(getBox("#a").top);
});
