import { sagaGroup } from "../saga/sagaGroup.ts";

export const layersSaga = sagaGroup("layers", () => ({}));
