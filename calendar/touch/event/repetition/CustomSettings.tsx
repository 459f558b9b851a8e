/*
 * Shows the screen on which a rule of the user's own is put together: its kind, the settings of
 * that kind, and its last day. It keeps no rule itself: the draft comes from the parent, each
 * control reports only the part it changes, and the parent merges that part and hands the new
 * draft down. The save button calls back to the parent, while going back only closes the screen.
 */
import {
  REPETITION_TYPES,
  type RepetitionFormValues,
} from "../../../core/repetition/repetitionTypes.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { ChoiceList } from "../ChoiceList.tsx";
import { ChoiceRow } from "../ChoiceRow.tsx";
import { useInputLayer } from "../modalStack.ts";
import { PickerScreen, SaveButton } from "../PickerScreen.tsx";
import { type PickerState, usePicker } from "../usePicker.ts";
import { DueDate } from "./DueDate.tsx";
import { KindSettings } from "./KindSettings.tsx";
import styles from "./repetition.module.css";

interface CustomSettingsProps {
  picker: PickerState;
  start: number;
  draft: RepetitionFormValues;
  onChange: (changes: Partial<RepetitionFormValues>) => void;
  onSave: () => void;
}

/** All that a rule can say. */
export function CustomSettings({ picker, start, draft, onChange, onSave }: CustomSettingsProps) {
  // One set of input props, tied to this screen being open, is shared by the native controls of
  // both child components.
  const inputs = useInputLayer(picker.isOpen);
  // A second picker, for the list of kinds that opens from the first row.
  const kinds = usePicker();
  const title = Localizer.get("event", "fieldTitle_repetition");
  return (
    <PickerScreen
      className="qa-TouchRepetitionSettings_customSettings"
      visible={picker.isOpen}
      title={title}
      onBack={picker.close}
      rightControl={<SaveButton onClick={onSave} />}
    >
      <ChoiceRow onClick={kinds.open}>
        {Localizer.get("event", `repetitionType_${draft.type}`)}
      </ChoiceRow>
      <div className={styles.custom}>
        <KindSettings start={start} draft={draft} inputs={inputs} onChange={onChange} />
      </div>
      <DueDate
        start={start}
        value={draft.dueDate}
        inputs={inputs}
        onChange={(dueDate) => onChange({ dueDate })}
      />
      <ChoiceList
        className="qa-TouchRepetitionSettings_repetitionType"
        visible={kinds.isOpen}
        title={title}
        value={draft.type}
        choices={REPETITION_TYPES.map((value) => ({
          value,
          content: Localizer.get("event", `repetitionType_${value}`),
        }))}
        onChange={(type) => {
          // Only the type is reported. What was set for the other kinds stays in the draft, so it
          // is there again when the user switches back.
          kinds.close();
          onChange({ type });
        }}
        onBack={kinds.close}
      />
    </PickerScreen>
  );
}
