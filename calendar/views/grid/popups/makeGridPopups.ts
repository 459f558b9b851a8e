/*
 * Builds the functions through which the items and cells of a grid open and close popups, along
 * with the states that these functions change. To-dos and previews live in one PopupStates, while
 * the creation of an event goes through the store and the address: a draft is dispatched, then a
 * path is pushed. Each function reads the store when it is called, so one set serves the grid
 * through changes of view and person.
 */
import type { Dispatch } from "redux";
import { getShowDateQuery } from "../../../common/router.tsx";
import { DAY, startOf, toLocalText } from "../../../core/dates/dates.ts";
import { draftActions } from "../../../core/events/actions.ts";
import { getPersonName } from "../../../core/grid/gridPerson.ts";
import { getGridPerson } from "../../../core/grid/selectors.ts";
import { getDefaultLayer } from "../../../core/layers/selectors.ts";
import { appHistory } from "../../../core/router/appHistory.ts";
import { matchPath } from "../../../core/router/matchPath.ts";
import { toSearch } from "../../../core/router/queryParams.ts";
import { getPathname } from "../../../core/router/selectors.ts";
import { getShowShortForm } from "../../../core/settings/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import type { GridPopups } from "../contracts.ts";
import { PopupStates } from "./PopupStates.ts";

/** What grid items and cells can open. The functions stay the same as long as the grid is shown. */
export function makeGridPopups(
  getState: () => CalendarState,
  dispatch: Dispatch,
  canCreate: boolean,
): { states: PopupStates; popups: GridPopups } {
  const states = new PopupStates();
  const getCreatePath = () => `/${getState().grid.currentView}/create`;
  // While the address is the creation path of the current view, neither to-dos nor previews open,
  // and no second creation begins.
  const isCreating = () => matchPath(getPathname(getState()), getCreatePath()) !== null;

  const popups: GridPopups = {
    todosPopupOpen(params) {
      if (!isCreating()) {
        states.open("todos", params);
      }
    },
    todosPopupClose: (item) => states.close("todos", item?.id),
    isTodosPopupVisible: () => states.isOpen("todos"),
    previewPopupOpen(params) {
      if (!isCreating()) {
        states.open("preview", params);
      }
    },
    previewPopupClose: (item) => states.close("preview", item?.id),
    isPreviewPopupVisible: () => states.isOpen("preview"),

    createPopupOpen({ start, end, isAllDay = false }) {
      // An open list or preview blocks the creation, so a click on a cell beside it makes no
      // draft.
      if (!canCreate || isCreating() || states.isOpen("todos") || states.isOpen("preview")) {
        return;
      }
      const state = getState();
      // A whole-day draft ends at the midnight after the day of `end`: an `end` of 10 May 00:30
      // becomes 11 May 00:00. The address below carries `end` as it was passed.
      dispatch(
        draftActions.createDraft({
          layerId: getDefaultLayer(state)?.id ?? null,
          start,
          end: isAllDay ? startOf(end, "day") + DAY : end,
          isAllDay,
        }),
      );
      const person = getGridPerson(state);
      // The short form is only for a grid without a person; otherwise the full page opens with
      // that person's name in `invited`.
      appHistory.push({
        pathname: !person && getShowShortForm(state) ? getCreatePath() : "/event",
        search: toSearch({
          ...getShowDateQuery(),
          startTs: toLocalText(start),
          endTs: toLocalText(end),
          isAllDay: Number(isAllDay),
          invited: person ? getPersonName(person) : "",
        }),
      });
    },
  };
  return { states, popups };
}
