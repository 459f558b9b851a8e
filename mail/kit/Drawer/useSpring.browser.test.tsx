/*
 * Draws a component that only calls `useSpring` and records each value it returns, so that a
 * movement can be checked drawing by drawing.
 */
import { expect, test } from "vitest";
import { mount } from "../mount.ts";
import { useSpring } from "./useSpring.ts";

interface SpringProps {
  target: number;
  tension?: number;
  immediate?: boolean;
}

function Sprung(props: SpringProps & { hear: (value: number) => void }) {
  const { target, tension = 230, immediate = false } = props;
  props.hear(useSpring(target, tension, 24, immediate));
  return null;
}

/** `values` are what the spring returned, drawing by drawing. */
function mountSpring(first: SpringProps) {
  const values: number[] = [];
  const toSprung = (props: SpringProps) => (
    <Sprung {...props} hear={(value) => values.push(value)} />
  );
  const { draw } = mount(toSprung(first));
  return { values, draw: (next: SpringProps) => draw(toSprung(next)) };
}

test("a spring goes to its end without passing it and rests exactly there", async () => {
  const { values, draw } = mountSpring({ target: 0 });
  draw({ target: 1 });
  await expect.poll(() => values[values.length - 1]).toBe(1);
  expect(values.length).toBeGreaterThan(8);
  // Equal to its sorted copy, the list never goes down, and since it ends at 1, no value was
  // beyond 1.
  expect(values).toEqual([...values].sort((a, b) => a - b));
  const steps = values.length;
  // At rest no further frame is requested, so nothing may be redrawn during this pause.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(values).toHaveLength(steps);
});

test("other settings, or none, put the value at its target at once", async () => {
  const { values, draw } = mountSpring({ target: 0 });
  const last = () => values[values.length - 1];
  draw({ target: 1 });
  // The new target reaches the spring in an effect, after this drawing has read the old value.
  expect(last()).toBe(0);
  draw({ target: 1, tension: 100 });
  expect(last()).toBe(1);
  draw({ target: 0.5, tension: 100, immediate: true });
  expect(last()).toBe(0.5);
  // Leaving `immediate` makes a new spring at 0.5, from which the next target starts a movement
  // instead of a jump.
  draw({ target: 0.5, tension: 100 });
  draw({ target: 0, tension: 100 });
  expect(last()).toBe(0.5);
  await expect.poll(last).toBe(0);
});
