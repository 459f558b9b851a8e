import type { ReactNode, Ref } from "react";
import type { Button2Props } from "../Button2/Button2.tsx";
import type { MixProps } from "../core/entity.ts";
import type { ItemDescriptor, MenuProps, MenuValue, MenuValues } from "../Menu/types.ts";
import type { Popup2Props } from "../Popup2/types.ts";

export interface SelectHandle {
  /** Back to what was chosen at first. */
  reset: () => void;
}

export interface Select2Props extends MixProps {
  theme?: Button2Props["theme"];
  /** One value, one that can be taken back, or several. */
  type?: "radio" | "radiocheck" | "check";
  val?: MenuValues;
  items?: readonly ItemDescriptor[];
  /** Items and groups of a menu, where `items` is absent. */
  children?: ReactNode;
  placeholder?: string;
  /** "vary": the button shows what is chosen. */
  text?: string;
  size?: "xs" | "s" | "m" | "n";
  view?: "classic" | "default";
  /** Colours of the view "default". */
  tone?: "default" | "dark" | "grey" | "red";
  /** "max" fills the parent; "fixed" keeps the width that the button had at first. */
  width?: "fixed" | "max";
  disabled?: boolean;
  title?: string;
  /** Of the list; `optionsMaxHeight` wins. */
  maxHeight?: number;
  optionsMaxHeight?: number;
  /** The options' icons take no room. */
  itemIconHidden?: boolean;
  zIndexGroupLevel?: number;
  /** Draw a hidden native control for forms. */
  control?: boolean;
  name?: string;
  /** Further properties of the parts. */
  button?: Partial<Button2Props>;
  menu?: Partial<MenuProps>;
  popup?: Partial<Popup2Props>;
  ref?: Ref<SelectHandle>;
  /** A method, so that an owner may name the type of its own values. */
  onChange?(values: MenuValue[]): void;
}
