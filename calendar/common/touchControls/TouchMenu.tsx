/*
 * Turns a list of items into a choice of one. The menu clones each element among its children,
 * giving it a tick and a click handler that runs the item's own first and then reports a changed
 * value. It keeps no state: the tick moves when the owner passes the new value back.
 */
import {
  Children,
  cloneElement,
  type ElementType,
  isValidElement,
  type MouseEvent,
  type ReactNode,
} from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./TouchMenuItem.module.css";

export interface TouchMenuItemProps<Value = unknown> {
  value?: Value;
  /** Makes the item a link. */
  url?: string | undefined;
  target?: string | undefined;
  onClick?: ((value: Value | undefined, event: MouseEvent<HTMLElement>) => void) | undefined;
  withBorder?: boolean;
  checked?: boolean | undefined;
  children?: ReactNode;
}

/**
 * An empty url counts as none, so the item stays a div.
 */
const getTag = (url: string | undefined): ElementType => (url ? "a" : "div");

function TouchMenuItem<Value>(props: TouchMenuItemProps<Value>) {
  const { value, url, target, onClick, withBorder = true, checked, children } = props;
  const Tag = getTag(url);
  return (
    <Tag
      className={classNames(styles.wrap, withBorder && styles.withBorder)}
      {...(url && { href: url, target })}
      onClick={(event: MouseEvent<HTMLElement>) => onClick?.(value, event)}
    >
      {children}
      {checked && (
        <SvgIcon
          className={styles.check}
          glyph={SvgIcon.GLYPHS.checkMobile}
          width={16}
          height={16}
        />
      )}
    </Tag>
  );
}

export interface TouchMenuProps<Value> {
  className?: string | undefined;
  value?: Value;
  onChange?: ((value: Value | undefined) => void) | undefined;
  /** Items. One that says itself whether it is checked is taken at its word. */
  children?: ReactNode;
}

/** One choice of several. */
export function TouchMenu<Value>({ className, value, onChange, children }: TouchMenuProps<Value>) {
  // Without a choice every tap is a new one, on items without a value, too.
  const chosen = value === undefined ? "" : value;
  // Children.toArray leaves out null and booleans; plain text comes through as it is, since it has
  // no props to set.
  return (
    <div className={className}>
      {Children.toArray(children).map((child) =>
        isValidElement<TouchMenuItemProps<Value>>(child)
          ? cloneElement(child, {
              checked: child.props.checked ?? child.props.value === chosen,
              // Takes the place of the item's own onClick, hence the call to it inside. With 2
              // chosen, a tap on item 3 runs that item's handler and then onChange(3); a tap on
              // item 2 runs the handler alone.
              onClick(tapped, event) {
                child.props.onClick?.(tapped, event);
                if (tapped !== chosen) {
                  onChange?.(tapped);
                }
              },
            })
          : child,
      )}
    </div>
  );
}
TouchMenu.Item = TouchMenuItem;
