import { sagaGroup } from "../saga/sagaGroup.ts";

export const roomCardSaga = sagaGroup("roomCard", () => ({}));
