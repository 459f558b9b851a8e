import { useSelector } from "react-redux";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { format, now, startOf } from "../../../core/dates/dates.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { GridPerson } from "../GridPerson.tsx";
import { useGridSettings } from "../gridSettings.ts";
import { getShownDays } from "../layout/getShownDays.ts";
import { isWeekend } from "../layout/isWeekend.ts";
import styles from "./MonthGridHeader.module.css";

/** Whose month it is, unless it is one's own, and the names of the weekdays. */
export function MonthGridHeader() {
  const { showWeekends } = useGridSettings();
  // The dates know the week's first day, but don't tell when it changes.
  useSelector(({ settings }: CalendarState) => settings.weekStartDay);
  return (
    <>
      <GridPerson />
      <div className={styles.wrap}>
        {getShownDays(startOf(now(), "week"), showWeekends).map((day) => (
          <div key={day} className={classNames(styles.day, isWeekend(day) && styles.weekend)}>
            {format(day, "ddd")}
          </div>
        ))}
      </div>
    </>
  );
}
