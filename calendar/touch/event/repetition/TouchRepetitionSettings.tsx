/*
 * Shows the form's repetition as one row that opens a screen of usual rules, from which a second
 * screen leads to the user's own. The form holds the rule and, apart from it, whether the event
 * repeats at all; this component adds a draft that the second screen edits. Choosing a usual rule
 * or saving the draft writes both to the form and closes the screens. The written rule then comes
 * back as the form's new value and becomes the draft again.
 */
import { useState } from "react";
import { useDispatch } from "react-redux";
import { TouchMenu } from "../../../common/touchControls/TouchMenu.tsx";
import { change } from "../../../core/forms/actions.ts";
import type { RepetitionFormValues } from "../../../core/repetition/repetitionTypes.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { ChoiceRow } from "../ChoiceRow.tsx";
import { useInputLayer } from "../modalStack.ts";
import { PickerScreen } from "../PickerScreen.tsx";
import { useTouchForm } from "../touchForm.ts";
import { usePicker } from "../usePicker.ts";
import { CustomSettings } from "./CustomSettings.tsx";
import { findPreset, getPresets } from "./presets.ts";
import styles from "./repetition.module.css";

interface TouchRepetitionSettingsProps {
  /**
   * Without it the row still tells the rule, but a tap opens nothing.
   */
  canEdit: boolean;
  /** The form's rule in words. */
  description: string;
}

/** Whether the event repeats, and by which rule: a usual one, or one of the user's own. */
export function TouchRepetitionSettings(props: TouchRepetitionSettingsProps) {
  // Settings is a component of its own because its draft starts from the rule, so it may only be
  // mounted once there is one. Until then nothing is shown.
  const [repetition] = useFieldValue(useTouchForm(), "repetition");
  return repetition && <Settings {...props} repetition={repetition} />;
}

function Settings(props: TouchRepetitionSettingsProps & { repetition: RepetitionFormValues }) {
  const { canEdit, description, repetition } = props;
  const field = useTouchForm();
  const dispatch = useDispatch();
  const [start = 0] = useFieldValue(field, "start");
  const [repeat, setRepeat] = useFieldValue(field, "repeat");
  const presets = usePicker();
  const custom = usePicker();
  useInputLayer(presets.isOpen);

  // Edited apart from the form until it is saved; a new value of the form takes its place.
  const [draft, setDraft] = useState(repetition);
  // Remembers which value of the form the draft was taken from. The comparison is by reference and
  // happens while rendering, so React renders again before showing an outdated draft. Without the
  // condition, setting state here would never come to an end.
  const [copied, setCopied] = useState(repetition);
  if (copied !== repetition) {
    setCopied(repetition);
    setDraft(repetition);
  }
  // Builds on the latest draft rather than on the one of this render, so two changes in quick
  // succession don't undo each other.
  const update = (changes: Partial<RepetitionFormValues>) =>
    setDraft((last) => ({ ...last, ...changes }));
  // Writes the rule and the switch together, then closes both screens; for a usual rule the inner
  // one is already closed.
  const save = (next: RepetitionFormValues, isOn: boolean) => {
    dispatch(change(field.form, "repetition", next));
    setRepeat(isOn);
    custom.close();
    presets.close();
  };

  // The rule is compared with the usual ones for this start, so the same rule may count as usual
  // for one day and as the user's own for another. While the event doesn't repeat, neither is
  // checked.
  const checked = repeat ? findPreset(start, draft) : undefined;
  const isCustom = repeat && !checked;
  const words = Localizer.get("event", "repetitionDescription", { description });

  return (
    <>
      <ChoiceRow
        className="qa-TouchRepetitionSettings"
        onClick={canEdit ? presets.open : undefined}
      >
        {repeat ? words : Localizer.get("event", "repetition_doesNotRepeat")}
      </ChoiceRow>
      <PickerScreen
        className="qa-TouchRepetitionSettings_presets"
        visible={presets.isOpen}
        title={Localizer.get("event", "fieldTitle_repetition")}
        onBack={presets.close}
      >
        <div className={styles.menu}>
          <TouchMenu.Item
            withBorder={false}
            checked={!repeat}
            onClick={() => {
              // Only the switch is turned off. The rule stays in the form, and the draft with it.
              setRepeat(false);
              presets.close();
            }}
          >
            {Localizer.get("event", "repetition_noRepeat")}
          </TouchMenu.Item>
        </div>
        <TouchMenu
          className={styles.menu}
          value={checked?.key}
          onChange={(key) => {
            const preset = getPresets(start).find((each) => each.key === key);
            if (preset) {
              // The usual rule is laid over the draft, so what it doesn't name keeps its value.
              // The event is switched to repeating in the same step.
              save({ ...draft, ...preset.value }, true);
            }
          }}
        >
          {getPresets(start).map(({ key }, index, { length }) => (
            <TouchMenu.Item key={key} value={key} withBorder={index < length - 1}>
              {Localizer.get("event", `repetition_${key}`)}
            </TouchMenu.Item>
          ))}
        </TouchMenu>
        <div className={styles.custom}>
          {isCustom && (
            <div className={styles.inset}>
              <TouchMenu.Item checked>{words}</TouchMenu.Item>
            </div>
          )}
          <ChoiceRow onClick={custom.open}>
            {isCustom
              ? Localizer.get("event", "editRepetition")
              : Localizer.get("common", "otherOption")}
          </ChoiceRow>
        </div>
        <CustomSettings
          picker={custom}
          start={start}
          draft={draft}
          onChange={update}
          // On no day it doesn't repeat.
          onSave={() => save(draft, draft.type !== "weekly" || draft.weekly.weeklyDays !== "")}
        />
      </PickerScreen>
    </>
  );
}
