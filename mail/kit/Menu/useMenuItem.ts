/*
 * Turns what a menu knows of an item into the role, ARIA state, class names and handlers of its
 * element. The handlers get the item's index added, so a menu can share one function among all its
 * items.
 */
import { type HTMLAttributes, type MouseEvent, useCallback } from "react";
import { cnMenu } from "./cnMenu.ts";

export type ItemHandler = (event: MouseEvent<HTMLElement>, index: number) => void;

/**
 * Left out of the HTML attributes because they are declared anew with the index as a second
 * argument.
 */
type Handlers = "onClick" | "onMouseEnter" | "onMouseLeave";

export interface UseMenuItemProps extends Omit<HTMLAttributes<HTMLDivElement>, Handlers> {
  /** The item's place among all items of its menu. */
  index: number;
  type?: "option" | "menuitem" | undefined;
  checked?: boolean | undefined;
  disabled?: boolean | undefined;
  hovered?: boolean | undefined;
  onClick?: ItemHandler | undefined;
  onMouseEnter?: ItemHandler | undefined;
  onMouseLeave?: ItemHandler | undefined;
}

/**
 * The result keeps its identity while handler and index stay the same. With no handler it is a
 * function that does nothing.
 */
function useIndexed(handler: ItemHandler | undefined, index: number) {
  return useCallback((event: MouseEvent<HTMLElement>) => handler?.(event, index), [handler, index]);
}

/** The attributes of an item's element, from what the menu tells about the item. */
export function useMenuItem({
  index,
  type = "menuitem",
  checked,
  disabled,
  hovered,
  className,
  onClick,
  onMouseEnter,
  onMouseLeave,
  ...rest
}: UseMenuItemProps): HTMLAttributes<HTMLDivElement> {
  // useIndexed is a hook: the three calls must run on each render in the same order, so none may
  // become conditional.
  return {
    ...rest,
    role: type,
    "aria-selected": checked,
    "aria-disabled": disabled,
    className: cnMenu("Item", { checked, disabled, hovered, type }, [className]),
    onClick: useIndexed(onClick, index),
    onMouseEnter: useIndexed(onMouseEnter, index),
    onMouseLeave: useIndexed(onMouseLeave, index),
  };
}
