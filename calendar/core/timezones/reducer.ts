/*
 * Keeps the known time zones by id. It starts with those that the page's configuration names and
 * merges each fetched list into them; no zone is ever taken out.
 */
import { Map as ImmutableMap } from "immutable";
import { AppConfig } from "../runtime/appConfig.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { timezonesActions } from "./actions.ts";
import type { TimezonesState } from "./state.ts";
import { type TimezoneFields, TimezoneRecord } from "./TimezoneRecord.ts";

/**
 * A zone without an id is skipped, as it would have no key. For an id already held the new record
 * replaces the old one whole, so fields that are not given become null.
 */
const add = (state: TimezonesState, timezones: readonly Partial<TimezoneFields>[]) =>
  state.merge(
    timezones.flatMap((timezone) =>
      timezone.id ? [[timezone.id, new TimezoneRecord(timezone)]] : [],
    ),
  );

/** Made with the store: by then the page knows the user's zone and that of his place. */
export function timezonesReducer() {
  const { date } = AppConfig;
  return createReducer<TimezonesState, ActionOf<typeof timezonesActions>>(
    add(ImmutableMap(), [
      {
        id: date.geoTimezoneId,
        offset: date.geoTimezoneOffset,
        formattedOffset: date.geoTimezoneFormattedOffset,
      },
      {
        id: date.timezoneId,
        offset: date.timezoneOffset,
        formattedOffset: date.timezoneFormattedOffset,
      },
    ]),
    {
      [timezonesActions.getTimezonesSuccess.type]: (state, { timezones }) => add(state, timezones),
    },
  );
}
