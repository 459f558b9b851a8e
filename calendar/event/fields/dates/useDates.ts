import { useRef } from "react";
import { shallowEqual, useDispatch, useSelector } from "react-redux";
import { useUpdateEffect } from "../../../../mail/kit/core/hooks.ts";
import { normalizeEventDates } from "../../../core/eventForm/eventDates.ts";
import { change } from "../../../core/forms/actions.ts";
import { getDefaultEventDuration } from "../../../core/layers/selectors.ts";
import type { DatesFieldProps, ReportChange } from "../fieldProps.ts";
import { type EventDates, getEventType, moveStart, repairEnd } from "./eventDates.ts";

const FIELDS = ["start", "end", "isAllDay"] as const;

/** Tells the field's owner, in the server's terms, what differs from what he was told last. */
function useReport(saved: EventDates, onChange: ReportChange | undefined) {
  const told = useRef(saved);
  return (next: EventDates) => {
    const before = told.current;
    told.current = next;
    if (!onChange || shallowEqual(before, next)) {
      return;
    }
    const [last, { start, end }] = [normalizeEventDates(before), normalizeEventDates(next)];
    if (start !== last.start) {
      onChange("start", start);
    }
    if (end !== last.end) {
      onChange("end", end);
    }
    if (next.isAllDay !== before.isAllDay) {
      onChange("isAllDay", next.isAllDay);
    }
    onChange("type", getEventType(next));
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
