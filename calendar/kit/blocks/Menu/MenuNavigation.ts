import type { KeyboardEvent, SyntheticEvent } from "react";
import { getNextNotDisabledIndex } from "../../../../mail/kit/Menu/menuItems.ts";
import { scrollToItem } from "../../../../mail/kit/Menu/scrollToItem.ts";
import { keycodes } from "../core/keycodes.ts";
import { NOTHING_TYPED, typeAhead } from "./typeAhead.ts";
import type { MenuValue } from "./types.ts";

/** What an item in the page lets its menu know. */
export interface NavigableItem {
  element: Element;
  val: MenuValue;
  disabled: boolean;
  click: (event: SyntheticEvent) => void;
  setHovered: (hovered: boolean) => void;
}

/** Moves the one hovered item of a menu, for the mouse and for keys. */
export class MenuNavigation {
  menu: HTMLElement | null = null;
  private readonly items = new Map<Element, NavigableItem>();
  private hovered: Element | undefined;
  private typed = NOTHING_TYPED;

  readonly setMenu = (menu: HTMLElement | null): void => {
    this.menu = menu;
  };

  set(item: NavigableItem): void {
    this.items.set(item.element, item);
  }

  remove(element: Element): void {
    this.items.delete(element);
    if (this.hovered === element) {
      this.hovered = undefined;
    }
  }

  getHovered(): NavigableItem | undefined {
    return this.hovered && this.items.get(this.hovered);
  }

  /** A disabled item becomes the hovered one without showing it. */
  hover(element?: Element): void {
    if (element !== this.hovered) {
      this.getHovered()?.setHovered(false);
      this.hovered = element;
      const item = this.getHovered();
      item?.setHovered(!item.disabled);
    }
  }

  /** Hovers the first item with one of the values, else the first of all. */
  hoverFirst(vals: readonly MenuValue[] = []): void {
    const items = this.getItems();
    this.moveTo(items.find(({ val }) => vals.includes(val)) ?? items[0]);
  }

  onKeyDown(event: KeyboardEvent): void {
    if (!keycodes.is(event.keyCode, "UP", "DOWN")) {
      return;
    }
    event.preventDefault();
    this.typed = NOTHING_TYPED;
    const items = this.getItems();
    const direction = event.keyCode === keycodes.UP ? -1 : 1;
    const next = items[getNextNotDisabledIndex(items, this.getIndex(items), direction)];
    if (!next?.disabled) {
      this.moveTo(next);
    }
  }

  onKeyUp(event: KeyboardEvent): void {
    if (keycodes.is(event.keyCode, "ENTER", "SPACE")) {
      this.getHovered()?.click(event);
    }
  }

  /** Finds an item by its first letters, and tells whether there is one. */
  onKeyPress(event: KeyboardEvent): boolean {
    const now = Date.now();
    if (event.charCode <= keycodes.SPACE || event.ctrlKey || event.altKey || event.metaKey) {
      this.typed = { ...this.typed, time: now };
      return false;
    }
    const items = this.getItems();
    const { found, typed } = typeAhead({
      texts: items.map(({ disabled, element }) =>
        disabled ? undefined : element.textContent?.trim(),
      ),
      current: this.getIndex(items),
      typed: this.typed,
      character: String.fromCharCode(event.charCode).toLowerCase(),
      now,
    });
    this.typed = typed;
    this.moveTo(items[found]);
    return found >= 0;
  }

  /** In the order in which they stand in the document. */
  private getItems(): NavigableItem[] {
    const items: NavigableItem[] = [];
    for (const element of this.menu?.querySelectorAll(".menu__item") ?? []) {
      const item = this.items.get(element);
      if (item) {
        items.push(item);
      }
    }
    return items;
  }

  private getIndex(items: readonly NavigableItem[]): number {
    return items.findIndex(({ element }) => element === this.hovered);
  }

  private moveTo(item: NavigableItem | undefined): void {
    if (item) {
      this.hover(item.element);
      scrollToItem({ current: this.menu }, { current: item.element });
    }
  }
}
