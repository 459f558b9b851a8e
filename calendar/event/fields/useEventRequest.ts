/*
 * Turns the values of an event form into the time that its people and rooms are asked about. The
 * hook picks a selector by the form's name, so components of one form share a cached result, while
 * each other form has its own. Of the form's values, only those listed as inputs can lead to a new
 * result; typing a name, for example, leaves it alone.
 */
import { memoize } from "es-toolkit";
import { useSelector } from "react-redux";
import { createSelector } from "reselect";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { normalizeEventDates } from "../../core/eventForm/eventDates.ts";
import {
  getAppliesToSeriesSelector,
  makeEventFormSelectors,
} from "../../core/eventForm/selectors.ts";
import type { WantedTime } from "../../core/events/availabilityRequest.ts";
import { convertRepetition } from "../../core/repetition/convertRepetition.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { Interval } from "../../core/time/intervals.ts";

export type FormTime = WantedTime & Interval;

/** The same object until the time of the event changes. */
const getEventRequestSelector = memoize((form: string) => {
  // Binds form and field, which leaves a selector of the state alone, as createSelector takes its
  // inputs.
  const get =
    <Field extends keyof EventFormValues>(field: Field) =>
    (state: CalendarState) =>
      makeEventFormSelectors(form).getEventFormValue(state, field);
  return createSelector(
    [
      get("start"),
      get("end"),
      get("isAllDay"),
      get("repetition"),
      getAppliesToSeriesSelector(form),
      get("id"),
      get("instanceStartTs"),
    ],
    (
      from = 0,
      to = from,
      isAllDay = false,
      rule,
      isForSeries,
      exceptEventId,
      instanceStartTs,
    ): FormTime => {
      // The defaults stand in for undefined only: without an end, the event ends where it starts.
      const { start, end } = normalizeEventDates({ start: from, end: to, isAllDay });
      // A rule counts only when the change applies to the series; otherwise the time is asked for
      // without repetition.
      const repetition = rule && isForSeries ? convertRepetition(start, rule) : undefined;
      return { start, end, repetition, exceptEventId, instanceStartTs };
    },
  );
});

/** The time for which a form's people and rooms are asked for. */
export const useEventRequest = (form: string): FormTime =>
  useSelector(getEventRequestSelector(form));
