import { debounce } from "es-toolkit";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { toDateText } from "../../core/dates/dates.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { parseQuery, toSearch } from "../../core/router/queryParams.ts";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import type { InfiniteListHandle } from "./InfiniteList.tsx";

interface Day {
  /** Its first moment. */
  readonly start: number;
}

interface TrackedList<Item extends Day> {
  items: readonly Item[];
  getItemHeight: (item: Item) => number;
  /** The calendar's shown date. */
  showDate: number;
  setShowDate: (date: number) => void;
  onShownItemsChange?: ((items: readonly Item[]) => void) | undefined;
}

const PAUSE = 200;

/** Makes the day at the top of a list the calendar's shown date, and scrolls to a date chosen elsewhere. */
export function useTopDateTracking<Item extends Day>(tracked: TrackedList<Item>) {
  const { items, showDate } = tracked;
  const list = useRef<InfiniteListHandle>(null);
  const latest = useLatest(tracked);
  /** What the list has brought about itself, or has followed. */
  const topDate = useRef(showDate);

  const [trackLater] = useState(() =>
    debounce((shown: readonly Item[]) => {
      const { getItemHeight, showDate: present, setShowDate } = latest.current;
      const date = shown.find((item) => getItemHeight(item) > 0)?.start;
      if (date !== undefined && date !== present) {
        topDate.current = date;
        setShowDate(date);
        const { pathname, search } = appHistory.location;
        const query = { ...parseQuery(search), show_date: toDateText(date) };
        // Whoever follows the address needn't load the days that are here.
        appHistory.replace({ pathname, search: toSearch(query), schedule: true });
      }
    }, PAUSE),
  );
  useEffect(() => trackLater.cancel, [trackLater]);

  useLayoutEffect(() => {
    if (showDate !== topDate.current) {
      topDate.current = showDate;
      trackLater.cancel();
      list.current?.scrollToIndex(items.findIndex(({ start }) => start === showDate));
    }
  });

  return {
    ref: list,
    onShownItemsChange(shown: readonly Item[]) {
      latest.current.onShownItemsChange?.(shown);
      trackLater(shown);
    },
  };
}
