import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { cdp, page } from "vitest/browser";
import type { Point } from "./geometry.ts";
import { optimizeFit } from "./optimizeFit.ts";
import { ZoomSwipe, type ZoomSwipeOptions } from "./ZoomSwipe.ts";

const CARD = 360;
const engines: ZoomSwipe[] = [];

beforeEach(() => page.viewport(CARD, 700));
afterEach(() => {
  for (const engine of engines.splice(0)) {
    engine.cleanup();
  }
  document.body.innerHTML = "";
});

/** A body in its card, with more page below, fitted as both renderers do it. */
function showFitted(markup: string, options: Partial<ZoomSwipeOptions> = {}) {
  document.body.style.margin = "0";
  document.body.innerHTML = `<div style="position: relative"><div style="min-width: 100%">${markup}</div></div>
    <div style="height: 2000px"></div>`;
  const container = document.body.firstElementChild;
  const zoomable = container?.firstElementChild;
  if (!(container instanceof HTMLElement && zoomable instanceof HTMLElement)) {
    throw new Error("no body");
  }
  const engine = new ZoomSwipe({
    container,
    zoomable,
    fitWidth: true,
    centerToContainer: true,
    measureContent: () => optimizeFit(zoomable, container.offsetWidth),
    ...options,
  });
  engines.push(engine);
  return { engine, container, zoomable };
}

/** A letter laid out for a wide window, with a mark whose place on the screen can be followed. */
const WIDE = `<div style="width: 600px; height: 400px">
  <i id="mark" style="position: absolute; left: 450px; top: 300px; width: 2px; height: 2px"></i>
</div>`;

function placeOf(selector: string): Point {
  const { left, top } = document.querySelector(selector)?.getBoundingClientRect() ?? {
    left: 0,
    top: 0,
  };
  return { x: left, y: top };
}

const apart = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

interface DevTools {
  send(method: string, params: object): Promise<unknown>;
}

/** The test page may be drawn smaller than it believes to be. */
async function touch(type: "touchStart" | "touchMove" | "touchEnd", ...points: Point[]) {
  const frame = window.frameElement?.getBoundingClientRect() ?? new DOMRect(0, 0, innerWidth);
  const scale = frame.width / innerWidth;
  await (cdp() as unknown as DevTools).send("Input.dispatchTouchEvent", {
    type,
    touchPoints: points.map(({ x, y }, id) => ({
      x: frame.left + x * scale,
      y: frame.top + y * scale,
      id,
    })),
  });
}

async function doubleTap(point: Point) {
  for (let tap = 0; tap < 2; tap++) {
    await touch("touchStart", point);
    await touch("touchEnd");
  }
}

async function glide(...paths: [from: Point, to: Point][]) {
  await glideIn(10, ...paths);
}

async function glideIn(steps: number, ...paths: [from: Point, to: Point][]) {
  const at = (part: number) =>
    paths.map(([from, to]) => ({
      x: from.x + (to.x - from.x) * part,
      y: from.y + (to.y - from.y) * part,
    }));
  await touch("touchStart", ...at(0));
  for (let step = 1; step <= steps; step++) {
    await touch("touchMove", ...at(step / steps));
  }
}

const settled = () => new Promise((resolve) => setTimeout(resolve, 400));

test("a narrow letter keeps its layout and lets the page scroll", async () => {
  const { engine, container } = showFitted("<p>Hello</p>");
  expect(engine.zoom).toBeCloseTo(CARD / (CARD + 1));
  expect(container.offsetWidth).toBe(CARD);
  expect(container.style.overflow).toBe("hidden");

  await glide([
    { x: 100, y: 40 },
    { x: 100, y: -260 },
  ]);
  await touch("touchEnd");
  await settled();
  expect(scrollY).toBeGreaterThan(100);
});

test("a wide letter is fitted; double taps enlarge what lies under the finger, and fit again", async () => {
  const { engine, container } = showFitted(WIDE);
  const fitted = CARD / 601;
  expect(engine.zoom).toBeCloseTo(fitted);
  expect(container.offsetHeight).toBe(Math.ceil(401 * fitted));

  const tapped = placeOf("#mark");
  await doubleTap(tapped);
  await settled();
  expect(engine.zoom).toBeCloseTo(1.8 * fitted);
  expect(container.style.overflow).toBe("scroll");
  expect(apart(placeOf("#mark"), tapped)).toBeLessThan(2);

  const { scrollLeft } = container;
  await glide([
    { x: 100, y: 100 },
    { x: 200, y: 100 },
  ]);
  await touch("touchEnd");
  await settled();
  expect(container.scrollLeft).toBeLessThan(scrollLeft);

  await doubleTap({ x: 100, y: 100 });
  await settled();
  expect(engine.zoom).toBeCloseTo(fitted);
  expect([container.scrollLeft, container.scrollTop]).toEqual([0, 0]);
  expect(container.style.overflow).toBe("hidden");
});

