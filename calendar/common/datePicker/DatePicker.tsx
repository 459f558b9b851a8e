import { type ComponentType, useContext, useEffect, useReducer, useRef } from "react";
import { format, now } from "../../core/dates/dates.ts";
import { FieldName } from "../../kit/blocks/Textfield/FieldName.ts";
import { useHolidays } from "../WithHolidays.tsx";
import styles from "./DatePicker.module.css";
import { getInputClass } from "./getInputClass.ts";
import type { DatePickerProps, PickerProps } from "./types.ts";

/** The library is large: it comes with the first picker that is drawn. */
let Picker: ComponentType<PickerProps> | undefined;
const loadPicker = async () => {
  ({ Picker } = await import("./Picker.tsx"));
};

/**
 * A field for a day, or a month of days with `inline`. Days go in and out as moments: the picked
 * one as the start of the day.
 */
export function DatePicker(props: DatePickerProps) {
  const { selected, inline, onMonthChange, onYearChange } = props;
  const { holidays, tryRequestHolidays } = useHolidays();
  const rowName = useContext(FieldName);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const place = useRef<HTMLInputElement>(null);

  useEffect(() => {
    if (!Picker) {
      // Without the library the day still shows; the next picker tries again.
      loadPicker().then(redraw, () => {});
    }
  }, []);
  useEffect(() => tryRequestHolidays(selected ?? now()), [selected, tryRequestHolidays]);

  if (Picker) {
    return (
      <Picker
        {...props}
        holidays={holidays}
        takesFocus={place.current !== null && place.current === document.activeElement}
        onMonthChange={(date) => {
          onMonthChange?.(date);
          tryRequestHolidays(date);
        }}
        onYearChange={(date) => {
          onYearChange?.(date);
          tryRequestHolidays(date);
        }}
      />
    );
  }
  return inline ? (
    <div className={styles.inlinePlace} />
  ) : (
    <input
      ref={place}
      className={getInputClass(props)}
      aria-label={rowName}
      readOnly
      disabled={props.disabled}
      placeholder={props.placeholderText}
      value={selected ? format(selected, "L") : ""}
    />
  );
}
