import type { ElementType, HTMLAttributes, ReactNode, Ref } from "react";

export interface TapOptions {
  /** Called with the event that ended the tap: touch end, mouse up or key press. */
  onTap?: ((event: Event) => void) | undefined;
  onPress?: ((event: Event) => void) | undefined;
  /** How far the touch may move on each axis, in pixels; 100 when not given. */
  moveThreshold?: number;
  /** Milliseconds until a held touch is a press; 1000 when not given. */
  pressDelay?: number;
  preventDefault?: boolean;
  stopPropagation?: boolean;
}

export interface TappableProps extends TapOptions, Omit<HTMLAttributes<HTMLElement>, "onClick"> {
  component?: ElementType;
  elementRef?: Ref<HTMLElement>;
  disabled?: boolean;
  children?: ReactNode;
}

/** An element that tells taps from scrolls. */
export function Tappable({ children }: TappableProps) {
  return <span>{children}</span>;
}
