/*
 * Draws a row with a title and a written-out moment as the face of the phone's date input.
 * Outside, the moment is a number; it becomes text for the input on the way in and is parsed on
 * the way back.
 */
import { upperFirst } from "es-toolkit";
import { TouchNativeControl } from "../../common/touchControls/TouchNativeControl.tsx";
import { format, parse, toDateText, toLocalText } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./fields.module.css";
import type { LayerInputs } from "./modalStack.ts";

interface DateRowProps {
  title: string;
  value: number;
  min?: number;
  /** Only the day counts. */
  isAllDay: boolean;
  disabled: boolean;
  inputs: LayerInputs;
  onChange: (value: number) => void;
}

/** A moment, and the phone's own picker for it. */
export function DateRow({ title, value, min, isAllDay, disabled, inputs, ...row }: DateRowProps) {
  // The input wants "2026-03-05" for a day and "2026-03-05T09:30" for a moment: the first 16
  // characters end with the minutes. The lower limit takes the same form as the value.
  const toText = (time: number) => (isAllDay ? toDateText(time) : toLocalText(time).slice(0, 16));
  // Some languages write weekdays in lower case, but here the day begins the text.
  const day = upperFirst(format(value, Localizer.get("dateFormats", "ddd_D_MMMM")));
  return (
    <TouchNativeControl
      {...inputs}
      className={styles.row}
      type={isAllDay ? "date" : "datetime-local"}
      value={toText(value)}
      min={min === undefined ? undefined : toText(min)}
      disabled={disabled}
      renderValue={() => (
        <>
          <span>{title}</span>
          <span className={disabled ? styles.fixed : undefined}>
            {isAllDay ? day : `${day}, ${format(value, "HH:mm")}`}
          </span>
        </>
      )}
      onChange={({ target }) => {
        // Emptied: the event must have some time.
        if (target.value) {
          row.onChange(parse(target.value));
        }
      }}
    />
  );
}
