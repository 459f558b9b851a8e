/*
 * Gives both tooltip components their `Popup` through one shared registry, and makes the wrappers
 * that write a tooltip's size and view as classes. A wrapper acts only while the property equals
 * its value, so a tooltip gets the class of one size at most.
 */
import { compose, withBemMod } from "../core/modifiers.tsx";
import { Popup, withViewDefault as withPopupView, withTargetAnchor } from "../Popup/index.ts";
import { Registry, withRegistry } from "../registry/registry.tsx";
import { Tooltip as BaseTooltip, cnTooltip, type TooltipProps } from "./Tooltip.tsx";
import { TooltipStateful as BaseTooltipStateful } from "./TooltipStateful.tsx";

export { cnTooltip, type TooltipProps } from "./Tooltip.tsx";

const withTooltipRegistry = withRegistry(
  new Registry({ id: cnTooltip() }).set("Popup", compose(withPopupView, withTargetAnchor)(Popup)),
);

export const Tooltip = /* @__PURE__ */ withTooltipRegistry(BaseTooltip);
export const TooltipStateful = /* @__PURE__ */ withTooltipRegistry(BaseTooltipStateful);

/* @__NO_SIDE_EFFECTS__ */
function withMod(mod: Readonly<Record<string, string>>) {
  // One key and no enhancer make the wrapper a simple one, so `compose` can merge several of them
  // into a single component.
  return withBemMod<TooltipProps>(cnTooltip(), mod);
}

export const withSizeL = withMod({ size: "l" });
export const withSizeM = withMod({ size: "m" });
export const withSizeS = withMod({ size: "s" });
export const withViewDefault = withMod({ view: "default" });
