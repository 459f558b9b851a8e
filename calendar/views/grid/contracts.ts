import { createContext, useContext } from "react";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import type { GridInteraction } from "../../core/grid/GridInteraction.ts";
import type { GridUnit } from "./gridSettings.ts";
import type { OpenParams } from "./popups/PopupStates.ts";

export {
  GRID_VIEWS,
  type GridSettings,
  GridSettingsProvider,
  type GridUnit,
} from "./gridSettings.ts";
export type { GridItem, MoreItem, TimeGridItem, TodoGroupItem } from "./layout/GridItem.ts";

export interface Point {
  clientX: number;
  clientY: number;
}

/** A row of days or the column of one day, over which events can be dragged. */
export interface DropTarget {
  accepts: readonly GridInteraction[];
  /** In a column the time at the height of the point, in a row the start of its day. */
  timeAt: (point: Point) => number;
}

/** Plain values only, so that an equal box is not drawn again. */
export interface GridEventProps {
  event: EventRecord;
  /** The layer's, or that of what waits for an answer. */
  layerColor: string;
  view: GridUnit;
  /** The row or column in which the box is drawn. */
  periodStart: number;
  periodEnd: number;
  isDraggable: boolean;
  left: string;
  top: string;
  width: string;
  height?: string;
  /** Its share of the day column's width. */
  cellWidthFraction?: number;
  /** So many pixels of its height lie under no other event; bars have none. */
  nonOverlapHeightPx?: number;
  className?: string | undefined;
}

export interface GridPopups {
  todosPopupOpen: (params: OpenParams) => void;
  /** With an id, only the popup of that item. */
  todosPopupClose: (item?: Pick<OpenParams, "id">) => void;
  isTodosPopupVisible: () => boolean;
  previewPopupOpen: (params: OpenParams) => void;
  previewPopupClose: (item?: Pick<OpenParams, "id">) => void;
  isPreviewPopupVisible: () => boolean;
  /** Starts the creation of an event; refused while a popup is open. */
  createPopupOpen: (event: { start: number; end: number; isAllDay?: boolean }) => void;
}

/** Functions only: what is open redraws the popups, never the grid. */
export const GridPopupsContext = createContext<GridPopups | null>(null);

export function useGridPopups(): GridPopups {
  const popups = useContext(GridPopupsContext);
  if (!popups) {
    throw new Error("A grid needs its popups around it");
  }
  return popups;
}
