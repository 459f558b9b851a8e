/*
 * Draws the heading of the event form and, for an existing event, a button that copies its link.
 * The link follows what is being edited: the series when changes apply to the future, otherwise
 * the single occurrence. The outcome of copying is reported through a notification sent to the
 * store.
 */
import { useDispatch } from "react-redux";
import { getShowDateQuery } from "../../common/router.tsx";
import { showSuccessNotification } from "../../core/notifications/notifications.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { CopyEventLinkButton } from "../actionBar/CopyEventLinkButton.tsx";
import { getEventOccurrenceUrl, getEventUrl } from "../links/eventUrl.ts";
import { useEventForm } from "../prompts/useEventForm.ts";
import styles from "./EventForm.module.css";

/** Names what the form does; to whoever may not edit the event, the event itself. */
export function EventFormTitle({ initialName }: { initialName: string }) {
  const { editing, rights, sendMetric } = useEventForm();
  const dispatch = useDispatch();
  // Worked out even when it isn't shown: without the right to edit, the heading is the name the
  // form started with, not what is typed later.
  const task = Localizer.get("event", editing ? "editEvent" : "newEvent");
  return (
    <div className={styles.title}>
      <h1 className={styles.titleText}>{rights.canEdit ? task : initialName}</h1>
      {editing && (
        <CopyEventLinkButton
          buttonSize="xs"
          iconSize={18}
          link={(editing.applyToFuture ? getEventUrl : getEventOccurrenceUrl)(
            editing.event,
            getShowDateQuery(),
          )}
          notifySuccess={(options) => dispatch(showSuccessNotification(options))}
          sendMetric={sendMetric}
        />
      )}
    </div>
  );
}
