/*
 * Draws a zero-length mark at the store's clock time, and nothing when another day is shown or the
 * time is outside the timeline's hours.
 */
import { useSelector } from "react-redux";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import { HOUR } from "../../core/dates/dates.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { END_HOUR, START_HOUR } from "../../core/time/intervals.ts";
import styles from "./CurrentTime.module.css";
import { getTimelineIntervalStyle } from "./position.ts";

/** Where the present moment is on the timeline of the day that begins at `timelineDate`. */
export function TimelineCurrentTime({ timelineDate }: { timelineDate: number }) {
  const isToday = useSelector(getCurrentDate) === timelineDate;
  // An unset time counts as 0, which lies before the first hour of a present day, so the check
  // below hides the mark.
  const time = useSelector(({ datetime }: CalendarState) => datetime.time) ?? 0;
  const isShown =
    isToday && time >= timelineDate + START_HOUR * HOUR && time <= timelineDate + END_HOUR * HOUR;
  return (
    isShown && (
      <div
        className={styles.mark}
        style={getTimelineIntervalStyle({ start: time, end: time }, timelineDate)}
      />
    )
  );
}
