import type { SidebarScreenProps } from "../../common/panel/screenProps.ts";

/** Subscribes to a calendar elsewhere. */
export function AddFeed(_: SidebarScreenProps) {
  return null;
}

export default AddFeed;
