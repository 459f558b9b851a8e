/*
 * Draws the line and the clock label of the present minute over the hours of a day. The time comes
 * from the store, so the line moves as the store's clock does.
 */
import { useSelector } from "react-redux";
import { getHiddenHour } from "../../common/getHiddenHour.ts";
import { styleSize } from "../../common/styleVariables.ts";
import { format, HOUR, isSameDay } from "../../core/dates/dates.ts";
import type { CalendarState } from "../../core/store/state.ts";
import styles from "./TouchGridCurrentTime.module.css";

const HOUR_HEIGHT = styleSize("touchGrid_rowHeight");
const LABEL_HEIGHT = 20;

/** The line of the present minute, on today alone. */
export function TouchGridCurrentTime({ start }: { start: number }) {
  // Other days select null whatever the clock says, so a tick doesn't draw them again.
  const time = useSelector(({ datetime }: CalendarState) =>
    datetime.time !== null && isSameDay(start, datetime.time) ? datetime.time : null,
  );
  if (time === null) {
    return null;
  }
  // Measured from the start of the day: at 09:30 the line stands 9.5 rows down, rounded to a whole
  // pixel.
  const top = Math.round(((time - start) / HOUR) * HOUR_HEIGHT);
  const hiddenHour = getHiddenHour(top, HOUR_HEIGHT, LABEL_HEIGHT);
  return (
    <div className={styles.wrap} style={{ transform: `translateY(${top}px)` }}>
      {hiddenHour !== null && <div className={styles.cover} style={{ top: hiddenHour }} />}
      <div className={`${styles.time} qa-TouchGridCurrentTime-Time`}>{format(time, "HH:mm")}</div>
      <div className={styles.todayLine} />
    </div>
  );
}
