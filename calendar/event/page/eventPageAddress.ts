import { parse, toLocalText } from "../../core/dates/dates.ts";
import type { EventQuery } from "../../core/events/actions.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import type { Location } from "../../core/router/appHistory.ts";
import { matchPath } from "../../core/router/matchPath.ts";
import { parseQuery, type Query, toSearch } from "../../core/router/queryParams.ts";

/** What the address of the event's page asks for. */
export interface EventPageAddress {
  /** Not a number when a new event is being made. */
  eventId: number;
  layerId: string | undefined;
  /** The start of the wanted occurrence, as text. */
  eventDate: string | undefined;
  /** Nothing when the address leaves it to the event. */
  applyToFuture: boolean | undefined;
  /** A changed occurrence is to be shown as any other one. */
  recurrenceAsOccurrence: boolean;
  showDate: string | undefined;
  /** What a letter's link wants to be done at once. */
  action: string | undefined;
}

const getText = (query: Query, name: string): string | undefined => [query[name]].flat()[0];
const isMoment = (text: string | undefined) => Boolean(text && !Number.isNaN(parse(text)));
const isOn = (text: string | undefined) => Boolean(Number(text));

export function readEventPageAddress({
  pathname,
  search,
}: Pick<Location, "pathname" | "search">): EventPageAddress {
  const query = parseQuery(search);
  const date = getText(query, "event_date");
  const id = matchPath(pathname, "/event/:id")?.params.id || getText(query, "event_id");
  return {
    eventId: Number(id) || Number.NaN,
    layerId: getText(query, "layerId"),
    eventDate: isMoment(date) ? date : undefined,
    applyToFuture:
      query.applyToFuture === undefined ? undefined : isOn(getText(query, "applyToFuture")),
    recurrenceAsOccurrence: isOn(getText(query, "recurrenceAsOccurrence")),
    showDate: getText(query, "show_date"),
    action: getText(query, "action"),
  };
}

type Draft = Pick<EventRecord, "id" | "isRecurrence" | "isSeries" | "instanceStartTs">;

/** Whether the whole series is edited. */
export const getApplyToFuture = (
  { applyToFuture }: EventPageAddress,
  draft: Draft | null,
): boolean => applyToFuture ?? draft?.isSeries ?? false;

export const getEventQuery = (address: EventPageAddress): EventQuery => ({
  eventId: address.eventId,
  layerId: address.layerId,
  instanceStartTs: address.eventDate,
  recurrenceAsOccurrence: address.recurrenceAsOccurrence,
});

export interface FurtherRequest {
  query: EventQuery;
  /** Takes the place of the address: it named the series, the event is one that was changed. */
  address?: string;
}

/** What is left to ask for when the server has answered with another event than the address names. */
export function getFurtherRequest(
  address: EventPageAddress,
  draft: Draft,
): FurtherRequest | undefined {
  const isOther = draft.id !== address.eventId;
  if (address.recurrenceAsOccurrence) {
    return draft.isRecurrence ? { query: getEventQuery(address) } : undefined;
  }
  if (!isOther) {
    return undefined;
  }
  if (!draft.isRecurrence) {
    return { query: getEventQuery(address) };
  }
  const instanceStartTs = toLocalText(draft.instanceStartTs);
  const flag = Number(getApplyToFuture(address, draft));
  const search = toSearch({
    applyToFuture: flag,
    recurrenceAsOccurrence: flag,
    event_date: instanceStartTs,
    show_date: address.showDate,
    action: address.action,
  });
  return {
    query: { ...getEventQuery(address), instanceStartTs, recurrenceAsOccurrence: false },
    address: `/event/${draft.id}${search}`,
  };
}
