/*
 * Deletes an event through a confirming dialog that offers one event, the whole series or a way
 * back, depending on what is being edited. With many attendees the deleting buttons stay locked
 * until a checkbox is ticked. The dialog's state comes from `usePicker`, so the host's back button
 * closes it as well, and each way of closing also clears the checkbox. The deletion itself is left
 * to `onDelete`, whose progress comes back as `deleting`.
 */
import { type ChangeEvent, useState } from "react";
import { useSelector } from "react-redux";
import { TouchConfirm } from "../../../common/touchControls/TouchConfirm.tsx";
import { useForm } from "../../../core/forms/Form.tsx";
import { isReadOnly } from "../../../core/status/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { MANY_PEOPLE } from "../../../event/fields/constants.ts";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import type { Editing } from "../../../event/prompts/useEventForm.ts";
import { Spinner, VornButton, VornCheckbox, VornIcon } from "../../../kit/wrappers/index.ts";
import { useTouchForm } from "../touchForm.ts";
import { usePicker } from "../usePicker.ts";
import styles from "./views.module.css";

/** Deletes an event, or its whole series, after a question. */
export function TouchEventFormDelete({ editing }: { editing: Editing }) {
  const { event, applyToFuture, deleting, onDelete } = editing;
  const field = useTouchForm();
  const { submitting } = useForm();
  const readOnly = useSelector(isReadOnly);
  const [totalAttendees] = useFieldValue(field, "totalAttendees");
  const [isAware, setIsAware] = useState(false);
  // The arrow function is needed: `close` is declared further down, and naming it directly here
  // would throw during the render. By the time back is pressed it exists.
  const question = usePicker(() => close());
  // An unknown number counts as 0 and asks for no checkbox. A number equal to `MANY_PEOPLE`
  // already does.
  const hasManyPeople = (totalAttendees ?? 0) >= MANY_PEOPLE;
  const isLocked = hasManyPeople && !isAware;

  // Use this and not `question.close`, which would leave the box ticked for the next time.
  const close = () => {
    question.close();
    // Whoever thinks again is asked again.
    setIsAware(false);
  };
  // The dialog closes before the deletion starts; from then on the button on the page shows the
  // progress. `onDelete` gets true for a series and undefined, not false, for one event.
  const remove = (isSeries: boolean) => {
    close();
    field.sendMetric(["Удаление события", isSeries ? "Серия" : "Одно событие"]);
    onDelete(isSeries || undefined);
  };

  const series = {
    text: Localizer.get("event", "deletingPrompt_deleteSeries"),
    onClick: () => remove(true),
  };
  const one = {
    text: Localizer.get("event", "deletingPrompt_deleteSeriesInstance"),
    onClick: () => remove(false),
  };
  const { isOneOfMany } = event;
  // `likely` becomes the agreeing button and `other` the disagreeing one. A sole event gives
  // cancel and delete. In a series the part being edited is the likely one: with `applyToFuture`
  // set, the pair is one event and then the series, otherwise the reverse. The lock covers `other`
  // only in a series, because for a sole event that button is cancel and must keep working.
  const [other, likely] = !isOneOfMany
    ? [
        { text: Localizer.get("event", "deletingPrompt_cancel"), onClick: close },
        { ...one, text: Localizer.get("event", "deletingPrompt_deleteSole") },
      ]
    : applyToFuture
      ? [one, series]
      : [series, one];

  return (
    <div className={styles.button}>
      <VornButton
        size="n"
        view="default"
        tone="red"
        width="max"
        cls="qa-TouchEventFormDelete"
        disabled={readOnly || submitting}
        progress={deleting}
        onClick={question.open}
      >
        <VornIcon>
          <SvgIcon glyph={SvgIcon.GLYPHS.trash} width={16} height={16} />
        </VornIcon>
        {Localizer.get("event", "deleteEvent")}
        {deleting && <Spinner size="xs" />}
      </VornButton>
      <TouchConfirm
        className="qa-TouchEventDeleteDialog"
        visible={question.isOpen}
        autoclosable
        onOutsideClick={close}
        onCloseClick={close}
        text={
          <>
            {Localizer.get(
              "event",
              isOneOfMany ? "deletingPrompt_bodySeries" : "deletingPrompt_bodySole",
            )}
            {hasManyPeople && (
              <VornCheckbox
                cls={styles.awareness}
                checked={isAware}
                onChange={({ target }: ChangeEvent<HTMLInputElement>) => setIsAware(target.checked)}
              >
                {Localizer.get("event", "deletingPrompt_manyMembersCheckbox")}
              </VornCheckbox>
            )}
          </>
        }
        disagreeText={other.text}
        disagreeDisabled={isOneOfMany && isLocked}
        onDisagreeClick={other.onClick}
        agreeText={likely.text}
        agreeDisabled={isLocked}
        onAgreeClick={likely.onClick}
      />
    </div>
  );
}
