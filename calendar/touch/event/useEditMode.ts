import { useEffect, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useBackStep } from "../../common/useBackStep.ts";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { getFormInitialValuesSelector } from "../../core/eventForm/selectors.ts";
import { initialize } from "../../core/forms/actions.ts";
import { useSubmission } from "../../core/forms/Form.tsx";
import { appHistory } from "../../core/router/appHistory.ts";
import { queryParams, toSearch } from "../../core/router/queryParams.ts";
import { getQuery } from "../../core/router/selectors.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { SendMetric } from "../../event/fields/fieldProps.ts";
import { isFormChangedSelector } from "../../event/prompts/isFormChangedSelector.ts";
import { useEventForm } from "../../event/prompts/useEventForm.ts";
import { stopSaving } from "../../event/suggest/missing.ts";
import { usePage } from "./usePageClose.ts";
import { type PickerState, usePicker } from "./usePicker.ts";

export interface EditMode {
  isEditing: boolean;
  /** Counts what the user does, and in which mode. */
  sendMetric: SendMetric;
  /** Asks first which part of a series is meant. */
  start: () => void;
  /** The part was chosen. */
  enter: () => void;
  /** Asks first when something was changed. */
  stop: () => void;
  /** Drops the changes. */
  leave: () => void;
  partQuestion: PickerState;
  leavingQuestion: PickerState;
}

/** The page of an event is read until its user begins to change it. `isCovered`: by a picker. */
export function useEditMode(isCovered: boolean): EditMode {
  const { form, editing, rights } = useEventForm();
  const submission = useSubmission();
  const { wasEditStarted } = usePage();
  const dispatch = useDispatch();
  const store = useStore<CalendarState>();
  const readOnly = useSelector(isReadOnly);
  const isFormChanged = () => isFormChangedSelector(form)(store.getState());
  // Changes that were kept through a trip to the login page, or through a tunnel, are no event to read.
  const isUnsaved = !editing || editing.isChanged;
  const [isEditing, setIsEditing] = useState(
    () => !readOnly && (Boolean(Number(queryParams.get("isEditing"))) || isUnsaved),
  );
  const [wasReadOnly, setWasReadOnly] = useState(readOnly);
  if (readOnly !== wasReadOnly) {
    setWasReadOnly(readOnly);
    if (!readOnly) {
      setIsEditing(isEditing || isUnsaved);
    }
  }
  // What was begun in a picker can still be ended without a network.
  if (isEditing && readOnly && !isCovered) {
    setIsEditing(false);
  }
  const isEditAddress = Boolean(Number(useSelector(getQuery).isEditing));
  const isEditOver = isEditAddress && !isEditing && !readOnly;
  // However the edit has ended, the series that was chosen for it is meant no longer: an answer would
  // reach all of it. Without "applyToFuture" it would, too.
  useEffect(() => {
    if (isEditOver) {
      const part = { isEditing: undefined, applyToFuture: 0, recurrenceAsOccurrence: undefined };
      const search = toSearch({ ...queryParams.getAll(), ...part });
      appHistory.replace({ ...appHistory.location, search });
    }
  }, [isEditOver]);
  const place = isEditing ? "Форма редактирования" : "Просмотр события";
  const sendMetric: SendMetric = (goal) =>
    AnalyticsCounter.send([editing ? place : "Форма создания", ...[goal].flat()]);
  const partQuestion = usePicker();
  const leavingQuestion = usePicker();

  const enter = () => {
    wasEditStarted.current = true;
    partQuestion.close();
    sendMetric("Переход к редактированию события");
    setIsEditing(true);
  };

  const start = () => {
    if (editing?.event.isOneOfMany && !rights.canDetach && (rights.canEdit || rights.canInvite)) {
      partQuestion.open();
    } else {
      enter();
    }
  };

  const leave = () => {
    sendMetric("Возврат к просмотру события");
    leavingQuestion.close();
    // What is still being saved: its answer must not end the next edit.
    submission.end();
    // Not only reset: its reminders, and the server's search for rooms, follow from a form's start.
    const initial = getFormInitialValuesSelector(form)(store.getState());
    if (initial) {
      dispatch(initialize(form, initial));
    }
    // Who is free was found out after the form had begun.
    dispatch(eventFormActions.checkAvailabilities({ form })());
    wasEditStarted.current = false;
    setIsEditing(false);
  };

  const stop = () => {
    if (submission.getStatus().isSending) {
      // Leaving wouldn't stop it.
      return;
    }
    stopSaving(submission);
    if (isFormChanged()) {
      leavingQuestion.open();
    } else {
      leave();
    }
  };

  // What was opened for editing by its address has the page before it behind it.
  useBackStep(isEditing && wasEditStarted.current, stop);

  return { isEditing, sendMetric, start, enter, stop, leave, partQuestion, leavingQuestion };
}
