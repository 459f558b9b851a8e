/*
 * Checks in a real browser how overlays mounted through useOverlay share the one OverlayManager.
 * Two buttons stand for the places outside and inside an overlay. Escape comes from simulated
 * typing, while most mouse cases dispatch press, release and click separately, so that each can
 * hit another element.
 */
import { afterEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../mount.ts";
import type { CloseStrategy } from "../types.ts";
import { OverlayManager } from "./OverlayManager.ts";
import { useOverlay } from "./useOverlay.ts";

const manager = OverlayManager.getInstance();
const { body } = document;
const outside = body.appendChild(document.createElement("button"));
outside.textContent = "outside";
const inside = body.appendChild(document.createElement("button"));
// The nested element lets a press land on a descendant of the ref and not on the ref itself.
inside.innerHTML = "<b>inside</b>";
const refs = [{ current: inside }];

interface OverlayProps {
  visible?: boolean;
  onClose?: () => void;
  strategy?: CloseStrategy;
}

function Overlay({ visible = true, onClose, strategy }: OverlayProps) {
  useOverlay({ visible, onClose, essentialRefs: refs, unsafe_strategy: strategy });
  return null;
}

// The manager is shared by all tests, so each has to end with draw(null); an overlay left behind
// would be on top in the next one.
afterEach(() => expect(manager.count).toBe(0));

test("Escape closes the top overlay, whichever was there before", async () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const both = (isSecondVisible: boolean) => [
    <Overlay key="1" onClose={first} strategy="pressup" />,
    <Overlay key="2" onClose={second} visible={isSecondVisible} />,
  ];
  const { draw } = mount(both(true));
  await userEvent.keyboard("{Escape}");
  expect([first, second].map((onClose) => onClose.mock.calls.length)).toEqual([0, 1]);
  expect(second).toHaveBeenCalledWith(expect.any(KeyboardEvent), "esc");
  // Hiding the second overlay puts the first on top, though it was mounted all along.
  draw(both(false));
  // The x shows that other keys close nothing: one call is expected after two keys.
  await userEvent.keyboard("x{Escape}");
  expect(first).toHaveBeenCalledTimes(1);
  draw(null);
});

test("an overlay that cannot close keeps those below open", async () => {
  const onClose = vi.fn();
  const { draw } = mount([<Overlay key="1" onClose={onClose} />, <Overlay key="2" />]);
  await userEvent.keyboard("{Escape}");
  await userEvent.click(outside);
  expect(onClose).not.toHaveBeenCalled();
  draw(null);
});

/**
 * dispatchEvent returns true unless a handler prevents the default, so these helpers can be
 * chained with && in the table below.
 */
const press = (element: Element, button = 0) =>
  element.dispatchEvent(new MouseEvent("mousedown", { bubbles: true, button }));
const release = (element: Element) =>
  element.dispatchEvent(new MouseEvent("mouseup", { bubbles: true }));
const click = (element: Element, button = 0) =>
  element.dispatchEvent(new MouseEvent("click", { bubbles: true, button }));

// Each row gives a name, the strategy, the events to send and whether onClose is expected, once or
// not at all.
test.each<[string, CloseStrategy, () => void, boolean]>([
  ["a press outside", "pressdown", () => press(outside), true],
  ["a press of any button", "pressdown", () => press(outside, 2), true],
  ["a press inside", "pressdown", () => press(inside.children[0] ?? inside), false],
  ["a press alone", "pressup", () => press(outside), false],
  ["a whole click", "pressup", () => press(outside) && release(outside) && click(outside), true],
  ["a click of another button", "pressup", () => press(outside, 1) && click(outside, 1), false],
  ["a click that began inside", "pressup", () => press(inside) && click(outside), false],
  // The browser sends the click to what holds both places.
  ["a release inside", "pressup", () => press(body) && release(inside) && click(body), false],
  ["a click from the keyboard", "pressup", () => click(outside), false],
])("%s, closing by %s", (_, strategy, act, isClosed) => {
  const onClose = vi.fn();
  const { draw } = mount(<Overlay onClose={onClose} strategy={strategy} />);
  act();
  expect(onClose).toHaveBeenCalledTimes(isClosed ? 1 : 0);
  draw(null);
});

test("a click leaves alone what its press has opened", () => {
  const onClose = vi.fn();
  const { draw } = mount(null);
  // Nothing is open yet, so the manager does not listen and this press goes unrecorded. The click
  // then finds no matching press and leaves the new overlay open.
  press(outside);
  draw(<Overlay onClose={onClose} strategy="pressup" />);
  click(outside);
  expect(onClose).not.toHaveBeenCalled();
  draw(null);
});

test("the latest callback is called, the first strategy stays", () => {
  const [old, latest] = [vi.fn(), vi.fn()];
  const { draw } = mount(<Overlay onClose={old} />);
  draw(<Overlay onClose={latest} strategy="pressup" />);
  // A press without a click tells the strategies apart: had "pressup" replaced the first one,
  // neither callback would have run.
  press(outside);
  expect([old, latest].map((onClose) => onClose.mock.calls.length)).toEqual([0, 1]);
  draw(null);
});
