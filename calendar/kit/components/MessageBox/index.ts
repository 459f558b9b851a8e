/*
 * Gathers the public parts of the message box, with shorter names for two of them, and adds size
 * and view modifiers that callers compose themselves.
 */
import { withBemMod } from "../../../../mail/kit/core/modifiers.tsx";
import { cnMessageBox, type MessageBoxProps } from "./MessageBox.tsx";

export { cnMessageBox, MessageBox, type MessageBoxProps } from "./MessageBox.tsx";
export { MessageBoxCorner as Corner } from "./MessageBoxCorner.tsx";
export { MessageBoxTextWrap as Wrapper } from "./MessageBoxTextWrap.tsx";

export const withSizeL = withBemMod<MessageBoxProps>(cnMessageBox(), { size: "l" });
export const withViewPromo = withBemMod<MessageBoxProps>(cnMessageBox(), { view: "promo" });
