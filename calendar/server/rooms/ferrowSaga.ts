import { sagaGroup } from "../saga/sagaGroup.ts";

export const ferrowSaga = sagaGroup("ferrow", () => ({}));
