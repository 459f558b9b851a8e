import type { ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import styles from "./RowButton.module.css";

interface RowButtonProps {
  /** Says how high the row is, and how its content stands in it. */
  className?: string | undefined;
  /** Missing where a tap does nothing. */
  onClick: (() => void) | undefined;
  /** Phrasing content only. */
  children: ReactNode;
}

/** A row of a list that can be tapped, as wide as what stands beside it allows. */
export const RowButton = ({ className, onClick, children }: RowButtonProps) => (
  <button
    type="button"
    className={classNames(styles.wrap, className)}
    disabled={!onClick}
    onClick={() => onClick?.()}
  >
    {children}
  </button>
);
