/*
 * Checks in a real browser that InfiniteList keeps what is read in its place while items above
 * come, grow or go, and that it asks for items and draws them only when it should. `openList`
 * mounts a list in a box of fixed height and returns the means to change, scroll and measure it.
 * Places count from the view's top edge: 0 is right at the top, -30 is 30 pixels above it. All
 * tests share `draws`, which is emptied before each.
 */
import { createRef, memo } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { mount } from "../../../mail/kit/mount.ts";
import { InfiniteList, type InfiniteListHandle, type InfiniteListProps } from "./InfiniteList.tsx";

interface Item {
  id: number;
  height: number;
}

/**
 * Four rows of 100 pixels fill it.
 */
const VIEW = 400;
/**
 * Serves as the real padding and as `emptyListHeight`. The two must agree, or the places that the
 * list reckons would differ from those on the screen.
 */
const PADDING = 10;

/**
 * Both ends are included: from -6 to 20 there are 27 items, seven of them above item 1.
 */
const makeItems = (from: number, to: number): Item[] =>
  Array.from({ length: to - from + 1 }, (_, place) => ({ id: from + place, height: 100 }));

let draws: number[];

/**
 * Memoized, so an id gets into `draws` when its row is mounted, but not when only the list around
 * it is drawn again.
 */
const Row = memo(({ id }: { id: number }) => {
  draws.push(id);
  return <div data-row={id}>{id}</div>;
});

const getKey = ({ id }: Item) => id;
const getHeight = ({ height }: Item) => height;
const renderItem = ({ id }: Item) => <Row id={id} />;

type Given = Partial<InfiniteListProps<Item>> & { items: readonly Item[] };

function openList(given: Given) {
  const ref = createRef<InfiniteListHandle>();
  const toNode = (props: Given) => (
    <div style={{ height: VIEW }}>
      <style>{`.padded { padding: ${PADDING}px 0; }`}</style>
      <InfiniteList
        ref={ref}
        className="padded"
        getItemKey={getKey}
        getItemHeight={getHeight}
        renderItem={renderItem}
        emptyListHeight={PADDING}
        {...props}
      />
    </div>
  );
  const { container, draw } = mount(toNode(given));
  const view = container.querySelector<HTMLElement>("[class*=container]") ?? document.body;
  return {
    view,
    // Builds on the props given at first, not on those of the last change: a prop changed once
    // falls back unless it is given again.
    change: (props: Partial<Given>) => draw(toNode({ ...given, ...props })),
    scrollToIndex: (index: number) => ref.current?.scrollToIndex(index),
    /** Where the item stands in the view; nothing when it isn't drawn. */
    getPlace(id: number) {
      const row = container.querySelector(`[data-row="${id}"]`)?.getBoundingClientRect();
      return row && row.top - view.getBoundingClientRect().top;
    },
  };
}

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
/** Until the browser has told of the last scrolling. */
const frames = () => wait(50);

beforeEach(() => {
  draws = [];
});

test("what is read stays in its place while items come in above", async () => {
  const list = openList({ items: makeItems(1, 20), initialIndex: 10 });
  // Index 10 in a list that begins with id 1 is item 11.
  expect(list.getPlace(11)).toBe(0);
  list.view.scrollTop += 30;
  await frames();

  draws = [];
  list.change({ items: makeItems(-6, 20) });
  // The new items are held back at first, so item 0 has no place yet. Item 11 must stay at -30
  // both now and after they are drawn.
  expect([list.getPlace(11), list.getPlace(0)]).toEqual([-30, undefined]);
  await vi.waitFor(() => expect(list.getPlace(0)).toBeDefined());
  expect(list.getPlace(11)).toBe(-30);
  // Those that were there are not drawn again.
  expect(draws.filter((id) => id > 0)).toEqual([]);
});

