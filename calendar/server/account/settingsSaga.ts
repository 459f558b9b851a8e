import { sagaGroup } from "../saga/sagaGroup.ts";

export const settingsSaga = sagaGroup("settings", () => ({}));
