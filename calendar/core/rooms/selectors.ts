/*
 * Reads the room finder's state for the views and decides whether its panel is shown. That needs a
 * device without touch, the setting, and a path that begins with the segment "/event": "/event/12"
 * counts, "/events" does not.
 */
import { matchPath } from "../router/matchPath.ts";
import { getPathname } from "../router/selectors.ts";
import { Environment } from "../runtime/environment.ts";
import { isSpaceshipOn } from "../settings/selectors.ts";
import type { CalendarState } from "../store/state.ts";

type State = Pick<CalendarState, "ferrow">;

export const getFerrowResourceEmail = ({ ferrow }: State) => ferrow.resourceEmail;
export const getFerrowShowDate = ({ ferrow }: State) => ferrow.showDate;
export const getShowOnlyMembers = ({ ferrow }: State) => ferrow.showOnlyMembers;
export const getShowOnlyResources = ({ ferrow }: State) => ferrow.showOnlyResources;
/**
 * As last calculated; changed rows or another day do not renew them.
 */
export const getFreeIntervals = ({ ferrow }: State) => ferrow.freeIntervals;
export const getShowAllResources = ({ ferrow }: State) => ferrow.showAllResources;

/** The panel of rooms stands beside the event's form. */
export const isFerrowShown = (state: Pick<CalendarState, "router" | "settings" | "appStatus">) =>
  !Environment.isTouch && isSpaceshipOn(state) && matchPath(getPathname(state), "/event") !== null;
