import type { EventRecord } from "../../../core/events/EventRecord.ts";
import type { GridInteraction } from "../../../core/grid/GridInteraction.ts";
import type { DropTarget } from "../contracts.ts";

export interface DragItem {
  kind: GridInteraction;
  /** As it is when the drag begins. */
  event: EventRecord;
  /** Start of the row or column from whose box it is taken. */
  periodStart: number;
}

/** What the elements under a drag stand for. */
export const dragItems = new WeakMap<Element, DragItem>();
export const dropTargets = new WeakMap<Element, DropTarget>();
