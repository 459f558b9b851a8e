import { createSelector } from "reselect";
import { compareLayers } from "../layers/compareLayers.ts";
import { matchPath } from "../router/matchPath.ts";
import { parseQuery } from "../router/queryParams.ts";
import { getLocation } from "../router/selectors.ts";
import type { CalendarState } from "../store/state.ts";

type RoutedState = Pick<CalendarState, "router">;

/** The grid stands in somebody else's page. */
export const isEmbedRoute = (state: RoutedState) =>
  matchPath(getLocation(state).pathname, "/embed/(day|week|month)") !== null;

/** Opens a layer to people without a login. */
export function getPrivateToken(state: RoutedState): string | undefined {
  const { private_token: token } = parseQuery(getLocation(state).search);
  return typeof token === "string" ? token : undefined;
}

/** Without subscriptions. */
export const getUserLayers = createSelector(
  [({ layers }: Pick<CalendarState, "layers">) => layers.byId],
  (layers) => [...layers.values()].filter(({ type }) => type === "user").sort(compareLayers),
);

export const getEmbedTitle = createSelector([getUserLayers], (layers) =>
  layers.map(({ name }) => name).join(", "),
);
