import type { ReactElement } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { beforeAll, beforeEach, expect, it } from "vitest";
import { cdp, page, userEvent } from "vitest/browser";
import { forgetPress } from "../../shared/lastPress.ts";
import { Button } from "./Button.tsx";
import { Clickable } from "./Clickable.tsx";
import { Tappable } from "./Tappable.tsx";

// A taller page would be shown smaller, and a touch would land elsewhere.
beforeAll(() => page.viewport(390, 700));
// Each test has new elements on the spot that the one before has tapped.
beforeEach(forgetPress);

function draw(content: ReactElement): { unmount(): void } {
  const app = document.createElement("div");
  document.body.replaceChildren(app);
  const root = createRoot(app);
  flushSync(() => root.render(content));
  return root;
}

function find(selector: string): HTMLElement {
  const element = document.querySelector<HTMLElement>(selector);
  if (!element) {
    throw new Error(`No ${selector}`);
  }
  return element;
}

type Move = [x: number, y: number];

/** A finger comes down in the middle of the element, moves by each of the distances and goes. */
function touch(selector: string, ...moves: Move[]): Promise<void> {
  const { left, top, width, height } = find(selector).getBoundingClientRect();
  return touchAt({ x: left + width / 2, y: top + height / 2 }, ...moves);
}

async function touchAt(point: { x: number; y: number }, ...moves: Move[]): Promise<void> {
  const frame = window.frameElement?.getBoundingClientRect();
  const from = { x: point.x + (frame?.left ?? 0), y: point.y + (frame?.top ?? 0) };
  const send = (type: "touchStart" | "touchMove" | "touchEnd", ...points: Move[]) =>
    cdp().send("Input.dispatchTouchEvent", {
      type,
      touchPoints: points.map(([x, y]) => ({ x: from.x + x, y: from.y + y })),
    });
  await send("touchStart", [0, 0]);
  for (const move of moves) {
    await send("touchMove", move);
  }
  await send("touchEnd");
}

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));
const box = { display: "block", width: 300, height: 300, background: "silver" };

const touches: { name: string; moveThreshold?: number; moves: Move[]; taps: number }[] = [
  { name: "still", moves: [], taps: 1 },
  { name: "100 px on both axes", moves: [[100, -100]], taps: 1 },
  { name: "101 px on one axis", moves: [[0, 101]], taps: 0 },
  {
    name: "away and back",
    moves: [
      [101, 0],
      [0, 0],
    ],
    taps: 0,
  },
  { name: "still, without tolerance", moveThreshold: 0, moves: [], taps: 1 },
  { name: "less than 1 px, without tolerance", moveThreshold: 0, moves: [[0.7, 0.7]], taps: 1 },
  { name: "1 px, without tolerance", moveThreshold: 0, moves: [[1, 0]], taps: 0 },
];

it.each(touches)(
  "gives $taps taps for a touch that moves: $name",
  async ({ taps, moves, ...options }) => {
    let count = 0;
    // The page must not scroll: that would end the touch by itself.
    draw(<Tappable {...options} style={{ ...box, touchAction: "none" }} onTap={() => count++} />);
    await touch("span", ...moves);
    await wait(50);
    expect(count).toBe(taps);
  },
);

it("takes no tap when something around it scrolled", async () => {
  let count = 0;
  draw(
    <div id="scroller" style={{ height: 100, overflow: "auto" }}>
      <Tappable style={box} onTap={() => count++} />
    </div>,
  );
  find("span").addEventListener("touchstart", () => find("#scroller").scrollTo(0, 30));
  await touch("span");
  expect(count).toBe(0);
});

it("takes no tap from the finger that stops a moving list", async () => {
  let count = 0;
  draw(
    <div id="scroller" style={{ height: 100, overflow: "auto" }}>
      <Tappable style={{ ...box, height: 20_000 }} onTap={() => count++} />
    </div>,
  );
  const scroller = find("#scroller");
  const motion = setInterval(() => scroller.scrollBy(0, 1), 10);
  scroller.addEventListener("touchstart", () => clearInterval(motion), { capture: true });
  await wait(50);
  const finger = { x: scroller.offsetLeft + 50, y: scroller.offsetTop + 50 };
  await touchAt(finger);
  expect(count).toBe(0);
  await wait(200);
  await touchAt(finger);
  expect(count).toBe(1);
});

