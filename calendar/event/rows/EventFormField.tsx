import { type ReactNode, useContext } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { NamedGroup } from "../../common/controls/NamedGroup.tsx";
import styles from "./EventFormField.module.css";
import { FormThemeContext } from "./FormThemeContext.ts";

export interface EventFormFieldProps {
  label?: string | undefined;
  /** The field keeps its place though nothing stands before it. */
  keepEmptyLabel?: boolean | undefined;
  labelClassName?: string | undefined;
  fieldClassName?: string | undefined;
  className?: string | undefined;
  readOnly?: boolean | undefined;
  /** The row was opened by a link that stands above it and bears its name. */
  behindLink?: boolean | undefined;
  /** What is shown in place of the field when it can't be changed. */
  renderValue?: (() => ReactNode) | undefined;
  children?: ReactNode;
}

/** A labelled row of the event's form. */
export function EventFormField(props: EventFormFieldProps) {
  const { label, keepEmptyLabel, readOnly, behindLink, renderValue, children } = props;
  const theme = useContext(FormThemeContext);
  return (
    <div
      className={classNames(
        styles.wrap,
        theme && styles[theme],
        readOnly && styles.readOnly,
        behindLink && styles.behindLink,
        props.className,
      )}
    >
      {(label || keepEmptyLabel) && (
        <div className={classNames(styles.label, props.labelClassName)}>{!behindLink && label}</div>
      )}
      <NamedGroup name={label} className={classNames(styles.field, props.fieldClassName)}>
        {readOnly ? renderValue?.() : children}
      </NamedGroup>
    </div>
  );
}
