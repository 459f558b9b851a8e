/*
 * Mounts the question card and checks that an answer is emitted once, that the card stays for a
 * while after the tap and then empties, and that without a question nothing is drawn.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { mount } from "../../../kit/mount.ts";
import { events } from "../../../shared/eventBus.ts";
import { Classifier } from "../Classifier.tsx";

const question = { title: "A newsletter?", yes: "Yes", no: "No" };

beforeEach(() => {
  globalThis.ThreadSettings = {
    darkTheme: true,
    smartDarken: false,
    device: "phone",
    longTapTimeout: 500,
    isZqbbleSelectionDisabled: false,
    hasPhishingMessage: false,
  };
});

it.each([
  ["yes", ".btn_accept"],
  ["no", ".btn_deny"],
])("answers %s once, and leaves by and by", async (answer, button) => {
  const onAnswer = vi.fn();
  events.on("classifierOnClick", onAnswer);
  const { container } = mount(<Classifier mid="m" classifier={question} />);
  expect(container.textContent).toBe("A newsletter?YesNo");
  expect(container.querySelector(".classifier.dark")).not.toBeNull();
  const tapped = container.querySelector<HTMLElement>(button);
  tapped?.click();
  // Gives React a frame to draw the first tap, so the second one meets a card that is already
  // leaving.
  await new Promise(requestAnimationFrame);
  tapped?.click();
  expect(onAnswer.mock.calls).toEqual([[answer, "m"]]);
  // Right after the taps the text must still be there; the card goes when its animation ends.
  expect(container.textContent).not.toBe("");
  await expect.poll(() => container.innerHTML).toBe("");
  events.off("classifierOnClick", onAnswer);
});

it("asks nothing without a question", () => {
  expect(mount(<Classifier mid="m" />).container.innerHTML).toBe("");
});
