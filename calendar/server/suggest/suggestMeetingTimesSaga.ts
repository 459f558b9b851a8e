/*
 * Serves the search for a meeting time: it asks the server for suitable times and for the
 * availability of given resources. Each answer goes straight to the `resolve` of the action that
 * asked, and nothing is put into the store.
 */
import { meetingTimesActions } from "../../core/suggest/actions.ts";
import { writeWantedTime } from "../models/writeWantedTime.ts";
import { call } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";
import { SuggestMeetingTimesApi } from "./suggestApis.ts";

export const suggestMeetingTimesSaga = sagaGroup("suggestMeetingTimes", (client) => {
  const api = new SuggestMeetingTimesApi(client);
  return {
    getMeetingTimes: every(meetingTimesActions.getMeetingTimes, function* ({ payload, resolve }) {
      resolve(yield* call(() => api.suggestMeetingTimes(payload)));
    }),

    checkResourcesAvailability: every(
      meetingTimesActions.checkResourcesAvailability,
      function* ({ payload, resolve }) {
        // Only this request has its times rewritten first; the one above sends its payload as it
        // is.
        resolve(yield* call(() => client.ask("get-availabilities", writeWantedTime(payload))));
      },
    ),
  };
});
