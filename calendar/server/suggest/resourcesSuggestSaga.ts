import { sagaGroup } from "../saga/sagaGroup.ts";

export const resourcesSuggestSaga = sagaGroup("resourcesSuggest", () => ({}));
