/*
 * Draws one row of days: events, to-do groups and counters, placed by a share of the row's width
 * and by lines of a fixed height. A layer beneath them takes clicks and drags on empty places,
 * while the row as a whole is the target of drops. Clicks and drops get their date from the same
 * function, which looks only at the horizontal position of the pointer. Places, colours and the
 * handlers of clicks on cells and counters come from the caller.
 */
import { type MouseEventHandler, type ReactElement, useRef } from "react";
import { useStore } from "react-redux";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { styleSize } from "../../../common/styleVariables.ts";
import { DAY } from "../../../core/dates/dates.ts";
import { EventRecord } from "../../../core/events/EventRecord.ts";
import { getDefaultLayer } from "../../../core/layers/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import type { Point } from "../contracts.ts";
import { useDragSource, useDropTarget } from "../drag/dragSources.ts";
import { GridEvent } from "../event/GridEvent.tsx";
import { type GridUnit, useGridSettings } from "../gridSettings.ts";
import type { GridItem } from "../layout/GridItem.ts";
import styles from "./GridItemsByDate.module.css";
import { GridMore } from "./GridMore.tsx";
import { GridTodoGroup } from "./GridTodoGroup.tsx";
import type { RowPeriod } from "./getRowPeriod.ts";

/**
 * Pixels from the top of one line of items to the top of the next.
 */
const LINE = styleSize("event_heightWithMargin");

interface GridItemsByDateProps {
  period: RowPeriod;
  view: GridUnit;
  items: GridItem<EventRecord>[];
  getColor: (event: EventRecord) => string;
  /**
   * Gets the start of the clicked day: the row's start plus whole days.
   */
  onCellClick: (date: number) => void;
  onMoreClick: (date: number) => void;
  className?: string | undefined;
}

/** A row of days with the bars of their events, to-dos and counters. */
export function GridItemsByDate(props: GridItemsByDateProps) {
  const { period, view, onCellClick, className } = props;
  // Items can be dragged only if the grid is not read-only and the view is not `day`, whose row
  // has a single column.
  const { readOnly } = useGridSettings();
  const row = useRef<HTMLDivElement>(null);

  // In a row 700px wide with 7 columns, a pointer 250px from the left edge gives floor(2.5) = 2,
  // so the start of the third day. The width of 1 only keeps the division defined while there is
  // no element.
  const getDateByOffset = ({ clientX }: Point): number => {
    const { left = 0, width = 1 } = row.current?.getBoundingClientRect() ?? {};
    return period.start + Math.floor(((clientX - left) / width) * period.columns) * DAY;
  };
  useDropTarget(row, {
    accepts: [
      "EVENT_CREATION_BY_DATE",
      "EVENT_MOVE_BY_DATE",
      "EVENT_EXTEND_LEFT",
      "EVENT_EXTEND_RIGHT",
    ],
    timeAt: getDateByOffset,
  });

  return (
    <div
      ref={row}
      className={classNames(styles.wrap, view === "month" && styles.viewMonth, className)}
    >
      <CreationLayer
        start={period.start}
        onClick={(event) => onCellClick(getDateByOffset(event))}
      />
      {props.items.map((item) => drawItem(item, props, !readOnly && view !== "day"))}
    </div>
  );
}

/** No component: hundreds of items are drawn at once. */
function drawItem(
  item: GridItem<EventRecord>,
  { period, view, getColor, onMoreClick }: GridItemsByDateProps,
  isDraggable: boolean,
): ReactElement {
  // Columns and rows count from 0. With 7 columns, an item in column 2 that spans 3 days begins at
  // 28.57% and is 42.86% wide, less the 2px that part it from its neighbour.
  const left = `${(100 * item.column) / period.columns}%`;
  const top = `${item.row * LINE}px`;
  const width = `calc(${(100 * item.spanColumns) / period.columns}% - 2px)`;
  switch (item.kind) {
    case "event":
      return (
        <GridEvent
          key={item.item.uuid}
          className={styles.item}
          event={item.item}
          layerColor={getColor(item.item)}
          view={view}
          periodStart={period.start}
          periodEnd={period.end}
          isDraggable={isDraggable}
          left={left}
          top={top}
          width={width}
        />
      );
    // The prefixes of this key and the counter's keep the two apart when both stand for the same
    // date in one row.
    case "todos":
      return (
        <GridTodoGroup
          key={`todo${item.item.dueDate}`}
          className={styles.item}
          todoGroup={item.item}
          view={view}
          style={{ left, top, width }}
        />
      );
    // A counter gets no width from here, unlike the other kinds.
    case "more":
      return (
        <GridMore
          key={`hidden${item.item.date}`}
          className={classNames(styles.item, styles.item_more)}
          moreGroup={item.item}
          onMoreClick={onMoreClick}
          style={{ left, top }}
        />
      );
  }
}

/** Under the items: a click or a drag on it begins a new event. */
function CreationLayer({ start, onClick }: { start: number; onClick: MouseEventHandler }) {
  const layer = useRef<HTMLDivElement>(null);
  const { readOnly } = useGridSettings();
  const { getState } = useStore<CalendarState>();
  useDragSource(layer, () => {
    if (readOnly) {
      return null;
    }
    const layerId = getDefaultLayer(getState())?.id ?? null;
    // The event lies on the row's first day, whichever day was pressed, for the pointer is unknown
    // here. `periodStart` names that same day, so the two must change together.
    const event = new EventRecord({ start, end: start + DAY, isAllDay: true, layerId });
    return { kind: "EVENT_CREATION_BY_DATE", event, periodStart: start };
  });
  // biome-ignore lint/a11y/noStaticElementInteractions: for the keyboard the page has a button
  return <div ref={layer} role="presentation" className={styles.dragLayer} onClick={onClick} />;
}
