import { useSelector, useStore } from "react-redux";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";
import { getWeekdayName } from "../../core/eventForm/repetitionFormValues.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../core/eventForm/selectors.ts";
import { change, initialize } from "../../core/forms/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";

/**
 * When the event moves to another day of the week, its weekly rule goes with it, unless the user
 * has chosen the days. That is no change of his own: it belongs to what the form began with.
 */
export function useWeekdayOfStart(form: string, start: number, isFixed: boolean): void {
  const store = useStore<CalendarState>();
  // Others may have changed the event meanwhile: it is read again, with the day that it had.
  const initialDays = useSelector(
    (state: CalendarState) =>
      getFormInitialValuesSelector(form)(state)?.repetition.weekly.weeklyDays,
  );
  useUpdateEffect(() => {
    const initial = getFormInitialValuesSelector(form)(store.getState());
    const weekly = getFormValuesSelector(form)(store.getState())?.repetition.weekly;
    const weeklyDays = getWeekdayName(start);
    if (
      isFixed ||
      !initial ||
      !weekly ||
      weekly.weeklyDays === weeklyDays ||
      weekly.weeklyDays.includes(",") ||
      weekly.weeklyDays !== initial.repetition.weekly.weeklyDays
    ) {
      return;
    }
    const { repetition } = initial;
    const moved = { ...repetition, weekly: { ...repetition.weekly, weeklyDays } };
    store.dispatch(change(form, "repetition.weekly.weeklyDays", weeklyDays));
    store.dispatch(initialize(form, { ...initial, repetition: moved }, { keepDirty: true }));
  }, [start, initialDays]);
}
