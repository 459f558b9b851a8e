import { sagaGroup } from "../saga/sagaGroup.ts";

export const officesSaga = sagaGroup("offices", () => ({}));
