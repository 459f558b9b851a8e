/*
 * Draws a button with an icon before its content; the explicit type keeps it from submitting a
 * form around it.
 */
import type { ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import styles from "./AddRow.module.css";

interface AddRowProps {
  className?: string;
  icon: ReactNode;
  onClick: () => void;
  children: ReactNode;
}

/** Adds to the list above it. */
export const AddRow = ({ className, icon, onClick, children }: AddRowProps) => (
  <button type="button" className={classNames(styles.wrap, className)} onClick={onClick}>
    <span className={styles.icon}>{icon}</span>
    {children}
  </button>
);
