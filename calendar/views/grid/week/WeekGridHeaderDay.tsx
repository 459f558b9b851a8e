/*
 * Draws the heading of one day: its number, a short weekday and, on the first of a month, the
 * month's name. The same markup is wrapped in a link in a week and stands alone in a day view,
 * while colours and hint come from the weekend check and the holidays in the store.
 */
import { useSelector } from "react-redux";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { format, getFields } from "../../../core/dates/dates.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { DayLink } from "../DayLink.tsx";
import { useGridSettings } from "../gridSettings.ts";
import { isWeekend } from "../layout/isWeekend.ts";
import styles from "./WeekGridHeaderDay.module.css";

interface WeekGridHeaderDayProps {
  start: number;
  /** To the view of the day, unless it is shown already. */
  isLink: boolean;
  isToday: boolean;
}

export function WeekGridHeaderDay({ start, isLink, isToday }: WeekGridHeaderDayProps) {
  const { hasSmallDates } = useGridSettings();
  // Holidays are keyed by the day's timestamp as a string, so start must be exactly the key's
  // moment; an ordinary day finds nothing and gets neither class nor hint.
  const holiday = useSelector(({ holidays }: CalendarState) => holidays.get(String(start)));
  const date = (
    <span className={classNames(styles.date, hasSmallDates && styles.date_small)}>
      <span className={classNames(styles.day, hasSmallDates && styles.small)}>
        {format(start, "D")}
      </span>
      <span className={styles.sub}>
        <span className={styles.weekday}>{format(start, "ddd").slice(0, 2)}</span>
        <MonthName start={start} />
      </span>
    </span>
  );
  return (
    <div
      className={classNames(
        styles.wrap,
        isWeekend(start) && styles.wrap_weekend,
        holiday?.isWeekday() && styles.wrap_weekday,
        holiday?.isHoliday() && styles.wrap_holiday,
        isToday && isLink && styles.wrap_current,
      )}
      title={holiday?.name}
    >
      {isLink ? (
        <DayLink date={start} className={styles.link}>
          {date}
        </DayLink>
      ) : (
        date
      )}
    </div>
  );
}

/** On the first day of a month, in the form that it has after a number. */
function MonthName({ start }: { start: number }) {
  const { day, month, year } = getFields(start);
  if (day !== 1) {
    return null;
  }
  // The day is formatted along with the month to get that form of the name, then cut off at the
  // space. January also gets its year, as month counts from zero: 1 January 2027 ends in 2027.
  const name = format(start, "D MMMM").split(" ")[1];
  return <span className={styles.month}>{month === 0 ? `${name} ${year}` : name}</span>;
}
