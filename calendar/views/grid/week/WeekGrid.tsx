/*
 * Draws the shown day or week: a header with the all-day strip, then a scrolling area with the
 * hour ruler, the day columns and the line of the current time. The period comes from the store;
 * WeekGrid hands it to GridAnimate and to Week, which works out the list of days that header and
 * columns share. The ref for the strip's expansion is held above Week, so a choice made in one
 * period can be read by the next.
 */
import { memo, type RefObject, useRef } from "react";
import { useSelector } from "react-redux";
import type { CalendarState } from "../../../core/store/state.ts";
import { RumHeroElement } from "../../../core/ui/RumHeroElement.tsx";
import { useGridPopups } from "../contracts.ts";
import { GridAnimate } from "../GridAnimate.tsx";
import { getGridStart, getGridUnit } from "../gridPeriod.ts";
import { type GridUnit, useGridSettings } from "../gridSettings.ts";
import { getShownDays } from "../layout/getShownDays.ts";
import { useCellCreation } from "../useCellCreation.ts";
import { ScrollToEvents } from "./ScrollToEvents.tsx";
import styles from "./WeekGrid.module.css";
import { WeekGridColumn } from "./WeekGridColumn.tsx";
import { WeekGridCurrentTime } from "./WeekGridCurrentTime.tsx";
import { WeekGridHeader } from "./WeekGridHeader.tsx";
import { WeekGridTimeRuler } from "./WeekGridTimeRuler.tsx";

/** One day or one week, with its hours. */
function WeekGrid() {
  const start = useSelector(getGridStart);
  // Any unit other than "day" is drawn as a week.
  const view = useSelector(getGridUnit) === "day" ? "day" : "week";
  // Null until the user toggles the strip; a ref, so writing to it renders nothing again.
  const lastExpansion = useRef<boolean | null>(null);
  return (
    <GridAnimate start={start} className={styles.wrap}>
      <Week start={start} view={view} lastExpansion={lastExpansion} />
    </GridAnimate>
  );
}

export default RumHeroElement(WeekGrid);

interface WeekProps {
  start: number;
  view: GridUnit;
  /** Each new period begins with it. */
  lastExpansion: RefObject<boolean | null>;
}

const Week = memo(({ start, view, lastExpansion }: WeekProps) => {
  const { showWeekends } = useGridSettings();
  const { createAt, createOn } = useCellCreation();
  const { todosPopupClose, previewPopupClose } = useGridPopups();
  // May be null, and then no day equals it and no column is marked.
  const today = useSelector(({ datetime }: CalendarState) => datetime.date);
  const times = useRef<HTMLDivElement>(null);
  // A day view shows its day even on a weekend, whatever the setting says.
  const days = view === "day" ? [start] : getShownDays(start, showWeekends);
  // Runs on scrolling of the hours, which would move the events away from under an open popup.
  const closePopups = () => {
    todosPopupClose();
    previewPopupClose();
  };
  return (
    <>
      <WeekGridHeader
        start={start}
        view={view}
        days={days}
        today={today}
        lastExpansion={lastExpansion}
        onCellClick={createOn}
      />
      <div ref={times} className={styles.times} onScroll={closePopups}>
        <div className={styles.hours}>
          <WeekGridTimeRuler />
          <div className={styles.columns}>
            {days.map((day) => (
              <WeekGridColumn
                key={day}
                start={day}
                view={view}
                isToday={day === today}
                onCellClick={createAt}
              />
            ))}
          </div>
          <WeekGridCurrentTime start={start} view={view} />
        </div>
      </div>
      <ScrollToEvents start={start} view={view} area={times} />
    </>
  );
});
Week.displayName = "Week";
