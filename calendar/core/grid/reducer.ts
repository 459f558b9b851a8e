/*
 * Keeps what the calendar grid shows: its view, its day, the loading flags and the person or room
 * it belongs to. The first view comes from the device, the settings and the address at the moment
 * the reducer is made. After that each change of location sets the day, and the view if the
 * address names one. It also notes whether it did, which decides later if a new default view may
 * take over.
 */
import { roomCardActions } from "../people/actions.ts";
import { appHistory } from "../router/appHistory.ts";
import { matchPath } from "../router/matchPath.ts";
import { locationChange } from "../router/routerReducer.ts";
import { getShowDate } from "../router/selectors.ts";
import { Environment } from "../runtime/environment.ts";
import { settingsActions } from "../settings/actions.ts";
import { getPreloadedSettings } from "../settings/preloadedSettings.ts";
import { VIEW_MODES } from "../settings/SettingsRecord.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { gridActions } from "./actions.ts";
import { CALENDAR_VIEWS, GridState, type GridView } from "./GridState.ts";

type Actions =
  | ActionOf<typeof gridActions>
  | ActionOf<typeof roomCardActions>
  | ActionOf<typeof settingsActions>
  | ReturnType<typeof locationChange>;

/** Looks at the segment of the view alone: further ones may be logins such as "monthy". */
function findView(pathname: string): GridView | undefined {
  // The path begins with a slash, so the first part is empty: "/embed/month" gives "", "embed" and
  // "month", and the view is the third.
  const [, first, second] = pathname.split("/");
  const segment = first === "embed" ? second : first;
  return CALENDAR_VIEWS.find((view) => view === segment);
}

function getFirstView(): GridView {
  // Asked before the settings and the address, so neither of them can give a touch device another
  // first view.
  if (Environment.isTouch) {
    return "day";
  }
  const { viewMode, defaultView } = getPreloadedSettings();
  // Either the stored mode or an address with a login is enough, and both win over the default
  // view.
  const isSchedule =
    viewMode === VIEW_MODES.SCHEDULE ||
    matchPath(appHistory.location.pathname, "/schedule/:login") !== null;
  return isSchedule ? "schedule" : (defaultView ?? "week");
}

/** Made with the store: by then the page has its settings. */
export const gridReducer = () =>
  createReducer<GridState, Actions>(new GridState({ currentView: getFirstView() }), {
    [gridActions.setEventsLoading.type]: (state, { payload }) =>
      state.set("eventsLoading", payload),
    [gridActions.setTodosLoading.type]: (state, { payload }) => state.set("todosLoading", payload),
    [gridActions.clearUserInfo.type]: (state) => state.set("userInfo", null),
    [roomCardActions.getUserOrResourceInfoSuccess.type]: (state, { payload: { info } }) =>
      state.set("userInfo", info),
    [locationChange.type]: (state, { payload }) => {
      const view = findView(payload.location.pathname);
      // Without a view in the address the current one stays: opening "/event/12" from the week
      // keeps "week" but clears isViewInPath, so a new default view can then replace it.
      return state.merge({
        showDate: getShowDate({ router: payload }),
        isViewInPath: view !== undefined,
        ...(view && { currentView: view }),
      });
    },
    // Phones have views of their own.
    [settingsActions.updateSettingsSuccess.type]: (state, { newSettings: { defaultView } }) =>
      defaultView && !state.isViewInPath && !Environment.isTouch
        ? state.set("currentView", defaultView)
        : state,
  });
