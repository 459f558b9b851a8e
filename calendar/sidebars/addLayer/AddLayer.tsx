import type { SidebarScreenProps } from "../../common/panel/screenProps.ts";

/** Makes a calendar, or imports one. */
export function AddLayer(_: SidebarScreenProps) {
  return null;
}

export default AddLayer;
