/*
 * Draws a switch over a native checkbox. It holds no state: a tap reports the opposite of the
 * value prop, whatever the checkbox itself says. TouchNativeControl redraws after each change, so
 * a switch whose owner refuses goes back to the old value.
 */
import { classNames } from "../../../mail/shared/classNames.ts";
import { TouchNativeControl } from "./TouchNativeControl.tsx";
import styles from "./TouchTumbler.module.css";

export interface TouchTumblerProps {
  /** What is switched: the text beside it. */
  label: string;
  value: boolean;
  onChange?: ((checked: boolean) => void) | undefined;
  disabled?: boolean | undefined;
  className?: string | undefined;
  tabIndex?: number | undefined;
  readOnly?: boolean | undefined;
}

/** A switch. */
export const TouchTumbler = ({
  label,
  value,
  onChange,
  className,
  ...native
}: TouchTumblerProps) => (
  <TouchNativeControl
    {...native}
    type="checkbox"
    aria-label={label}
    className={classNames(
      styles.wrap,
      className,
      native.disabled && styles.disabled,
      value && styles.checked,
    )}
    checked={value}
    renderValue={() => <span className={styles.slider} />}
    onChange={() => onChange?.(!value)}
  />
);
