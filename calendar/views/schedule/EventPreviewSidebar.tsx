/*
 * Shows the preview of the active event in a bar, or a spinner while the store has an event
 * request under way. `onClose` is reached in two ways, from the preview's own closing and from the
 * unmounting of the bar, so it may be called twice for one closing and has to bear that.
 */
import { useEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { EventFormId } from "../../core/eventForm/EventFormId.ts";
import { isOwnSchedule } from "../../core/schedule/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { WithErrorBoundary } from "../../core/ui/WithErrorBoundary.tsx";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import { useKeyboardFocus } from "../../kit/useKeyboardFocus.ts";
import { Spinner } from "../../kit/wrappers/index.ts";
import EventFormPreviewContainer from "../preview/EventFormPreviewContainer.tsx";
import styles from "./EventPreviewSidebar.module.css";

interface EventPreviewSidebarProps {
  activeEventUuid: string;
  onClose: () => void;
}

function Sidebar({ activeEventUuid, onClose }: EventPreviewSidebarProps) {
  // Notifications are shown only in one's own schedule.
  const isOwn = useSelector(isOwnSchedule);
  const isLoading = useSelector(({ event }: CalendarState) => event.request);
  const latest = useLatest(onClose);
  // The cleanup looks up `latest.current` when it runs, so it calls the newest `onClose` and not
  // the one of the first render.
  useEffect(() => () => latest.current(), [latest]);
  const wrap = useRef<HTMLDivElement>(null);
  useKeyboardFocus(wrap, activeEventUuid);
  // The form's id contains the uuid, so each event has a form of its own. The same uuid as `key`
  // mounts the preview anew for another event.
  const { VIEWS, MODES } = EventFormId;
  return (
    <div ref={wrap} className={styles.wrap}>
      {isLoading ? (
        <div className={styles.spin}>
          <Spinner size="l" />
        </div>
      ) : (
        <EventFormPreviewContainer
          key={activeEventUuid}
          form={EventFormId.fromParams(VIEWS.POPUP, MODES.EDIT, activeEventUuid).toString()}
          showVisibility
          showNotifications={isOwn}
          showPublish
          closePopup={onClose}
          wrapClassName={styles.preview}
          contentClassName={styles.content}
        />
      )}
    </div>
  );
}

/** The preview of the clicked event, beside the days. */
export const EventPreviewSidebar = WithErrorBoundary()(Sidebar);
