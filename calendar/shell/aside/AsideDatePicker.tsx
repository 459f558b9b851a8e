import { useMemo, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { DatePicker } from "../../common/datePicker/DatePicker.tsx";
import { showDate } from "../../common/router.tsx";
import { add, startOf, toDateText } from "../../core/dates/dates.ts";
import { isInviteRoute } from "../../core/invite/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { useChange } from "../../kit/blocks/core/useChange.ts";
import styles from "./AsideDatePicker.module.css";

function getWeekDays(date: number): number[] {
  const start = startOf(date, "week");
  return [0, 1, 2, 3, 4, 5, 6].map((day) => add(start, day, "day"));
}

/** The month of the shown date; a click shows another day in the same view. */
export function AsideDatePicker() {
  const shownDate = useSelector(({ grid }: CalendarState) => grid.showDate);
  const isWeek = useSelector(
    (state: CalendarState) => state.grid.currentView === "week" && !isInviteRoute(state),
  );
  const weekStart = useSelector(({ settings }: CalendarState) => settings.weekStartDay);
  const shownDays = useMemo(
    () => (isWeek && shownDate !== null ? getWeekDays(shownDate) : []),
    [isWeek, shownDate],
  );

  // A picker in which somebody has leafed stays at his month: a new one shows the new day's.
  const hasLeafed = useRef(false);
  const [generation, setGeneration] = useState(0);
  useChange(shownDate, () => {
    if (hasLeafed.current) {
      hasLeafed.current = false;
      setGeneration(generation + 1);
    }
  });
  const leaf = () => {
    hasLeafed.current = true;
  };

  return (
    <div
      key={`${generation}:${weekStart}`}
      className={classNames(styles.wrap, isWeek && styles.isWeek)}
    >
      <DatePicker
        inline
        calendarClassName="qa-AsideDatePicker"
        selected={shownDate}
        highlightDates={shownDays}
        onChange={(date) => date !== null && showDate(toDateText(date))}
        onMonthChange={leaf}
        onYearChange={leaf}
      />
    </div>
  );
}
