import type { Action } from "redux";
import { fork, put } from "redux-saga/effects";
import { DAY, parse } from "../../core/dates/dates.ts";
import type { EventsRange } from "../../core/events/actions.ts";
import type { LayerId } from "../../core/events/EventData.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { getCopies } from "../../core/events/heldEvents.ts";
import { getToggledLayerIds } from "../../core/layers/selectors.ts";
import { EventsPersistor } from "../../core/persistence/EventsPersistor.ts";
import { rangesDisjoint } from "../../core/time/ranges.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { attempt } from "./attempt.ts";
import { getVisibleRange } from "./shownEvents.ts";

/** Without a network the stored days are shown: what is gone must not return with them. */
export function* forgetGoneEvents({ from, to }: EventsRange, layersIds: readonly LayerId[]): Saga {
  yield* attempt("forgetGoneEvents", () =>
    call(() => EventsPersistor.forgetGoneEvents({ from: parse(from), to: parse(to), layersIds })),
  );
}

/** Puts what a change has made of an event, here and in the stored days. */
export function* settle(event: EventRecord, action: Action<string>): Saga {
  const { start, end } = yield* select(getVisibleRange);
  const copies = yield* select(({ events }) => getCopies(events, event));
  yield put(action);
  // Days that were never loaded are empty here, but not in the calendar.
  if (copies.some((copy) => !rangesDisjoint(start, end + DAY, copy.start, copy.end))) {
    yield fork(forgetGoneEvents, { from: start, to: end }, yield* select(getToggledLayerIds));
  }
}
