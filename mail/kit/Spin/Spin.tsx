/*
 * Draws a single `div` whose look comes from class names. Spin itself sets only the modifier for
 * `progress`; size, view and position are left to the wrappers below, which a caller composes
 * around it.
 */
import type { HTMLAttributes, Ref } from "react";
import { cn } from "../core/cn.ts";
import { withBemMod } from "../core/modifiers.tsx";
import "./Spin.css";

export const cnSpin = cn("Spin2");

export interface SpinProps extends HTMLAttributes<HTMLDivElement> {
  /** Shown and turning. */
  progress?: boolean | undefined;
  size?: "xxs" | "xs" | "s" | "m" | "l" | undefined;
  view?: "default" | undefined;
  position?: "center" | undefined;
  innerRef?: Ref<HTMLDivElement> | undefined;
}

/**
 * The three modifier props are taken out here only to keep them off the `div`, since `rest` is
 * spread onto it.
 */
export function Spin({ progress, size, view, position, innerRef, className, ...rest }: SpinProps) {
  return <div {...rest} ref={innerRef} className={cnSpin({ progress }, [className])} />;
}
Spin.displayName = cnSpin();

/* @__NO_SIDE_EFFECTS__ */
function withMod(mod: { position: string } | { size: string } | { view: string }) {
  return withBemMod<SpinProps>(cnSpin(), mod);
}

/**
 * Each wrapper stands for one value, so a caller composes just those it uses.
 */
export const withPositionCenter = withMod({ position: "center" });
export const withSizeL = withMod({ size: "l" });
export const withSizeM = withMod({ size: "m" });
export const withSizeS = withMod({ size: "s" });
export const withSizeXS = withMod({ size: "xs" });
export const withSizeXXS = withMod({ size: "xxs" });
export const withViewDefault = withMod({ view: "default" });
