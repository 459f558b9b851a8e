import { appHistory, type Location } from "./appHistory.ts";

export interface RouterState {
  readonly location: Location;
}

const TYPE = "Router/LOCATION_CHANGE";

/** Put for each change of the address, and once before the first screen is drawn. */
export const locationChange = Object.assign(
  (location: Location) => ({ type: TYPE, payload: { location } }) as const,
  { type: TYPE } as const,
);

export function routerReducer(
  state: RouterState = { location: appHistory.location },
  action: { type: string } | ReturnType<typeof locationChange>,
): RouterState {
  return action.type === TYPE && "payload" in action ? action.payload : state;
}
