/*
 * Assembles the radio button for use: the plain component gets a registry with the default parts,
 * then the modifiers for view and size. Importing the module also calls `startPointerFocus`.
 */
import { compose, withBemMod } from "../../../../mail/kit/core/modifiers.tsx";
import { startPointerFocus } from "../../../../mail/kit/core/pointerFocus.ts";
import { Registry, withRegistry } from "../../../../mail/kit/registry/registry.tsx";
import { parts } from "./parts.tsx";
import { cnRadioButton, RadioButton as Plain, type RadioButtonProps } from "./RadioButton.tsx";

export { cnRadioButton, type RadioButtonProps } from "./RadioButton.tsx";

startPointerFocus();

const block = cnRadioButton();

/**
 * The registry's id has to be the name under which the plain component asks for its parts; both
 * come from `cnRadioButton()`.
 */
export const RadioButton = compose(
  withBemMod<RadioButtonProps>(block, { view: "default" }),
  withBemMod<RadioButtonProps>(block, { size: "s" }),
  withBemMod<RadioButtonProps>(block, { size: "m" }),
  withBemMod<RadioButtonProps>(block, { size: "l" }),
)(withRegistry(new Registry({ id: block }).fill({ ...parts }))(Plain));
