/*
 * Suggests rooms in two steps: first those that fit the wanted time, then, on a second action, the
 * same rooms with more details. Both answer through the action's `resolve` and leave the store
 * alone.
 */
import { getFeatures } from "../../core/status/selectors.ts";
import { resourcesSuggestActions } from "../../core/suggest/actions.ts";
import { writeWantedTime } from "../models/writeWantedTime.ts";
import { getRoomDetails } from "../rooms/getRoomDetails.ts";
import { call, select } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";

export const resourcesSuggestSaga = sagaGroup("resourcesSuggest", (client) => ({
  loadSuggestions: every(resourcesSuggestActions.loadSuggestions, function* ({ payload, resolve }) {
    const { resources } = yield* call(() =>
      client.ask("find-available-resources", writeWantedTime(payload)),
    );
    resolve(resources);
  }),

  /** The same rooms, with what the directory knows of them besides. */
  loadSuggestionsDetails: every(
    resourcesSuggestActions.loadSuggestionsDetails,
    function* ({ payload: { suggestions }, resolve }) {
      const { reachResourceSuggest } = yield* select(getFeatures);
      const details = reachResourceSuggest
        ? yield* call(() => getRoomDetails(client, suggestions))
        : undefined;
      // The room's own fields come last and win: a room found as "As found" keeps that name and
      // only gains, say, `seats: 3`. Without details it comes back as it was.
      resolve(suggestions.map((room) => ({ ...details?.get(room.email), ...room })));
    },
  ),
}));
