/*
 * Fetches what a timeline shows: when people or rooms are busy, and short descriptions of the
 * events behind that. Payloads go to the server unchanged, and answers return through `resolve`,
 * not through the store.
 */
import { timelineActions } from "../../core/timeline/actions.ts";
import { call } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";

export const timelineSaga = sagaGroup("timeline", (client) => ({
  getEventsInfo: every(timelineActions.getEventsInfo, function* ({ payload, resolve }) {
    const { events } = yield* call(() => client.ask("get-events-brief", payload));
    resolve(events);
  }),

  getAvailabilityIntervals: every(
    timelineActions.getAvailabilityIntervals,
    function* ({ payload, resolve }) {
      resolve(yield* call(() => client.ask("get-availability-intervals", payload)));
    },
  ),
}));
