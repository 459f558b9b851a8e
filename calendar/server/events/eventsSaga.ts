import { sagaGroup } from "../saga/sagaGroup.ts";

export const eventsSaga = sagaGroup("events", () => ({}));
