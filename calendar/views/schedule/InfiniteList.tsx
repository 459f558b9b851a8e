import { type Key, type ReactNode, type Ref, useEffect, useImperativeHandle } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { LoadingBar } from "../../common/controls/LoadingBar.tsx";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import styles from "./InfiniteList.module.css";
import { getContentHeight, getLastPosition, getShownRange } from "./itemPlaces.ts";
import { listen } from "./listen.ts";
import { useRest } from "./useRest.ts";
import { useSteadyPlaces } from "./useSteadyPlaces.ts";

export interface InfiniteListHandle {
  /** Puts the item at the top of the view; the first one when there is none of this index. */
  scrollToIndex(index: number): void;
}

export interface InfiniteListProps<Item> {
  ref?: Ref<InfiniteListHandle>;
  items: readonly Item[];
  /** The same for the same item of another list. */
  getItemKey: (item: Item) => Key;
  /** In pixels; 0 for an item that isn't drawn. */
  getItemHeight: (item: Item) => number;
  renderItem: (item: Item) => ReactNode;
  /** What the list begins with. */
  initialIndex?: number;
  /** What counts as near an end, in heights of the view. */
  topThreshold?: number;
  bottomThreshold?: number;
  /** Above the first item, with the room that the item keeps above itself. */
  emptyListHeight: number;
  onTopReached?: (() => void) | undefined;
  onBottomReached?: (() => void) | undefined;
  /** The items don't fill the view. */
  onTopBottomReached?: (() => void) | undefined;
  isTopLoading?: boolean;
  isBottomLoading?: boolean;
  onShownItemsChange?: ((items: readonly Item[]) => void) | undefined;
  className?: string | undefined;
}

/** A list that grows at both ends, and in which nothing ever jumps. */
export function InfiniteList<Item>(props: InfiniteListProps<Item>) {
  const { items, getItemKey, getItemHeight, emptyListHeight, initialIndex = 7 } = props;
  const { topThreshold = 1.5, bottomThreshold = 3 } = props;
  const list = useSteadyPlaces({ items, getItemKey, getItemHeight, emptyListHeight, initialIndex });
  const { view, places } = list;

  const isFull = () => getContentHeight(places) > (view.current?.clientHeight ?? 0);

  const askForItems = () => {
    const { scrollTop = 0, clientHeight = 0 } = view.current ?? {};
    // Those that came last must be drawn first, or a long glide would ask for months.
    if (places.held === 0 && scrollTop <= clientHeight * topThreshold) {
      props.onTopReached?.();
    }
    if (scrollTop >= getContentHeight(places) - clientHeight * bottomThreshold) {
      props.onBottomReached?.();
    }
  };

  const handleScroll = () => {
    // A list with room to spare scrolls when it appears, though nobody asks for more.
    if (isFull()) {
      askForItems();
    }
    const { scrollTop = 0, clientHeight = 0 } = view.current ?? {};
    const [from, to] = getShownRange(places, scrollTop, clientHeight);
    list.setTop(from);
    props.onShownItemsChange?.(items.slice(from, to));
  };

  const latest = useLatest({ ...props, isFull, askForItems });
  useEffect(() => {
    if (!latest.current.isFull()) {
      latest.current.onTopBottomReached?.();
    }
    // Where nothing can be scrolled, a try to do so asks for more.
    return listen(view.current, ["wheel", "touchmove"], () => latest.current.askForItems());
  }, [latest, view]);

  useRest(view, list.drawHeld);
  useImperativeHandle(props.ref, () => ({ scrollToIndex: list.scrollToIndex }));

  return (
    <div className={styles.wrap}>
      <div ref={view} className={styles.container} onScroll={handleScroll}>
        <div
          className={classNames(styles.list, props.className)}
          style={{ minHeight: `calc(100% + ${getLastPosition(places)}px)` }}
        >
          {items.slice(places.held).map((item, place) => {
            const height = getItemHeight(item);
            return (
              height > 0 && (
                <div key={getItemKey(item)} className={styles.item} style={{ height }}>
                  {list.isNear(places.held + place) && props.renderItem(item)}
                </div>
              )
            );
          })}
        </div>
      </div>
      {props.isBottomLoading && (
        <div className={classNames(styles.loaderContainer, styles.bottom)}>
          <LoadingBar />
        </div>
      )}
      {props.isTopLoading && (
        <div className={classNames(styles.loaderContainer, styles.top)}>
          <LoadingBar />
        </div>
      )}
    </div>
  );
}
