/*
 * Draws the bar above the rows: arrows that change the day, the date, and one cell for each hour
 * with a strip of the resources' busy times as its background. It keeps no day of its own; each
 * arrow hands its target to `onStartDateChange`.
 */
import { memo, useMemo } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { add, format, HOUR, startOf } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { END_HOUR, START_HOUR } from "../../core/time/intervals.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import type { Glyph } from "../../kit/icons/glyphs.ts";
import { busyStrip } from "./busyStrip.ts";
import { ScrollbarGutter } from "./ScrollbarGutter.tsx";
import styles from "./SpaceshipHeader.module.css";
import type { TimelineResource } from "./types.ts";

interface SpaceshipHeaderProps {
  startDate: number;
  /**
   * Only its day matters here: it is where the double arrows lead.
   */
  bookingStart: number;
  /** Whose busy times colour the hours. */
  resources: readonly TimelineResource[];
  onStartDateChange: (day: number) => void;
}

/**
 * The end hour itself is left out: a start of 8 and an end of 23 would give 8 to 22, which is 15
 * cells. The columns under the header use the same list, so both have the same number.
 */
export const TIMELINE_HOURS = Array.from(
  { length: END_HOUR - START_HOUR },
  (_, place) => START_HOUR + place,
);

/** The shown day, with the ways to others, and its hours. */
export const SpaceshipHeader = memo((props: SpaceshipHeaderProps) => {
  const { startDate, resources, onStartDateChange } = props;
  const eventDate = startOf(props.bookingStart, "day");
  // In the order of `TIMELINE_HOURS`, so that `place` finds the strip of an hour below. A new
  // `resources` array computes all of them again.
  const strips = useMemo(
    () => TIMELINE_HOURS.map((hour) => busyStrip(resources, startDate + hour * HOUR)),
    [resources, startDate],
  );
  // The label follows from the target: a date before the shown day is "previous", any other
  // "next". With the event on the 10th and the 12th shown, the left double arrow leads to the 10th
  // and the right one is hidden; on the event's own day both are.
  const renderArrow = (glyph: Glyph, date: number, isShown = true) => (
    <button
      type="button"
      className={classNames(styles.arrow, !isShown && styles.hidden)}
      aria-label={Localizer.get("grid", date < startDate ? "nav_prev" : "nav_next")}
      onClick={() => onStartDateChange(date)}
    >
      <SvgIcon glyph={glyph} width={12} height={12} />
    </button>
  );
  return (
    <ScrollbarGutter className={styles.header}>
      <div className={styles.navigation}>
        {renderArrow("arrowLeftDouble", eventDate, startDate > eventDate)}
        {renderArrow("arrowLeft", add(startDate, -1, "day"))}
        <span className={styles.date}>{format(startDate, "ddd, D MMM")}</span>
        {renderArrow("arrowRight", add(startDate, 1, "day"))}
        {renderArrow("arrowRightDouble", eventDate, startDate < eventDate)}
      </div>
      {TIMELINE_HOURS.map((hour, place) => (
        <div key={hour} className={styles.hour} style={{ backgroundImage: strips[place] }}>
          <span className={styles.number}>{hour}</span>
        </div>
      ))}
    </ScrollbarGutter>
  );
});
