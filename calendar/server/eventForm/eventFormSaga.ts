import { sagaGroup } from "../saga/sagaGroup.ts";

export const eventFormSaga = sagaGroup("eventForm", () => ({}));
