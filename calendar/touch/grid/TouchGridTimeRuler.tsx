import { memo } from "react";
import styles from "./TouchGridTimeRuler.module.css";

const hours = Array.from({ length: 24 }, (_, hour) => `${String(hour).padStart(2, "0")}:00`);

/** Each hour stands beside its line; midnight has none. */
export const TouchGridTimeRuler = memo(() =>
  hours.map((hour) => (
    <div key={hour} className={styles.cell}>
      <span className={styles.time}>{hour}</span>
    </div>
  )),
);
TouchGridTimeRuler.displayName = "TouchGridTimeRuler";
