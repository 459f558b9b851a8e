/*
 * Draws the floating button that puts today's date into the address, and shows it while today
 * isn't in sight.
 */
import { useSelector } from "react-redux";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import { toDateText } from "../../core/dates/dates.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { parseQuery, toSearch } from "../../core/router/queryParams.ts";
import { getScheduleDays, type ScheduleDay } from "../../core/schedule/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { TouchFloatingButton } from "../floating.tsx";
import { isDayVisible } from "./isDayVisible.ts";

/** Leads back to today when it is out of sight. */
export function TouchScheduleTodayButton(props: { visibleDays: readonly ScheduleDay[] }) {
  const today = useSelector(getCurrentDate) ?? 0;
  // The days in sight aren't enough: a free today counts as seen when it is right above them, and
  // that can only be told from the whole list.
  const days = useSelector(getScheduleDays);
  // Reads the address at the tap, so it works on the current one. Other parameters stay:
  // ?show_date=2026-06-11&x=1 becomes ?show_date=2026-06-10&x=1, without a new history entry.
  const showToday = () => {
    const { pathname, search } = appHistory.location;
    const query = { ...parseQuery(search), show_date: toDateText(today) };
    appHistory.replace({ pathname, search: toSearch(query) });
  };
  return (
    <TouchFloatingButton
      visible={!isDayVisible(today, props.visibleDays, days)}
      onClick={showToday}
      text={Localizer.get("grid", "todayButton")}
    />
  );
}
