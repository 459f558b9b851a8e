import { sagaGroup } from "../saga/sagaGroup.ts";

export const asideSaga = sagaGroup("aside", () => ({}));
