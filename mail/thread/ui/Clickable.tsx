/*
 * Picks the component that handles a press, by device and by `default`, and hands it the one
 * handler as `onTap`.
 */
import type { AnchorHTMLAttributes } from "react";
import { Tappable, type TappableProps } from "./Tappable.tsx";
import { TappableCompat } from "./TappableCompat.tsx";

/**
 * Found out once, on import. Without a `navigator` the comparison is with undefined and gives
 * false.
 */
const HAS_TOUCH = "ontouchstart" in globalThis || globalThis.navigator?.maxTouchPoints > 0;

export interface ClickableProps
  extends TappableProps,
    Pick<AnchorHTMLAttributes<HTMLElement>, "href" | "target"> {
  /** At most one of `onClick` and `onTap`. */
  onClick?: ((event: Event) => void) | undefined;
  /** Clicks whatever the device. */
  default?: boolean;
}

export function Clickable({ onClick, onTap, default: isPlain, ...props }: ClickableProps) {
  // Both end up in the same `onTap`, so one of them would be lost silently.
  if (onClick && onTap) {
    throw new Error("Clickable - conflicting onTap / onClick props");
  }
  const Area = HAS_TOUCH && !isPlain ? Tappable : TappableCompat;
  return <Area {...props} onTap={onClick ?? onTap} />;
}
