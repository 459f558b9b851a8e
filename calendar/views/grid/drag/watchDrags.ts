/*
 * Turns the events of the drag library into previews in the store and, at the drop, into a changed
 * or a new event. The element leads to its item, which becomes a Drag with the times where it was
 * taken. While the pointer moves, the rule for its kind works out new bounds, and these go into
 * eventDnDPreview. The drop takes the bounds from that preview. The handlers share one variable
 * for the drag, so they rely on the library's order: preview, start, moves, drop.
 */
import { monitorForElements } from "@atlaskit/pragmatic-drag-and-drop/element/adapter";
import { disableNativeDragPreview } from "@atlaskit/pragmatic-drag-and-drop/element/disable-native-drag-preview";
import { throttle } from "es-toolkit/compat";
import type { Action, Store } from "redux";
import { DAY, MINUTE } from "../../../core/dates/dates.ts";
import { dndPreviewActions, eventActions } from "../../../core/events/actions.ts";
import { type EventRecord, withTimes } from "../../../core/events/EventRecord.ts";
import { getCopies } from "../../../core/events/heldEvents.ts";
import { getDefaultEventDuration } from "../../../core/layers/selectors.ts";
import { showErrorNotification } from "../../../core/notifications/notifications.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import type { GridPopups, Point } from "../contracts.ts";
import { type DragItem, dragItems, dropTargets } from "./dragItems.ts";
import { dragRules, type Grab } from "./rules.ts";

const HOVER_INTERVAL = 100;
/** Into the box: its corner may lie on the line between two days. */
const INSIDE = 15;

interface Drag {
  item: DragItem;
  grab: Grab;
}

interface Location {
  input: Point;
  dropTargets: { element: Element }[];
}

const isCreation = ({ kind }: DragItem) =>
  kind === "EVENT_CREATION_BY_TIME" || kind === "EVENT_CREATION_BY_DATE";

const isAllowed = (item: DragItem) => isCreation(item) || Boolean(item.event.actions.edit);

/** Which day of its series it is, when, and in whose calendar. */
const getPlace = ({ instanceStartTs, start, end, layerId, ownerId }: EventRecord) =>
  [instanceStartTs, start, end, layerId, ownerId].join();

/**
 * The library lists the innermost target first; outside of all targets the list is empty and the
 * result undefined.
 */
const findTarget = ({ dropTargets: found }: Location) =>
  found[0] && dropTargets.get(found[0].element);

/** Where an item was taken, in times. */
function takeItem(item: DragItem, source: Element, initial: Location): Drag | null {
  // Pointer and corner are measured by the same target, so their difference tells how far into the
  // box it is held.
  const target = findTarget(initial);
  const { left, top } = source.getBoundingClientRect();
  return target
    ? {
        item,
        grab: {
          event: item.event,
          periodStart: item.periodStart,
          pointer: target.timeAt(initial.input),
          corner: target.timeAt({ clientX: left + INSIDE, clientY: top }),
        },
      }
    : null;
}

