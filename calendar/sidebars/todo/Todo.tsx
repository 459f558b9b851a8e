import type { SidebarScreenProps } from "../../common/panel/screenProps.ts";

/** The to-do lists. */
export function Todo(_: SidebarScreenProps) {
  return null;
}

export default Todo;
