import { throttle } from "es-toolkit";
import { type RefObject, useCallback, useEffect, useMemo, useRef } from "react";
import { useSelector, useStore } from "react-redux";
import { styleSize } from "../../common/styleVariables.ts";
import { isOffline } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { todoActions } from "../../core/todo/actions.ts";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import type { ListTab } from "./tabs.ts";

/** As near as this the end of the lists asks for more. */
const MARGIN = 150;
const SCROLL_INTERVAL = 100;
/** A new tab has come to rest by then. */
const TAB_DELAY = 300;
/** Then what couldn't be loaded is asked for again: the to-do page has no way to be opened anew. */
const RETRY_DELAY = 15_000;

interface Pages {
  /** Of the element in which the tab's lists scroll. */
  scroller: RefObject<HTMLDivElement | null>;
  /** For whatever may have brought the end of the lists into sight. */
  loadMore(): void;
}

/** Loads the to-dos: the first ones once for the page, the further ones while their end is in sight. */
export function usePages(tab: ListTab | undefined, withReminders: boolean | undefined): Pages {
  const { getState, dispatch } = useStore<CalendarState>();
  const nextKeys = useSelector(({ todo }: CalendarState) => todo.sidebar.nextKeys);
  const isError = useSelector(({ todo }: CalendarState) => todo.sidebar.isError);
  const offline = useSelector(isOffline);
  const scroller = useRef<HTMLDivElement>(null);
  const latestTab = useLatest(tab);

  const load = useCallback(() => {
    if (!getState().todo.sidebar.isRequested) {
      // The lists load more by themselves, once they are drawn.
      dispatch(todoActions.loadSidebarTodos({ withReminders }, () => {}));
    }
  }, [getState, dispatch, withReminders]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what couldn't be loaded comes with the network
  useEffect(() => {
    // Not while the panel slides in.
    const timer = window.setTimeout(load, styleSize("sidebarMenu_transitionDuration"));
    return () => window.clearTimeout(timer);
  }, [load, offline]);

  useEffect(() => {
    const timer = isError ? window.setTimeout(load, RETRY_DELAY) : undefined;
    return () => window.clearTimeout(timer);
  }, [load, isError]);

  const loadMore = useMemo(() => {
    const loadNextPage = () => {
      const { nextKeys, isLoadingMore } = getState().todo.sidebar;
      const { todosType } = latestTab.current ?? {};
      const nextKey = todosType && nextKeys[todosType];
      if (!scroller.current || !nextKey || isLoadingMore) {
        return;
      }
      const { scrollTop, clientHeight, scrollHeight } = scroller.current;
      if (scrollTop + clientHeight >= scrollHeight - MARGIN) {
        // Its answer changes the keys, or fails: neither asks again from here.
        dispatch(todoActions.loadMoreSidebarTodos({ todosType, nextKey, resolve() {} }));
      }
    };
    return throttle(loadNextPage, SCROLL_INTERVAL);
  }, [getState, dispatch, latestTab]);
  useEffect(() => loadMore.cancel, [loadMore]);

  // A page whose items all lie in collapsed lists moves nothing, and so would be the last one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: both may bring an end into sight
  useEffect(() => {
    const timer = window.setTimeout(loadMore, TAB_DELAY);
    return () => window.clearTimeout(timer);
  }, [tab, nextKeys, loadMore]);

  return { scroller, loadMore };
}
