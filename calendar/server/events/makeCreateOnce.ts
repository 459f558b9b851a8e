import isEqual from "react-fast-compare";
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import { getLastUpdateTs } from "../../core/events/selectors.ts";
import type { ModelData } from "../models/models.ts";
import { type Saga, select } from "../saga/effects.ts";
import { attempt } from "./attempt.ts";
import type { EventsApi } from "./EventsApi.ts";
import type { Exchange } from "./Exchange.ts";
import { findMade } from "./findMade.ts";

type Created = ModelData<"create-event">;

/**
 * The server may have made an event although its answer was lost. The same form sent again would make
 * it twice, and invite everybody twice: so the event is looked for, at once and before the next try.
 */
export function makeCreateOnce(api: EventsApi, exchange: Exchange) {
  let unanswered: { values: EventPayload; since: number } | undefined;

  return function* createOnce(values: EventPayload): Saga<Created> {
    const before = isEqual(values, unanswered?.values) ? unanswered : undefined;
    const since = before?.since ?? (yield* select(getLastUpdateTs));
    const look = function* (): Saga<Created | undefined> {
      const event = yield* findMade(api, values, since);
      return event && { externalIds: [String(event.externalId)], showEventId: Number(event.id) };
    };
    const made = before && (yield* look());
    if (made) {
      return made;
    }
    try {
      return yield* exchange.write(() => api.create(values));
    } catch (error) {
      // A refusal is an answer.
      if (error instanceof Error) {
        unanswered = { values, since };
        const found = yield* attempt("findMade", look);
        if (found) {
          return found;
        }
      }
      throw error;
    }
  };
}
