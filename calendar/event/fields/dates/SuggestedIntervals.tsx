/*
 * Offers the intervals that the form holds in `suggestedIntervals` one by one, with an arrow on
 * either side to step through them. The list comes from the store, while the place in it is local
 * state; a click on the interval hands it to the owner through `onIntervalClick`, and nothing is
 * written to the form here.
 */
import { useState } from "react";
import { useSelector } from "react-redux";
import { AnalyticsCounter } from "../../../core/analytics/AnalyticsCounter.ts";
import { getFormValuesSelector } from "../../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import type { Interval } from "../../../core/time/intervals.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { useChange } from "../../../kit/blocks/core/useChange.ts";
import type { Glyph } from "../../../kit/icons/glyphs.ts";
import { Link } from "../../../kit/wrappers/index.ts";
import { formatMeetingInterval } from "../../video/formatMeetingInterval.ts";
import styles from "./SuggestedIntervals.module.css";

interface SuggestedIntervalsProps {
  form: string;
  start: number;
  onIntervalClick: (interval: Interval) => void;
}

/** The first one later than the event. */
const findNext = (intervals: readonly Interval[], time: number) =>
  Math.max(
    intervals.findIndex(({ start }) => start > time),
    0,
  );

/** Times at which everybody is free, one at a time. */
export function EventSuggestedIntervals({ form, start, onIntervalClick }: SuggestedIntervalsProps) {
  const intervals = useSelector(
    (state: CalendarState) => getFormValuesSelector(form)(state)?.suggestedIntervals,
  );
  // Only the first render looks at `start` here. With intervals at 9, 11 and 14 and an event at 11
  // the index is 2, as an equal start isn't later; with an event at 15 none is found and the first
  // is offered.
  const [index, setIndex] = useState(() => findNext(intervals ?? [], start));
  // An index means something in its own list alone, so another list has it looked up again. A new
  // `start` by itself leaves the user's place as it is.
  useChange(intervals, (next) => setIndex(findNext(next ?? [], start)));
  const [wasShown, setWasShown] = useState(false);
  const interval = intervals?.[index];
  if (!intervals || !interval) {
    // While others are looked for the rows below stay where they are.
    return wasShown && <div className={styles.wrap} />;
  }
  // Set while rendering, so React renders again at once; the condition keeps that from going on
  // for ever.
  if (!wasShown) {
    setWasShown(true);
  }
  // Before the first interval and after the last one `intervals[next]` is undefined, which
  // disables the arrow and so keeps the index within the list.
  const renderArrow = (glyph: Glyph, next: number, key: "nav_prev" | "nav_next") => (
    <button
      type="button"
      className={styles.arrow}
      aria-label={Localizer.get("grid", key)}
      disabled={!intervals[next]}
      onClick={() => setIndex(next)}
    >
      <SvgIcon glyph={glyph} width={10} height={10} />
    </button>
  );
  return (
    <div className={styles.wrap}>
      {Localizer.get("event", "suggested_interval")}:{"\u00a0"}
      {renderArrow("arrowLeft", index - 1, "nav_prev")}
      <Link
        onClick={() => {
          AnalyticsCounter.send(["Рекомендуемые интервалы", "клик на интервал"]);
          onIntervalClick(interval);
        }}
      >
        {formatMeetingInterval(interval.start, interval.end)}
      </Link>
      {renderArrow("arrowRight", index + 1, "nav_next")}
    </div>
  );
}
