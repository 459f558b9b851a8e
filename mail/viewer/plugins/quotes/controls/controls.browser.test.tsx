/*
 * Runs the quote controls in a real browser page, partly alone and partly inside a whole mounted
 * message. Timers are faked so that the tooltip's delay passes without waiting, and drawing is
 * flushed at once so that the page can be read on the next line.
 */
import { flushSync } from "react-dom";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { mount } from "../../../../kit/mount.ts";
import { EventTypes } from "../../../events.ts";
import { DesktopQuotesPlugin } from "../DesktopQuotesPlugin.ts";
import { mountQuotes } from "../mountQuotes.fixture.tsx";
import { QuoteMeta } from "./QuoteMeta.tsx";
import { withDelayedVisiblity } from "./withDelayedVisiblity.tsx";

// Just the two timeout functions are replaced; other clocks and frames stay real.
beforeEach(() => void vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] }));
afterEach(() => void vi.useRealTimers());

const wait = (ms: number) => flushSync(() => vi.advanceTimersByTime(ms));

test("what is delayed shows late, hides at once, and never shows when called off", () => {
  const Delayed = withDelayedVisiblity(({ visible }) => <>{visible ? "shown" : "hidden"}</>);
  const { container, draw } = mount(<Delayed />);
  const ask = (visible: boolean, ms: number) => {
    draw(<Delayed visible={visible} delay={800} />);
    wait(ms);
    return container.textContent;
  };
  // The order matters, as the calls share one component. 500 ms falls short of 800, and calling
  // off clears that timer, so the next 799 ms count from zero. The redraw after them changes
  // neither visible nor delay, so the timer runs on and is due at 799 + 1.
  expect([ask(true, 500), ask(false, 900), ask(true, 799), ask(true, 1), ask(false, 0)]).toEqual([
    "hidden",
    "hidden",
    "hidden",
    "shown",
    "hidden",
  ]);
});

test("the author's picture says after a while what a click on it does", () => {
  const body = "Ann Lee wrote:<blockquote>text</blockquote>";
  const { findAll } = mountQuotes(body, new DesktopQuotesPlugin());
  const [picture] = findAll("QuoteControls-AvatarExpander");
  flushSync(() => picture?.dispatchEvent(new MouseEvent("mouseenter")));
  // The tooltip is absent from the page, not just invisible, until the delay has passed.
  expect(document.querySelector(".Tooltip")).toBeNull();
  wait(800);
  expect(document.querySelector(".Tooltip_state_warning")).not.toBeNull();
});

test("name and address write to the author; without an address there is nothing to click", () => {
  const { emitEvent, findAll } = mountQuotes(
    "Ann &lt;ann@x.example&gt; wrote:<blockquote>text</blockquote>",
    new DesktopQuotesPlugin(),
  );
  const [name] = findAll("QuoteMeta-authorName");
  name?.click();
  findAll("QuoteMeta-email")[0]?.click();
  const written = emitEvent.mock.calls.filter(([type]) => type === EventTypes.openCompose);
  // The name's click carries the clicked element and the address's does not. QuoteMeta passes no
  // mid itself; it is added on the way to the host.
  expect(written.map(([, payload]) => payload)).toEqual([
    { mid: "7", to: "ann@x.example", node: name },
    { mid: "7", to: "ann@x.example" },
  ]);

  const settings = { isTouchBehaviour: false, isEmailClickable: true, isNameClickable: true };
  // No ts prop is given, so the written date and time are shown as they stand.
  const datetime = { date: "5 січня 2020", ts: false as const, time: "10:00" };
  const { container } = mount(<QuoteMeta {...settings} name="Ann" datetime={datetime} />);
  expect(container.querySelector("button")).toBeNull();
  expect(container.textContent).toBe("Ann5 січня 2020 10:00");
});

test.each(["John Smith the Elder", "محمد عبد الرحمن بن خالد"])("%s is cut at the end", (name) => {
  const settings = { isTouchBehaviour: true, isEmailClickable: false, isNameClickable: false };
  const { container } = mount(<QuoteMeta {...settings} name={name} />);
  container.style.width = "80px";
  const shown = container.querySelector("span");
  // The range spans the first letter, which sits at the left in English and at the right in
  // Arabic. If the wrong end were cut, it would fall outside the box.
  const letter = document.createRange();
  letter.setStart(shown?.firstChild ?? container, 0);
  letter.setEnd(shown?.firstChild ?? container, 1);
  const { left, right } = letter.getBoundingClientRect();
  const box = shown?.getBoundingClientRect();
  // Rounding allows for parts of a pixel. A missing box gives NaN, which fails the comparison.
  expect(left).toBeGreaterThanOrEqual(Math.floor(box?.left ?? Number.NaN));
  expect(right).toBeLessThanOrEqual(Math.ceil(box?.right ?? Number.NaN));
});
