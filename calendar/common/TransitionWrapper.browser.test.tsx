/*
 * Redraws a keyed list and reads the text and class of its items to see who enters, stays or
 * leaves. Timers are real here, so removals are polled for.
 */
import { expect, test } from "vitest";
import { mount } from "../../mail/kit/mount.ts";
import { TransitionWrapper } from "./TransitionWrapper.tsx";

const names = { appear: "appear", enter: "enter", leave: "leave" };

/**
 * The letter is the key: the same letter in two drawings is the same child.
 */
function draw(letters: string) {
  return (
    <TransitionWrapper component="ul" transitionName={names} transitionLeaveTimeout={60}>
      {[...letters].map((letter) => (
        <li key={letter}>{letter}</li>
      ))}
    </TransitionWrapper>
  );
}

test("what comes enters, what goes stays in its place for a while", async () => {
  const { container, draw: redraw } = mount(draw("ab"));
  const read = () =>
    [...container.querySelectorAll("li")].map((item) => `${item.textContent} ${item.className}`);
  expect(read()).toEqual(["a appear", "b appear"]);
  redraw(draw("bc"));
  expect(read()).toEqual(["a leave", "b appear", "c enter"]);
  // Who comes back in time never goes.
  redraw(draw("abc"));
  // "a" returns within the 60 ms, so it enters anew and its removal is called off.
  expect(read()).toEqual(["a enter", "b appear", "c enter"]);
  redraw(draw("c"));
  await expect.poll(read).toEqual(["c enter"]);
  redraw(draw(""));
  await expect.poll(() => container.innerHTML).toBe("");
});
