/*
 * Joins the bare popup with a registry that supplies its tail, and gathers the popup's exports.
 */
import { Registry, withRegistry } from "../registry/registry.tsx";
import { cnPopup } from "./cnPopup.ts";
import { Popup as BasePopup } from "./Popup.tsx";
import { PopupTail } from "./PopupTail.tsx";

export { cnPopup } from "./cnPopup.ts";
export { directions } from "./directions.ts";
export * from "./modifiers.ts";

/**
 * `Popup` looks its parts up under the same `cnPopup()` id.
 */
export const popupRegistry = new Registry({ id: cnPopup() }).set("Tail", PopupTail);

export const Popup = withRegistry(popupRegistry)(BasePopup);
