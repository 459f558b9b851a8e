/*
 * Ties a check box, a description in words and a popup to the repetition values in the store.
 * Ticking the box opens the popup; unticking it and closing the popup both go through close, which
 * also turns repetition off if a weekly rule was left without a day. Changes are dispatched to the
 * form and come back through the selector.
 */
import { useRef, useState } from "react";
import { shallowEqual, useDispatch, useSelector } from "react-redux";
import { CheckboxField } from "../../common/controls/CheckboxField.tsx";
import { getWeekdayName } from "../../core/eventForm/repetitionFormValues.ts";
import { getFormInitialValuesSelector } from "../../core/eventForm/selectors.ts";
import { change } from "../../core/forms/actions.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Link } from "../../kit/wrappers/index.ts";
import styles from "./EventRepetition.module.css";
import { RepetitionPopup } from "./RepetitionPopup.tsx";
import {
  getRepeating,
  type Repeating,
  useRepetitionDescription,
} from "./useRepetitionDescription.ts";
import { useWeekdayOfStart } from "./useWeekdayOfStart.ts";

interface EventRepetitionProps {
  form: string;
  /** One event of a series is edited: the words are those of the series. */
  disabled?: boolean;
}

/** Whether an event repeats, by which rule in words, and the popup in which the rule is edited. */
export function EventRepetition(props: EventRepetitionProps) {
  // Compared field by field, so a new object with the same contents causes no new render. Without
  // values nothing is drawn.
  const values = useSelector(getRepeating(props.form), shallowEqual);
  return values && <Editor {...props} values={values} />;
}

/**
 * Kept apart from EventRepetition so that its hooks run only once there are values.
 */
function Editor({ form, disabled, values }: EventRepetitionProps & { values: Repeating }) {
  const { start, repeat, repetition } = values;
  const dispatch = useDispatch();
  const initial = useSelector(getFormInitialValuesSelector(form));
  // Taken at the first render and kept: later changes of the form's initial values don't reach it.
  // It is undefined if the event didn't repeat then.
  const [ofSeries] = useState(repeat ? initial : undefined);
  const [isOpen, setOpen] = useState(false);
  const box = useRef<HTMLSpanElement>(null);
  // Disabled alone isn't enough: an event that doesn't repeat has no series whose words could be
  // held.
  const isFixed = Boolean(disabled && repeat);
  useWeekdayOfStart(form, start, isFixed);
  // For a fixed rule the words come from the kept values of the series, so moving the one
  // occurrence doesn't alter them. If none were kept, the current values serve.
  const description = useRepetitionDescription((isFixed && ofSeries) || values);

  const setRepeat = (value: boolean) => dispatch(change(form, "repeat", value));
  const close = () => {
    setOpen(false);
    // With every day unticked, the weekday of the start is put back before repetition goes off.
    // For a start on a Wednesday, ticking the box again thus finds Wednesday chosen and not an
    // empty rule.
    if (repetition.type === "weekly" && !repetition.weekly.weeklyDays) {
      // On no day it doesn't repeat.
      dispatch(change(form, "repetition.weekly.weeklyDays", getWeekdayName(start)));
      setRepeat(false);
    }
  };

  return (
    <span className={styles.wrap}>
      <span ref={box} className="qa-DatesField-Repetition">
        <CheckboxField
          input={{ value: repeat, onChange: setRepeat }}
          onChange={(isOn) => (isOn ? setOpen(true) : close())}
          disabled={disabled}
          text={Localizer.get("event", "repeatEventCheckbox")}
        />
      </span>
      {repeat && description && (
        <span className={disabled ? styles.dimmed : undefined}>
          {" "}
          {description}.{" "}
          {!disabled && (
            <Link onClick={() => setOpen(true)}>{Localizer.get("event", "editRepetition")}</Link>
          )}
        </span>
      )}
      <RepetitionPopup
        form={form}
        start={start}
        repetition={repetition}
        description={description}
        anchor={box}
        visible={isOpen}
        onClose={close}
      />
    </span>
  );
}
