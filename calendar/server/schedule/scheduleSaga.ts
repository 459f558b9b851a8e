import { sagaGroup } from "../saga/sagaGroup.ts";

export const scheduleSaga = sagaGroup("schedule", () => ({}));
