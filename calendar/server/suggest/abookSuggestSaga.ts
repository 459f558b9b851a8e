import { sagaGroup } from "../saga/sagaGroup.ts";

export const abookSuggestSaga = sagaGroup("abookSuggest", () => ({}));
