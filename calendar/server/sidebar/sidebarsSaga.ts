/*
 * Turns the showing and hiding of side panels into changes of the address's query. Both actions go
 * through `changeQuery`, which reads the present address, changes its parameters and pushes the
 * result, so that the browser's back button undoes the step.
 */
import { appHistory } from "../../core/router/appHistory.ts";
import { parseQuery, type QueryValues, toSearch } from "../../core/router/queryParams.ts";
import { getLocation } from "../../core/router/selectors.ts";
import { sidebarsActions } from "../../core/sidebar/actions.ts";
import { type Saga, select } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";

/** The open panel is part of the address. */
function* changeQuery(change: (query: QueryValues) => QueryValues): Saga {
  const { pathname, search } = yield* select(getLocation);
  appHistory.push({ pathname, search: toSearch(change(parseQuery(search))) });
}

/**
 * Hiding removes the parameters whose names start with "sidebar"; others, such as `show_date`,
 * stay.
 */
export const sidebarsSaga = sagaGroup("sidebars", () => ({
  showSidebar: every(sidebarsActions.showSidebar, ({ payload }) =>
    changeQuery((query) => ({ ...query, ...payload })),
  ),

  hideSidebar: every(sidebarsActions.hideSidebar, () =>
    changeQuery((query) =>
      Object.fromEntries(Object.entries(query).filter(([name]) => !name.startsWith("sidebar"))),
    ),
  ),
}));
