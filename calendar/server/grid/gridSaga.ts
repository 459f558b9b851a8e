import { sagaGroup } from "../saga/sagaGroup.ts";

export const gridSaga = sagaGroup("grid", () => ({}));
