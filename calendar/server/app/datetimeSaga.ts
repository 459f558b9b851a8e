import { sagaGroup } from "../saga/sagaGroup.ts";

export const datetimeSaga = sagaGroup("datetime", () => ({}));