test("wide right-to-left text is fitted too, though it sticks out to the left", () => {
  const { engine } = showFitted(
    `<div dir="rtl"><div style="width: 600px">سطر<i id="mark" style="float: left">x</i></div></div>`,
  );
  expect(engine.zoom).toBeCloseTo(CARD / 601);
  expect(placeOf("#mark").x).toBeCloseTo(0);
});

test("a line that is cut, whichever way it runs, makes no mail smaller", () => {
  const cut = "width: 50px; overflow: hidden; white-space: nowrap";
  const { engine } = showFitted(`<p dir="auto" style="${cut}">${"سطر ".repeat(200)}</p>`);
  expect(engine.zoom).toBeCloseTo(CARD / (CARD + 1));
});

test("a mail of any width can be enlarged until it is readable", () => {
  const { engine } = showFitted('<div style="width: 3599px">Text</div>');
  expect(engine.zoom).toBeCloseTo(0.1);
  engine.setZoom(5);
  expect(engine.zoom).toBe(1);
});

test("a pinch goes beyond its bounds only while the fingers are down", async () => {
  const { engine, container } = showFitted(WIDE);
  const { defZoom } = engine;
  const middle = { x: 180, y: 120 };
  const spread = (half: number): [Point, Point] => [
    { x: middle.x - half, y: middle.y },
    { x: middle.x + half, y: middle.y },
  ];
  const pinch = (from: number, to: number) => {
    const [starts, ends] = [spread(from), spread(to)];
    return glide([starts[0], ends[0]], [starts[1], ends[1]]);
  };

  await pinch(20, 170);
  expect(engine.zoom).toBeCloseTo(5 * defZoom);
  const { x, y } = placeOf("#mark");
  await touch("touchEnd", spread(170)[0]);
  expect(engine.zoom).toBeCloseTo(5 * defZoom);
  await touch("touchEnd");
  await settled();
  expect(engine.zoom).toBeCloseTo(3 * defZoom);
  const shrunk = { x: middle.x + (x - middle.x) * 0.6, y: middle.y + (y - middle.y) * 0.6 };
  expect(apart(placeOf("#mark"), shrunk)).toBeLessThan(2);
  expect(container.style.overflow).toBe("scroll");

  await pinch(170, 20);
  expect(engine.zoom).toBeCloseTo(0.8 * defZoom);
  expect(placeOf("#mark").x).toBeGreaterThan(0.2 * CARD * 0.5 - 2);
  await touch("touchEnd");
  await settled();
  expect(engine.zoom).toBeCloseTo(defZoom);
  expect(container.style.overflow).toBe("hidden");
  expect(scrollY).toBe(0);
});

test("a card of another width is fitted again, one that kept its width is not", async () => {
  const { engine, container, zoomable } = showFitted(WIDE);
  engine.setZoom(2);
  engine.onResize();
  expect(engine.zoom).toBe(3 * engine.defZoom);

  // As a letter does that is as high as the screen.
  zoomable.insertAdjacentHTML("beforeend", '<div style="height: 300px"></div>');
  engine.onResize();
  expect(engine.zoom).toBe(3 * engine.defZoom);
  expect(container.offsetHeight).toBe(Math.ceil(701 * engine.defZoom));

  document.body.style.width = "300px";
  engine.onResize();
  expect(engine.zoom).toBeCloseTo(300 / 601);
  // The screen turns on while the page is still laid out for the old width.
  document.body.style.width = "500px";
  await vi.waitFor(() => expect(engine.zoom).toBeCloseTo(500 / 601));
  document.body.style.width = "";
});

test("a fit keeps the reader's place at the end of the page", () => {
  const { engine } = showFitted('<div style="width: 600px; height: 3000px"></div>');
  document.body.lastElementChild?.remove();
  scrollTo(0, document.documentElement.scrollHeight);
  const { scrollY } = window;
  expect(scrollY).toBeGreaterThan(1000);
  engine.init();
  expect(window.scrollY).toBe(scrollY);
});

