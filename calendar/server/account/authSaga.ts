import { sagaGroup } from "../saga/sagaGroup.ts";

export const authSaga = sagaGroup("auth", () => ({}));
