import { useMemo } from "react";
import { shallowEqual, useSelector } from "react-redux";
import { DAY } from "../../../core/dates/dates.ts";
import { makeGetEventsInBucket } from "../../../core/events/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { getTodosInRange } from "../../../core/todo/selectors.ts";
import { type GridUnit, useGridSettings } from "../gridSettings.ts";
import {
  addUnsaved,
  getAudience,
  getGridOwner,
  getUnsavedInRange,
  listShownEvents,
  makeGetColor,
} from "../shownEvents.ts";
import { getRowPeriod, type RowPeriod } from "./getRowPeriod.ts";

const getTimed = makeGetEventsInBucket("common", "week");
const getAllday = makeGetEventsInBucket("allday", "week");

/** What it reads stays equal until something in the row's days changes. */
function readRow(state: CalendarState, { start, end }: RowPeriod, onlyAllday: boolean) {
  const owner = getGridOwner(state);
  const week = { timestamp: start };
  return {
    ...getAudience(state),
    ...getUnsavedInRange(state, onlyAllday ? "allday" : undefined, { start, end }),
    allday: getAllday(state, week)(owner),
    timed: onlyAllday ? null : getTimed(state, week)(owner),
  };
}

/** What a row of days has to show, from `start` on. */
export function useRowItems(start: number, view: GridUnit, onlyAllday = false) {
  const { showWeekends } = useGridSettings();
  const period = getRowPeriod(start, view, showWeekends);
  const row = useSelector(
    (state: CalendarState) => readRow(state, period, onlyAllday),
    shallowEqual,
  );
  // Apart: the list is a new one after any change of to-dos, with the same items as a rule.
  const todos = useSelector(
    (state: CalendarState) => getTodosInRange(state, period.start, period.end - DAY),
    shallowEqual,
  );
  const content = useMemo(() => {
    const days = [...(row.timed?.values() ?? []), ...row.allday.values()];
    return {
      events: addUnsaved(listShownEvents(days, row), row),
      todos: todos.filter(({ completed }) => !completed),
    };
  }, [row, todos]);
  return { period, content, getColor: makeGetColor(row) };
}
