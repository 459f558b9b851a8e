/*
 * Draws a popup with an optional tail, and turns the tooltip's own options into those of `Popup2`.
 * Sides are completed to full directions, and looks become modifiers of the "tooltip" block that
 * is mixed into the popup. The hover state is kept here and feeds both a modifier and the choice
 * of whether leaving is listened for. The smaller parts hang on the component as properties.
 */
import { type MouseEvent, useState } from "react";
import { toClassName } from "../core/entity.ts";
import { Popup2 } from "../Popup2/Popup2.tsx";
import { PopupTail } from "../Popup2/PopupTail.tsx";
import type { Popup2Props } from "../Popup2/types.ts";
import type { Direction } from "../placement/directions.ts";
import { Buttons, Close, Corner, Description } from "./elements.tsx";
import "./Tooltip.css";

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

const DIRECTIONS: readonly Direction[] = [
  "right-center",
  "bottom-center",
  "top-center",
  "left-center",
];

/** The promotional card stands over its anchor's edge, the tail over the anchor. */
const PROMO_OFFSETS = { secondaryOffset: -30, tailOffset: 30 };

/** A label or a small card that points at its anchor. */
export function Tooltip(props: TooltipProps) {
  // `offset` counts only where `mainOffset` is undefined; a `mainOffset` of 0 still wins.
  const {
    to = DIRECTIONS,
    offset,
    mainOffset = offset,
    theme,
    view = "classic",
    tail = true,
    pulsingTail,
    autoclosable,
    children,
    onMouseOver,
    onMouseLeave,
    ...rest
  } = props;
  const isClassic = view === "classic";
  // The classic view gets no size or tone of its own, so those modifiers stay absent unless the
  // caller sets them.
  const { size = isClassic ? undefined : "n", tone = isClassic ? undefined : "default" } = props;
  const [hovered, setHovered] = useState(false);

  // "bottom" becomes "bottom-center", while "bottom-left" stays as it is. The order is kept,
  // because it is the order of preference.
  const directions = (typeof to === "string" ? [to] : to).map((direction) =>
    direction.includes("-") ? direction : `${direction}-center`,
  );
  const mods = {
    size,
    view,
    tone,
    theme,
    autoclosable,
    hovered,
    "pulsing-tail": pulsingTail && !isClassic,
  };
  // Mouse-over bubbles from the children, so the caller's handler may run many times during one
  // visit.
  const handleMouseOver = (event: MouseEvent<HTMLElement>) => {
    setHovered(true);
    onMouseOver?.(event);
  };
  const handleMouseLeave = (event: MouseEvent<HTMLElement>) => {
    setHovered(false);
    onMouseLeave?.(event);
  };

  // The order of the properties matters: the promo offsets follow `rest` and so replace the
  // caller's `secondaryOffset` and `tailOffset`. The popup's own theme stays "normal", and the
  // tooltip's theme travels in `mods`. Leaving is heard only after a mouse-over has set `hovered`.
  return (
    <Popup2
      {...rest}
      {...(theme === "promo" ? PROMO_OFFSETS : undefined)}
      view={view}
      tone={tone}
      theme="normal"
      mix={[{ block: "tooltip", mods }, props.mix]}
      mainOffset={mainOffset}
      directions={directions}
      autoclosable={autoclosable}
      onMouseOver={handleMouseOver}
      onMouseLeave={hovered ? handleMouseLeave : undefined}
    >
      <div className={toClassName({ block: "tooltip", elem: "backdrop" })}>
        {tail && <PopupTail />}
      </div>
      <div className={toClassName({ block: "tooltip", elem: "content" })}>{children}</div>
    </Popup2>
  );
}
// Blocks are recognised by this name among children, as `isBlock` does.
Tooltip.displayName = "tooltip";
Tooltip.Corner = Corner;
Tooltip.Description = Description;
Tooltip.Buttons = Buttons;
Tooltip.Close = Close;
