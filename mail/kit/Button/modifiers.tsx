/*
 * Makes the wrappers that give the button its looks, one for each value of a prop. Each wrapper is
 * bound to the button's block name and one pair of prop and value, and a caller composes just
 * those it needs around Button. They are built once, while the module loads.
 */
import { type Wrapper, withBemMod } from "../core/modifiers.tsx";
import { type ButtonProps, cnButton } from "./Button.tsx";

/* @__NO_SIDE_EFFECTS__ */
function withMod(mod: Readonly<Record<string, string | true>>): Wrapper<ButtonProps> {
  // Called without arguments, cnButton gives the bare block name. The pair is not checked against
  // ButtonProps, so a misspelt value would compile.
  return withBemMod<ButtonProps>(cnButton(), mod);
}

export const withBaseline = withMod({ baseline: true });

export const withPinBrickBrick = withMod({ pin: "brick-brick" });
export const withPinBrickCircle = withMod({ pin: "brick-circle" });
export const withPinBrickClear = withMod({ pin: "brick-clear" });
export const withPinBrickRound = withMod({ pin: "brick-round" });
export const withPinCircleBrick = withMod({ pin: "circle-brick" });
export const withPinCircleCircle = withMod({ pin: "circle-circle" });
export const withPinCircleClear = withMod({ pin: "circle-clear" });
export const withPinClearBrick = withMod({ pin: "clear-brick" });
export const withPinClearCircle = withMod({ pin: "clear-circle" });
export const withPinClearClear = withMod({ pin: "clear-clear" });
export const withPinClearRound = withMod({ pin: "clear-round" });
export const withPinRoundBrick = withMod({ pin: "round-brick" });
export const withPinRoundClear = withMod({ pin: "round-clear" });

export const withSizeL = withMod({ size: "l" });
export const withSizeM = withMod({ size: "m" });
export const withSizeS = withMod({ size: "s" });

/**
 * Theme and view are separate props with partly the same values; "normal" exists only here,
 * "default" only as a view.
 */
export const withThemeAction = withMod({ theme: "action" });
export const withThemeClear = withMod({ theme: "clear" });
export const withThemeLink = withMod({ theme: "link" });
export const withThemeNormal = withMod({ theme: "normal" });
export const withThemePseudo = withMod({ theme: "pseudo" });
export const withThemeRaised = withMod({ theme: "raised" });
export const withThemeWebSearch = withMod({ theme: "websearch" });

/**
 * The type "link" has a module of its own, since it changes the element and its attributes, too.
 */
export const withTypeSubmit = withMod({ type: "submit" });

export const withViewAction = withMod({ view: "action" });
export const withViewClear = withMod({ view: "clear" });
export const withViewDefault = withMod({ view: "default" });
export const withViewLink = withMod({ view: "link" });
export const withViewPseudo = withMod({ view: "pseudo" });
export const withViewRaised = withMod({ view: "raised" });

export const withWidthAuto = withMod({ width: "auto" });
export const withWidthMax = withMod({ width: "max" });
