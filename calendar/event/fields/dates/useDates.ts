import { useRef } from "react";
import { shallowEqual, useDispatch, useSelector } from "react-redux";
import { useUpdateEffect } from "../../../../mail/kit/core/hooks.ts";
import { normalizeEventDates } from "../../../core/eventForm/eventDates.ts";
import { change } from "../../../core/forms/actions.ts";
import { getDefaultEventDuration } from "../../../core/layers/selectors.ts";
import type { DatesFieldProps, ReportChange } from "../fieldProps.ts";
import { type EventDates, getEventType, moveStart, repairEnd } from "./eventDates.ts";

const FIELDS = ["start", "end", "isAllDay"] as const;

/** The server's dates of an event, of which its owner has a picture. */
const toPicture = (dates: EventDates): EventDates => ({
  ...normalizeEventDates(dates),
  isAllDay: dates.isAllDay,
});

/** Tells the field's owner what differs from what he was told last. */
function useReport(saved: EventDates, onChange: ReportChange = () => {}) {
  const told = useRef(toPicture(saved));
  return (dates: EventDates) => {
    const last = told.current;
    const next = toPicture(dates);
    told.current = next;
    for (const field of FIELDS) {
      if (next[field] !== last[field]) {
        onChange(field, next[field]);
      }
    }
    if (!shallowEqual(next, last)) {
      onChange("type", getEventType(next));
    }
  };
}

export interface DatesProps extends DatesFieldProps {
  /** What the form holds. */
  dates: EventDates;
  /** What is shown and saved: beside a desk, a whole day. */
  saved: EventDates;
}

/** What the inputs do to the dates of a form, and what follows when something else changes them. */
export function useDates({ form, onChange, dates, saved, ...initial }: DatesProps) {
  const dispatch = useDispatch();
  const defaultDuration = useSelector(getDefaultEventDuration);
  const report = useReport(saved, onChange);

  const write = (changes: Partial<EventDates>) => {
    report({ ...dates, isAllDay: saved.isAllDay, ...changes });
    for (const field of FIELDS) {
      if (changes[field] !== undefined) {
        dispatch(change(form, field, changes[field]));
      }
    }
  };

  const previous = useRef(dates);
  useUpdateEffect(() => {
    const end = repairEnd(previous.current, dates, defaultDuration);
    previous.current = dates;
    if (end === dates.end) {
      report(saved);
    } else {
      write({ end });
    }
  }, [dates, saved]);

  return {
    /** The event keeps its length. */
    setStart: (start: number) =>
      write({
        start,
        end: moveStart(dates, start, { start: initial.initialStart, end: initial.initialEnd }),
      }),
    setEnd: (end: number) => write({ end }),
    setAllDay(isAllDay: boolean) {
      const end = repairEnd(dates, { ...dates, isAllDay }, defaultDuration);
      write(end === dates.end ? { isAllDay } : { end, isAllDay });
    },
    setInterval: ({ start, end }: Pick<EventDates, "start" | "end">) => write({ start, end }),
  };
}
