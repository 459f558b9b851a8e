import type { ModalScreenProps } from "../../common/panel/screenProps.ts";

/** Asks before a shared calendar, or a feed, is added. */
export function ConfirmLayer(_: ModalScreenProps) {
  return null;
}

export default ConfirmLayer;
