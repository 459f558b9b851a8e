import { sagaGroup } from "../saga/sagaGroup.ts";

export const timezonesSaga = sagaGroup("timezones", () => ({}));
