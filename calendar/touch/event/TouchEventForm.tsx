/*
 * Builds the content of the event page and holds what its parts share. The result of useEventForm,
 * together with the editing state, the metric and the input layer, goes through TouchFormProvider
 * to the header, the rows and the answer. The mode from useEditMode drives both dialogs: one asks
 * which part of a series to edit, the other whether to leave the editing. The way out of the page
 * is joined to the form by a ref that the page owns.
 */
import { type FormEvent, useLayoutEffect } from "react";
import { useSelector } from "react-redux";
import { TouchConfirm } from "../../common/touchControls/TouchConfirm.tsx";
import { TouchOfflineBar } from "../../common/touchControls/TouchOfflineBar.tsx";
import { makeEventFormSelectors } from "../../core/eventForm/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { RumHeroElement } from "../../core/ui/RumHeroElement.tsx";
import { useEventForm } from "../../event/prompts/useEventForm.ts";
import { useInputLayer } from "./modalStack.ts";
import styles from "./TouchEventForm.module.css";
import { TouchEventFormAnswer } from "./TouchEventFormAnswer.tsx";
import { TouchEventFormHeader } from "./TouchEventFormHeader.tsx";
import { TouchEventFormRows } from "./TouchEventFormRows.tsx";
import { TouchFormProvider } from "./touchForm.ts";
import { useEditMode } from "./useEditMode.ts";
import { usePage } from "./usePageClose.ts";
import { TouchEventEditingModeDialog } from "./views/TouchEventEditingModeDialog.tsx";
import { TouchEventPast } from "./views/TouchEventPast.tsx";

/** The "go" key of the phone's keyboard only puts the keyboard away. */
function leaveInput(event: FormEvent) {
  // Without this the browser would submit the form by itself and load a page. Saving goes through
  // the button in the header instead.
  event.preventDefault();
  // The focused element may be null or no HTMLElement, and then there is nothing to blur.
  if (document.activeElement instanceof HTMLElement) {
    document.activeElement.blur();
  }
}

/** An event with all its rows, read or edited. */
export const TouchEventForm = RumHeroElement(() => {
  const open = useEventForm();
  const { form, editing, askToLeave } = open;
  const page = usePage();
  const inputs = useInputLayer();
  const isReservableTables = useSelector(makeEventFormSelectors(form).getReservableTable) !== null;

  const mode = useEditMode(inputs.readOnly);
  const { isEditing, sendMetric, leavingQuestion, partQuestion } = mode;

  // A layout effect runs before the browser paints, so the page knows the question by the time the
  // form can be seen. When askToLeave changes, React clears the ref first and then sets the new
  // function. After unmounting it stays null, so the page can't ask a form that is gone.
  useLayoutEffect(() => {
    page.askToLeave.current = askToLeave;
    return () => {
      page.askToLeave.current = null;
    };
  }, [page, askToLeave]);

  return (
    <TouchFormProvider value={{ ...open, sendMetric, isEditing, isReservableTables, inputs }}>
      <div className={`${styles.wrap} qa-TouchEventForm`}>
        <TouchEventFormHeader mode={mode} />
        {!isEditing && <TouchEventPast />}
        <form className={styles.form} noValidate onSubmit={leaveInput}>
          <TouchOfflineBar />
          <TouchEventFormRows />
        </form>
        <TouchEventFormAnswer />
        {editing && (
          <TouchEventEditingModeDialog
            visible={partQuestion.isOpen}
            isRecurrence={editing.event.isRecurrence}
            onCloseClick={partQuestion.close}
            onChoice={mode.enter}
          />
        )}
        <TouchConfirm
          className="qa-TouchEventEditingCancelDialog"
          visible={leavingQuestion.isOpen}
          autoclosable
          text={Localizer.get("event", "warningEditingText")}
          disagreeText={Localizer.get("common", "disagree")}
          agreeText={Localizer.get("common", "agree")}
          onAgreeClick={mode.leave}
          onDisagreeClick={leavingQuestion.close}
          onOutsideClick={leavingQuestion.close}
          onCloseClick={leavingQuestion.close}
        />
      </div>
    </TouchFormProvider>
  );
});
