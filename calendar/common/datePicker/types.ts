import type { DatePickerProps as LibraryProps } from "react-datepicker";
import type { HolidaysState } from "../../core/holidays/state.ts";

/** What the library takes as it is. */
type PassedProps =
  | "id"
  | "disabled"
  | "readOnly"
  | "autoFocus"
  | "tabIndex"
  | "placeholderText"
  | "customInput"
  | "disabledKeyboardNavigation"
  | "popperPlacement"
  | "onFocus"
  | "onBlur"
  | "onKeyDown"
  | "onClickOutside";

export interface DatePickerProps extends Pick<LibraryProps, PassedProps> {
  selected?: number | null | undefined;
  /** Nothing when the field was emptied. */
  onChange(date: number | null): void;
  /** The earliest day that can be chosen. */
  minDate?: number | null | undefined;
  /** Shows the month itself, without a field. */
  inline?: boolean;
  size?: "s" | "m";
  /** "available" is all there is. */
  width?: "available" | undefined;
  inputClassName?: string | undefined;
  calendarClassName?: string | undefined;
  /** Days that stand out. */
  highlightDates?: readonly number[];
  onMonthChange?: ((date: number) => void) | undefined;
  onYearChange?: ((date: number) => void) | undefined;
}

export interface PickerProps extends DatePickerProps {
  holidays: HolidaysState;
  /** Its place had the focus while the picker was on its way. */
  takesFocus: boolean;
}
