import {
  type AllHTMLAttributes,
  type ChangeEvent,
  cloneElement,
  type ReactElement,
  type ReactNode,
} from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { useRedraw } from "../../kit/blocks/core/useRedraw.ts";
import styles from "./TouchNativeControl.module.css";

type Value = string | number;

/** All that isn't named here goes to the native control. */
export interface TouchNativeControlProps extends Omit<AllHTMLAttributes<HTMLElement>, "onChange"> {
  value?: Value;
  /** What to show instead of the plain value. */
  renderValue?: ((value: Value | undefined) => ReactNode) | undefined;
  icon?: ReactElement<{ className?: string | undefined }> | undefined;
  component?: "input" | "select";
  /** Draws a chip. */
  isDefaultTheme?: boolean | undefined;
  onChange?: ((event: ChangeEvent<HTMLInputElement | HTMLSelectElement>) => void) | undefined;
}

/** Shows a value as the page likes it. A tap opens the phone's own picker for it. */
export function TouchNativeControl({
  value,
  renderValue,
  icon,
  component: Control = "input",
  isDefaultTheme,
  className,
  onChange,
  ...native
}: TouchNativeControlProps) {
  const redraw = useRedraw();
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: an input or a select stands inside
    <label className={classNames(className, isDefaultTheme && styles.default, styles.wrap)}>
      {renderValue ? renderValue(value) : <span className={styles.text}>{value}</span>}
      {icon && cloneElement(icon, { className: classNames(icon.props.className, styles.icon) })}
      <Control
        {...native}
        className={styles.input}
        value={value}
        onChange={(event: ChangeEvent<HTMLInputElement | HTMLSelectElement>) => {
          onChange?.(event);
          // A value that the owner refused must go from the native control, too.
          redraw();
        }}
      />
    </label>
  );
}
