/*
 * Draws the timed events of one day as a column in which height stands for time. The layout gives
 * each event its place, and a shared geometry turns that into pixels. A layer beneath the events
 * takes clicks and drags on empty hours, while the whole column is the target of drops; both read
 * the time from the pointer's vertical position. The column is memoised, so a parent that passes a
 * new click handler each time makes it draw again.
 */
import { type MouseEventHandler, memo, useRef } from "react";
import { useStore } from "react-redux";
import { styleSize } from "../../../common/styleVariables.ts";
import { DAY, HOUR, MINUTE } from "../../../core/dates/dates.ts";
import { EventRecord } from "../../../core/events/EventRecord.ts";
import { isOwnGrid } from "../../../core/grid/selectors.ts";
import { getDefaultLayer } from "../../../core/layers/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import type { Point } from "../contracts.ts";
import { useDragSource, useDropTarget } from "../drag/dragSources.ts";
import { GridEvent } from "../event/GridEvent.tsx";
import { type GridUnit, useGridSettings } from "../gridSettings.ts";
import { getTimeGridItemStyle } from "../layout/getTimeGridItemStyle.ts";
import { layoutTimeGridItems } from "../layout/layoutTimeGridItems.ts";
import styles from "./GridItemsByTime.module.css";
import { useColumnEvents } from "./useColumnEvents.ts";

/**
 * Pixels for one minute: an hour of 48px gives 0.8.
 */
const MINUTE_HEIGHT = (styleSize("grid_weekRowHeight") * MINUTE) / HOUR;
const LINE_HEIGHT = styleSize("grid_weekRowBorder");
const geometry = {
  minHeight: styleSize("event_minHeight"),
  itemsGap: 1,
  rowHeight: MINUTE_HEIGHT,
  hourSepHeight: LINE_HEIGHT,
  groupShift: 5,
  marginRight: 10,
};

interface GridItemsByTimeProps {
  /** The start of the day. */
  start: number;
  view: GridUnit;
  onCellClick: (time: number) => void;
}

/** The timed events of one day. */
export const GridItemsByTime = memo(({ start, view, onCellClick }: GridItemsByTimeProps) => {
  const { readOnly } = useGridSettings();
  const { events, getColor } = useColumnEvents(start);
  const column = useRef<HTMLDivElement>(null);

  const getTimeByOffset = ({ clientY }: Point): number => {
    // This and `clientY` are both measured from the viewport, so the rectangle must be read at
    // each call to stay right after scrolling.
    const top = column.current?.getBoundingClientRect().top ?? 0;
    // Rounds down to the minute: at 0.8px a minute, 100px below the top is minute 125, or 02:05. A
    // pointer above the column counts as its top.
    return start + Math.floor(Math.max(0, clientY - top) / MINUTE_HEIGHT) * MINUTE;
  };
  useDropTarget(column, {
    accepts: [
      "EVENT_CREATION_BY_TIME",
      "EVENT_MOVE_BY_TIME",
      "EVENT_EXTEND_UP",
      "EVENT_EXTEND_DOWN",
    ],
    timeAt: getTimeByOffset,
  });

  // The layout's rows are minutes here: 30 rows that nothing overlaps, at 0.8px each, make 24px,
  // less 2px and the line between hours.
  return (
    <div ref={column} className={styles.wrap}>
      <CreationLayer start={start} onClick={(event) => onCellClick(getTimeByOffset(event))} />
      {layoutTimeGridItems(start, events).map(({ item: event, ...place }) => (
        <GridEvent
          key={event.uuid}
          className={styles.item}
          event={event}
          layerColor={getColor(event)}
          view={view}
          periodStart={start}
          periodEnd={start + DAY}
          isDraggable={!readOnly}
          cellWidthFraction={1 / place.columnsTotal}
          nonOverlapHeightPx={place.nonOverlapRows * MINUTE_HEIGHT - 2 - LINE_HEIGHT}
          {...getTimeGridItemStyle(place, geometry)}
        />
      ))}
    </div>
  );
});
// The arrow function goes straight into memo and has no name of its own for React's tools to show.
GridItemsByTime.displayName = "GridItemsByTime";

/** Under the events: a click or a drag on it begins a new one. */
function CreationLayer({ start, onClick }: { start: number; onClick: MouseEventHandler }) {
  const layer = useRef<HTMLDivElement>(null);
  const { readOnly } = useGridSettings();
  const { getState } = useStore<CalendarState>();
  useDragSource(layer, () => {
    // The same rule as for clicks in useCellCreation: a read-only grid still allows creation when
    // it is somebody else's.
    if (readOnly && isOwnGrid(getState())) {
      return null;
    }
    const layerId = getDefaultLayer(getState())?.id ?? null;
    // Starts and ends with the day, so it has no length yet; the pressed hour is unknown here.
    const event = new EventRecord({ start, end: start, layerId });
    return { kind: "EVENT_CREATION_BY_TIME", event, periodStart: start };
  });
  // biome-ignore lint/a11y/noStaticElementInteractions: for the keyboard the page has a button
  return <div ref={layer} role="presentation" className={styles.dragLayer} onClick={onClick} />;
}
