/*
 * Plays series of touches to an element that uses `useDrag` and compares what its listener hears:
 * the phase, then movement, delta and velocity along y.
 */
import { createPortal } from "react-dom";
import { expect, test } from "vitest";
import { mount } from "../mount.ts";
import { type Finger, sendTouch } from "./touch.ts";
import { useDrag } from "./useDrag.ts";

type Step = [type: "start" | "move" | "end" | "cancel", time: number, ...Finger[]];

function Observed({ hear }: { hear: (row: unknown[]) => void }) {
  // The state is one record that later events change in place, so its numbers are copied out
  // during the call.
  const { dragProps } = useDrag(({ first, last, movement, delta, velocity }) =>
    hear([first ? "first" : last ? "last" : "", movement.y, delta.y, velocity.y]),
  );
  return (
    <div {...dragProps}>
      <b>inside</b>
      {createPortal(<i>outside</i>, document.body)}
    </div>
  );
}

// Velocity belongs to the latest move alone: 10 / 20 = 0.5, then -4 / 10 = -0.4, which the
// touchend keeps. In no time, 0 / 0 becomes 0 but 3 / 0 stays infinite.
test.each<[string, Step[], unknown[]]>([
  [
    "a finger that moves twice",
    [
      ["start", 0, [7, 5, 5]],
      ["move", 20, [7, 5, 15]],
      ["move", 30, [7, 5, 11]],
      ["end", 900, [7, 5, 11]],
    ],
    [
      ["first", 0, 0, 0],
      ["", 10, 10, 0.5],
      ["", 6, -4, -0.4],
      ["last", 6, -4, -0.4],
    ],
  ],
  [
    "a finger beside another",
    [
      ["start", 0, [1, 0, 0]],
      ["start", 5, [2, 0, 90]],
      ["move", 10, [2, 0, 50], [1, 0, 2]],
      ["end", 15, [2, 0, 50]],
      ["cancel", 20, [1, 0, 2]],
    ],
    [
      ["first", 0, 0, 0],
      ["", 2, 2, 0.2],
      ["last", 2, 2, 0.2],
    ],
  ],
  [
    "no two fingers at once",
    [
      ["start", 0, [1, 0, 0], [2, 0, 9]],
      ["move", 10, [1, 0, 20]],
    ],
    [],
  ],
  [
    "a move in no time",
    [
      ["start", 0, [1, 0, 0]],
      ["move", 0, [1, 0, 0]],
      ["move", 0, [1, 0, 3]],
    ],
    [
      ["first", 0, 0, 0],
      ["", 0, 0, 0],
      ["", 3, 3, Number.POSITIVE_INFINITY],
    ],
  ],
])("follows %s", (_, steps, expected) => {
  const heard: unknown[] = [];
  const { container } = mount(<Observed hear={(row) => heard.push(row)} />);
  for (const [type, time, ...fingers] of steps) {
    // React also hands the portal's events to the `div`. If the handler did not drop them, each
    // move would be heard twice.
    for (const target of [
      ...container.getElementsByTagName("b"),
      ...document.querySelectorAll("body > i"),
    ]) {
      sendTouch(`touch${type}`, target, time, ...fingers);
    }
  }
  expect(heard).toEqual(expected);
});
