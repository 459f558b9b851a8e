import { useMemo } from "react";
import { useStore } from "react-redux";
import { MINUTE } from "../../core/dates/dates.ts";
import { isOwnGrid } from "../../core/grid/selectors.ts";
import { getDefaultEventDuration } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { useGridPopups } from "./contracts.ts";
import { useGridSettings } from "./gridSettings.ts";

export interface CellCreation {
  /** In the hours of a day. */
  createAt: (time: number) => void;
  /** For the whole day. */
  createOn: (day: number) => void;
}

const getDuration = (state: CalendarState) => getDefaultEventDuration(state) * MINUTE;

/** What a click on an empty place of a grid does. */
export function useCellCreation(): CellCreation {
  const { createPopupOpen } = useGridPopups();
  const { readOnly } = useGridSettings();
  const { getState } = useStore<CalendarState>();
  return useMemo(() => {
    /** In somebody else's grid one can always invite him. */
    const isAllowed = () => !readOnly || !isOwnGrid(getState());
    return {
      createAt(time) {
        if (isAllowed()) {
          const duration = getDuration(getState());
          const start = Math.floor(time / duration) * duration;
          createPopupOpen({ start, end: start + duration });
        }
      },
      createOn(day) {
        if (isAllowed()) {
          createPopupOpen({ start: day, end: day + getDuration(getState()), isAllDay: true });
        }
      },
    };
  }, [createPopupOpen, readOnly, getState]);
}
