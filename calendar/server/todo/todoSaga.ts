import { sagaGroup } from "../saga/sagaGroup.ts";

export const todoSaga = sagaGroup("todo", () => ({}));
