import type { RefObject } from "react";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { GridPerson } from "../GridPerson.tsx";
import { type GridUnit, useGridSettings } from "../gridSettings.ts";
import { ScrollHolder } from "./ScrollHolder.tsx";
import { WeekGridAllday } from "./WeekGridAllday.tsx";
import styles from "./WeekGridHeader.module.css";
import { WeekGridHeaderDay } from "./WeekGridHeaderDay.tsx";

export interface WeekGridHeaderProps {
  start: number;
  view: GridUnit;
  days: number[];
  today: number | null;
  /** Of the all-day strip, once the user has chosen. */
  lastExpansion: RefObject<boolean | null>;
  onCellClick: (day: number) => void;
}

/** Whose days they are, unless they are one's own, their names, and what lasts all day. */
export function WeekGridHeader(props: WeekGridHeaderProps) {
  const { view, days, today } = props;
  const { hasSmallDates } = useGridSettings();
  return (
    <div className={styles.wrap}>
      <GridPerson />
      <div className={classNames(styles.days, hasSmallDates && styles.small)}>
        {days.map((day) => (
          <WeekGridHeaderDay
            key={day}
            start={day}
            isLink={view === "week"}
            isToday={day === today}
          />
        ))}
        <ScrollHolder />
      </div>
      <WeekGridAllday {...props} />
    </div>
  );
}
