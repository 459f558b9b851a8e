import { sagaGroup } from "../saga/sagaGroup.ts";

export const memberCardSaga = sagaGroup("memberCard", () => ({}));
