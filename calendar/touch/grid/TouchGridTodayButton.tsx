/*
 * Shows the floating button for today while the grid stands on another day. The tap is left to the
 * caller.
 */
import { useSelector } from "react-redux";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import { isSameDay } from "../../core/dates/dates.ts";
import { getGrid } from "../../core/grid/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { TouchFloatingButton } from "../floating.tsx";

/** Leads back from other days. */
export function TouchGridTodayButton({ onClick }: { onClick(): void }) {
  const today = useSelector(getCurrentDate);
  // A null showDate means the grid is on today by default, so the button stays hidden, as it does
  // while the current date is unknown.
  const { showDate } = useSelector(getGrid);
  return (
    <TouchFloatingButton
      visible={today !== null && showDate !== null && !isSameDay(showDate, today)}
      onClick={onClick}
      text={Localizer.get("grid", "todayButton")}
    />
  );
}
