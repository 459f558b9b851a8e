/*
 * Draws the foot of the event form: the answer to the event and the action buttons, or, when the
 * event's repetition needs confirming, a panel in place of both. Answer passes a decision to the
 * editing callbacks, and may first ask whether the page can be left. Buttons offers detaching,
 * deleting, closing and submitting, and SubmitButton picks its own label or disappears. The
 * presence of the editing object separates an existing event from a new one throughout, and the
 * state of the surrounding form decides what is disabled.
 */
import { useSelector } from "react-redux";
import { getFormInitialValuesSelector } from "../../core/eventForm/selectors.ts";
import { Decision } from "../../core/events/Decision.ts";
import { useForm, useSubmission } from "../../core/forms/Form.tsx";
import {
  getCorporateLayers,
  getEventsToDisableAddButton,
  isReadOnly,
} from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton } from "../../kit/wrappers/index.ts";
import { EventActionBar } from "../actionBar/EventActionBar.tsx";
import { RoundButton } from "../actionBar/RoundButton.tsx";
import { type DecisionChange, EventDecision } from "../answers/EventDecision.tsx";
import { EventFormDelete } from "../answers/EventFormDelete.tsx";
import { EventRepetitionConfirmationPanel } from "../answers/EventRepetitionConfirmationPanel.tsx";
import { type Editing, useEventForm } from "../prompts/useEventForm.ts";
import styles from "./EventForm.module.css";
import { useSubmitDisabled } from "./useSubmitDisabled.ts";

interface FooterProps {
  /**
   * Passed through untouched to EventDecision; null is a valid result.
   */
  getScrollPosition: () => number | null;
}

/** The user's answer to the event, and the buttons that act on it. */
export function EventFormFooter({ getScrollPosition }: FooterProps) {
  const { editing, sendMetric } = useEventForm();
  return (
    <footer className={styles.footer}>
      <div className={styles.footerContent}>
        {editing?.event.repetitionNeedsConfirmation ? (
          <EventRepetitionConfirmationPanel
            event={editing.event}
            sendMetric={sendMetric}
            onDeleteSuccess={editing.onRepetitionConfirmationDeleteSuccess}
          />
        ) : (
          <>
            {editing && <Answer editing={editing} getScrollPosition={getScrollPosition} />}
            <Buttons />
          </>
        )}
      </div>
    </footer>
  );
}

/**
 * Rendered only with an editing object, so the event and its callbacks can be read here without
 * checks.
 */
function Answer({ editing, getScrollPosition }: FooterProps & { editing: Editing }) {
  const { rights, sendMetric, askToLeave } = useEventForm();
  const submission = useSubmission();
  const readOnly = useSelector(isReadOnly);
  const { event, canRefuseOne, onDecisionChange } = editing;
  // Runs at the moment of the answer and reads the submission status then, not at render time, so
  // a save that began after the last render is still noticed.
  const answer = (change: DecisionChange) => {
    const send = () => onDecisionChange(change);
    // A submission that is still waiting doesn't count as saving. With isSubmitting true and
    // isWaiting true this is false, so a refusal still goes through the question.
    const isSaving = submission.getStatus().isSubmitting && !submission.isWaiting;
    // A refusal leaves the page. What is being saved already needs no question.
    if (change.decision === Decision.NO && !isSaving) {
      // The callback is handed over, not called: whether and when the refusal is sent is up to
      // askToLeave.
      askToLeave(send);
    } else {
      send();
    }
  };
  // Either right is enough to show the answer. A read-only calendar keeps it in sight but passes
  // canAnswer as false.
  return (
    (rights.canAccept || rights.canReject) && (
      <EventDecision
        uuid={event.uuid}
        canAnswer={!readOnly}
        decision={event.decision}
        multiplyRejection={canRefuseOne}
        onChange={answer}
        sendMetric={sendMetric}
        getScrollPosition={getScrollPosition}
      />
    )
  );
}

/**
 * Draws nothing until the store holds a draft, since the action bar needs one. For a new event the
 * detach and delete buttons are missing, as both need the editing object.
 */
function Buttons() {
  const { form, rights, sendMetric, onCancel, editing } = useEventForm();
  const { submitting, held } = useForm();
  const readOnly = useSelector(isReadOnly);
  const draft = useSelector(({ eventDraft }: CalendarState) => eventDraft);
  const isDeleting = Boolean(editing?.deleting);
  // Blocks detaching and deleting while either a save or a deletion runs. The close button follows
  // a different rule, held or isDeleting, so a running submission alone doesn't disable it.
  const isBusy = submitting || isDeleting;
  return (
    draft && (
      <EventActionBar
        buttonCall
        buttonWrite
        form={form}
        draft={draft}
        isCreating={!editing}
        isDeleting={editing?.deleting}
        isSubmitting={submitting}
        sendMetric={sendMetric}
      >
        {editing && rights.canDetach && (
          <RoundButton
            cls="qa-EventForm-DetachButton"
            glyph={SvgIcon.GLYPHS.trash}
            title={Localizer.get("event", "button_detach")}
            disabled={readOnly || isBusy}
            onClick={() => editing.onDetach()}
          />
        )}
        {editing && rights.canDelete && (
          <EventFormDelete
            form={form}
            multiply={editing.event.isOneOfMany}
            applyToFuture={editing.applyToFuture}
            disabled={readOnly || isBusy}
            onDelete={editing.onDelete}
          />
        )}
        <VornButton
          view="default"
          tone="default"
          cls="qa-EventForm-CancelButton"
          disabled={held || isDeleting}
          text={Localizer.get("common", "close")}
          onClick={onCancel}
        />
        <SubmitButton />
      </EventActionBar>
    )
  );
}

/**
 * The constant assertion keeps each loc a literal type, so a text key can be checked where it is
 * used, not just be any string.
 */
const SUBMIT_BUTTONS = {
  attach: { cls: "qa-EventForm-AttachButton", loc: "button_attach" },
  save: { cls: "qa-EventForm-SaveButton", loc: "button_save" },
  create: { cls: "qa-EventForm-CreateButton", loc: "button_create" },
} as const;

function SubmitButton() {
  const { form, rights, editing } = useEventForm();
  const { submitting } = useForm();
  const isDisabled = useSubmitDisabled();
  // Decides whether an existing event gets no submit button at all. It does so in a corporate
  // layer, whatever the rights, or when the event can be attached and its id is on the list of
  // those with the button turned off.
  const isClosed = useSelector((state: CalendarState) => {
    // The empty object covers the time before the form has initial values; both names are then
    // undefined.
    const { id, layerId } = getFormInitialValuesSelector(form)(state) ?? {};
    // Compared as text, because the two sides may differ in type: a layer 12 matches "12". The
    // event id below is compared strictly instead, so there 12 and "12" would differ.
    const isCorporate = getCorporateLayers(state).some((each) => String(each) === String(layerId));
    const isFixed = getEventsToDisableAddButton(state).some((each) => each === id);
    // With no editing object this is false, so a new event keeps its button.
    return editing !== undefined && (isCorporate || (rights.canAttach && isFixed));
  });
  if (isClosed) {
    return null;
  }
  // The order matters: a missing editing object gives "create" before the rights are looked at,
  // and for an existing event the right to attach wins over saving.
  const { cls, loc } = SUBMIT_BUTTONS[!editing ? "create" : rights.canAttach ? "attach" : "save"];
  return (
    <VornButton
      view="default"
      tone="default"
      theme="action"
      type="submit"
      cls={cls}
      progress={submitting}
      disabled={isDisabled}
      text={Localizer.get("event", loc)}
    />
  );
}