test("nothing moves under a finger", async () => {
  const list = openList({ items: makeItems(1, 20), initialIndex: 10 });
  await frames();
  const touch = new Touch({ identifier: 1, target: list.view });
  list.view.dispatchEvent(new TouchEvent("touchstart", { touches: [touch] }));
  list.change({ items: makeItems(-6, 20) });
  // Long enough for held items to be drawn if no finger were down; the missing item 0 shows that
  // the touch holds them back until `touchend`.
  await wait(400);
  expect(list.getPlace(0)).toBeUndefined();
  list.view.dispatchEvent(new TouchEvent("touchend", { touches: [] }));
  await vi.waitFor(() => expect(list.getPlace(0)).toBeDefined());
  expect(list.getPlace(11)).toBe(0);
});

test("what is read stays in its place while items above it grow or go", async () => {
  const items = makeItems(1, 20);
  const list = openList({ items, initialIndex: 10 });
  list.view.scrollTop += 30;
  await frames();
  // Item 3 first grows from 100 to 250 pixels, then goes altogether, as a height of 0 isn't drawn.
  // Neither the 150 more nor the 250 less may move item 11.
  for (const height of [250, 0]) {
    list.change({ items: items.map((item) => (item.id === 3 ? { id: 3, height } : item)) });
    expect(list.getPlace(11)).toBe(-30);
  }
});

test("scrolls to an item while others wait to be drawn", async () => {
  const list = openList({ items: makeItems(1, 20), initialIndex: 3 });
  list.change({ items: makeItems(-6, 20) });
  // The index counts the held items too: ids begin with -6 now, so index 10 is item 4.
  list.scrollToIndex(10);
  await frames();
  expect(list.getPlace(4)).toBe(0);
  // Looks again later, since drawing the held items must not move item 4 either.
  await wait(400);
  expect(list.getPlace(4)).toBe(0);
});

test("even the last item can stand at the top", async () => {
  const shown = vi.fn();
  // Three rows make 300 pixels, less than the view, so item 3 can reach the top only because the
  // list keeps empty room below it.
  const list = openList({ items: makeItems(1, 3), initialIndex: 2, onShownItemsChange: shown });
  await frames();
  expect(list.getPlace(3)).toBe(0);
  expect(shown).toHaveBeenLastCalledWith([{ id: 3, height: 100 }]);
});

test("asks for more near the ends, and where nothing can be scrolled when one tries to", async () => {
  const asked: string[] = [];
  const onReach = {
    onTopReached: () => void asked.push("top"),
    onBottomReached: () => void asked.push("bottom"),
    onTopBottomReached: () => void asked.push("both"),
  };
  // Two rows make 200 pixels of 400, so the list asks for both ends at once when it is mounted.
  // Later only a try to scroll, here the wheel, makes it ask again, for each end by itself.
  const short = openList({ items: makeItems(1, 2), initialIndex: 0, ...onReach });
  await frames();
  expect(asked).toEqual(["both"]);
  short.view.dispatchEvent(new WheelEvent("wheel", { deltaY: 10 }));
  expect(asked).toEqual(["both", "top", "bottom"]);

  asked.length = 0;
  // Starts about 2000 pixels down, far from both thresholds, so nothing is asked for.
  const long = openList({ items: makeItems(1, 60), initialIndex: 20, ...onReach });
  await frames();
  expect(asked).toEqual([]);
  // 1.5 * 400 = 600 is exactly the default threshold at the top, which still counts as near.
  long.view.scrollTop = 1.5 * VIEW;
  await frames();
  expect(asked).toEqual(["top"]);
  asked.length = 0;
  // 10 + 6000 - 1200 = 4810, which leaves three heights of the view, the default threshold at the
  // bottom.
  long.view.scrollTop = PADDING + 6000 - 3 * VIEW;
  await frames();
  expect(asked).toEqual(["bottom"]);

  // Nor for more above while the last ones still wait to be drawn.
  asked.length = 0;
  long.change({ items: makeItems(-6, 60) });
  long.view.scrollTop = 0;
  await frames();
  expect(asked).toEqual([]);
});

test("draws only the items around the view", async () => {
  const list = openList({ items: makeItems(1, 500), initialIndex: 250 });
  // Drawing every row would give 500 entries.
  expect(draws.length).toBeLessThan(100);
  list.view.scrollTop = 0;
  await frames();
  // At scroll 0 the first row stands below the padding, hence 10 and not 0.
  expect(list.getPlace(1)).toBe(PADDING);
});
