import { pick } from "es-toolkit";
import { toDateText } from "../../core/dates/dates.ts";
import { findGridPerson, getPersonName } from "../../core/grid/gridPerson.ts";
import { appHistory, type To } from "../../core/router/appHistory.ts";
import { queryParams, toSearch } from "../../core/router/queryParams.ts";

/** What opens an embedded calendar: without it a reloaded page would show nothing. */
const EMBEDDED = ["private_token", "layer_ids", "layer_names", "tz_id"];

/** The query for another date; only what an embedded calendar needs goes with it. */
export const getDateSearch = (date: number) =>
  toSearch({ ...pick(queryParams.getAll(), EMBEDDED), show_date: toDateText(date) });

/** Where a single day is shown, of the same person. */
export function getDayAddress(baseUrl: string, date: number) {
  const person = findGridPerson(appHistory.location.pathname);
  const name = person ? `/${encodeURIComponent(getPersonName(person))}` : "";
  return { pathname: `${baseUrl}/day${name}`, search: getDateSearch(date) } satisfies To;
}
