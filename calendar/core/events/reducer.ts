import { Map as ImmutableMap } from "immutable";
import { now } from "../dates/dates.ts";
import { createReducer } from "../store/createReducer.ts";
import type { EventsState } from "./state.ts";

/** Made with the store: the present moment is known only once the dates are set. */
export const eventsReducer = () =>
  createReducer<EventsState, never>(
    {
      byUuid: ImmutableMap(),
      byExternalId: ImmutableMap(),
      byTime: ImmutableMap(),
      lastUpdateTs: now(),
    },
    {},
  );
