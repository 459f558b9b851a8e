import type { SidebarScreenProps } from "../../common/panel/screenProps.ts";

/** Settings, access and export of one calendar. */
export function EditLayer(_: SidebarScreenProps) {
  return null;
}

export default EditLayer;
