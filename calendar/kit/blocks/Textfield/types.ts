import type {
  CSSProperties,
  InputHTMLAttributes,
  MouseEvent,
  ReactElement,
  ReactNode,
  Ref,
  TextareaHTMLAttributes,
} from "react";
import type { ElementAttrs, MixProps } from "../core/entity.ts";
import type { ControlProps } from "../core/useControl.ts";

/** What caused a change, when it was not typed. */
export interface ChangeDetail {
  source: "clear" | "suggest";
  /** Chosen with the key Enter. */
  byKeyboard?: boolean;
  /** Looked at with the arrow keys. */
  itemIndex?: number;
}

type DataAttrs = { [name: `data-${string}`]: string | number | boolean | undefined };

/** What both fields take. */
export interface FieldProps extends Omit<ControlProps, "controlAttrs">, MixProps {
  theme?: "normal" | "websearch";
  text?: string;
  id?: string;
  name?: string;
  tabIndex?: number;
  placeholder?: string;
  autocomplete?: boolean;
  hasClear?: boolean;
  /** Prevents the event to keep the text. */
  onClearClick?: (event: MouseEvent<HTMLElement>) => void;
  /** Attributes of the element around it. */
  attrs?: ElementAttrs;
  style?: CSSProperties;
}

/** An item's text, or its kind and its text. */
export type SuggestItem = string | readonly [type: string, text: string];

export type DataProvider = (
  url: string | undefined,
  text: string,
  reply: (items: readonly SuggestItem[], metainfo?: object) => void,
) => void;

export interface TextinputProps extends FieldProps {
  /** Attributes of the native field; they win over its own. */
  controlAttrs?: InputHTMLAttributes<HTMLInputElement> & DataAttrs;
  view?: "classic" | "default";
  /** Read by the view "default". */
  tone?: "default" | "dark" | "grey" | "red";
  size?: "xs" | "s" | "m" | "n";
  type?: string;
  /** The shapes of the left and of the right end, such as "clear-round". */
  pin?: string;
  icon?: ReactElement<MixProps>;
  iconLeft?: ReactElement<MixProps>;
  iconRight?: ReactElement<MixProps>;
  autoFocus?: boolean;
  innerRef?: Ref<HTMLInputElement>;
  onChange?: (text: string, props: TextinputProps, detail?: ChangeDetail) => void;

  /** Shows suggestions below the field. */
  suggest?: boolean;
  dataprovider?: DataProvider;
  suggestUrl?: string;
  showListOnFocus?: boolean;
  /** Puts the text of the item that the arrow keys reach into the field. */
  updateOnEnter?: boolean;
  zIndexGroupLevel?: number;
}

/** Where the suggestions reach into the field. */
export interface TextinputSlots {
  boxRef?: Ref<HTMLElement>;
  /** Runs what the cross does. */
  aroundClear?: (clear: () => void) => void;
  /** Stands behind all that belongs to the field. */
  children?: ReactNode;
}

export interface TextareaProps extends FieldProps {
  /** Attributes of the native field; they win over its own. */
  controlAttrs?: TextareaHTMLAttributes<HTMLTextAreaElement> & DataAttrs;
  theme?: "normal";
  size?: "xs" | "s" | "m";
  cols?: number;
  rows?: number;
  onChange?: (text: string, props: TextareaProps, detail?: ChangeDetail) => void;
}
