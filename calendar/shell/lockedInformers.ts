import { createSelector } from "reselect";
import { getLayersById } from "../core/layers/selectors.ts";
import { getPathname } from "../core/router/selectors.ts";
import { getSpaceshipActivated } from "../core/settings/selectors.ts";
import {
  getCorporateLayers,
  isAutofitEnabled,
  isSpaceshipForced,
} from "../core/status/selectors.ts";
import type { CalendarState } from "../core/store/state.ts";

/**
 * The notes that are not for this user. Each change of what they hang on, and of the path, gives a
 * new list, with which the informer starts over.
 */
export const getLockedInformers = createSelector(
  [
    getPathname,
    isAutofitEnabled,
    isSpaceshipForced,
    getSpaceshipActivated,
    // As texts: new lists of the same ids are no change.
    (state: CalendarState) => getCorporateLayers(state).join(),
    (state: CalendarState) => [...getLayersById(state).keys()].join(),
  ],
  (pathname, hasAutofit, isForced, isActivated, corporateLayers, ownLayers) => {
    const isTimelineNews = pathname === "/event" && isForced && !isActivated;
    const missing = corporateLayers
      .split(",")
      .filter((id) => id !== "" && !ownLayers.split(",").includes(id));
    return [
      ...(hasAutofit ? [] : ["autofit"]),
      ...(isTimelineNews ? [] : ["spaceship"]),
      ...missing.map((id) => `corporate_layer_${id}`),
    ];
  },
);
