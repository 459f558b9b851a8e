/*
 * Draws one day's column around its timed items, marking today's in a week but not in a day view,
 * where there is no other column to tell it from.
 */
import { memo } from "react";
import { classNames } from "../../../../mail/shared/classNames.ts";
import type { GridUnit } from "../gridSettings.ts";
import { GridItemsByTime } from "./GridItemsByTime.tsx";
import styles from "./WeekGridColumn.module.css";

interface WeekGridColumnProps {
  start: number;
  view: GridUnit;
  isToday: boolean;
  onCellClick: (time: number) => void;
}

/**
 * The memo helps only while onCellClick keeps its identity; isToday is split off and not passed on
 * to the items.
 */
export const WeekGridColumn = memo(({ isToday, ...day }: WeekGridColumnProps) => {
  const isMarked = isToday && day.view === "week";
  return (
    <div
      className={classNames(
        styles.wrap,
        "qa-WeekGridColumn",
        isMarked && styles.current,
        isMarked && "qa-WeekGridColumn-Current",
      )}
    >
      <GridItemsByTime {...day} />
    </div>
  );
});
WeekGridColumn.displayName = "WeekGridColumn";
