import type { ChangeEventHandler, CSSProperties, ReactNode, Ref } from "react";
import type { ElementAttrs, MixProps } from "../core/entity.ts";
import type { ControlProps } from "../core/useControl.ts";

export type RadioValue = string | number;

export interface RadioBoxProps extends MixProps {
  theme?: string;
  view?: "classic" | "default";
  /** Read by the view "default". */
  tone?: "default" | "dark" | "grey" | "red";
  size?: "s" | "m" | "n";
  /** The chosen option's; 1 is not "1". */
  value?: RadioValue;
  disabled?: boolean;
  name?: string;
  attrs?: ElementAttrs;
  onChange?: ChangeEventHandler<HTMLInputElement>;
  children?: ReactNode;
}

export interface RadioButtonProps extends Omit<RadioBoxProps, "size"> {
  size?: "xs" | "s" | "m" | "n" | "l" | "head";
  /** Each option is as wide as its text; otherwise all are equally wide. */
  freeWidth?: boolean;
  /** Said by the touch pages; the look is the same. */
  width?: string;
}

export interface RadioProps extends ControlProps, MixProps {
  value?: RadioValue;
  checked?: boolean;
  id?: string;
  children?: ReactNode;

  /** Given by the group. */
  name?: string;
  mainValue?: RadioValue;
  mainDisabled?: boolean;
  onChange?: ChangeEventHandler<HTMLInputElement>;
}

/** An option of the radio button. */
export interface SegmentProps extends RadioProps {
  style?: CSSProperties;
  onlyIcon?: boolean;

  /** Given by the group. */
  side?: "left" | "right" | "both";
  innerRef?: Ref<HTMLLabelElement>;
}
