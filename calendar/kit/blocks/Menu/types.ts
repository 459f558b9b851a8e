import type {
  CSSProperties,
  FocusEvent,
  MouseEvent,
  ReactElement,
  ReactNode,
  SyntheticEvent,
} from "react";
import type { MixProps } from "../core/entity.ts";
import type { ControlProps } from "../core/useControl.ts";
import type { IconProps } from "../Icon/Icon.tsx";
import type { MenuNavigation } from "./MenuNavigation.ts";

/** What an item stands for; an item without a value stands for null. */
export type MenuValue = string | number | boolean | null;
export type MenuValues = MenuValue | readonly MenuValue[];

/** By a mouse or by a key. */
export type ChoiceHandler = (event: SyntheticEvent, val: MenuValue) => void;

/** An item as data: a text, an item's properties with its text, or a group. */
export type ItemDescriptor =
  | string
  | (Omit<MenuItemProps, "children"> & {
      text?: ReactNode;
      elemMods?: { disabled?: "yes" | boolean };
    })
  | { title?: string; items: readonly ItemDescriptor[] };

export interface MenuProps extends MixProps {
  theme?: "normal";
  /** One value, one that can be taken back, several; or a list of links. None: a list of actions. */
  type?: "radio" | "radiocheck" | "check" | "navigation";
  val?: MenuValues;
  size?: "xs" | "s" | "m" | "n";
  view?: "classic" | "default";
  /** Colours of the view "default". */
  tone?: "default" | "dark" | "grey" | "red";
  width?: "auto" | "max";
  style?: CSSProperties;
  disabled?: boolean;
  /** Null for a menu that never takes the focus. */
  tabIndex?: number | null;
  /** Leave what is no item as it is, instead of making an item of it. */
  nowrap?: boolean;
  items?: readonly ItemDescriptor[];
  children?: ReactNode;
  /** For a block that keeps the focus itself and hands its keys on. */
  navigation?: MenuNavigation;
  onClick?: ChoiceHandler;
  onMouseDown?: (event: MouseEvent<HTMLElement>) => void;
  onMouseUp?: (event: MouseEvent<HTMLElement>) => void;
  onFocus?: (event: FocusEvent<HTMLElement>) => void;
  onBlur?: (event: FocusEvent<HTMLElement>) => void;
}

export interface MenuItemProps extends MixProps, Omit<ControlProps, "onClick"> {
  val?: MenuValue;
  title?: string;
  icon?: ReactElement<IconProps>;
  /** Makes a link of an item in a menu of links. */
  url?: string;
  target?: string;
  children?: ReactNode;
  onClick?: ChoiceHandler;

  /** Given by the menu. */
  checked?: boolean;
}

export interface MenuGroupProps extends MixProps {
  title?: string;
  children?: ReactNode;
}
