/*
 * Draws one item and registers its element, value and click with the menu's navigation. The mouse
 * and the focus do not set the hover directly but ask the navigation, which keeps it on one item
 * at a time. A click from the mouse or from the keys runs the same function: first the menu's
 * choice, then the item's own handler.
 */
import {
  Children,
  type ElementType,
  memo,
  type SyntheticEvent,
  useContext,
  useLayoutEffect,
  useRef,
} from "react";
import { type ElementAttrs, toClassName } from "../core/entity.ts";
import { useControl } from "../core/useControl.ts";
import { withMix } from "../core/withMix.tsx";
import { Icon, isIcon } from "../Icon/Icon.tsx";
import { MenuContext } from "./MenuContext.ts";
import type { MenuItemProps } from "./types.ts";

/** An icon in the first place stands beside the texts. */
function MenuItemContent({ icon, children }: MenuItemProps) {
  const { size, hasGlyphs } = useContext(MenuContext);
  // The icon prop goes first if it is given, else the first child does. With an icon and then "a"
  // as children, the icon stands alone and "a" gets a text span; with "a" first, both are wrapped
  // as texts.
  const [first, ...others] = [icon, ...Children.toArray(children)].filter(Boolean);
  const iconMix = { block: "menu", elem: "icon" };
  const texts = isIcon(first) ? others : [first, ...others];
  return (
    <>
      {hasGlyphs && <Icon glyph="type-check" size={size} mix={iconMix} />}
      {isIcon(first) && withMix(first, iconMix, { size })}
      {Children.map(texts, (text) => (
        <span className="menu__text">{text}</span>
      ))}
    </>
  );
}

function Item({
  val = null,
  checked: isChosen,
  url,
  target,
  title,
  onClick,
  ...props
}: MenuItemProps) {
  const menu = useContext(MenuContext);
  const { navigation } = menu;
  const element = useRef<Element>(null);
  const setElement = (node: Element | null) => {
    element.current = node;
  };
  const isNavigation = menu.type === "navigation";
  // The value serves as role and as modifier. In a navigation menu only an item with an address
  // becomes a link; in a menu without a type there is no role, and so nothing is marked as
  // checked.
  const type = isNavigation ? url && "link" : menu.type && "option";
  const checked = type === "option" && isChosen;
  const control = useControl(props);
  const { disabled, setHovered } = control;

  const click = (event: SyntheticEvent) => {
    // Tested here and not only in the handlers, because the navigation calls this function
    // directly for keys.
    if (!disabled && !menu.disabled) {
      if (!isNavigation) {
        menu.choose.current(event, val);
      }
      onClick?.(event, val);
    }
  };

  // Without a dependency list this runs after every draw, so the navigation holds the current
  // value, disabled state and click. A click kept from an earlier draw would report old props.
  useLayoutEffect(() => {
    if (element.current) {
      navigation.set({ element: element.current, val, disabled, click, setHovered });
    }
  });
  // Kept apart from the registration above, so the item is removed only when it goes away or the
  // navigation changes. Removing it on each draw would also clear the hover. The element is
  // captured now, as the ref may have changed by the time of the cleanup.
  useLayoutEffect(() => {
    const own = element.current;
    return () => {
      if (own) {
        navigation.remove(own);
      }
    };
  }, [navigation]);

  const handlers = control.getAttrs({
    ...props,
    onClick: click,
    onFocus(event) {
      navigation.hover(event.currentTarget);
      props.onFocus?.(event);
    },
    onBlur(event) {
      // Called without an element, hover clears whichever item has it.
      navigation.hover();
      props.onBlur?.(event);
    },
    onMouseEnter(event) {
      navigation.hover(event.currentTarget);
      props.onMouseEnter?.(event);
    },
    onMouseLeave(event) {
      props.onMouseLeave?.(event);
      navigation.hover();
    },
  });
  const attrs: ElementAttrs = {
    title,
    "aria-selected": checked || undefined,
    "aria-disabled": disabled || undefined,
    role: type,
    ...(type === "link" && { href: url, target }),
  };
  const className = toClassName(
    { block: "menu", elem: "item", mods: { ...control.mods, type, checked } },
    props.mix,
    props.cls,
  );
  const Tag: ElementType = type === "link" ? "a" : "div";
  const item = (
    <Tag {...handlers} {...attrs} ref={setElement} className={className}>
      <MenuItemContent {...props} />
    </Tag>
  );
  // A navigation menu is a ul, so each of its items needs an li around it.
  return isNavigation ? <li className="menu__list-item">{item}</li> : item;
}
/** Drawn anew only when something of its own changes: lists may be long. */
export const MenuItem = memo(Item);
MenuItem.displayName = "menu__item";
