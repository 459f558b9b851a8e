import { sagaGroup } from "../saga/sagaGroup.ts";

export const appStatusSaga = sagaGroup("appStatus", () => ({}));
