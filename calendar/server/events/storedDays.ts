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

/** The same for days that aren't shown: they are only stored. */
export function* forgetEvents(gone: readonly EventRecord[], isWhole: boolean): Saga {
  yield* attempt("forgetEvents", () => call(() => EventsPersistor.forgetEvents(gone, isWhole)));
}

/** Puts that an event is gone, on one of its days or on all of them. */
export function* putGone(event: EventRecord, success: Action<string>, isWhole: boolean): Saga {
  // A changed day bears another id than its series.
  const copies = yield* select(({ events }) => (isWhole ? getCopies(events, event) : []));
  yield put(success);
  const held = yield* select(({ events }) => events.byUuid);
  const gone = [event, ...copies].filter(({ uuid }) => !held.has(uuid));
  yield fork(forgetEvents, gone, isWhole);
}
