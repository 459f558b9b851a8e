/*
 * The default elements that a menu is drawn with. MenuItem and MenuGroup do not refer to the icon,
 * text and title here directly but ask the registry for them, so a replaced part shows up inside
 * the others.
 */
import type { ComponentType, HTMLAttributes, ReactNode, Ref } from "react";
import type { IconProps } from "../Icon/Icon.tsx";
import { useComponentRegistry } from "../registry/registry.tsx";
import { cnMenu } from "./cnMenu.ts";
import { type UseMenuItemProps, useMenuItem } from "./useMenuItem.ts";

export interface MenuItemProps extends UseMenuItemProps {
  /** Whether the item has room for a check mark. */
  needIconGlyph?: boolean | undefined;
  value?: unknown;
  innerRef?: Ref<HTMLDivElement> | undefined;
}

/**
 * The HTML title is a string; here it may be any node, and MenuGroup draws it instead of passing
 * it on as an attribute.
 */
interface MenuGroupProps extends Omit<HTMLAttributes<HTMLDivElement>, "title"> {
  title?: ReactNode;
}

/** What the registry "Menu" holds. */
export interface MenuParts {
  Group: ComponentType<MenuGroupProps>;
  Item: ComponentType<MenuItemProps>;
  Text: ComponentType<HTMLAttributes<HTMLSpanElement>>;
  Title: ComponentType<HTMLAttributes<HTMLDivElement>>;
  Icon: ComponentType<IconProps>;
}

/**
 * The value is taken out so that it does not reach the div. The glyph depends on needIconGlyph
 * alone, so unchecked items have it too.
 */
export function MenuItem({ needIconGlyph, value, innerRef, children, ...rest }: MenuItemProps) {
  const { Icon, Text } = useComponentRegistry<MenuParts>(cnMenu());
  return (
    <div {...useMenuItem(rest)} ref={innerRef}>
      {needIconGlyph && <Icon glyph="type-check" />}
      <Text>{children}</Text>
    </div>
  );
}

/**
 * The role stands before rest and can be replaced by the caller; the class name stands after it
 * and merges the caller's.
 */
export function MenuGroup({ title, className, children, ...rest }: MenuGroupProps) {
  const { Title } = useComponentRegistry<MenuParts>(cnMenu());
  return (
    <div role="group" {...rest} className={cnMenu("Group", null, [className])}>
      {title && <Title>{title}</Title>}
      {children}
    </div>
  );
}

export function MenuText({ className, ...rest }: HTMLAttributes<HTMLSpanElement>) {
  return <span {...rest} className={cnMenu("Text", null, [className])} />;
}

/**
 * Hidden from assistive technology, whatever the caller passes, as aria-hidden follows rest.
 */
export function MenuTitle({ className, ...rest }: HTMLAttributes<HTMLDivElement>) {
  return <div {...rest} aria-hidden className={cnMenu("Title", null, [className])} />;
}
