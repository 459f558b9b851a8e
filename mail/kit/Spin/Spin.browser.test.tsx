/*
 * Draws a Spin wrapped in its size, view and position modifiers inside a box of known size, then
 * measures the ring.
 */
import { expect, test } from "vitest";
import { compose } from "../core/modifiers.tsx";
import { mount } from "../mount.ts";
import { cnTheme } from "../Theme/theme.ts";
import * as kit from "./Spin.tsx";

const Spin = compose(kit.withPositionCenter, kit.withSizeM, kit.withViewDefault)(kit.Spin);

test("the ring's centre lies at the middle, and only progress shows it", () => {
  const frame = (progress: boolean) => (
    <div
      className={cnTheme({ root: "kw-light", color: "kw-light" })}
      style={{ position: "fixed", top: 0, left: 0, width: 100, height: 60 }}
    >
      <Spin progress={progress} size="m" view="default" position="center" />
    </div>
  );
  const { container, draw } = mount(frame(false));
  const ring = container.getElementsByClassName("Spin2")[0] ?? container;
  expect(getComputedStyle(ring).display).toBe("none");
  draw(frame(true));
  // Before it begins to turn.
  const { top, left, width, height } = ring.getBoundingClientRect();
  // The box is 100 by 60 and the ring 32 each way: left is (100 - 32) / 2 = 34, top is (60 - 32) /
  // 2 = 14.
  expect([top, left, width, height]).toEqual([14, 34, 32, 32]);
  // The props `size`, `view`, `position` and `progress` must not end up as attributes.
  expect(ring.getAttributeNames()).toEqual(["class"]);
});
