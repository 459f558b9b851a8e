/*
 * Passes an event's form through a chain of checks on its way to being saved. Each submit runs
 * handleSubmit, which reads the store, then stops, raises a question or calls onSubmit. An answer
 * is written to a ref or to the store and the form is submitted anew, so the checks start from the
 * top each round. Success leads to a grid or to retpath, failure to a notice or to the offer of a
 * shorter series. The children reach the form's rights, selector and ways out through
 * EventFormContext.
 */
import { delay } from "es-toolkit";
import { type ReactNode, useRef, useState } from "react";
import { useStore } from "react-redux";
import { getShowDateQuery, getSidebarQuery } from "../../common/router.tsx";
import { toDateText } from "../../core/dates/dates.ts";
import type { EventFormValues, EventPayload } from "../../core/eventForm/EventFormValues.ts";
import {
  getFormInitialValuesSelector,
  makeEventFormSelectors,
} from "../../core/eventForm/selectors.ts";
import { change, reset } from "../../core/forms/actions.ts";
import { Form, submit } from "../../core/forms/Form.tsx";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { type QueryValues, toSearch } from "../../core/router/queryParams.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { leadToMissing } from "../suggest/missing.ts";
import { getGridPath, getPersonGridPath } from "./gridAddress.ts";
import { getRepetitionLimit } from "./repetitionLimit.ts";
import { type SubmitDialog, SubmitQuestion } from "./SubmitQuestion.tsx";
import { areOnlyGuestsChanged, findUnrepeatableRoom } from "./submitChecks.ts";
import { EventFormContext, type OpenEventForm } from "./useEventForm.ts";
import { useLeavingQuestion } from "./useLeavingQuestion.tsx";
import { useWhileOpen } from "./useWhileOpen.ts";

/**
 * The three omitted members are made here and added to the context; the rest of OpenEventForm
 * passes through as the caller gave it.
 */
export interface EventFormPromptsProps
  extends Omit<OpenEventForm, "selector" | "onCancel" | "askToLeave"> {
  initialValues: EventFormValues;
  /** Saves what the store holds. Rejected with nothing when the form just stays open. */
  onSubmit: (mailToAll: boolean | undefined) => Promise<EventPayload | undefined>;
  /** Where saving leads. */
  retpath?: string | undefined;
  /** The form itself: `useEventForm` gives it the rest. */
  children: ReactNode;
}

/** Milliseconds that the video-meeting application has to close the form of a new event. */
const CLOSING = 3000;

/**
 * Rejects without a reason. For undefined, handleFailure finds neither a limit nor an error, so
 * the form stays open without a notice.
 */
const stop = () => Promise.reject<undefined>();
/**
 * Runs the act in a later task, after the promise of the submit handler under way has settled. A
 * question or a second submit thus doesn't start in the middle of the first one.
 */
const soon = (act: () => void) => void setTimeout(act);

/** Binds an event's form to its values, and stands between it and all that saves or drops them. */
export function EventFormPrompts({
  initialValues,
  onSubmit,
  retpath,
  children,
  ...open
}: EventFormPromptsProps) {
  const { form, rights, sendMetric, creation } = open;
  const store = useStore<CalendarState>();
  const { getEventFormValues, getEventFormValue } = makeEventFormSelectors(form);
  // Undefined while no question is open.
  const [dialog, setDialog] = useState<SubmitDialog>();
  /** The answer holds as long as the form is open. */
  const mailToAll = useRef<boolean>(undefined);
  const whileOpen = useWhileOpen();
  const { askToLeave, leavingQuestion } = useLeavingQuestion(form, creation !== undefined);

  const ask = (question: SubmitDialog) => soon(() => setDialog(question));
  const submitAgain = () => soon(() => submit(form));

  const handleSubmit = async () => {
    // Read at the moment of sending and not taken from the render, so a due date that was just
    // changed by an accepted limit is already in it.
    const state = store.getState();
    const values = getEventFormValues(state);
    const initial = getFormInitialValuesSelector(form)(state);
    if (!values || !initial || leadToMissing(form)) {
      return stop();
    }
    // Who only attaches the event to a calendar changes neither its room nor its guests, so both
    // checks are passed over.
    if (!rights.canAttach) {
      const room = findUnrepeatableRoom(values);
      if (room) {
        const message = Localizer.get("errors", "resourceRepetitionUnacceptable", {
          roomName: room.name ?? "",
        });
        store.dispatch(showErrorNotification({ message }));
        return stop();
      }
      // Undefined means not yet asked. False is an answer as well, so a plain truth test would ask
      // again after it, without end.
      if (!creation && mailToAll.current === undefined && areOnlyGuestsChanged(initial, values)) {
        ask({ type: "mail" });
        return stop();
      }
    }
    // A letter to the new and deleted alone was meant for a change of the guests alone.
    const isMeant = mailToAll.current || areOnlyGuestsChanged(initial, values);
    // An answer of true is passed on whatever has changed since. False is passed on only while the
    // guests alone differ: if the save failed and the title was then edited, undefined goes out
    // instead.
    return onSubmit(isMeant ? mailToAll.current : undefined);
  };

  // Does nothing once the form is gone. A null query spreads to an empty object.
  const leaveFor = (pathname: string, query: QueryValues | null) =>
    whileOpen(() => appHistory.push({ pathname, search: toSearch({ ...query }) }));

  const handleSuccess = (saved: EventPayload | undefined) => {
    if (Environment.isParlocamApp) {
      // A second press before that would make the event twice.
      return creation && delay(CLOSING);
    }
    // With nothing returned by onSubmit the address stays as it is. Otherwise the grid opens on
    // the day the saved event starts, with the sidebar's query kept.
    if (saved) {
      const path = retpath ?? getGridPath(store.getState());
      leaveFor(path, { ...getSidebarQuery(), show_date: toDateText(saved.start) });
    }
  };

  const handleFailure = (error: unknown, wasLeft: boolean) => {
    const values = getEventFormValues(store.getState());
    // A shorter series is offered only to one who may edit and when wasLeft is false. In other
    // cases the same error ends up in the notice below.
    const limit = !wasLeft && rights.canEdit && values && getRepetitionLimit(error, values);
    if (limit) {
      ask({ type: "limit", limit });
    } else if (error) {
      store.dispatch(showErrorNotification({ error }));
    }
  };

  const handleCancel = () => {
    sendMetric("Отменить");
    // The reset goes before the change of address, because useLeavingQuestion compares the form's
    // values with its initial ones at the moment of that change.
    store.dispatch(reset(form));
    setTimeout(() => leaveFor(getPersonGridPath(store.getState()), getShowDateQuery()), 20);
  };

  return (
    <Form
      form={form}
      initialValues={initialValues}
      onSubmit={handleSubmit}
      onSubmitSuccess={handleSuccess}
      onSubmitFail={handleFailure}
    >
      <EventFormContext
        value={{ ...open, selector: getEventFormValue, onCancel: handleCancel, askToLeave }}
      >
        {children}
      </EventFormContext>
      {leavingQuestion}
      <SubmitQuestion
        dialog={dialog}
        onMailAnswer={(answer) => {
          // Kept before the next submit, whose handleSubmit reads the ref and so skips the
          // question.
          mailToAll.current = answer;
          submitAgain();
        }}
        onLimitAccept={(lastDay) => {
          // The new end must be in the store before the form is sent again, since handleSubmit
          // takes its values from there.
          store.dispatch(change(form, "repetition.dueDate", lastDay));
          submitAgain();
        }}
        onClose={() => setDialog(undefined)}
      />
    </Form>
  );
}
