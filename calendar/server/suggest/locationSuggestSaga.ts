import { sagaGroup } from "../saga/sagaGroup.ts";

export const locationSuggestSaga = sagaGroup("locationSuggest", () => ({}));
