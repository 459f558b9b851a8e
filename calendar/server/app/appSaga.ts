import { sagaGroup } from "../saga/sagaGroup.ts";

export const appSaga = sagaGroup("app", () => ({}));
