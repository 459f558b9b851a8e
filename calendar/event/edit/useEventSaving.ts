import { useSelector, useStore } from "react-redux";
import type { Action } from "redux";
import { toLocalText } from "../../core/dates/dates.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { EventFormValues, EventPayload } from "../../core/eventForm/EventFormValues.ts";
import { prepareEventValuesForServer } from "../../core/eventForm/eventPayload.ts";
import { isEventFormChanged } from "../../core/eventForm/isEventFormChanged.ts";
import { getOfficesToStartBooking } from "../../core/eventForm/rooms.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
  makeEventFormSelectors,
} from "../../core/eventForm/selectors.ts";
import { draftActions, eventActions } from "../../core/events/actions.ts";
import { EventRecord } from "../../core/events/EventRecord.ts";
import { initialize } from "../../core/forms/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import type { SendMetric } from "../fields/fieldProps.ts";
import { getRights } from "../prompts/eventFormRights.ts";
import { isFormChangedSelector } from "../prompts/isFormChangedSelector.ts";
import { useWhileOpen } from "../prompts/useWhileOpen.ts";
import { getEditFormValues } from "./editFormValues.ts";
import { keepChanges } from "./keepChanges.ts";
import { keepLink } from "./keepLink.ts";
import { takeLink } from "./takeLink.ts";
import { useBookingChange } from "./useBookingChange.ts";

interface OpenEventProps {
  form: string;
  eventId: number;
  event: EventRecord;
  applyToFuture: boolean;
  recurrenceAsOccurrence: boolean;
  sendMetric: SendMetric;
  goToGrid: () => void;
}

interface Filled {
  initial: EventFormValues;
  values: EventFormValues;
}

const LISTS = [
  { list: "attendees", total: "totalAttendees", load: eventFormActions.getAttendees },
  {
    list: "optionalAttendees",
    total: "totalOptionalAttendees",
    load: eventFormActions.getOptionalAttendees,
  },
] as const;

/** Saves what the form holds, and lets it go on when others were quicker. */
export function useEventSaving(props: OpenEventProps) {
  const { form, eventId, event, applyToFuture, recurrenceAsOccurrence } = props;
  const { sendMetric, goToGrid } = props;
  const store = useStore<CalendarState, Action<string>>();
  const askForEvent = useRequest(eventActions.getWholeEvent);
  const { getEventFormValues } = makeEventFormSelectors(form);
  const isFormChanged = useSelector(isFormChangedSelector(form));
  const isBookingChanged = useBookingChange(form);
  const whileOpen = useWhileOpen();

  /** The server sends big lists cut short: saved like that, they would throw people out. */
  const loadEverybody = async () => {
    for (const { list, total, load } of LISTS) {
      const initial = getFormInitialValuesSelector(form)(store.getState());
      if (initial && initial[list].length < (initial[total] ?? 0)) {
        await new Promise<void>((resolve, reject) => {
          store.dispatch(load({ form })({ eventId, resolve, reject }));
        });
      }
    }
  };

  /** The form's values on top of what others have made of the event. */
  const rebase = ({ initial, values }: Filled, fresh: EventRecord) => {
    const id = recurrenceAsOccurrence ? eventId : Number(fresh.id);
    const next = getEditFormValues(fresh, id, store.getState());
    const current = takeLink(keepChanges(initial, values, next), next, event, fresh);
    return { next, current: keepLink(initial, current, fresh) };
  };

  const goOnWith = (fresh: EventRecord) => {
    const state = store.getState();
    const initial = getFormInitialValuesSelector(form)(state);
    const values = getFormValuesSelector(form)(state);
    if (initial && values) {
      const { next, current } = rebase({ initial, values }, fresh);
      store.dispatch(initialize(form, next, { keepDirty: true, current }));
      store.dispatch(draftActions.createDraft(fresh));
      store.dispatch(eventFormActions.checkAvailabilities({ form })());
    }
  };

  /**
   * Others may have changed the event since it was opened: then the form goes on with theirs. But it
   * may have been this very change: when an answer is lost, the client asks again. Rejects unless all
   * is saved.
   */
  const checkSaved = async (sent: Filled, isMoved: boolean, error: unknown): Promise<void> => {
    const { name } = Object(error);
    // The changed day, from which a series is edited, goes when the series is saved from there on.
    const isDayGone = recurrenceAsOccurrence && name === "event-not-found";
    if (name !== "event-modified" && !isDayGone) {
      throw error;
    }
    const data = await askForEvent({
      eventId: isDayGone ? Number(event.id) : eventId,
      // Perhaps it lies in the other calendar by now.
      layerId: isMoved ? undefined : event.layerId,
      instanceStartTs: toLocalText(event.instanceStartTs),
      // Whoever edits the series mustn't go on with one occurrence that others have changed.
      recurrenceAsOccurrence: recurrenceAsOccurrence || (applyToFuture && event.isSeries),
    }).catch(() => {
      // The form still holds the old revision: the server will refuse it again.
      throw error;
    });
    const fresh = new EventRecord(data);
    // The form may have been left, or others opened: only what was sent tells whether it is saved.
    const { next, current } = rebase(sent, fresh);
    // One that still lies in no calendar was to be put into one: that is no change of its form.
    const isAdded = !getRights(fresh).canAttach;
    const isSaved = isAdded && !isEventFormChanged(next, current) && !isBookingChanged;
    const isTypedSince = isEventFormChanged(sent.values, getEventFormValues(store.getState()));
    // Another occurrence of the series has a form of the same name.
    whileOpen(() => goOnWith(fresh));
    if (!isSaved || isTypedSince) {
      // Nothing has failed when only the rest is still to be saved: the form stays for it.
      throw isSaved ? undefined : error;
    }
  };

  const update = (mailToAll: boolean | undefined) =>
    new Promise<EventPayload | undefined>((resolveForm, rejectForm) => {
      const state = store.getState();
      const values = getEventFormValues(state);
      const initial = getFormInitialValuesSelector(form)(state);
      if (!values || !initial) {
        rejectForm();
        return;
      }
      const newEvent = prepareEventValuesForServer(values, initial, event.actions);
      // A series lies in one calendar as a whole.
      const isMoved = Boolean(event.layerId) && String(newEvent.layerId) !== String(event.layerId);
      store.dispatch(
        eventActions.updateEvent({
          oldEvent: event,
          newEvent,
          mailToAll,
          applyToFuture: isMoved || applyToFuture,
          resolveForm,
          rejectForm: (error) =>
            checkSaved({ initial, values }, isMoved, error).then(
              () => resolveForm(newEvent),
              rejectForm,
            ),
          // Until the server has told where it looks for rooms, it is left to its search.
          officesToStartBooking:
            values.isAutofitOn === undefined
              ? undefined
              : getOfficesToStartBooking(values.resources, values.isAutofitOn),
        }),
      );
    });

  const save = async (mailToAll: boolean | undefined) => {
    const { canAttach } = getRights(event);
    sendMetric(canAttach ? "Добавить в календарь" : "Сохранить");
    if (!canAttach) {
      if (event.repetitionNeedsConfirmation) {
        return Promise.reject();
      }
      if (!isFormChangedSelector(form)(store.getState()) && !isBookingChanged) {
        goToGrid();
        return undefined;
      }
    }
    await loadEverybody();
    return update(mailToAll);
  };

  return { isChanged: isFormChanged || isBookingChanged, save };
}
