/*
 * Holds the chosen values and one MenuNavigation, and shares them with the items through a
 * context. Items register themselves with the navigation, which moves the hover and turns Enter or
 * Space into a click on the hovered item. Such a click, like one by mouse, comes back through
 * choose, which updates the choice and then tells the owner.
 */
import { type ElementType, type SyntheticEvent, useMemo, useState } from "react";
import { type ElementAttrs, toClassName } from "../core/entity.ts";
import { useLatest } from "../Popup2/useLatest.ts";
import { getFirstChoice, getNextChoice } from "./choice.ts";
import { normalizeItem, toItems } from "./items.tsx";
import { MenuContext } from "./MenuContext.ts";
import { MenuGroup } from "./MenuGroup.tsx";
import { MenuItem } from "./MenuItem.tsx";
import { MenuNavigation } from "./MenuNavigation.ts";
import type { MenuProps, MenuValue } from "./types.ts";
import { useOwnedChoice } from "./useOwnedChoice.ts";
import "./Menu.css";

/** A list of actions, of links, or of values to choose from. */
export function Menu(props: MenuProps) {
  const { type, theme, width, view = "classic", disabled = false, nowrap, items, children } = props;
  const isDefault = view === "default";
  const { size = isDefault ? "n" : undefined, tone = "default" } = props;
  const [chosen, setChosen] = useOwnedChoice(props, getFirstChoice(type, props.val));
  // Made once and kept for the menu's whole life, as the items register in it. A different
  // navigation prop on a later draw is not taken up.
  const [navigation] = useState(() => props.navigation ?? new MenuNavigation());

  const isNavigation = type === "navigation";
  // Without a type the menu is a list of actions: it has no listbox role, no glyphs and no default
  // place in the tab order.
  const hasChoice = type !== undefined && !isNavigation;
  // Only undefined gets the default of 0; null keeps a menu of values out of the tab order.
  const tabIndex = props.tabIndex === undefined && hasChoice ? 0 : props.tabIndex;
  const attrs: ElementAttrs = {
    style: props.style,
    "aria-disabled": disabled || undefined,
    "aria-multiselectable": type === "check" || undefined,
    role: hasChoice ? "listbox" : undefined,
    tabIndex: disabled ? undefined : (tabIndex ?? undefined),
    onMouseUp: props.onMouseUp,
    onMouseDown: props.onMouseDown,
  };
  const handlers: ElementAttrs = {
    onFocus(event) {
      // Focus events bubble in React, so when an item takes the focus it has already hovered
      // itself, and the first item must not take the hover from it.
      if (!navigation.getHovered() && !isNavigation) {
        navigation.hoverFirst();
      }
      props.onFocus?.(event);
    },
    onBlur(event) {
      navigation.hover();
      props.onBlur?.(event);
    },
    onKeyDown(event) {
      if (!isNavigation) {
        navigation.onKeyDown(event);
      }
    },
    onKeyPress: (event) => navigation.onKeyPress(event),
    onKeyUp(event) {
      // A link among the items answers to its keys itself.
      if (event.target === event.currentTarget) {
        navigation.onKeyUp(event);
      }
    },
  };
  const mods = { size, width, theme, view, disabled, type, tone: isDefault && tone };
  const Tag: ElementType = isNavigation ? "ul" : "div";
  // Items read this through current at the moment of a click. The context can thus stay the same
  // object when the choice changes, and items whose own props did not change are not drawn again.
  const choose = useLatest((event: SyntheticEvent, val: MenuValue) => {
    // An item without a value is an action, also among values.
    if (val !== null) {
      // The choice is set before the owner is told, and the next one depends on the type: from
      // "one" and 0, a "check" menu goes to "one" alone when 0 is clicked.
      setChosen(getNextChoice(type, chosen, val));
    }
    props.onClick?.(event, val);
  });
  const hasGlyphs = isDefault && hasChoice;
  const context = useMemo(
    () => ({ type, size, disabled, hasGlyphs, choose, navigation }),
    [type, size, disabled, hasGlyphs, choose, navigation],
  );

  // A disabled menu gets no focus or key handlers at all. The navigation needs the element from
  // the ref, because it finds the order of the items by searching inside it.
  return (
    <MenuContext.Provider value={context}>
      <Tag
        {...attrs}
        {...(disabled ? undefined : handlers)}
        ref={navigation.setMenu}
        className={toClassName({ block: "menu", mods }, props.mix, props.cls)}
      >
        {toItems(items ? items.map(normalizeItem) : children, chosen, nowrap)}
      </Tag>
    </MenuContext.Provider>
  );
}
Menu.displayName = "menu";
Menu.normalizeItem = normalizeItem;
Menu.Item = MenuItem;
Menu.Group = MenuGroup;
