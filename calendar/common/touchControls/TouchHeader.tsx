import type { ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import styles from "./TouchHeader.module.css";

export interface TouchHeaderProps {
  className?: string | undefined;
  leftControl?: ReactNode;
  title?: ReactNode;
  rightControl?: ReactNode;
  /** In the middle of the bar, whatever stands beside it. */
  isCenteredTitle?: boolean;
}

/** The bar at the top of a screen. */
export const TouchHeader = ({
  className,
  leftControl,
  title,
  rightControl,
  isCenteredTitle = true,
}: TouchHeaderProps) => (
  <header className={classNames(styles.wrap, className)}>
    {leftControl && <div className={styles.control}>{leftControl}</div>}
    <div className={classNames(styles.title, isCenteredTitle && styles.center)}>{title}</div>
    {rightControl && (
      <div className={classNames(styles.control, isCenteredTitle && styles.pullRight)}>
        {rightControl}
      </div>
    )}
  </header>
);
