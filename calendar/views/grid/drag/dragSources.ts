/*
 * Ties elements to the drag library, as sources or as targets. What they stand for goes into the
 * WeakMaps of dragItems, where watchDrags finds it by element. Both hooks register through
 * whenDragsLoaded and return its result as the cleanup of their effect.
 */
import { type RefObject, useEffect } from "react";
import { useLatest } from "../../../kit/blocks/Popup2/useLatest.ts";
import type { DropTarget } from "../contracts.ts";
import { type DragItem, dragItems, dropTargets } from "./dragItems.ts";
import { whenDragsLoaded } from "./whenDragsLoaded.ts";

/** Lets the element be dragged, as long as there is an item for it. */
export function useDragSource(
  source: RefObject<HTMLElement | null>,
  getItem: () => DragItem | null,
): void {
  const latest = useLatest(getItem);
  useEffect(() => {
    const element = source.current;
    if (element) {
      return whenDragsLoaded(({ draggable }) =>
        draggable({
          element,
          // Asked at each attempt to drag, so the stored item comes from the latest getItem
          // without registering again; null refuses the drag.
          canDrag() {
            const item = latest.current();
            if (item) {
              dragItems.set(element, item);
            }
            return item !== null;
          },
        }),
      );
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
        // Looked up at each call, since the effect does not run again for another target.
        timeAt: (point) => latest.current.timeAt(point),
      });
      return whenDragsLoaded(({ dropTargetForElements }) =>
        dropTargetForElements({
          element,
          canDrop: ({ source }) => {
            const item = dragItems.get(source.element);
            return item !== undefined && latest.current.accepts.includes(item.kind);
          },
        }),
      );
    }
  }, [place, latest]);
}