it("taps nothing that has come under the finger meanwhile", async () => {
  const seen: string[] = [];
  const show = (row: string) =>
    draw(<Tappable id={row} style={box} onTap={() => seen.push(row)} />);
  show("first");
  find("#first").addEventListener("touchstart", () => show("second"));
  await touch("#first");
  await wait(400);
  expect(seen).toEqual([]);
  await touch("#second");
  expect(seen).toEqual(["second"]);
});

it("leaves no click behind that would hit what the tap has uncovered", async () => {
  const seen: string[] = [];
  const cover = { ...box, position: "absolute", top: 0, left: 0 } as const;
  draw(
    <div>
      <button type="button" style={box} onClick={() => seen.push("below")}>
        Below
      </button>
      <Tappable
        style={cover}
        onTap={(event) => {
          seen.push(event.type);
          find("span").remove();
        }}
      />
    </div>,
  );
  await touch("span");
  await wait(400);
  expect(seen).toEqual(["touchend"]);
});

it("taps once where the click is still needed", async () => {
  const seen: string[] = [];
  draw(
    <Clickable component="a" href="#there" style={box} onTap={(event) => seen.push(event.type)} />,
  );
  await touch("a");
  await wait(400);
  expect(seen).toEqual(["touchend"]);
  expect(location.hash).toBe("#there");
});

it("hears mouse and keyboard", async () => {
  const seen: string[] = [];
  draw(
    <Tappable style={box} onTap={() => seen.push("outer")}>
      <Tappable component="button" stopPropagation onTap={() => seen.push("inner")}>
        Inner
      </Tappable>
    </Tappable>,
  );
  // Sooner after a touch, a click elsewhere would pass for the touch's own.
  await wait(1000);
  await userEvent.click(find("span"));
  await userEvent.click(find("button"));
  expect(seen.splice(0)).toEqual(["outer", "inner"]);

  for (const selector of ["span", "button"]) {
    find(selector).focus();
    await userEvent.keyboard("{Enter}");
    await userEvent.keyboard(" ");
  }
  expect(seen).toEqual(["outer", "outer", "inner", "inner"]);
});

it("tells a press from a tap", async () => {
  const seen: string[] = [];
  draw(
    <Tappable
      style={box}
      pressDelay={0}
      onPress={() => seen.push("press")}
      onTap={() => seen.push("tap")}
    />,
  );
  await touch("span");
  await wait(50);
  expect(seen).toEqual(["press"]);
});

it("keeps claimed touches and clicks from everybody else", async () => {
  const seen: string[] = [];
  draw(
    <div id="card">
      <Tappable style={box} preventDefault stopPropagation onTap={() => seen.push("tap")} />
    </div>,
  );
  for (const name of ["touchstart", "touchend", "mousedown", "mouseup", "click"]) {
    find("#card").addEventListener(name, () => seen.push(name));
  }
  await touch("span");
  await userEvent.click(find("span"));
  expect(seen).toEqual(["tap"]);
});

it("does nothing while it is disabled", async () => {
  const seen: string[] = [];
  draw(<Tappable disabled style={box} onTap={() => seen.push("tap")} />);
  find("span").click();
  await touch("span");
  expect(seen).toEqual([]);
});

it("draws a loading button that still clicks, at its full size", async () => {
  let count = 0;
  draw(
    <Button className="mine" primary loading onClick={() => count++}>
      Send it now
    </Button>,
  );
  const button = find("button.button.mine.primary.button_loading");
  const content = getComputedStyle(find(".button-content"));
  expect(content.visibility).toBe("hidden");
  expect(button.offsetWidth).toBeGreaterThan(find(".button-content").offsetWidth);
  await touch("button");
  expect(count).toBe(1);
});

it("hands over its element and takes it back", () => {
  const seen: (string | undefined)[] = [];
  const { unmount } = draw(
    <Clickable default elementRef={(element) => void seen.push(element?.tagName)} />,
  );
  unmount();
  expect(seen).toEqual(["DIV", undefined]);
});

it("refuses two handlers", () => {
  const two = <Clickable onClick={() => {}} onTap={() => {}} />;
  expect(() => draw(two)).toThrow("Clickable - conflicting onTap / onClick props");
});
