import type { ElementRef } from "../types.ts";

/** Scrolls a menu no further than it takes to show the whole item. */
export function scrollToItem(menuRef: ElementRef, itemRef: ElementRef | undefined): void {
  const menu = menuRef.current;
  const item = itemRef?.current;
  if (!menu || !item) {
    return;
  }
  const menuRect = menu.getBoundingClientRect();
  const itemRect = item.getBoundingClientRect();
  if (itemRect.top < menuRect.top) {
    menu.scrollTop -= menuRect.top - itemRect.top;
  } else if (itemRect.bottom > menuRect.bottom) {
    menu.scrollTop += itemRect.bottom - menuRect.bottom;
  }
}
