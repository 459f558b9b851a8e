import { sagaGroup } from "../saga/sagaGroup.ts";

export const holidaysSaga = sagaGroup("holidays", () => ({}));
