/*
 * Shows the native date control for the end of a series, with a button that removes it. The value
 * comes from the draft as text or null and is parsed to a moment for display; a choice is parsed
 * the same way and handed to the parent. Null means a series without an end, both in the value and
 * in the callback.
 */
import { TouchNativeControl } from "../../../common/touchControls/TouchNativeControl.tsx";
import { now, parse, startOf, toDateText } from "../../../core/dates/dates.ts";
import type { RepetitionFormValues } from "../../../core/repetition/repetitionTypes.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import { formatDay } from "../../formatDay.ts";
import type { LayerInputs } from "../modalStack.ts";
import { RemoveButton } from "../RemoveButton.tsx";
import styles from "./repetition.module.css";

interface DueDateProps {
  start: number;
  value: RepetitionFormValues["dueDate"];
  inputs: LayerInputs;
  onChange: (dueDate: number | null) => void;
}

/** The last day of a series, if it has one. */
export function DueDate({ start, value, inputs, onChange }: DueDateProps) {
  const day = value ? parse(value) : null;
  // The control gives a date without an hour, while start has one. For an event at 14:00, the same
  // day parsed as midnight would come before start; against the beginning of that day it doesn't.
  const firstDay = startOf(start, "day");
  return (
    <TouchEventFormField editingTheme title={Localizer.get("event", "repeatUntil")}>
      <div className={styles.dueDate}>
        <TouchNativeControl
          {...inputs}
          className={styles.date}
          type="date"
          aria-label={Localizer.get("event", "repeatUntil")}
          value={day === null ? "" : toDateText(day)}
          min={toDateText(firstDay)}
          renderValue={() =>
            day === null ? Localizer.get("common", "chooseDate") : formatDay(day, now())
          }
          onChange={({ target }) => {
            // An emptied control gives an empty text, which becomes null and clears the last day.
            // A date that isn't offered calls nothing, so the draft keeps its value.
            const chosen = target.value ? parse(target.value) : null;
            // Not every phone keeps to the first day that is offered.
            const isOffered =
              chosen !== null && chosen >= firstDay && chosen > startOf(now(), "day");
            if (chosen === null || isOffered) {
              onChange(chosen);
            }
          }}
        />
        {day !== null && <RemoveButton onClick={() => onChange(null)} />}
      </div>
    </TouchEventFormField>
  );
}
