import {
  draggable,
  dropTargetForElements,
} from "@atlaskit/pragmatic-drag-and-drop/element/adapter";
import { type RefObject, useEffect, useRef } from "react";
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

function useLatest<T>(value: T): RefObject<T> {
  const latest = useRef(value);
  latest.current = value;
  return latest;
}

/** Lets the element be dragged, as long as there is an item for it. */
export function useDragSource(
  source: RefObject<HTMLElement | null>,
  getItem: () => DragItem | null,
): void {
  const latest = useLatest(getItem);
  useEffect(() => {
    const element = source.current;
    if (element) {
      return draggable({
        element,
        canDrag() {
          const item = latest.current();
          if (item) {
            dragItems.set(element, item);
          }
          return item !== null;
        },
      });
    }
  }, [source, latest]);
}

export function useDropTarget(place: RefObject<HTMLElement | null>, target: DropTarget): void {
  const latest = useLatest(target);
  useEffect(() => {
    const element = place.current;
    if (element) {
      dropTargets.set(element, {
        accepts: latest.current.accepts,
        timeAt: (point) => latest.current.timeAt(point),
      });
      return dropTargetForElements({
        element,
        canDrop: ({ source }) => {
          const item = dragItems.get(source.element);
          return item !== undefined && latest.current.accepts.includes(item.kind);
        },
      });
    }
  }, [place, latest]);
}
