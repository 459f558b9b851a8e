import type { ScheduleDay } from "../../core/schedule/selectors.ts";
import { getTouchScheduleDayHeight } from "../../views/schedule/dayHeights.ts";

/** Free days aren't drawn: right above the first day in sight they count as seen, too. */
export function isDayVisible(
  day: number,
  visibleDays: readonly ScheduleDay[],
  days: readonly ScheduleDay[],
): boolean {
  const first = visibleDays.find((each) => getTouchScheduleDayHeight(each) > 0)?.start ?? 0;
  const isRightAbove =
    day < first &&
    days.some(({ start }) => start === day) &&
    days.every(
      (each) => each.start < day || each.start >= first || getTouchScheduleDayHeight(each) === 0,
    );
  return isRightAbove || visibleDays.some(({ start }) => start === day);
}
