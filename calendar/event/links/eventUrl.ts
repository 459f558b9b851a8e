import { toLocalText } from "../../core/dates/dates.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { type QueryValues, toSearch } from "../../core/router/queryParams.ts";

type LinkedEvent = Pick<EventRecord, "id" | "layerId" | "instanceStartTs" | "isRecurrence">;

const getAddress = ({ id }: LinkedEvent, query: QueryValues) => `/event/${id}${toSearch(query)}`;

const getPlace = ({ layerId, instanceStartTs }: LinkedEvent): QueryValues => ({
  layerId,
  event_date: toLocalText(instanceStartTs),
});

/** The page of the whole series, unless the query says otherwise. */
export const getEventUrl = (event: LinkedEvent, query?: QueryValues | null): string =>
  getAddress(event, {
    ...getPlace(event),
    applyToFuture: 1,
    ...query,
    ...(event.isRecurrence ? { recurrenceAsOccurrence: 1 } : {}),
  });

/** The page of this one occurrence, whatever the query says. */
export const getEventOccurrenceUrl = (event: LinkedEvent, query?: QueryValues | null): string =>
  getAddress(event, { ...getPlace(event), ...query, applyToFuture: 0 });
