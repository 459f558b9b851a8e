/*
 * Lists the all-day events of one day in a strip that folds when it is long. The events come from
 * useDayEvents, get their order from the shared grid layout and are drawn as ordinary event boxes
 * without coordinates. Whether the strip is open is kept here, so a freshly mounted day starts
 * folded.
 */
import { memo, useState } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { DAY } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { layoutDateGridItems } from "../../views/grid/layout/layoutDateGridItems.ts";
import styles from "./TouchGridAllday.module.css";
import { TouchGridEvent } from "./TouchGridEvent.tsx";
import type { DayItemsProps } from "./TouchGridItemsByTime.tsx";
import { useDayEvents } from "./useDayEvents.ts";

/**
 * Three events are shown in full. With five, two are drawn and the third line offers the other
 * three.
 */
const LIMIT = 3;

/** What lasts the whole day, above its hours. */
export const TouchGridAllday = memo(({ start, onEventClick }: DayItemsProps) => {
  const [isExpanded, setIsExpanded] = useState(false);
  const { events, describe } = useDayEvents("allday", start);
  // With no events the strip takes no room, and the hours below move up.
  if (events.length === 0) {
    return null;
  }
  // The layout is used for its order alone: entries of other kinds are dropped, and so are the
  // positions of the events.
  const ordered = layoutDateGridItems(start, start + DAY, { events }).flatMap((placed) =>
    placed.kind === "event" ? [placed.item] : [],
  );
  const isLong = ordered.length > LIMIT;
  // The last line of a folded strip says how many more there are.
  const shown = isLong && !isExpanded ? ordered.slice(0, LIMIT - 1) : ordered;
  // Zero both for a short list and for an open one, so the line with the count goes away in either
  // case.
  const hiddenCount = ordered.length - shown.length;
  return (
    <div className={styles.wrap}>
      <button
        type="button"
        className={styles.aside}
        aria-expanded={isLong ? isExpanded : undefined}
        onClick={() => setIsExpanded(!isExpanded)}
      >
        <span className={styles.title}>{Localizer.get("grid", "allDayTitle")}</span>
        {isLong && (
          <SvgIcon
            className={classNames(styles.expandArrow, isExpanded && styles.isExpanded)}
            glyph={SvgIcon.GLYPHS.arrowLeft}
            width={10}
            height={10}
          />
        )}
      </button>
      <div className={styles.items}>
        {shown.map((event) => (
          <TouchGridEvent
            key={event.uuid}
            {...describe(event)}
            className={styles.item}
            onClick={onEventClick}
          />
        ))}
        {hiddenCount > 0 && (
          <button type="button" className={styles.more} onClick={() => setIsExpanded(true)}>
            {Localizer.get("grid", "moreEvents", { count: hiddenCount })}
          </button>
        )}
      </div>
    </div>
  );
});
TouchGridAllday.displayName = "TouchGridAllday";
