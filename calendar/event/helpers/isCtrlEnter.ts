import { Keys } from "../../../mail/kit/core/keys.ts";

type KeyPress = Pick<KeyboardEvent, "keyCode" | "ctrlKey" | "metaKey">;

/** The keys that save a form. */
export const isCtrlEnter = ({ keyCode, ctrlKey, metaKey }: KeyPress): boolean =>
  keyCode === Keys.ENTER && (ctrlKey || metaKey);
