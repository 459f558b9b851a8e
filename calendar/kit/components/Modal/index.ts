/*
 * Puts the modifier for the theme "normal" on the plain modal and exports the result.
 */
import { withBemMod } from "../../../../mail/kit/core/modifiers.tsx";
import { cnModal, type ModalProps, Modal as Plain } from "./Modal.tsx";

export { cnModal, type ModalProps } from "./Modal.tsx";

export const Modal = withBemMod<ModalProps>(cnModal(), { theme: "normal" })(Plain);
