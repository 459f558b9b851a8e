/*
 * Draws one day of the schedule: the date with its weekday, its month where needed and a label for
 * today, and beside it the day's events. The parent gives the day and its events, while the
 * current date and the holidays come from the store. As the component is memoized, it is spared a
 * redraw only if the parent passes the same lists and the same click handler again.
 */
import { memo } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import { format, startOf } from "../../core/dates/dates.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./ScheduleDay.module.css";
import { type EventClickHandler, ScheduleEvent } from "./ScheduleEvent.tsx";

/** What both layouts draw a day of. */
export interface ScheduleDayProps {
  /**
   * Also serves, as a string, as the key to the holidays, so it must be the very number their keys
   * are made of.
   */
  start: number;
  /**
   * Comes from the parent, whereas being past is worked out here from the store.
   */
  isToday: boolean;
  commonEvents: readonly EventRecord[];
  /**
   * These stand before the common events, each list in the order in which it came.
   */
  allDayEvents: readonly EventRecord[];
  onEventClick: EventClickHandler;
}

/** A date with its events beside it. */
export const ScheduleDay = memo((props: ScheduleDayProps) => {
  const { start, isToday, commonEvents, allDayEvents, onEventClick } = props;
  // Until the current date is known, 0 stands in for it, so a day with a positive `start` doesn't
  // look past.
  const isInPast = useSelector((state: CalendarState) => start < (getCurrentDate(state) ?? 0));
  // The selector returns a string, so a new current date causes a redraw here only when the text
  // differs.
  const month = useSelector((state: CalendarState) => getMonth(start, getCurrentDate(state)));
  const holiday = useSelector(({ holidays }: CalendarState) => holidays.get(String(start)));
  return (
    <div className={styles.wrap}>
      <div
        className={classNames(
          styles.date,
          isToday && styles.today,
          holiday?.isHoliday() && styles.holiday,
        )}
        title={holiday?.name}
      >
        <span
          className={classNames(
            styles.dayOfMonth,
            isToday && styles.size_l,
            isInPast && styles.inPast,
          )}
        >
          {format(start, "DD")}
        </span>
        <span className={styles.names}>
          {month && <span className={styles.month}>{month}</span>}
          <span className={styles.dayOfWeek}>{format(start, "dddd")}</span>
          {isToday && (
            <span className={styles.todayLabel}>
              {Localizer.get("grid", "todayButton").toLowerCase()}
            </span>
          )}
        </span>
      </div>
      <div className={styles.events}>
        {[...allDayEvents, ...commonEvents].map((event) => (
          <ScheduleEvent key={event.uuid} event={event} dayStart={start} onClick={onEventClick} />
        ))}
      </div>
    </div>
  );
});
// `memo` wraps an arrow function without a name, so developer tools would have none to show.
ScheduleDay.displayName = "ScheduleDay";

/** In the form that it has after the day, such as "5 марта"; nothing within the present month. */
function getMonth(day: number, today: number | null): string {
  // Compares the starts of the units, so the same month of another year isn't current. While today
  // is unknown, neither unit is, and the text gets both month and year.
  const isCurrent = (unit: "month" | "year") =>
    today !== null && startOf(day, unit) === startOf(today, unit);
  if (isCurrent("month")) {
    return "";
  }
  // Formatted together with the day to get the form used after a number, then cut at the space:
  // "05 марта" leaves "марта". If there were no second word, the month would be empty.
  const [, month = ""] = format(day, "DD MMMM").split(" ");
  return isCurrent("year") ? month : `${month} ${format(day, "YYYY")}`;
}
