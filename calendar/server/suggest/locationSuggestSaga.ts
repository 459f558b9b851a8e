/*
 * Looks up places for what is typed in a location field. The payload goes to the server unchanged,
 * and answers may come from the cache.
 */
import { loadLocationSuggestions } from "../../core/suggest/actions.ts";
import { call } from "../saga/effects.ts";
import { latest, sagaGroup } from "../saga/sagaGroup.ts";

export const locationSuggestSaga = sagaGroup("locationSuggest", (client) => ({
  loadSuggestions: latest(loadLocationSuggestions, function* ({ payload, resolve }) {
    resolve(yield* call(() => client.ask("get-locations", payload, { cache: true })));
  }),
}));
