import { type Key, useLayoutEffect, useMemo, useReducer, useRef } from "react";
import { getItemPosition, getShownRange, getTops, type ItemPlaces } from "./itemPlaces.ts";

interface SteadyList<Item> {
  items: readonly Item[];
  getItemKey: (item: Item) => Key;
  getItemHeight: (item: Item) => number;
  initialIndex: number;
  /** Above the first item. */
  emptyListHeight: number;
}

/** Before they come into sight, items are drawn so many heights of the window away. */
const DRAWN_DISTANCE = 4;

/**
 * Where the items of a list stand, and which of them are drawn. Whatever changes above the item at
 * the top of the view, this item stays where it is.
 */
export function useSteadyPlaces<Item>(list: SteadyList<Item>) {
  const { items, getItemKey, getItemHeight, initialIndex, emptyListHeight } = list;
  const view = useRef<HTMLDivElement>(null);
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const getKeyAt = (index: number): Key | undefined => {
    const item = items[Math.max(index, 0)];
    return item === undefined ? undefined : getItemKey(item);
  };
  const findIndex = (key: Key | undefined) => items.findIndex((item) => getItemKey(item) === key);

  /** Of the first item that is drawn. */
  const firstKey = useRef(getKeyAt(0));
  /** Of the item at the top of the view. */
  const topKey = useRef(getKeyAt(initialIndex));
  /** The item that the next drawing puts there. */
  const target = useRef<number | null>(initialIndex);

  const held = Math.max(findIndex(firstKey.current), 0);
  const tops = useMemo(() => getTops(items, getItemHeight), [items, getItemHeight]);
  const places = useMemo(
    (): ItemPlaces => ({ tops, held, emptyListHeight }),
    [tops, held, emptyListHeight],
  );

  // Before the items change: when they get fewer, the browser scrolls by itself.
  const scrollTop = view.current?.scrollTop ?? 0;
  const drawn = useRef({ places, getKeyAt });

  useLayoutEffect(() => {
    const last = drawn.current;
    drawn.current = { places, getKeyAt };
    firstKey.current = getKeyAt(held);
    if (!view.current) {
      return;
    }
    if (target.current !== null) {
      jump(view.current, getItemPosition(places, target.current));
      target.current = null;
    } else if (last.places !== places) {
      const [top] = getShownRange(last.places, scrollTop, 0);
      const index = findIndex(last.getKeyAt(top));
      const shift = getItemPosition(places, index) - getItemPosition(last.places, top);
      if (index >= 0 && shift !== 0) {
        view.current.scrollTop = scrollTop + shift;
      }
    }
  });

  const top = Math.max(findIndex(topKey.current), 0);
  const reach = DRAWN_DISTANCE * window.innerHeight;

  return {
    view,
    places,
    isNear: (index: number) =>
      getItemPosition(places, index + 1) > getItemPosition(places, top) - reach &&
      getItemPosition(places, index) < getItemPosition(places, top + 1) + reach,
    /** Other items may be near then. */
    setTop(index: number) {
      const key = getKeyAt(index);
      if (key !== undefined && key !== topKey.current) {
        topKey.current = key;
        redraw();
      }
    },
    /** The items that came in above are drawn, too. */
    drawHeld() {
      if (held > 0) {
        firstKey.current = getKeyAt(0);
        redraw();
      }
    },
    scrollToIndex(index: number) {
      firstKey.current = getKeyAt(0);
      topKey.current = getKeyAt(index);
      target.current = index;
      redraw();
    },
  };
}

/** Also ends the gliding with which a phone would go on. */
function jump(view: HTMLElement, position: number): void {
  view.style.overflow = "hidden";
  view.scrollTop = position;
  view.style.overflow = "";
}
