/*
 * Drives the popup in a real browser, from its bare markup to placement, closing and placing anew.
 * An anchor of 100 by 20 at 150, 150 and content of 60 by 40 are the usual geometry, so the
 * expected corners can be worked out by hand. Placement needs frames to settle, which is why
 * `corner` waits before it measures.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { compose } from "../core/modifiers.tsx";
import { mount } from "../mount.ts";
import { applyMaxHeight } from "../Popper/steps/applyMaxHeight.ts";
import { applyMinWidth } from "../Popper/steps/applyMinWidth.ts";
import { useVirtualElementRef } from "../Popper/useVirtualElementRef.ts";
import type { PopupProps } from "../types.ts";
import { Popup as BarePopup, withTargetAnchor } from "./index.ts";

/**
 * `BarePopup` places nothing; this one gains placement through `target="anchor"`.
 */
const Popup = compose(withTargetAnchor)(BarePopup);
const popup = () => document.querySelector<HTMLElement>(".Popup2");

test("a popup is in the page from its first show on", () => {
  const { draw } = mount(<BarePopup>text</BarePopup>);
  expect(popup()).toBeNull();
  draw(<BarePopup visible>text</BarePopup>);
  expect(popup()?.className).toBe("Popup2 Popup2_visible");
  draw(<BarePopup>text</BarePopup>);
  expect(popup()?.className).toBe("Popup2");
});

test.each<[string, PopupProps, string]>([
  ["no tail", {}, "text"],
  ["a tail", { hasTail: true, tailSize: 8 }, "text[8px]"],
  [
    "a tail drawn by the owner",
    { unstable_onRenderTail: (tail) => <b>{tail}</b> },
    "text<b>[]</b>",
  ],
  [
    "addons and a function",
    { addonBefore: "(", addonAfter: ")", children: () => "made" },
    "(made)",
  ],
])("shows its content and %s", (_, props, expected) => {
  mount(
    <BarePopup visible {...props}>
      {props.children ?? "text"}
    </BarePopup>,
  );
  const tail = popup()?.querySelector<HTMLElement>(".Popup2-Tail");
  // The tail gives way to its width in brackets, so that the markup can be compared without the
  // drawing: `[8px]` for `tailSize` 8, `[]` where no size was given.
  tail?.replaceWith(`[${tail.style.width}]`);
  expect(popup()?.innerHTML).toBe(expected);
});

const nextFrame = () => new Promise(requestAnimationFrame);

/** The popup's top left corner, after the library's second look. */
async function corner(): Promise<number[]> {
  await nextFrame();
  await nextFrame();
  const { left = 0, top = 0 } = popup()?.getBoundingClientRect() ?? {};
  return [left, top];
}

/** 100 by 20 pixels at 150, 150. */
function addAnchor(style: Partial<CSSStyleDeclaration> = {}, parent: Element = document.body) {
  const anchor = document.createElement("div");
  const place = {
    position: "absolute",
    top: "150px",
    left: "150px",
    width: "100px",
    height: "20px",
  };
  Object.assign(anchor.style, place, style);
  parent.append(anchor);
  // The anchor is not part of what `mount` draws, so it needs its own removal.
  onTestFinished(() => anchor.remove());
  return { current: anchor };
}

const content = <div style={{ width: 60, height: 40 }} />;
const anchored = (props: PopupProps) => (
  <Popup visible target="anchor" {...props}>
    {props.children ?? content}
  </Popup>
);

// For `top`, x is 150 + 50 - 30 = 170 and y is 150 - 40 - 4 = 106, where 4 is the default
// distance. A tail 24 wide replaces the 4 by 12, hence 98. With 120 pixels to keep free, 106 is
// too high up, so `bottom` wins with 150 + 20 + 4 = 174; a lone `top` stays.
test.each<[string, PopupProps, number[]]>([
  ["above", { direction: "top" }, [170, 106]],
  ["above, a tail between", { direction: "top", hasTail: true }, [170, 98]],
  ["to the right", { direction: "right-start" }, [254, 150]],
  ["below, moved", { direction: "bottom-end", mainOffset: 10, secondaryOffset: 3 }, [193, 180]],
  ["to the left, close", { direction: "left", mainOffset: 0 }, [90, 140]],
  [
    "on the first side with room",
    { direction: ["top", "bottom"], viewportOffset: 120 },
    [170, 174],
  ],
  ["where it was told, without a fallback", { direction: "top", viewportOffset: 120 }, [170, 106]],
])("stands %s", async (_, props, expected) => {
  mount(anchored({ ...props, anchor: addAnchor() }));
  expect(await corner()).toEqual(expected);
  expect(popup()?.style.position).toBe("absolute");
});

