import { useMemo } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { DatePicker } from "../../common/datePicker/DatePicker.tsx";
import { useRouter } from "../../common/router.tsx";
import { add, startOf, toDateText } from "../../core/dates/dates.ts";
import { isInviteRoute } from "../../core/invite/selectors.ts";
import { queryParams, toSearch } from "../../core/router/queryParams.ts";
import type { CalendarState } from "../../core/store/state.ts";
import styles from "./AsideDatePicker.module.css";

function getWeekDays(date: number): number[] {
  const start = startOf(date, "week");
  return [0, 1, 2, 3, 4, 5, 6].map((day) => add(start, day, "day"));
}

/** The month of the shown date; a click shows another day in the same view. */
export function AsideDatePicker() {
  const { showDate, currentView } = useSelector(({ grid }: CalendarState) => grid);
  const weekStart = useSelector(({ settings }: CalendarState) => settings.weekStartDay);
  const isInvite = useSelector(isInviteRoute);
  const { location, historyPush } = useRouter();
  const isWeek = !isInvite && currentView === "week";
  const shownDays = useMemo(
    () => (isWeek && showDate !== null ? getWeekDays(showDate) : []),
    [isWeek, showDate],
  );

  const show = (date: number | null) => {
    if (date !== null) {
      const search = toSearch({ ...queryParams.getAll(), show_date: toDateText(date) });
      historyPush({ pathname: location.pathname, search });
    }
  };
  return (
    <div
      // A new one for each date: it always opens on the month of the shown day.
      key={`${showDate}:${weekStart}`}
      className={classNames(styles.wrap, isWeek && styles.isWeek)}
    >
      <DatePicker
        inline
        calendarClassName="qa-AsideDatePicker"
        selected={showDate}
        highlightDates={shownDays}
        onChange={show}
      />
    </div>
  );
}
