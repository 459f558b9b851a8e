import { toClassName } from "../core/entity.ts";
import type { Popup2Props } from "../Popup2/types.ts";
import type { Direction } from "../placement/directions.ts";

/** A side alone means its middle. */
type TooltipDirection = Direction | "top" | "right" | "bottom" | "left";

type PassedProps =
  | "anchor"
  | "visible"
  | "mainOffset"
  | "secondaryOffset"
  | "tailOffset"
  | "tone"
  | "view"
  | "autoclosable"
  | "onOutsideClick"
  | "scope"
  | "zIndexGroupLevel"
  | "cls"
  | "mix"
  | "onMouseOver"
  | "onMouseLeave"
  | "children";

export interface TooltipProps extends Pick<Popup2Props, PassedProps> {
  /** In order of preference. */
  to?: TooltipDirection | readonly TooltipDirection[];
  /** The older name of `mainOffset`. */
  offset?: number;
  size?: "xs" | "s" | "m" | "l" | "n";
  theme?: "normal" | "error" | "success" | "white" | "promo";
  tail?: boolean;
  /** The tail moves to and fro; for the view "default". */
  pulsingTail?: boolean;
}

export function Tooltip({ visible, children, mix, cls }: TooltipProps) {
  return visible ? (
    <div className={toClassName({ block: "tooltip" }, mix, cls)}>{children}</div>
  ) : null;
}
Tooltip.displayName = "tooltip";
