import { type ReactElement, useCallback, useLayoutEffect, useRef, useState } from "react";
import { useStore } from "react-redux";
import { useBackStep } from "../../common/useBackStep.ts";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { getSubmission } from "../../core/forms/Form.tsx";
import { hasSubmitSucceeded } from "../../core/forms/selectors.ts";
import { holdSubmit } from "../../core/forms/submission.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { getLocation } from "../../core/router/selectors.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { stopSaving } from "../suggest/missing.ts";
import { isFormChangedSelector } from "./isFormChangedSelector.ts";
import { leavesForm } from "./leavesForm.ts";
import { Question } from "./Question.tsx";

interface LeavingQuestion {
  /** Leaves at once when nothing would be lost, else after a yes; not while the form is being sent. */
  askToLeave: (leave: () => void) => void;
  leavingQuestion: ReactElement;
}

/** Asks before what was typed is lost, whichever way the user leaves. */
export function useLeavingQuestion(form: string, isCreating: boolean): LeavingQuestion {
  const store = useStore<CalendarState>();
  const [isAsking, setIsAsking] = useState(false);
  const leave = useRef(() => {});
  const isLeaving = useRef(false);
  const close = () => setIsAsking(false);
  useBackStep(isAsking, close);

  const mayLeave = useCallback(
    (next: () => void): boolean => {
      const state = store.getState();
      if (hasSubmitSucceeded(state, form)) {
        return true;
      }
      if (getSubmission(form)?.getStatus().isSending) {
        // Leaving wouldn't stop it, and would lose the text if the server refuses.
        return false;
      }
      const isChanged = isFormChangedSelector(form)(state);
      if (isChanged) {
        leave.current = next;
        setIsAsking(true);
      }
      return !isChanged;
    },
    [store, form],
  );
  const askToLeave = useCallback(
    (next: () => void) => {
      if (mayLeave(next)) {
        next();
      }
    },
    [mayLeave],
  );

  // As early as the fields: whoever goes back at once loses no less.
  useLayoutEffect(
    () =>
      appHistory.block(
        (next) =>
          !isLeaving.current &&
          leavesForm(getLocation(store.getState()), next) &&
          !mayLeave(() => appHistory.push(next)),
      ),
    [store, mayLeave],
  );

  useLayoutEffect(() => {
    if (!isAsking) {
      return undefined;
    }
    // What still waits for typed people or rooms isn't sent before the answer.
    let release = () => {};
    const answer = new Promise<void>((resolve) => {
      release = resolve;
    });
    holdSubmit(form, answer);
    return release;
  }, [form, isAsking]);

  const handleAgree = () => {
    if (Environment.isTouch) {
      AnalyticsCounter.send([
        "Форма создания",
        "Попап подтверждения",
        "Выход без сохранения изменений",
      ]);
    }
    const submission = getSubmission(form);
    if (submission) {
      stopSaving(submission);
    }
    close();
    isLeaving.current = true;
    leave.current();
    isLeaving.current = false;
  };

  const leavingQuestion = (
    <Question
      visible={isAsking}
      className={isCreating ? "qa-EventCreatingCancelDialog" : "qa-EventEditingCancelDialog"}
      text={Localizer.get("event", isCreating ? "warningCreatingText" : "warningEditingText")}
      agreeText={Localizer.get("common", "agree")}
      disagreeText={Localizer.get("common", "disagree")}
      onAgreeClick={handleAgree}
      onDisagreeClick={close}
      onClose={close}
    />
  );
  return { askToLeave, leavingQuestion };
}
