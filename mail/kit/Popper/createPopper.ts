/*
 * Builds the factory for popups from six stock modifiers of Popper and four steps of the kit.
 */
import {
  arrow,
  computeStyles,
  eventListeners,
  flip,
  popperGenerator,
  popperOffsets,
  preventOverflow,
} from "@popperjs/core";
import { applyStyles } from "./steps/applyStyles.ts";
import { hide } from "./steps/hide.ts";
import { offset } from "./steps/offset.ts";
import { patchScaleFactor } from "./steps/patchScaleFactor.ts";

/**
 * The list gives no running order: the library sorts by phase and by what each step requires.
 */
export const createPopper = /* @__PURE__ */ popperGenerator({
  defaultModifiers: [
    applyStyles,
    arrow,
    computeStyles,
    eventListeners,
    flip,
    hide,
    offset,
    patchScaleFactor,
    popperOffsets,
    preventOverflow,
  ],
});
