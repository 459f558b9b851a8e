import { toDateText } from "../../core/dates/dates.ts";
import type { To } from "../../core/router/appHistory.ts";
import { queryParams, toSearch } from "../../core/router/queryParams.ts";

/** The query for another date; only the key of an embedded calendar goes with it. */
export const getDateSearch = (date: number) =>
  toSearch({ show_date: toDateText(date), private_token: queryParams.get("private_token") });

/** Where a single day is shown. */
export const getDayAddress = (baseUrl: string, date: number) =>
  ({ pathname: `${baseUrl}/day`, search: getDateSearch(date) }) satisfies To;
