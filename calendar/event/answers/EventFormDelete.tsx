/*
 * A round trash button opens a modal, and the modal's buttons report the choice through onDelete;
 * the deletion itself is left to the caller. The number of attendees is read live from the form's
 * values in the store, so the deleting buttons can lock or unlock while the modal is open.
 * Cancelling, clicking outside and both deleting buttons go through the same closing step, so that
 * every opening starts from the same state.
 */
import { type ChangeEvent, useState } from "react";
import { useSelector } from "react-redux";
import { makeEventFormSelectors } from "../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton, VornCheckbox, VornModal } from "../../kit/wrappers/index.ts";
import { RoundButton } from "../actionBar/RoundButton.tsx";
import { MANY_PEOPLE } from "../fields/constants.ts";
import styles from "./answers.module.css";

interface EventFormDeleteProps {
  form: string;
  disabled?: boolean | undefined;
  /** The event is a series or one of its occurrences. */
  multiply: boolean;
  /** The whole series is shown. */
  applyToFuture: boolean;
  /** Given true when the series is to go. */
  onDelete: (applyToFuture?: boolean) => void;
}

/** Deletes an event, or its whole series, after a question. */
export function EventFormDelete(props: EventFormDeleteProps) {
  const { form, disabled, multiply, applyToFuture, onDelete } = props;
  const [isAsking, setIsAsking] = useState(false);
  const [isAware, setIsAware] = useState(false);
  // An absent count is taken as 0 and locks nothing. The comparison is made inside the selector,
  // so this subscription causes a redraw only when the answer flips: with a limit of 50, the step
  // from 49 to 50 does, the one from 50 to 51 doesn't.
  const hasManyPeople = useSelector(
    (state: CalendarState) =>
      (makeEventFormSelectors(form).getEventFormValue(state, "totalAttendees") ?? 0) >= MANY_PEOPLE,
  );
  // The tick is dropped together with the modal. Otherwise a second opening would come with the
  // deleting buttons already unlocked.
  const close = () => {
    setIsAsking(false);
    setIsAware(false);
  };
  const isLocked = hasManyPeople && !isAware;

  // The key is needed because both deleting buttons are put into an array whose order depends on
  // applyToFuture.
  const deleteOne = (
    <VornButton
      key="one"
      theme={multiply && applyToFuture ? "normal" : "action"}
      cls="qa-EventFormDelete-ModalButtonDeleteSingle"
      disabled={isLocked}
      text={Localizer.get(
        "event",
        multiply ? "deletingPrompt_deleteSeriesInstance" : "deletingPrompt_deleteSole",
      )}
      onClick={() => {
        // Closed before the caller is told, so the modal doesn't wait for the outcome of the
        // deletion.
        close();
        onDelete();
      }}
    />
  );
  // For a sole event this is false, which is drawn as nothing, and deleteOne is left alone beside
  // the cancelling button with the "action" theme.
  const deleteSeries = multiply && (
    <VornButton
      key="series"
      theme={applyToFuture ? "action" : "normal"}
      cls="qa-EventFormDelete-ModalButtonDeleteMultiple"
      disabled={isLocked}
      text={Localizer.get("event", "deletingPrompt_deleteSeries")}
      onClick={() => {
        close();
        onDelete(true);
      }}
    />
  );

  return (
    <>
      <RoundButton
        cls="qa-EventFormDelete-Button"
        glyph={SvgIcon.GLYPHS.trash}
        title={Localizer.get("event", "button_delete")}
        disabled={Boolean(disabled)}
        onClick={() => setIsAsking(true)}
      />
      <VornModal
        autoclosable
        cls="qa-EventFormDelete-Modal"
        visible={isAsking}
        onOutsideClick={close}
      >
        <div className={styles.deletion}>
          <h2 className={styles.title}>{Localizer.get("event", "deletingPrompt_title")}</h2>
          {hasManyPeople && (
            <VornCheckbox
              cls={styles.awareness}
              checked={isAware}
              onChange={({ target }: ChangeEvent<HTMLInputElement>) => setIsAware(target.checked)}
            >
              {Localizer.get("event", "deletingPrompt_manyMembersCheckbox")}
            </VornCheckbox>
          )}
          <p className={styles.question}>
            {Localizer.get(
              "event",
              multiply ? "deletingPrompt_bodySeries" : "deletingPrompt_bodySole",
            )}
          </p>
          <div className={styles.buttons}>
            <VornButton
              cls="qa-EventFormDelete-ModalButtonCancel"
              text={Localizer.get("event", "deletingPrompt_cancel")}
              onClick={close}
            />
            {/* What is most likely meant stands last. */}
            {applyToFuture ? [deleteOne, deleteSeries] : [deleteSeries, deleteOne]}
          </div>
        </div>
      </VornModal>
    </>
  );
}
