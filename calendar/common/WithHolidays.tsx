/*
 * Gives components the holidays from the store and a function that requests them by date. The hook
 * remembers the last year it asked for and dispatches only when another one is needed; the wrapper
 * hands the same two things on as props.
 */
import { type ComponentType, useCallback, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getDisplayName } from "../../mail/kit/core/getDisplayName.ts";
import { add, startOf, toDateText } from "../core/dates/dates.ts";
import { holidaysActions } from "../core/holidays/actions.ts";
import type { HolidaysState } from "../core/holidays/state.ts";
import type { CalendarState } from "../core/store/state.ts";

export interface HolidaysProps {
  /** By the start of the day, as text. */
  holidays: HolidaysState;
  /** Asks for the holidays of the date's year, unless that year was the last one asked for. */
  tryRequestHolidays(date: number): void;
}

export function useHolidays(): HolidaysProps {
  const dispatch = useDispatch();
  // Each component that uses the hook has its own memory. It holds one year, so going from 2027 to
  // 2028 and back asks three times.
  const lastYear = useRef<number | null>(null);
  const tryRequestHolidays = useCallback(
    (date: number) => {
      const year = startOf(date, "year");
      if (year !== lastYear.current) {
        lastYear.current = year;
        // Covers 14 months, so the first two of the next year are included: for 2027 it runs from
        // 2027-01-01 to 2028-02-29.
        dispatch(
          holidaysActions.getHolidays({
            from: toDateText(year),
            to: toDateText(add(add(year, 14, "month"), -1, "day")),
            outMode: "overrides",
          }),
        );
      }
    },
    [dispatch],
  );
  return { holidays: useSelector((state: CalendarState) => state.holidays), tryRequestHolidays };
}

export function WithHolidays<Props extends object>(
  Wrapped: ComponentType<Props & HolidaysProps>,
): ComponentType<Props> {
  const Informed = (props: Props) => <Wrapped {...props} {...useHolidays()} />;
  Informed.displayName = `WithHolidays(${getDisplayName(Wrapped)})`;
  return Informed;
}
