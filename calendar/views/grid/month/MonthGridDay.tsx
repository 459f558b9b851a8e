/*
 * Draws one day cell of the month: the day's number as a link and, on the first shown day of a
 * month, the month's name. A click that reaches the cell hands the day's start to onCellClick. The
 * classes for weekend, holiday, today and adjacent month are tested independently, so one cell can
 * carry several.
 */
import { memo } from "react";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { format } from "../../../core/dates/dates.ts";
import type { HolidayRecord } from "../../../core/holidays/HolidayRecord.ts";
import { DayLink } from "../DayLink.tsx";
import { isWeekend } from "../layout/isWeekend.ts";
import { getMonthLabel } from "./getMonthLabel.ts";
import styles from "./MonthGridDay.module.css";

interface MonthGridDayProps {
  start: number;
  isToday: boolean;
  isAdjacentMonth: boolean;
  showWeekends: boolean;
  /**
   * Without a record neither holiday class is set and the link gets no title.
   */
  holiday: HolidayRecord | undefined;
  /**
   * Should keep its identity between renders, or memo can't skip the cell.
   */
  onCellClick: (day: number) => void;
}

export const MonthGridDay = memo((props: MonthGridDayProps) => {
  const { start, holiday, onCellClick } = props;
  // Null except on the first shown day of a month.
  const label = getMonthLabel(start, props.showWeekends);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: for the keyboard the page has a button
    <div
      role="presentation"
      className={classNames(
        styles.wrap,
        isWeekend(start) && styles.weekend,
        holiday?.isWeekday() && styles.weekday,
        holiday?.isHoliday() && styles.holiday,
        props.isToday && styles.current,
        props.isAdjacentMonth && styles.adjacentMonth,
      )}
      onClick={() => onCellClick(start)}
    >
      <DayLink
        date={start}
        className={classNames(styles.number, "qa-MonthGridDay-DayNumber")}
        title={holiday?.name}
      >
        {format(start, "D")}
      </DayLink>
      {label && (
        <div className={styles.month}>
          {label.year && <span className={styles.year}>{label.year}</span>}
          {label.month}
        </div>
      )}
    </div>
  );
});
MonthGridDay.displayName = "MonthGridDay";
