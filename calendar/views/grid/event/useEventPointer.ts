/*
 * Turns the mouse and key events of one event's box into store updates and a preview popup. Moving
 * or pressing marks the event as hovered, and a click activates it and opens the popup, whose
 * closing deactivates it again. A ref remembers whether this box opened the popup, so that the box
 * closes only its own when it goes away.
 */
import { type MouseEvent, useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { eventActions } from "../../../core/events/actions.ts";
import type { EventRecord } from "../../../core/events/EventRecord.ts";
import { pressByKey } from "../../../kit/pressByKey.ts";
import { useGridPopups } from "../contracts.ts";
import type { GridUnit } from "../gridSettings.ts";
import { getClickPoint } from "./getClickPoint.ts";
import { getGridPopupTarget } from "./getGridPopupTarget.ts";

/** Tells the store which event is pointed at and which is open, and opens its preview. */
export function useEventPointer(event: EventRecord, view: GridUnit) {
  const dispatch = useDispatch();
  const popups = useGridPopups();
  /** From then on the box can be dragged. */
  const [wasHovered, setWasHovered] = useState(false);
  // A ref rather than state, because the cleanup below has to read the latest value and no render
  // depends on it.
  const isPopupOpener = useRef(false);
  const { uuid } = event;

  // The cleanup runs on unmount and also when the uuid changes; it then closes the popup under the
  // old uuid, with which it was opened.
  useEffect(
    () => () => {
      // Another event's popup is none of this box's business.
      if (isPopupOpener.current) {
        popups.previewPopupClose({ id: uuid });
      }
    },
    [popups, uuid],
  );

  // Drafts and previews never reach the store from here, though a click on them still opens the
  // popup.
  const isReal = !event.isDraft && !event.isPreview;
  const setHovered = (hovered: boolean) => {
    // Mouse moves come in quick succession; comparing with the event's present state keeps them
    // from dispatching each time.
    if (isReal && hovered !== event.hovered) {
      dispatch(eventActions.updateEventHovered({ event, hovered }));
    }
  };
  const setActivated = (activated: boolean) => {
    if (isReal) {
      dispatch(eventActions.updateEventActivated({ event, activated }));
    }
  };
  const handlePointer = () => {
    setWasHovered(true);
    setHovered(true);
  };

  return {
    wasHovered,
    handlers: {
      onMouseMove: handlePointer,
      onMouseDown: handlePointer,
      onMouseLeave() {
        setHovered(false);
        // While a preview popup is visible the event stays active, so the pointer can leave the
        // box; onClose deactivates it later.
        if (event.activated && !popups.isPreviewPopupVisible()) {
          setActivated(false);
        }
      },
      onKeyDown: pressByKey,
      onClick(click: MouseEvent<HTMLElement>) {
        const { currentTarget } = click;
        setActivated(true);
        // Set before the popup opens, so that an onClose called during the opening still has the
        // last word.
        isPopupOpener.current = true;
        popups.previewPopupOpen({
          id: uuid,
          target: getGridPopupTarget(
            event.type === "common" ? "timed" : "allday",
            view,
            getClickPoint(click),
            currentTarget,
          ),
          onClose() {
            isPopupOpener.current = false;
            setActivated(false);
          },
        });
        // If no popup is visible right after the call, the activation is taken back here, as there
        // may be no onClose to do it.
        if (!popups.isPreviewPopupVisible()) {
          isPopupOpener.current = false;
          setActivated(false);
        }
      },
    },
  };
}
