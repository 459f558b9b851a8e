/*
 * Ties single property values, such as `size: "m"`, to the block "Textinput", and loads the
 * stylesheet along with the wrappers. Plain values go through one local helper. The baseline
 * wrapper is built by createClassNameModifier instead, and the material view has its own module
 * because it also adds markup.
 */
import { createClassNameModifier, withBemMod } from "../core/modifiers.tsx";
import { cnTextinput } from "./cnTextinput.ts";
import type { TextinputProps } from "./Textinput.tsx";
import "./modifiers.css";

export { withViewMaterial } from "./withViewMaterial.tsx";

/* @__NO_SIDE_EFFECTS__ */
function withMod(mod: Readonly<Record<string, string>>) {
  return withBemMod<TextinputProps>(cnTextinput(), mod);
}

export const withBaseline = /* @__PURE__ */ createClassNameModifier<TextinputProps>(cnTextinput(), {
  baseline: true,
});

/**
 * The nine pins cover every ordered pair of brick, clear and round, so "brick-round" and
 * "round-brick" are separate values.
 */
export const withPinBrickBrick = withMod({ pin: "brick-brick" });
export const withPinBrickClear = withMod({ pin: "brick-clear" });
export const withPinBrickRound = withMod({ pin: "brick-round" });
export const withPinClearBrick = withMod({ pin: "clear-brick" });
export const withPinClearClear = withMod({ pin: "clear-clear" });
export const withPinClearRound = withMod({ pin: "clear-round" });
export const withPinRoundBrick = withMod({ pin: "round-brick" });
export const withPinRoundClear = withMod({ pin: "round-clear" });
export const withPinRoundRound = withMod({ pin: "round-round" });

export const withSizeM = withMod({ size: "m" });
export const withSizeS = withMod({ size: "s" });

export const withThemeNormal = withMod({ theme: "normal" });
export const withThemeWebsearch = withMod({ theme: "websearch" });

export const withViewDefault = withMod({ view: "default" });