// `scale(0.5)` counts with its full size, hence 174. `scale(0)` leaves a point at 200, 160 and
// gives 160 + 4. A quarter turn makes a box 100 high that ends at 210, hence 214; a half turn
// moves no edge.
test.each([
  ["scale(0.5)", [170, 174]],
  ["scale(0)", [170, 164]],
  ["rotate(90deg)", [170, 214]],
  ["rotate(180deg)", [170, 174]],
])("an anchor under %s keeps its popup", async (transform, expected) => {
  mount(anchored({ direction: "bottom", anchor: addAnchor({ transform }) }));
  expect(await corner()).toEqual(expected);
});

test("a popup hides while its anchor is scrolled away", async () => {
  const box = document.body.appendChild(document.createElement("div"));
  onTestFinished(() => box.remove());
  Object.assign(box.style, { position: "relative", height: "200px", overflow: "auto" });
  box.innerHTML = '<div style="height: 1000px"></div>';
  mount(anchored({ direction: "bottom", anchor: addAnchor({}, box) }));
  const visibility = () => getComputedStyle(popup() ?? box).visibility;
  await nextFrame();
  expect(visibility()).toBe("visible");
  // The anchor's lower edge is at 170 in the box, so 300 moves it wholly out.
  box.scrollTop = 300;
  await expect.poll(visibility).toBe("hidden");
  box.scrollTop = 0;
  await expect.poll(visibility).toBe("visible");
});

test("only a press outside of popup and anchor asks to close", async () => {
  const onClose = vi.fn();
  const anchor = addAnchor();
  mount(anchored({ direction: "bottom", anchor, onClose }));
  await nextFrame();
  await userEvent.click(anchor.current);
  await userEvent.click(popup() ?? anchor.current);
  expect(onClose).not.toHaveBeenCalled();
  await userEvent.click(document.body, { position: { x: 1, y: 1 } });
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("new content is placed anew, the same content is not", async () => {
  const effect = vi.fn();
  const anchor = addAnchor();
  const step = { name: "probe", enabled: true, phase: "main", fn() {}, effect } as const;
  // Each call builds new objects with equal content; `fn` and `effect` stay the same functions,
  // since functions are equal only by identity.
  const props = (height: number): PopupProps => ({
    anchor,
    direction: "top",
    hasTail: true,
    modifiers: [{ ...step, fn: step.fn }],
    children: <div style={{ width: 60, height }} />,
  });
  const { draw } = mount(anchored(props(40)));
  await corner();
  // `setOptions` runs the effects of the modifiers again, so a further call shows a new placement.
  // The count so far is the base, as the tail's arrival changes the options too.
  const starts = effect.mock.calls.length;
  draw(anchored(props(40)));
  expect(effect).toHaveBeenCalledTimes(starts);
  draw(anchored(props(60)));
  expect(effect).toHaveBeenCalledTimes(starts + 1);
  // 150 - 60 - 12 = 78, with the tail's push.
  expect(await corner()).toEqual([170, 78]);
});

test("a popup can be bound to its anchor's width and to the room", async () => {
  mount(
    anchored({
      direction: "bottom",
      anchor: addAnchor(),
      modifiers: [applyMinWidth, applyMaxHeight],
      children: <div style={{ height: 5000 }} />,
    }),
  );
  await corner();
  const { minWidth, maxHeight } = popup()?.style ?? {};
  // The popup starts at 174, and 16 pixels stay free below by default.
  expect([minWidth, maxHeight]).toEqual(["100px", `${window.innerHeight - 174 - 16}px`]);
});

function AtPoint({ left }: { left: number }) {
  return anchored({
    direction: "bottom",
    anchor: useVirtualElementRef({ rect: { top: 100, left } }),
  });
}

test("a popup can stand at a point", async () => {
  mount(<AtPoint left={50} />);
  // A point has no size: 50 - 30 = 20, and 100 + 4 = 104.
  expect(await corner()).toEqual([20, 104]);
});
