/*
 * Turns the query of an address into the few form values that it can give directly, leaving out
 * whatever is absent or unreadable, so that the result can be spread over defaults.
 */
import { pickBy } from "es-toolkit";
import { parse } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import type { Query } from "../../core/router/queryParams.ts";

/**
 * A parameter that is repeated arrives as a list, of which the first counts.
 */
const getText = (query: Query, name: string): string | undefined => [query[name]].flat()[0];

function readTime(query: Query, name: string): number | undefined {
  // An empty "Ts" text still hides the plain parameter, for only undefined falls through.
  const text = getText(query, `${name}Ts`) ?? getText(query, name);
  const time = text ? parse(text) : Number.NaN;
  return Number.isNaN(time) ? undefined : time;
}

function readFlag(query: Query, name: string): boolean | undefined {
  const text = getText(query, name);
  // "1" gives true; "0", an empty text and "true" give false, the last because it is no number.
  return text === undefined ? undefined : Boolean(Number(text));
}

/** What an address says of a new event; people and rooms must be looked up first. */
export const getCreateFormValuesFromQuery = (query: Query): Partial<EventFormValues> =>
  pickBy(
    {
      name: getText(query, "name"),
      description: getText(query, "description"),
      start: readTime(query, "start"),
      end: readTime(query, "end"),
      isAllDay: readFlag(query, "isAllDay"),
      othersCanView: readFlag(query, "othersCanView"),
      addParlocamLink: readFlag(query, "addParlocamLink"),
    },
    (value) => value !== undefined,
  );
