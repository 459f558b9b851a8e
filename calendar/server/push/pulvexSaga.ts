import { sagaGroup } from "../saga/sagaGroup.ts";

export const pulvexSaga = sagaGroup("pulvex", () => ({}));
