/*
 * Scrolls the hours to the first event of a day or week and draws nothing itself. A new period, or
 * another hour set as the start of the day, scrolls at once. Events that appear or finish loading
 * later scroll again, but only until the user has touched the area. An area without height is
 * watched until it has one and is then scrolled once.
 */
import { type RefObject, useLayoutEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { styleSize } from "../../../common/styleVariables.ts";
import { watchSize } from "../../../common/watchSize.ts";
import { makeGetEventsInBucket } from "../../../core/events/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { useLatest } from "../../../kit/blocks/Popup2/useLatest.ts";
import type { GridUnit } from "../gridSettings.ts";
import { getAudience, getGridOwner, listShownEvents } from "../shownEvents.ts";
import { getFirstHour } from "./firstHour.ts";

const HOUR_HEIGHT = styleSize("grid_weekRowHeight");
const ofDay = makeGetEventsInBucket("common", "day");
const ofWeek = makeGetEventsInBucket("common", "week");

interface ScrollToEventsProps {
  start: number;
  view: GridUnit;
  area: RefObject<HTMLElement | null>;
}

function getEarliestHour(state: CalendarState, { start, view }: ScrollToEventsProps) {
  const period = { timestamp: start };
  const owner = getGridOwner(state);
  // A day has one bucket and a week has several; the array lets both be walked in the same way.
  const days =
    view === "day" ? [ofDay(state, period)(owner)] : ofWeek(state, period)(owner).values();
  return getFirstHour(listShownEvents(days, getAudience(state)), start);
}

/** Opens the hours at the first event of the period. Apart from the grid, which it never redraws. */
export function ScrollToEvents(props: ScrollToEventsProps) {
  const { start, view, area } = props;
  const firstHour = useSelector((state: CalendarState) => getEarliestHour(state, props));
  const isLoading = useSelector(({ grid }: CalendarState) => grid.eventsLoading);
  const dayStartHour = useSelector(({ settings }: CalendarState) => settings.dayStartHour);
  const isTouched = useRef(false);
  const hasEvents = firstHour !== null;

  const scroll = () => {
    if (area.current) {
      // At 48px an hour, a first event at 9 scrolls to 432. With `??` an event in hour 0 counts as
      // found and does not fall back to the setting.
      area.current.scrollTop = (firstHour ?? dayStartHour ?? 0) * HOUR_HEIGHT;
    }
  };
  // The watch below outlives single renders; through this it scrolls to the hour known when the
  // area appears.
  const latestScroll = useLatest(scroll);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another period opens anew
  useLayoutEffect(() => {
    // Effects run in the order they are written, so the one below already sees the new period as
    // untouched.
    isTouched.current = false;
    scroll();
  }, [start, view, dayStartHour]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: events that move later scroll nothing
  useLayoutEffect(() => {
    // Depends on whether there are events, not on their hour, so an edit of the first event leaves
    // the scroll alone.
    if (hasEvents && !isLoading && !isTouched.current) {
      scroll();
    }
  }, [hasEvents, isLoading]);

  useLayoutEffect(() => {
    // Pages of others may load it in a part that they show later: until then nothing scrolls.
    const isHidden = () => !area.current?.clientHeight;
    if (!isHidden()) {
      return undefined;
    }
    const stopWatching = watchSize(area.current, () => {
      if (!isHidden()) {
        // Stopped before the scroll, so that later changes of size do not move the hours again.
        stopWatching();
        latestScroll.current();
      }
    });
    return stopWatching;
  }, [area, latestScroll]);

  useLayoutEffect(() => {
    const element = area.current;
    const touch = () => {
      // A ref and not a state, as a touch has nothing to redraw.
      isTouched.current = true;
    };
    for (const name of gestures) {
      // Passive, so the browser need not wait for the listener before it scrolls.
      element?.addEventListener(name, touch, { passive: true });
    }
    return () => {
      for (const name of gestures) {
        element?.removeEventListener(name, touch);
      }
    };
  }, [area]);

  return null;
}

/** After these the hours stay where the user left them. */
const gestures = ["wheel", "mousedown", "touchstart", "keydown"] as const;
