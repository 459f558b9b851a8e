/*
 * Shows a month in the side column with the grid's shown date selected; a click on a day turns it
 * into date text and hands that to the router's showDate.
 */
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { showDate } from "../../common/router.tsx";
import { toDateText } from "../../core/dates/dates.ts";
import { isInviteRoute } from "../../core/invite/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import styles from "./AsideDatePicker.module.css";
import { MonthOfDays } from "./MonthOfDays.tsx";

/**
 * Made once, outside the component, so the day buttons get the same function at each render.
 */
const showDay = (day: number) => showDate(toDateText(day));

/** The month of the shown date; a click shows another day in the same view. */
export function AsideDatePicker() {
  const shownDate = useSelector(({ grid }: CalendarState) => grid.showDate);
  // On an invite route the week isn't marked, even if the grid's view is still "week".
  const isWeek = useSelector(
    (state: CalendarState) => state.grid.currentView === "week" && !isInviteRoute(state),
  );
  return (
    <div className={classNames(styles.wrap, isWeek && styles.isWeek)}>
      {shownDate !== null && <MonthOfDays selected={shownDate} isWeek={isWeek} onPick={showDay} />}
    </div>
  );
}
