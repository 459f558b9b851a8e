/*
 * Places the timed events of a day over its hours. The layout works in minutes and says where each
 * event stands and how much of it is uncovered; the geometry here turns that into pixels for the
 * event boxes.
 */
import { memo } from "react";
import { styleSize } from "../../common/styleVariables.ts";
import { HOUR, MINUTE } from "../../core/dates/dates.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { getTimeGridItemStyle } from "../../views/grid/layout/getTimeGridItemStyle.ts";
import { layoutTimeGridItems } from "../../views/grid/layout/layoutTimeGridItems.ts";
import { TouchGridEvent } from "./TouchGridEvent.tsx";
import styles from "./TouchGridItemsByTime.module.css";
import { useDayEvents } from "./useDayEvents.ts";

/**
 * The height of one minute: a row of 60 pixels would give 1 pixel.
 */
const MINUTE_HEIGHT = (styleSize("touchGrid_rowHeight") * MINUTE) / HOUR;
const LINE_HEIGHT = styleSize("touchGrid_rowBorder");
/**
 * Here rowHeight is that of a minute, since the layout's rows are minutes and not the hour rows of
 * the ruler.
 */
const geometry = {
  minHeight: styleSize("touchEvent_minHeight"),
  itemsGap: 1,
  rowHeight: MINUTE_HEIGHT,
  hourSepHeight: LINE_HEIGHT,
  groupShift: 5,
  marginRight: 0,
};

export interface DayItemsProps {
  /** The start of the day. */
  start: number;
  onEventClick(event: EventRecord): void;
  className?: string | undefined;
}

/** The timed events of a day, over its hours. */
export const TouchGridItemsByTime = memo(({ start, onEventClick, className }: DayItemsProps) => {
  // Each placed entry is split in two: the item goes to describe, the rest to the geometry. Thirty
  // uncovered minutes at 1 pixel each, less two gaps of 1 and a line of 1, leave 27 pixels for the
  // text.
  const { events, describe } = useDayEvents("common", start);
  return (
    <div className={className}>
      {layoutTimeGridItems(start, events).map(({ item, ...place }) => (
        <TouchGridEvent
          key={item.uuid}
          {...describe(item)}
          {...getTimeGridItemStyle(place, geometry)}
          className={styles.item}
          nonOverlapHeightPx={
            place.nonOverlapRows * MINUTE_HEIGHT - 2 * geometry.itemsGap - LINE_HEIGHT
          }
          onClick={onEventClick}
        />
      ))}
    </div>
  );
});
TouchGridItemsByTime.displayName = "TouchGridItemsByTime";
