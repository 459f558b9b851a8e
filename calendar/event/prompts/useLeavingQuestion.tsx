import { type ReactElement, useCallback, useLayoutEffect, useMemo, useRef, useState } from "react";
import { useStore } from "react-redux";
import { useBackButton } from "../../common/withBackButton.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { hasSubmitSucceeded } from "../../core/forms/selectors.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { getLocation } from "../../core/router/selectors.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { isFormChangedSelector } from "./isFormChangedSelector.ts";
import { leavesForm } from "./leavesForm.ts";
import { Question } from "./Question.tsx";

/** Something typed would be lost with the form. */
const holdsChanges = (state: CalendarState, form: string): boolean =>
  !hasSubmitSucceeded(state, form) && isFormChangedSelector(form)(state);

interface LeavingQuestion {
  /** Leaves at once when nothing would be lost, else after a yes. */
  askToLeave: (leave: () => void) => void;
  leavingQuestion: ReactElement;
}

/** Asks before what was typed is lost, whichever way the user leaves. */
export function useLeavingQuestion(form: string, isCreating: boolean): LeavingQuestion {
  const store = useStore<CalendarState>();
  const [isAsking, setIsAsking] = useState(false);
  const leave = useRef(() => {});
  const isLeaving = useRef(false);
  const { registerNavigationActions } = useBackButton();
  // The host's back button says no.
  const question = useMemo(
    () =>
      registerNavigationActions({
        goDeeper: () => setIsAsking(true),
        goBack: () => setIsAsking(false),
      }),
    [registerNavigationActions],
  );

  const ask = useCallback(
    (next: () => void) => {
      leave.current = next;
      question.goDeeper();
    },
    [question],
  );
  const askToLeave = useCallback(
    (next: () => void) => {
      if (holdsChanges(store.getState(), form)) {
        ask(next);
      } else {
        next();
      }
    },
    [store, form, ask],
  );

  // As early as the fields: whoever goes back at once loses no less.
  useLayoutEffect(
    () =>
      appHistory.block((next) => {
        const state = store.getState();
        const isHeld =
          !isLeaving.current && leavesForm(getLocation(state), next) && holdsChanges(state, form);
        if (isHeld) {
          ask(() => appHistory.push(next));
        }
        return isHeld;
      }),
    [store, form, ask],
  );

  const handleAgree = () => {
    if (Environment.isTouch) {
      AnalyticsCounter.send([
        "Форма создания",
        "Попап подтверждения",
        "Выход без сохранения изменений",
      ]);
    }
    question.goBack();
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
      onDisagreeClick={question.goBack}
      onClose={question.goBack}
    />
  );
  return { askToLeave, leavingQuestion };
}
