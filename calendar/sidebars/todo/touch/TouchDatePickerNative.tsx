import { classNames } from "../../../../mail/shared/classNames.ts";
import {
  TouchNativeControl,
  type TouchNativeControlProps,
} from "../../../common/touchControls/TouchNativeControl.tsx";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import styles from "./TouchDatePickerNative.module.css";

interface TouchDatePickerNativeProps
  extends Pick<TouchNativeControlProps, "onFocus" | "onBlur" | "aria-label"> {
  type?: "date" | "datetime-local";
  /** As the native input writes it. */
  value?: string | undefined;
  /** The empty text when the date was taken away. */
  onChange(value: string): void;
}

/** A picture that opens the phone's own date picker; it is coloured while there is a date. */
export const TouchDatePickerNative = ({
  type = "date",
  value = "",
  onChange,
  ...handlers
}: TouchDatePickerNativeProps) => (
  <TouchNativeControl
    {...handlers}
    type={type}
    value={value}
    className={classNames(styles.wrap, value && styles.active)}
    renderValue={() => <SvgIcon glyph="time" width={24} height={24} />}
    onChange={({ target }) => onChange(target.value)}
  />
);
