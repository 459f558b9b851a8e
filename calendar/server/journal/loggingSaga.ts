import { sagaGroup } from "../saga/sagaGroup.ts";

export const loggingSaga = sagaGroup("logging", () => ({}));
