/*
 * Draws the line of the current time across the hours, with its label, split into a part over the
 * past days and a part over today. It follows the clock in the store and draws nothing until that
 * is set or when today isn't among the shown days.
 */
import { useSelector } from "react-redux";
import { getHiddenHour } from "../../../common/getHiddenHour.ts";
import { styleSize } from "../../../common/styleVariables.ts";
import { format, HOUR } from "../../../core/dates/dates.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { type GridUnit, useGridSettings } from "../gridSettings.ts";
import { getCurrentTimeLine } from "./currentTimeLine.ts";
import styles from "./WeekGridCurrentTime.module.css";

const HOUR_HEIGHT = styleSize("grid_weekRowHeight");
const LABEL_HEIGHT = 17;

/** The only part of the grid that follows the minutes. */
export function WeekGridCurrentTime({ start, view }: { start: number; view: GridUnit }) {
  const { showWeekends } = useGridSettings();
  const { date, time } = useSelector(({ datetime }: CalendarState) => datetime);
  if (date === null || time === null) {
    return null;
  }
  // For a Wednesday in a week without weekends this gives 40 and 20: two of five columns are past,
  // and today takes the next fifth.
  const line = getCurrentTimeLine(start, view, date, showWeekends);
  if (!line) {
    return null;
  }
  // Hours since the start of the day times the height of an hour: at 06:30 the line lies 6.5 rows
  // down, rounded to a whole pixel.
  const top = Math.round(((time - date) / HOUR) * HOUR_HEIGHT);
  const hiddenHour = getHiddenHour(top, HOUR_HEIGHT, LABEL_HEIGHT);
  return (
    <div className={styles.wrap} style={{ transform: `translateY(${top}px)` }}>
      {hiddenHour !== null && <div className={styles.cover} style={{ top: hiddenHour }} />}
      <div className={`${styles.time} qa-WeekGridCurrentTime-Time`}>{format(time, "HH:mm")}</div>
      <div className={styles.pastLine} style={{ width: `${line.pastWidth}%` }} />
      <div
        className={styles.todayLine}
        style={{ left: `${line.pastWidth}%`, width: `${line.todayWidth}%` }}
      />
    </div>
  );
}
