import { createSelector } from "reselect";
import { makeGetLayersByType } from "../layers/selectors.ts";
import { matchPath } from "../router/matchPath.ts";
import { getPathname, getQuery } from "../router/selectors.ts";
import type { CalendarState } from "../store/state.ts";

type RoutedState = Pick<CalendarState, "router">;

/** The grid stands in somebody else's page. */
export const isEmbedRoute = (state: RoutedState) =>
  matchPath(getPathname(state), "/embed/(day|week|month)") !== null;

/** Opens a layer to people without a login. */
export function getPrivateToken(state: RoutedState): string | undefined {
  const { private_token: token } = getQuery(state);
  return typeof token === "string" ? token : undefined;
}

/** Without subscriptions. */
export const getUserLayers = makeGetLayersByType("user");

export const getEmbedTitle = createSelector([getUserLayers], (layers) =>
  layers.map(({ name }) => name).join(", "),
);
