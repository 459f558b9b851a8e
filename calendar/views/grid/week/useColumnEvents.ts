/*
 * Gathers what one day's column shows: its timed events from the store, the unsaved ones, and the
 * function that colours them.
 */
import { useMemo } from "react";
import { shallowEqual, useSelector } from "react-redux";
import { makeGetEventsInBucket } from "../../../core/events/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import {
  addUnsaved,
  getAudience,
  getGridOwner,
  getUnsavedOnDay,
  listShownEvents,
  makeGetColor,
} from "../shownEvents.ts";

const getTimed = makeGetEventsInBucket("common", "day");

/** A column's one subscription. */
const readColumn = (state: CalendarState, day: number) => ({
  ...getAudience(state),
  ...getUnsavedOnDay(state, "common", day),
  timed: getTimed(state, { timestamp: day })(getGridOwner(state)),
});

/** The timed events of a day, with what is being drawn on it. */
export function useColumnEvents(day: number) {
  // The selector builds a new object at each call, so shallowEqual is what keeps the old one while
  // its fields are the same. Without it every change of the store would redraw the column and
  // defeat the memo below.
  const column = useSelector((state: CalendarState) => readColumn(state, day), shallowEqual);
  const events = useMemo(
    () => addUnsaved(listShownEvents([column.timed], column), column),
    [column],
  );
  return { events, getColor: makeGetColor(column) };
}
