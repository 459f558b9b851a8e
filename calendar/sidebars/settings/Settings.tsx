import type { SidebarScreenProps } from "../../common/panel/screenProps.ts";

/** The settings of the user. */
export function Settings(_: SidebarScreenProps) {
  return null;
}

export default Settings;
