import { type ReactNode, useEffect, useState } from "react";
import { useSelector, useStore } from "react-redux";
import type { Action } from "redux";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";
import { getShowDateQuery, getSidebarQuery } from "../../common/router.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { toLocalText } from "../../core/dates/dates.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { getFormInitialValuesSelector } from "../../core/eventForm/selectors.ts";
import { draftActions, eventActions } from "../../core/events/actions.ts";
import { Decision } from "../../core/events/Decision.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { change, initialize, reset } from "../../core/forms/actions.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { type QueryValues, toSearch } from "../../core/router/queryParams.ts";
import { getQuery } from "../../core/router/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { DecisionChange } from "../answers/EventDecision.tsx";
import type { SendMetric } from "../fields/fieldProps.ts";
import { EventFormPrompts } from "../prompts/EventFormPrompts.tsx";
import { getRights } from "../prompts/eventFormRights.ts";
import { getGridPath } from "../prompts/gridAddress.ts";
import { isFormChangedSelector } from "../prompts/isFormChangedSelector.ts";
import { useBeforeForm } from "../prompts/useBeforeForm.ts";
import { useWhileOpen } from "../prompts/useWhileOpen.ts";
import { getEditFormValues } from "./editFormValues.ts";
import { useEventSaving } from "./useEventSaving.ts";

export interface EventFormContainerProps {
  /** The name of an event form, as `EventFormId` writes it. */
  form: string;
  /** By the address. */
  eventId: number;
  /** The whole series is edited. */
  applyToFuture: boolean;
  /** A changed occurrence is shown as any other one. */
  recurrenceAsOccurrence: boolean;
  withSpaceship?: boolean;
  /** The form itself. */
  children: ReactNode;
}

/** Opens the event that the store holds as its draft. */
export function EventFormContainer(props: EventFormContainerProps) {
  const event = useSelector(({ eventDraft }: CalendarState) => eventDraft);
  return event && <OpenEvent {...props} event={event} />;
}

function OpenEvent(props: EventFormContainerProps & { event: EventRecord }) {
  const { form, event, eventId, applyToFuture, recurrenceAsOccurrence } = props;
  const { withSpaceship = false, children } = props;
  const store = useStore<CalendarState, Action<string>>();
  const rights = getRights(event);
  const [initialValues] = useState(() => getEditFormValues(event, eventId, store.getState()));
  const [deleting, setDeleting] = useState(false);

  const isReady = useBeforeForm(() => {
    // Restored after a trip to the login page: its changes belong to this occurrence only. A single event
    // may have been moved meanwhile, which loses nothing that was typed.
    const state = store.getState();
    const stored = getFormInitialValuesSelector(form)(state);
    const isKeptWhenMoved = !event.isOneOfMany && isFormChangedSelector(form)(state);
    const isOther =
      stored?.id !== initialValues.id ||
      (stored?.instanceStartTs !== initialValues.instanceStartTs && !isKeptWhenMoved);
    if (stored && isOther) {
      store.dispatch(initialize(form, initialValues));
    }
  });
  useEffect(() => () => void store.dispatch(draftActions.resetDraft()), [store]);

  useEffect(() => {
    // A calendar that was chosen for the whole series: saved with one event, it would move them all.
    if (event.isOneOfMany && !applyToFuture && event.layerId) {
      store.dispatch(change(form, "layerId", event.layerId));
    }
  }, [store, form, event, applyToFuture]);

  // Who and what is free is asked for the part of the series that the address names.
  const part = useSelector((state: CalendarState) => getQuery(state).applyToFuture);
  useUpdateEffect(() => {
    store.dispatch(eventFormActions.checkAvailabilities({ form })());
  }, [part]);

  const sendMetric: SendMetric = (goal) =>
    AnalyticsCounter.send([
      "Редактирование события",
      withSpaceship ? "Космолёт" : "Классика",
      ...[goal].flat(),
    ]);

  // Whoever reads one day of a series may mean that day, though the address stands for all of them.
  const date = useSelector((state: CalendarState) => getQuery(state).event_date);
  const isDayShown = !applyToFuture || Boolean(date);
  const canRefuseOne = event.isRecurrence || (event.isSeries && isDayShown);

  const whileOpen = useWhileOpen();
  const goToGrid = () => {
    store.dispatch(reset(form));
    const leave = () => {
      const search = toSearch({ ...getSidebarQuery(), ...getShowDateQuery() });
      appHistory.push({ pathname: getGridPath(store.getState()), search });
    };
    setTimeout(() => whileOpen(leave), 20);
  };

  /** Runs a deletion, and leaves when the event is gone. */
  const remove = (makeAction: (answers: Answers) => Action<string>) => {
    setDeleting(true);
    store.dispatch(
      makeAction({ event, resolveForm: goToGrid, rejectForm: () => setDeleting(false) }),
    );
  };

  const handleDelete = (isForSeries = false) => {
    const ofMany = isForSeries ? "Удалить все события серии" : "Удалить только это событие";
    sendMetric(event.isOneOfMany ? ofMany : "Удалить");
    remove((answers) => eventActions.deleteEvent({ ...answers, applyToFuture: isForSeries }));
  };

  const handleDetach = () => {
    sendMetric("Убрать из календаря");
    remove(eventActions.detachEvent);
  };

  const handleDecisionChange = ({ decision, applyToAll, reason }: DecisionChange) => {
    const resolve = () => {
      if (decision === Decision.NO) {
        goToGrid();
      }
    };
    // A changed occurrence that is shown as any other one has an id of its own.
    const answered = recurrenceAsOccurrence && !applyToAll ? event.set("id", eventId) : event;
    const answer = { event: answered, decision, applyToAll, reason, resolve };
    store.dispatch(eventActions.makeUpdateDecision({ form })(answer));
  };

  const openPart = (id: EventRecord["id"], query: QueryValues) => {
    const date = toLocalText(event.instanceStartTs);
    const search = toSearch({ ...getShowDateQuery(), ...query, event_date: date, isEditing: 1 });
    appHistory.push({ pathname: `/event/${id}`, search });
  };

  const handleEditSeriesClick = () => {
    const { isRecurrence } = event;
    openPart(event.id, {
      applyToFuture: 1,
      recurrenceAsOccurrence: isRecurrence ? 1 : undefined,
    });
    sendMetric(
      isRecurrence
        ? "Перейти к редактированию серии из исключения"
        : "Перейти к редактированию серии",
    );
  };

  const handleEditOneClick = () => {
    openPart(recurrenceAsOccurrence ? eventId : event.id, { applyToFuture: 0 });
    sendMetric("Перейти к редактированию одного события");
  };

  const { isChanged, save } = useEventSaving({ ...props, sendMetric, goToGrid });

  return (
    isReady && (
      <EventFormPrompts
        form={form}
        initialValues={initialValues}
        rights={rights}
        withSpaceship={withSpaceship}
        sendMetric={sendMetric}
        editing={{
          event,
          applyToFuture,
          recurrenceAsOccurrence,
          canRefuseOne,
          isChanged,
          deleting,
          onDelete: handleDelete,
          onDetach: handleDetach,
          onDecisionChange: handleDecisionChange,
          onEditSeriesClick: handleEditSeriesClick,
          onEditOneEventOfSeriesClick: handleEditOneClick,
          onRepetitionConfirmationDeleteSuccess: goToGrid,
        }}
        onSubmit={save}
      >
        {children}
      </EventFormPrompts>
    )
  );
}

interface Answers {
  event: EventRecord;
  resolveForm: () => void;
  rejectForm: () => void;
}