/** Runs the drags of a grid until it is told to stop. */
export function watchDrags(
  { getState, dispatch }: Store<CalendarState, Action>,
  popups: GridPopups,
): () => void {
  // Null between drags and also during one that is refused, so the handlers test it first.
  let drag: Drag | null = null;
  const getPreview = () => getState().eventDnDPreview;

  const setDragging = ({ uuid }: EventRecord, isDragging: boolean) => {
    // It may have changed since the drag began, or be gone.
    const event = getState().events.byUuid.get(uuid);
    if (event) {
      dispatch(
        eventActions.replaceEvent({
          oldEvent: event,
          newEvent: event.set("isDragging", isDragging),
        }),
      );
    }
  };

  const hover = throttle((location: Location) => {
    const target = findTarget(location);
    // Beside the grid the last preview stays: a new event let go there still gets its bounds,
    // while an existing one is left as it was.
    if (!drag || !target) {
      return;
    }
    const { item, grab } = drag;
    const span = dragRules[item.kind](grab, target.timeAt(location.input));
    const preview = getPreview();
    // Only bounds that the rule has given are compared: stretching the top yields a start alone,
    // and the missing end must not count as a change.
    const isNew =
      (span?.start !== undefined && span.start !== preview?.start) ||
      (span?.end !== undefined && span.end !== preview?.end);
    if (span && isNew) {
      dispatch(dndPreviewActions.updatePreview({ originalEvent: item.event, ...span }));
    }
  }, HOVER_INTERVAL);

  const drop = ({ event }: DragItem, preview: EventRecord | null) => {
    // Without a preview, or with the old bounds, there is nothing to change; the event only loses
    // its dragging mark.
    if (!preview || (preview.start === event.start && preview.end === event.end)) {
      setDragging(event, false);
      return;
    }
    // Whatever has changed it since the drag began may have given it another id, too.
    const oldEvent = getCopies(getState().events, event).find(
      (copy) => getPlace(copy) === getPlace(event),
    );
    // No copy has the times and calendar with which the event was taken, so the drop is given up
    // with an error and does not overwrite the newer state.
    if (!oldEvent) {
      dispatch(showErrorNotification({ error: { name: "event-modified" } }));
      return;
    }
    const { start, end } = preview;
    // It may come to lie elsewhere than under the pointer.
    const newEvent = withTimes(oldEvent, { start, end }).merge({
      hovered: false,
      isDragging: false,
    });
    dispatch(eventActions.dropEvent({ oldEvent, newEvent }));
  };

  const create = ({ kind }: DragItem, { start, end }: EventRecord) => {
    if (kind === "EVENT_CREATION_BY_DATE") {
      // The preview ends at the midnight after the last day, the popup is given the last day
      // itself: 5 to 17 is opened as 5 to 16.
      popups.createPopupOpen({ start, end: end - DAY, isAllDay: true });
      return;
    }
    // Let go where it began, it is as long as after a click.
    const duration = getDefaultEventDuration(getState()) * MINUTE;
    popups.createPopupOpen({ start, end: end > start ? end : start + duration });
  };

  const stop = monitorForElements({
    canMonitor: ({ source }) => dragItems.has(source.element),
    onGenerateDragPreview({ source, location, nativeSetDragImage }) {
      disableNativeDragPreview({ nativeSetDragImage });
      const item = dragItems.get(source.element);
      // This runs before onDragStart, which tells by the null that the drag is refused.
      drag = item && isAllowed(item) ? takeItem(item, source.element, location.initial) : null;
    },
    onDragStart({ source }) {
      const item = dragItems.get(source.element);
      if (!item) {
        return;
      }
      if (isCreation(item)) {
        // An open popup would refuse the creation.
        popups.todosPopupClose();
        popups.previewPopupClose();
      } else if (drag) {
        popups.previewPopupClose({ id: item.event.uuid });
        dispatch(eventActions.updateEventActivated({ event: item.event, activated: false }));
        // Reads the event from the store again, so that whatever the dispatch before has changed
        // in it is kept.
        setDragging(item.event, true);
      } else {
        const message = Localizer.get("errors", "noRightsToEditEvent");
        dispatch(showErrorNotification({ message }));
      }
    },
    onDrag: ({ location }) => hover(location.current),
    onDropTargetChange: ({ location }) => hover(location.current),
    onDrop({ location }) {
      // The pointer may have moved since the last time that it was looked at.
      hover(location.current);
      // The flush carries out a waiting call at once, so that the preview fits the last position;
      // after the cancel no late call can fill the preview again once it is reset.
      hover.flush();
      hover.cancel();
      // Held on to here, because create needs the bounds after the preview has been reset.
      const preview = getPreview();
      if (drag && !isCreation(drag.item)) {
        drop(drag.item, findTarget(location.current) ? preview : null);
      }
      dispatch(dndPreviewActions.resetPreview());
      if (drag && isCreation(drag.item) && preview) {
        create(drag.item, preview);
      }
      drag = null;
    },
  });
  return () => {
    stop();
    // A throttled call may still be waiting and would dispatch after the end.
    hover.cancel();
  };
}
