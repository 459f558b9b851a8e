/*
 * Draws a strip of tabs as plain buttons with the ARIA roles of a tab list. It keeps no state: the
 * caller marks the active item and hears of clicks through that item's handler.
 */
import type { ReactNode } from "react";
import { classNames } from "../../mail/shared/classNames.ts";
import styles from "./Tabs.module.css";

export interface TabsItemProps {
  /**
   * Left out, it is announced as not selected.
   */
  isActive?: boolean | undefined;
  /**
   * The browser sends no clicks from a disabled button, so the handler stays silent.
   */
  disabled?: boolean | undefined;
  className?: string | undefined;
  onClick?: (() => void) | undefined;
  children: ReactNode;
}

/** One label. The active one reports clicks, too. */
export const TabsItem = ({ isActive, disabled, className, onClick, children }: TabsItemProps) => (
  <button
    type="button"
    role="tab"
    aria-selected={Boolean(isActive)}
    disabled={disabled}
    className={classNames(
      styles.item,
      isActive && styles.active,
      isActive && "qa-TabsItem_active",
      disabled && "qa-TabsItem_disabled",
      className,
    )}
    onClick={() => onClick?.()}
  >
    {children}
  </button>
);

export interface TabsProps {
  size?: "s" | "m";
  className?: string | undefined;
  children: ReactNode;
}

/** A strip of labels; whoever draws it shows what belongs to the active one. */
export const Tabs = ({ size = "m", className, children }: TabsProps) => (
  <div role="tablist" className={classNames(styles.wrap, styles[size], className)}>
    {children}
  </div>
);
// Lets callers write an item as `Tabs.Item` with a single import.
Tabs.Item = TabsItem;
