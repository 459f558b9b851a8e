import { sagaGroup } from "../saga/sagaGroup.ts";

export const sidebarsSaga = sagaGroup("sidebars", () => ({}));
