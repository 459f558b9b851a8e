/*
 * Tries the drawer in a real browser, from opening to the last frame of closing. `Owned` plays the
 * owner that holds `visible`, and the helpers read the state from class names and the curtain's
 * inline transform. Two kinds of touch are used: `sendTouch` makes events with chosen times, so
 * velocities are exact, while `drag` sends input through the browser itself, so that content
 * really scrolls.
 */
import { useState } from "react";
import { beforeAll, expect, test, vi } from "vitest";
import { cdp, page, userEvent } from "vitest/browser";
import { mount } from "../mount.ts";
import { Drawer, type DrawerProps } from "./index.ts";
import { sendTouch } from "./touch.ts";

// A taller page would be shown smaller, and a touch would land elsewhere.
beforeAll(() => page.viewport(390, 700));

const part = (name: string) =>
  document.querySelector<HTMLElement>(`.Drawer-${name}`) ?? expect.fail(`No ${name}`);
const isShown = () => document.querySelector(".Drawer_visible") !== null;
/**
 * The curtain loses its transform only when the spring's value is exactly 1, so an empty one means
 * open and at rest, not merely on its way.
 */
const isOpen = () => isShown() && part("Curtain").style.transform === "";

/** How far the curtain is open, as drawn. */
const progress = () =>
  1 - Number(/(-?[\d.]+)%/.exec(part("Curtain").style.transform)?.[1] ?? 0) / 100;

/**
 * With 200 pixels each way, a distance of 60 is a share of 60 / 200 = 0.3 in every direction.
 */
const CONTENT = <div style={{ width: 200, height: 200 }} />;
const LONG = <div style={{ height: 2000, background: "linear-gradient(white, silver)" }} />;

/** An owner that closes its drawer when asked to. */
function Owned({ onClose, ...props }: DrawerProps) {
  const [visible, setVisible] = useState(true);
  return (
    <Drawer
      view="default"
      {...props}
      visible={visible}
      onClose={() => {
        setVisible(false);
        onClose?.();
      }}
    />
  );
}

test("a drawer opens, asks to be closed and tells when it is", async () => {
  const calls: string[] = [];
  const log = (name: string) => () => void calls.push(name);
  mount(
    <Owned keepMounted={false} onClose={log("close")} onCloseEnd={log("closeEnd")}>
      {CONTENT}
    </Owned>,
  );
  expect(document.body.style.overflow).toBe("hidden");
  await expect.poll(isOpen).toBe(true);
  await userEvent.click(part("Overlay"), { position: { x: 5, y: 5 } });
  expect(calls).toEqual(["close"]);
  expect(document.body.style.overflow).toBe("");
  expect(isShown()).toBe(true);
  await expect.poll(() => calls).toEqual(["close", "closeEnd"]);
  expect(document.querySelector(".Drawer")).toBeNull();
});

test("an owner that closes the drawer hears nothing of it", async () => {
  const handlers = { onClose: vi.fn(), onCloseEnd: vi.fn() };
  const { draw } = mount(<Drawer visible {...handlers} />);
  await expect.poll(isOpen).toBe(true);
  draw(<Drawer {...handlers} />);
  await expect.poll(isShown).toBe(false);
  expect(handlers.onClose).not.toHaveBeenCalled();
  expect(handlers.onCloseEnd).not.toHaveBeenCalled();
});

type Way = [time: number, distance: number][];

/**
 * Both ways are slower than a flick, 60 / 2000 = 0.03 pixels per millisecond against 0.1, so the
 * share alone decides. The quick rows reach 0.1 exactly: 5 / 50 closes at a share of 0.025, and
 * -10 / 100 keeps a curtain that was pulled by 0.7.
 */
const SLOW_29: Way = [[2000, 58]];
const SLOW_30: Way = [[2000, 60]];

test.each<[string, DrawerProps, Way, "closes" | "stays"]>([
  ["a quick short way", {}, [[50, 5]], "closes"],
  [
    "a quick way back",
    {},
    [
      [100, 150],
      [200, 140],
    ],
    "stays",
  ],
  ["29 % of the size", {}, SLOW_29, "stays"],
  ["30 % of the size", {}, SLOW_30, "closes"],
  ["30 % to the left", { direction: "left" }, SLOW_30, "closes"],
  ["30 % to the right", { direction: "right" }, SLOW_30, "closes"],
  ["a way that is not allowed", { dragDisabled: true }, SLOW_30, "stays"],
])("a curtain dragged %s", (_, props, way, expected) => {
  const onClose = vi.fn();
  // Without animation the curtain is open as soon as it is mounted, so touches can follow with no
  // waiting.
  mount(
    <Owned animation={{ disabled: true }} onClose={onClose} {...props} view={undefined}>
      {CONTENT}
    </Owned>,
  );
  // A drawer on the left closes towards smaller x, so the sign makes a positive distance mean
  // "towards closing" in each row.
  const sign = props.direction === "left" ? -1 : 1;
  const at = (distance: number): [number, number, number] =>
    props.direction ? [0, 200 + distance * sign, 200] : [0, 200, 200 + distance];
  const target = part("Content");
  sendTouch("touchstart", target, 0, at(0));
  for (const [time, distance] of way) {
    sendTouch("touchmove", target, time, at(distance));
  }
  // Neither the place nor the time of the touchend counts: movement and velocity stay those of the
  // last move.
  sendTouch("touchend", target, 5000, at(0));
  expect(onClose).toHaveBeenCalledTimes(expected === "closes" ? 1 : 0);
});

/** A finger goes from the middle of a part down by each of the distances, then leaves. */
async function drag(target: HTMLElement, ...distances: number[]): Promise<void> {
  const { left, top, width, height } = target.getBoundingClientRect();
  // The browser takes touch positions from the corner of the whole page, but a rectangle is
  // measured inside the test's frame, so the frame's own offset is added.
  const frame = window.frameElement?.getBoundingClientRect();
  const x = left + width / 2 + (frame?.left ?? 0);
  const y = top + height / 2 + (frame?.top ?? 0);
  const send = (type: "touchStart" | "touchMove" | "touchEnd", ...distance: number[]) =>
    cdp().send("Input.dispatchTouchEvent", {
      type,
      touchPoints: distance.map((down) => ({ x, y: y + down })),
    });
  await send("touchStart", 0);
  for (const distance of distances) {
    await send("touchMove", distance);
  }
  await send("touchEnd");
}

const down = Array.from({ length: 12 }, (_, index) => 20 * (index + 1));

test("a finger scrolls the content, and pulls the curtain by its handle", async () => {
  const onClose = vi.fn();
  mount(
    <Owned animation={{ dragImmediate: true }} onClose={onClose} maxSize={300}>
      {LONG}
    </Owned>,
  );
  await expect.poll(isOpen).toBe(true);
  // The finger first pulls the curtain 80 pixels down, then turns round and scrolls the content,
  // which must send the curtain back to fully open.
  await drag(part("Content"), ...down.slice(0, 4), ...down.map((distance) => -distance));
  await expect.poll(isOpen).toBe(true);
  expect(part("Content").scrollTop).toBeGreaterThan(100);
  // The content is already scrolled when this touch starts, so the whole gesture belongs to it.
  await drag(part("Content"), ...down);
  expect(isOpen()).toBe(true);
  expect(onClose).not.toHaveBeenCalled();
  // The handle lies outside the content, so the scroll position does not hold the curtain back.
  await drag(part("Handle"), ...down);
  expect(onClose).toHaveBeenCalled();
  expect(progress()).toBeLessThan(0.5);
  await expect.poll(isShown).toBe(false);
});
