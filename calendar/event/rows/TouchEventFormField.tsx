import type { ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import styles from "./TouchEventFormField.module.css";

export interface TouchEventFormFieldProps {
  title?: ReactNode;
  titleExtraInfo?: ReactNode;
  /** The event is being edited: rows stand closer. */
  editingTheme?: boolean | undefined;
  noBorder?: boolean | undefined;
  children?: ReactNode;
}

/** A row of the event's page on a phone. */
export const TouchEventFormField = (props: TouchEventFormFieldProps) => (
  <div
    className={classNames(
      styles.wrap,
      props.editingTheme && styles.editingTheme,
      props.noBorder && styles.noBorder,
    )}
  >
    {props.title && (
      <div className={styles.title}>
        {props.title}
        {props.titleExtraInfo && (
          <span className={styles.titleExtraInfo}>{props.titleExtraInfo}</span>
        )}
      </div>
    )}
    {props.children}
  </div>
);
