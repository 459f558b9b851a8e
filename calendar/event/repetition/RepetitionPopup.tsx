/*
 * Shows the editor of a repetition rule in a popup: the type on top, the inputs and the end date
 * in the middle, the rule in words at the foot. It holds no state of its own. A new type or end
 * date is dispatched as a change of that one form field, and the chosen values are read from the
 * props, so the caller has to pass the form's current repetition back in.
 */
import type { RefObject } from "react";
import { useDispatch } from "react-redux";
import { NamedGroup } from "../../common/controls/NamedGroup.tsx";
import { DatePicker } from "../../common/datePicker/DatePicker.tsx";
import { parse } from "../../core/dates/dates.ts";
import { change } from "../../core/forms/actions.ts";
import { REPETITION_TYPES } from "../../core/repetition/repetitionTypes.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornPopup, VornSelect } from "../../kit/wrappers/index.ts";
import { RepetitionInputs, type RepetitionInputsProps } from "./RepetitionInputs.tsx";
import styles from "./RepetitionPopup.module.css";

interface RepetitionPopupProps extends RepetitionInputsProps {
  /** The rule in the server's words. */
  description: string | null;
  /**
   * Used outside the Parlocam app; within it the popup stands at CORNER and the anchor is not
   * passed on.
   */
  anchor: RefObject<HTMLElement | null>;
  visible: boolean;
  onClose: () => void;
}

const DIRECTIONS = ["right-top", "right-center", "right-bottom", "bottom-center", "top-center"];
/** There the form leaves no room beside it. */
const CORNER = { position: "fixed", top: "auto", right: 32, bottom: 32, left: "auto" } as const;

/** Edits the rule by which an event repeats. */
export function RepetitionPopup(props: RepetitionPopupProps) {
  // What remains in inputs goes to RepetitionInputs whole, so a prop added there passes through
  // without a change here, unless it shares a name with one of the four taken out.
  const { description, anchor, visible, onClose, ...inputs } = props;
  const { form, start, repetition } = inputs;
  const dispatch = useDispatch();
  // An unset dueDate reaches the picker as null instead of being parsed, and the event's start is
  // its minDate. An empty description counts as none, just like null.
  return (
    <VornPopup
      autoclosable
      takesFocus
      visible={visible}
      onOutsideClick={onClose}
      cls={styles.popup}
      {...(Environment.isParlocamApp
        ? { target: "position", style: CORNER }
        : { anchor, directions: DIRECTIONS })}
    >
      <header className={styles.header}>
        <VornSelect
          size="s"
          width="max"
          val={repetition.type}
          onChange={(type) => dispatch(change(form, "repetition.type", type))}
        >
          {REPETITION_TYPES.map((type) => (
            <VornSelect.Item key={type} val={type}>
              {Localizer.get("event", `repetitionType_${type}`)}
            </VornSelect.Item>
          ))}
        </VornSelect>
      </header>
      <NamedGroup name={Localizer.get("event", "fieldTitle_repeat")} className={styles.body}>
        <RepetitionInputs {...inputs} />
        <NamedGroup name={Localizer.get("event", "repeatUntil")} className={styles.until}>
          {Localizer.get("event", "repeatUntil")}
          <DatePicker
            size="s"
            selected={repetition.dueDate ? parse(repetition.dueDate) : null}
            minDate={start}
            onChange={(date) => dispatch(change(form, "repetition.dueDate", date))}
          />
        </NamedGroup>
      </NamedGroup>
      <footer className={styles.footer}>
        {Localizer.get("event", "repetitionResultTitle")}{" "}
        {description
          ? Localizer.get("event", "repetitionResultTextWithDescription", { description })
          : Localizer.get("event", "repetitionResultTextWithoutDescription")}
      </footer>
    </VornPopup>
  );
}