const LINES = Array.from({ length: 200 }, (_, line) => `<div id="${line}">Line</div>`).join("");
const lineRead = () => Number(document.elementFromPoint(innerWidth / 4, innerHeight / 3)?.id);

test("the line under the finger stays there when a long mail gets small again", async () => {
  const { engine, container } = showFitted(`<div style="width: 600px">${LINES}</div>`);
  const finger = { x: innerWidth / 4, y: innerHeight / 3 };
  await doubleTap(finger);
  await settled();
  container.scrollTop += 1000;
  const read = lineRead();
  await doubleTap(finger);
  await settled();
  expect(engine.zoom).toBe(engine.defZoom);
  expect(lineRead()).toBeCloseTo(read, -0.5);
});

test("a picture that comes late moves no reader of a wide mail", async () => {
  const { engine } = showFitted(`<div style="width: 600px"><img>${LINES}</div>`);
  scrollTo(0, 1000);
  const read = lineRead();
  const image = document.querySelector("img") ?? new Image();
  const svg = '<svg xmlns="http://www.w3.org/2000/svg" width="600" height="300"/>';
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  // The browser goes with the line before the fit.
  await vi.waitFor(() => expect(scrollY).toBeGreaterThan(1100));
  engine.init();
  expect(lineRead()).toBeCloseTo(read, -0.5);
});

test("whoever opens a wide quote or turns the screen still sees the same line", async () => {
  const { engine } = showFitted(`<div id="quote">Quote</div>${LINES}`);
  scrollTo(0, 1000);
  await touch("touchStart", { x: innerWidth / 4, y: innerHeight / 3 });
  await touch("touchEnd");
  const read = lineRead();
  expect(read).toBeGreaterThan(50);
  document.getElementById("quote")?.style.setProperty("width", "900px");
  engine.init();
  expect(engine.zoom).toBeCloseTo(CARD / 901);
  expect(lineRead()).toBeCloseTo(read, -0.5);

  document.body.style.width = "200px";
  engine.onResize();
  await vi.waitFor(() => expect(lineRead()).toBeCloseTo(read, -0.5));
  document.body.style.width = "";
});

test("a fit in the middle of an animated zoom is not undone by the animation", async () => {
  const { engine, zoomable } = showFitted(WIDE);
  engine.setZoom(engine.doubleTapZoom, { animate: true });
  engine.init();
  await settled();
  expect(zoomable.getBoundingClientRect().width).toBeCloseTo(CARD, -0.5);
  engine.setZoom(engine.doubleTapZoom, { animate: true });
  engine.cleanup();
  const { transform } = zoomable.style;
  await settled();
  expect(zoomable.style.transform).toBe(transform);
});

test("a host hears of drags and swipes that start at a fully scrolled edge", async () => {
  const peek = vi.fn();
  const swipe = vi.fn();
  showFitted("<p>Hello</p><br><br><br>", { peek, swipe, canSwipeLeft: true });
  const [left, right] = [
    { x: 60, y: 30 },
    { x: 260, y: 30 },
  ];
  await glideIn(2, [right, left]);
  expect(peek.mock.lastCall?.[0]).toBeCloseTo(-200, -0.5);
  await touch("touchEnd");
  expect(peek).toHaveBeenLastCalledWith(0);
  await glideIn(2, [left, right]);
  await touch("touchEnd");
  expect(swipe.mock.calls).toEqual([["left"]]);
});

test("pictures give way to the card, and take their own size back when it grows", () => {
  const image = new Image(800, 600);
  const body = document.body.appendChild(document.createElement("div"));
  body.append(image);
  body.style.lineHeight = "0";
  expect(optimizeFit(body, 360)).toEqual({ w: 361, h: 271 });
  expect([image.style.maxWidth, image.style.maxHeight]).toEqual(["360px", "270px"]);

  document.body.style.width = "900px";
  expect(optimizeFit(body, 900)).toEqual({ w: 901, h: 601 });
  document.body.style.width = "";

  const table = document.createElement("div");
  Object.assign(table.style, { width: "500px", height: "1px" });
  body.append(table);
  expect(optimizeFit(body, 360).w).toBe(501);
  expect(image.offsetWidth).toBe(500);
});
