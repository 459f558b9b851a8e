/*
 * A button with the switch role that holds no state: a press reports the opposite of the given
 * value, and the look changes only once the caller passes the new value back.
 */
import { classNames } from "../../../mail/shared/classNames.ts";
import styles from "./Tumbler.module.css";

interface TumblerProps {
  /** Stands before the switch. */
  text?: string | undefined;
  value: boolean;
  onChange?: ((value: boolean) => void) | undefined;
  className?: string | undefined;
}

/** A switch. */
export const Tumbler = ({ text, value, onChange, className }: TumblerProps) => (
  <button
    type="button"
    role="switch"
    aria-checked={value}
    className={classNames(styles.tumbler, value && styles.on, className, "qa-Tumbler")}
    onClick={(event) => {
      // Keeps the press from click handlers of the elements around the switch.
      event.stopPropagation();
      onChange?.(!value);
    }}
  >
    {text}
    <span className={styles.track} />
  </button>
);
