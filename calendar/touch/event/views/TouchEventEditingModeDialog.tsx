/*
 * Asks which part of a series an edit is for, and writes the answer into the address before it
 * reports that a choice was made. The series is the disagreeing button and the single event the
 * agreeing one. Closing the dialog changes neither the address nor the metrics.
 */
import { TouchConfirm } from "../../../common/touchControls/TouchConfirm.tsx";
import { appHistory } from "../../../core/router/appHistory.ts";
import { type QueryValues, queryParams, toSearch } from "../../../core/router/queryParams.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { useTouchForm } from "../touchForm.ts";

interface TouchEventEditingModeDialogProps {
  visible: boolean;
  isRecurrence: boolean;
  onCloseClick: () => void;
  onChoice: () => void;
}

/** Asks whether a series is to be changed, or one event of it. The address keeps the answer. */
export function TouchEventEditingModeDialog(props: TouchEventEditingModeDialogProps) {
  const { visible, isRecurrence, onCloseClick, onChoice } = props;
  const { sendMetric } = useTouchForm();
  // `part` is spread after the current parameters, so it overrides what an earlier choice left
  // there, and an undefined value overrides too. The address is replaced, not pushed, so the
  // choice adds no step to the history. `useEditMode` takes these parameters back once the address
  // says `isEditing` but the page is being read, so `onChoice` has to lead into edit mode.
  const choose = (goal: string, part: QueryValues) => {
    const search = toSearch({ ...queryParams.getAll(), ...part, isEditing: 1 });
    appHistory.replace({ ...appHistory.location, search });
    sendMetric(goal);
    onChoice();
  };
  return (
    <TouchConfirm
      className="qa-TouchEventEditingModeDialog"
      visible={visible}
      autoclosable
      onOutsideClick={onCloseClick}
      onCloseClick={onCloseClick}
      text={Localizer.get("event", "editingModeDialog_text")}
      disagreeText={Localizer.get("event", "editSeriesButton")}
      onDisagreeClick={() =>
        choose("Переход к редактированию серии", {
          applyToFuture: 1,
          ...(isRecurrence && { recurrenceAsOccurrence: 1 }),
        })
      }
      agreeText={Localizer.get("event", "editOneEventButton")}
      onAgreeClick={() =>
        choose("Переход к редактированию одного события из серии", {
          applyToFuture: 0,
          // A day that was changed would be saved as the series has it.
          recurrenceAsOccurrence: undefined,
        })
      }
    />
  );
}
