/*
 * Takes a parameter out of the address when it has done its work or holds no readable date.
 */
import { parse } from "../../core/dates/dates.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { queryParams, toSearch } from "../../core/router/queryParams.ts";

function remove(name: string): void {
  // The other parameters stay, and the history entry is replaced, so Back doesn't lead to the old
  // address.
  const { [name]: _, ...others } = queryParams.getAll();
  appHistory.replace({ ...appHistory.location, search: toSearch(others) });
}

/** It has chosen the layout, which is there now. */
export function removeTouchParamFromURL(): void {
  if (queryParams.get("touch")) {
    remove("touch");
  }
}

export function removeInvalidDateParamFromUrl(): void {
  if (Number.isNaN(parse(queryParams.get("show_date")))) {
    remove("show_date");
  }
}
