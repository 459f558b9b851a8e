import type { Action } from "redux";
import { fork, put } from "redux-saga/effects";
import { parse } from "../../core/dates/dates.ts";
import type { EventsRange } from "../../core/events/actions.ts";
import type { LayerId } from "../../core/events/EventData.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { getCopies } from "../../core/events/heldEvents.ts";
import { EventsPersistor } from "../../core/persistence/EventsPersistor.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { attempt } from "./attempt.ts";

/** Without a network the stored days are shown: what is gone must not return with them. */
export function* forgetGoneEvents({ from, to }: EventsRange, layersIds: readonly LayerId[]): Saga {
  yield* attempt("forgetGoneEvents", () =>
    call(() => EventsPersistor.forgetGoneEvents({ from: parse(from), to: parse(to), layersIds })),
  );
}

/**
 * Puts that an event is gone, on one of its days or on all of them: those that aren't shown are only
 * stored. A changed day bears another id than its series.
 */
export function* putGone(event: EventRecord, success: Action<string>, isWhole: boolean): Saga {
  const copies = yield* select(({ events }) => (isWhole ? getCopies(events, event) : []));
  yield put(success);
  const held = yield* select(({ events }) => events.byUuid);
  const gone = [event, ...copies].filter(({ uuid }) => !held.has(uuid));
  yield fork(attempt, "forgetEvents", () =>
    call(() => EventsPersistor.forgetEvents(gone, isWhole)),
  );
}
