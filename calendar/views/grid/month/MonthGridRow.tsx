/*
 * Draws one week of the month: the day cells, then the events that useRowItems gives for the same
 * start. The cells appear at once, but the events wait for the measured height, because it decides
 * how many lines of them fit. What doesn't fit is left to the layout, which gets the limit as
 * rowsLimit.
 */
import { memo } from "react";
import { useSelector } from "react-redux";
import { styleSize } from "../../../common/styleVariables.ts";
import { getFields } from "../../../core/dates/dates.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { useGridSettings } from "../gridSettings.ts";
import { getShownDays } from "../layout/getShownDays.ts";
import { layoutDateGridItems } from "../layout/layoutDateGridItems.ts";
import { GridItemsByDate } from "../row/GridItemsByDate.tsx";
import { useRowItems } from "../row/useRowItems.ts";
import { MonthGridDay } from "./MonthGridDay.tsx";
import styles from "./MonthGridRow.module.css";

/** The strip of the day numbers, and the line above it. */
const DAYS_HEIGHT = 29;
/**
 * Must be in the same unit as DAYS_HEIGHT and the row's height, since all three meet in one
 * calculation.
 */
const LINE = styleSize("event_heightWithMargin");

interface MonthGridRowProps {
  start: number;
  /** 0 is January. */
  monthNumber: number;
  /** Unknown until the grid was measured. */
  height: number | null;
  /**
   * Null equals no day, so no cell is marked as today.
   */
  today: number | null;
  onCellClick: (day: number) => void;
  onMoreClick: (date: number) => void;
}

/** One week of the month. */
export const MonthGridRow = memo((props: MonthGridRowProps) => {
  const { start, height } = props;
  const { showWeekends } = useGridSettings();
  // Looked up by the day's start written as text, hence the String(day) below.
  const holidays = useSelector((state: CalendarState) => state.holidays);
  return (
    <div className={`${styles.wrap} qa-MonthGridRow`}>
      <div className={styles.days}>
        {getShownDays(start, showWeekends).map((day) => (
          <MonthGridDay
            key={day}
            start={day}
            isToday={day === props.today}
            isAdjacentMonth={getFields(day).month !== props.monthNumber}
            showWeekends={showWeekends}
            holiday={holidays.get(String(day))}
            onCellClick={props.onCellClick}
          />
        ))}
      </div>
      {height !== null && <RowItems {...props} height={height} />}
    </div>
  );
});
MonthGridRow.displayName = "MonthGridRow";

/** Beside the days, so that a hovered event doesn't draw them again, nor a holiday the items. */
const RowItems = memo((props: MonthGridRowProps & { height: number }) => {
  // The row passes on all its props, so a change of today or monthNumber redraws the items too,
  // though neither is used here.
  const { start, height, onCellClick, onMoreClick } = props;
  const { period, content, getColor } = useRowItems(start, "month");
  // If a line took 20, a row of 135 would leave 106 under the day numbers and hold 5 whole lines.
  // A row lower than 29 would give a negative count, which is raised to 0.
  const rowsLimit = Math.max(0, Math.floor((height - DAYS_HEIGHT) / LINE));
  return (
    <GridItemsByDate
      className={styles.events}
      period={period}
      view="month"
      items={layoutDateGridItems(period.start, period.end, content, { rowsLimit })}
      getColor={getColor}
      onCellClick={onCellClick}
      onMoreClick={onMoreClick}
    />
  );
});
RowItems.displayName = "RowItems";
