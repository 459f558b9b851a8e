/*
 * Shows whichever question the dialog prop names: who gets letters, or whether a series may end
 * earlier. The prop also decides visibility, while a ref remembers the last question for the time
 * after it is cleared. A choice closes the dialog and then calls its handler, which in
 * EventFormPrompts sends the form again.
 */
import { useRef } from "react";
import { useBackStep } from "../../common/useBackStep.ts";
import { format } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Question } from "./Question.tsx";
import type { RepetitionLimit } from "./repetitionLimit.ts";

/**
 * Only the limit question carries data: the room's name and the two days its text needs.
 */
export type SubmitDialog = { type: "mail" } | { type: "limit"; limit: RepetitionLimit };

interface SubmitQuestionProps {
  dialog: SubmitDialog | undefined;
  /** Whether everybody gets a letter, or only those who were invited or removed. */
  onMailAnswer: (mailToAll: boolean) => void;
  /**
   * Gets the first moment of the last day, in the same form as RepetitionLimit holds it.
   */
  onLimitAccept: (lastDay: number) => void;
  /** After an answer, too. */
  onClose: () => void;
}

const getDay = (time: number) => format(time, Localizer.get("dateFormats", "D_MMMM"));

/** What must be known before an event can be saved. */
export function SubmitQuestion({ dialog, onClose, ...handlers }: SubmitQuestionProps) {
  // The dialog keeps its text while it goes.
  const last = useRef(dialog);
  // When dialog turns undefined, the earlier question stays here and is still drawn, only with
  // visible false.
  last.current = dialog ?? last.current;
  const shown = last.current;
  useBackStep(dialog !== undefined, onClose);
  const common = { visible: dialog !== undefined, onClose };
  // Closes first, so that the closing can't shut a question to which the act leads.
  const answer = (act: () => void) => () => {
    onClose();
    act();
  };

  // Both buttons save: agreeing gives false, disagreeing gives true. Only closing the dialog
  // leaves the event unsaved.
  if (shown?.type === "mail") {
    return (
      <Question
        {...common}
        className="qa-EventMailToAllDialog"
        text={Localizer.get("event", "mailToText")}
        agreeText={Localizer.get("event", "mailToInvitedAndRemoved")}
        disagreeText={Localizer.get("event", "mailToAll")}
        onAgreeClick={answer(() => handlers.onMailAnswer(false))}
        onDisagreeClick={answer(() => handlers.onMailAnswer(true))}
      />
    );
  }
  // The day in the text and the day handed over come from the same lastDay. Declining just closes,
  // and nothing is sent.
  if (shown?.type === "limit") {
    const { roomName, overlapStart, lastDay } = shown.limit;
    const newLastRepeatDate = getDay(lastDay);
    const overlapStartDate = getDay(overlapStart);
    return (
      <Question
        {...common}
        className="qa-EventRepetitionLimitDialog"
        text={Localizer.get("event", "repetitionLimitingText", {
          roomName,
          overlapStartDate,
          newLastRepeatDate,
        })}
        confirmText={Localizer.get("event", "repetitionLimitingConfirmText", { newLastRepeatDate })}
        agreeText={Localizer.get("event", "repetitionLimitingAgree", { newLastRepeatDate })}
        disagreeText={Localizer.get("event", "repetitionLimitingDisagree")}
        onAgreeClick={answer(() => handlers.onLimitAccept(lastDay))}
        onDisagreeClick={onClose}
      />
    );
  }
  // Until the first question there is nothing to remember, hence nothing to draw.
  return null;
}
