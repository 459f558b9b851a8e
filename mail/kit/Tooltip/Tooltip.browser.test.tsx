/*
 * Tries the tooltip in a real browser: its classes and markup, the triggers that open and close
 * it, the search for its anchor and its delays. Visibility is read from the page by a class on the
 * tooltip's element, and a missing element counts as hidden. The look is tested on a composed
 * Tooltip, the behaviour on TooltipStateful.
 */
import { createRef, type Ref } from "react";
import { afterEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { compose } from "../core/modifiers.tsx";
import { mount } from "../mount.ts";
import * as kit from "./index.ts";

const { TooltipStateful } = kit;
/**
 * The bare component makes no classes out of `size` and `view`; these two wrappers are what the
 * first test sees as "Tooltip_size_s" and "Tooltip_view_default".
 */
const Tooltip = compose(kit.withViewDefault, kit.withSizeS)(kit.Tooltip);
const tooltip = () => document.querySelector<HTMLElement>(".Tooltip");
const isShown = () => tooltip()?.classList.contains("Popup2_visible") ?? false;

test("a tooltip carries its look and drops what no wrapper takes", () => {
  const anchor = { current: document.body };
  mount(
    <Tooltip visible anchor={anchor} state="warning" size="s" view="default" id="tip">
      text
    </Tooltip>,
  );
  const classes =
    "Tooltip Tooltip_visible Tooltip_state_warning Tooltip_size_s Tooltip_view_default";
  expect([...(tooltip()?.classList ?? [])]).toEqual(expect.arrayContaining(classes.split(" ")));
  expect(tooltip()?.innerHTML).toBe(
    '<div role="tooltip" id="tip" class="Tooltip-Content">text</div><div class="Tooltip-Backdrop"></div>',
  );
  expect(getComputedStyle(tooltip() ?? document.body).zIndex).toBe("1500");
});

const away = () => userEvent.click(document.body, { position: { x: 300, y: 500 } });

test("hovering shows the tooltip of its child and lets the child hear too", async () => {
  const onMouseEnter = vi.fn();
  const { container } = mount(
    <TooltipStateful content="tip" direction="bottom">
      <button type="button" onMouseEnter={onMouseEnter}>
        child
      </button>
    </TooltipStateful>,
  );
  // The default only rules out undefined for the type checker; the button is the element meant.
  const [button = container] = container.getElementsByTagName("button");
  expect(tooltip()).toBeNull();
  await userEvent.hover(button);
  expect(isShown()).toBe(true);
  // The large framework tells it twice when the pointer comes from the body.
  expect(onMouseEnter).toHaveBeenCalled();
  // The child has to point at the element with the tooltip's role, not at the popup around it.
  expect(button.getAttribute("aria-describedby")).toBe(
    document.querySelector('[role="tooltip"]')?.id,
  );
  await userEvent.unhover(button);
  expect(isShown()).toBe(false);
});

test("clicks toggle; Escape and a press elsewhere close", async () => {
  const { container } = mount(
    <TooltipStateful trigger="click" content="tip">
      <button type="button">child</button>
    </TooltipStateful>,
  );
  const [button = container] = container.getElementsByTagName("button");
  const shown: boolean[] = [];
  const toggle = () => userEvent.click(button);
  // Each act builds on the state left by the one before. The third click reopens the tooltip so
  // that Escape has something to close, and the fourth does the same for the press elsewhere.
  for (const act of [toggle, toggle, toggle, () => userEvent.keyboard("{Escape}"), toggle, away]) {
    await act();
    shown.push(isShown());
  }
  expect(shown).toEqual([true, false, true, false, true, false]);
});

/**
 * Stands for a component that passes nothing but `innerRef` on to its element, so the tooltip can
 * find its anchor by that property alone.
 */
const Child = ({ innerRef }: { innerRef?: Ref<HTMLElement> }) => (
  <i ref={innerRef} style={{ position: "absolute", top: 100, left: 100 }}>
    child
  </i>
);

test.each(["record", "callback"])(
  "a child that fills a %s of its own is still found",
  async (kind) => {
    const ref = createRef<HTMLElement>();
    const fill = (element: HTMLElement | null) => {
      ref.current = element;
    };
    const own = kind === "record" ? ref : fill;
    // Both kinds of child run with each kind of reference, which makes four cases: a component
    // takes `innerRef`, a plain element takes `ref`.
    for (const child of [
      <Child key="1" innerRef={own} />,
      <i key="2" ref={own}>
        child
      </i>,
    ]) {
      const { draw } = mount(
        <TooltipStateful defaultVisible content="tip">
          {child}
        </TooltipStateful>,
      );
      expect(ref.current?.textContent).toBe("child");
      // Popper writes the placement once it has positioned the tooltip against an anchor. That
      // happens after the render, hence the polling.
      await expect.poll(() => tooltip()?.dataset.popperPlacement).toBeTruthy();
      // Clears the page so that the next round does not find this tooltip.
      draw(null);
    }
  },
);

// Runs after a failed test too, so fake timers do not leak into the next one.
afterEach(() => void vi.useRealTimers());

test("closing drops a tooltip that is still waiting to open", () => {
  vi.useFakeTimers();
  const { container } = mount(
    <TooltipStateful trigger="focus" openDelay={300} closeDelay={100} content="tip">
      <button type="button">child</button>
    </TooltipStateful>,
  );
  const [button] = container.getElementsByTagName("button");
  button?.focus();
  // One millisecond short of the opening delay of 300, so the tooltip is still waiting when the
  // focus goes. The 1000 that follow outlast both delays: a timer left running would have shown it
  // by then.
  vi.advanceTimersByTime(299);
  button?.blur();
  vi.advanceTimersByTime(1000);
  expect(tooltip()).toBeNull();
});
