/*
 * Connects the preview of the clicked event to the store: it picks the event, turns the reader's
 * answers into actions and closes the popup when they are done. Closing goes through one guarded
 * function, since an answer may arrive after the preview has gone. Deleting and deciding wait for
 * their result; detaching closes at once.
 */
import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { Action, Dispatch } from "redux";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { eventActions } from "../../core/events/actions.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { getActivatedEvent, getActiveEvent } from "../../core/events/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { DecisionChange } from "../../event/answers/EventDecision.tsx";
import type { SendMetric } from "../../event/fields/fieldProps.ts";
import { EventFormPreview, type PreviewLook } from "./EventFormPreview.tsx";

interface EventFormPreviewContainerProps extends PreviewLook {
  /** The name of the form that the fields read. */
  form: string;
  closePopup: () => void;
}

/**
 * Puts the common path before a label, which may be one string or a list of them.
 */
const sendMetric: SendMetric = (label) =>
  AnalyticsCounter.send(["Редактирование события", "Попап просмотра", ...[label].flat()]);

/**
 * The active event comes first; the activated one stands in when there is none.
 */
const getShownEvent = (state: CalendarState) => getActiveEvent(state) ?? getActivatedEvent(state);

/** The event that was clicked; while its popup fades it is shown still. */
function useShownEvent(): EventRecord | undefined {
  const event = useSelector(getShownEvent);
  const last = useRef(event);
  // Keeps the last event once the store has none, and stays undefined only if there has never been
  // one.
  last.current = event ?? last.current;
  return last.current;
}

/**
 * An event outside a series has a single label, whatever applyToFuture says.
 */
const getDeletionLabel = ({ isOneOfMany }: EventRecord, applyToFuture: boolean) => {
  if (!isOneOfMany) {
    return "Удалить";
  }
  return applyToFuture ? "Удалить все события серии" : "Удалить только это событие";
};

/** Shows the clicked event, with what its reader may do about it. */
export default function EventFormPreviewContainer({
  form,
  closePopup,
  ...look
}: EventFormPreviewContainerProps) {
  const dispatch = useDispatch<Dispatch<Action>>();
  const event = useShownEvent();
  const [deleting, setDeleting] = useState(false);

  // Whatever is open by the time of an answer may be another event.
  const isMounted = useRef(true);
  // The cleanup runs on unmounting, and from then on close does nothing.
  useEffect(
    () => () => {
      isMounted.current = false;
    },
    [],
  );
  const close = () => {
    if (isMounted.current) {
      closePopup();
    }
  };

  if (!event) {
    return null;
  }
  return (
    <EventFormPreview
      {...look}
      form={form}
      event={event}
      deleting={deleting}
      sendMetric={sendMetric}
      onClose={() => {
        close();
        sendMetric("Крестик");
      }}
      onSuccess={close}
      onDecisionChange={(change: DecisionChange) => {
        // The popup stays open until the decision is taken, as close is passed on as its resolve.
        dispatch(eventActions.makeUpdateDecision({ form })({ ...change, event, resolve: close }));
      }}
      onDetach={() => {
        sendMetric("Убрать из календаря");
        dispatch(eventActions.detachEvent({ event }));
        close();
      }}
      onDelete={(applyToFuture = false) => {
        // Blocks the footer's delete and edit buttons until one of the two callbacks below clears
        // it.
        setDeleting(true);
        sendMetric(getDeletionLabel(event, applyToFuture));
        dispatch(
          eventActions.deleteEvent({
            event,
            applyToFuture,
            resolveForm() {
              close();
              setDeleting(false);
            },
            // A failed deletion leaves the popup open with its buttons usable again, so the reader
            // can retry.
            rejectForm: () => setDeleting(false),
          }),
        );
      }}
    />
  );
}
