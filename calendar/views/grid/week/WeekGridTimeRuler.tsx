/*
 * Draws the column of hour labels, which takes no props and so isn't drawn again with its parent.
 */
import { memo } from "react";
import styles from "./WeekGridTimeRuler.module.css";

/**
 * Made once, from 00:00 to 23:00; the padding turns 9 into 09:00.
 */
const hours = Array.from({ length: 24 }, (_, hour) => `${String(hour).padStart(2, "0")}:00`);

/** Each hour stands beside its line; midnight has none. */
export const WeekGridTimeRuler = memo(() => (
  <div className={styles.ruler}>
    {hours.map((hour) => (
      <div key={hour} className={styles.cell}>
        <span className={styles.time}>{hour}</span>
      </div>
    ))}
  </div>
));
WeekGridTimeRuler.displayName = "WeekGridTimeRuler";
