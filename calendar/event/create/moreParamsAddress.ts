import isEqual from "react-fast-compare";
import { toLocalText } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getAttendeeEmails } from "../../core/eventForm/eventPayload.ts";
import { getResourceEmails } from "../../core/eventForm/rooms.ts";
import { parseQuery, type QueryValues, toSearch } from "../../core/router/queryParams.ts";

/** People and rooms: "invited" names both. */
const getGuests = (values: EventFormValues) =>
  [...getAttendeeEmails(values), ...getResourceEmails(values)].sort();

/** What the user has entered, under the keys by which the full form reads it. */
function getEnteredQuery(
  initial: EventFormValues,
  values: EventFormValues,
  ownEmail: string | null,
): QueryValues {
  const isChanged = (...fields: (keyof EventFormValues)[]) =>
    fields.some((field) => !isEqual(initial[field], values[field]));
  return {
    ...(isChanged("name") && { name: values.name }),
    ...(isChanged("description") && { description: values.description }),
    // One alone would be ignored.
    ...(isChanged("start", "end") && {
      startTs: toLocalText(values.start),
      endTs: toLocalText(values.end),
    }),
    ...(isChanged("isAllDay") && { isAllDay: Number(values.isAllDay) }),
    ...(isChanged("addParlocamLink") && { addParlocamLink: Number(values.addParlocamLink) }),
    ...(!isEqual(getGuests(initial), getGuests(values)) && {
      attendees: getAttendeeEmails(values).map((email) => (email === ownEmail ? "me()" : email)),
      resources: getResourceEmails(values),
      invited: undefined,
    }),
  };
}

/** The full form, for a host that opens it by itself. */
export function getMoreParamsAddress(
  href: string,
  initial: EventFormValues,
  values: EventFormValues,
  ownEmail: string | null,
): string {
  const url = new URL(href);
  url.pathname = "/event";
  url.search = toSearch({
    ...parseQuery(url.search),
    ...getEnteredQuery(initial, values, ownEmail),
    moreParams: 1,
  });
  return url.href;
}
