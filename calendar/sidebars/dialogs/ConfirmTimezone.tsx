import type { ModalScreenProps } from "../../common/panel/screenProps.ts";

/** Offers the zone of the place where the user is. */
export function ConfirmTimezone(_: ModalScreenProps) {
  return null;
}

export default ConfirmTimezone;
