/*
 * Gathers the button and its modifiers; importing it also starts pointer focus.
 */
import { startPointerFocus } from "../core/pointerFocus.ts";

export { Button, type ButtonProps, cnButton, type IconProvider } from "./Button.tsx";
export * from "./modifiers.tsx";
export { withTypeLink } from "./withTypeLink.tsx";

startPointerFocus();
