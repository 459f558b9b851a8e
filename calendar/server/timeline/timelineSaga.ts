import { sagaGroup } from "../saga/sagaGroup.ts";

export const timelineSaga = sagaGroup("timeline", () => ({}));
