/*
 * Offers the calendar views in a select and opens the chosen one. A choice is counted, then put
 * into the address together with the shown person and date, and last saved in the settings, as far
 * as they have to change.
 */
import { useDispatch, useSelector } from "react-redux";
import { getShowDateQuery } from "../../common/router.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { CALENDAR_VIEWS, type GridView } from "../../core/grid/GridState.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { type SettingsFields, VIEW_MODES } from "../../core/settings/SettingsRecord.ts";
import { isScheduleRoute } from "../../core/settings/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { type MenuValue, VornSelect } from "../../kit/wrappers/index.ts";
import styles from "./AsideView.module.css";
import { getShownLogin } from "./getShownLogin.ts";

/** What the next visit begins with. */
function getChangedSettings(view: GridView, isSchedule: boolean): Partial<SettingsFields>[] {
  // The schedule is saved as a view mode and leaves defaultView alone, so the last chosen grid is
  // still known.
  if (view === "schedule") {
    return isSchedule ? [] : [{ viewMode: VIEW_MODES.SCHEDULE }];
  }
  // From the schedule, "week" gives two changes, { defaultView: "week" } and the grid's view mode;
  // from another grid it gives just the first.
  return [{ defaultView: view }, ...(isSchedule ? [{ viewMode: VIEW_MODES.GRID }] : [])];
}

/** Switches between the grids and the schedule. */
export function AsideView() {
  const dispatch = useDispatch();
  const currentView = useSelector(({ grid }: CalendarState) => grid.currentView);
  const isSchedule = useSelector(isScheduleRoute);
  const login = useSelector(getShownLogin);

  const choose = (value: MenuValue | undefined) => {
    // The select may hand over undefined or another type of value. Looking it up in the list drops
    // what isn't a view and gives the rest the type GridView.
    const view = CALENDAR_VIEWS.find((each) => each === value);
    if (!view) {
      return;
    }
    const metric = ["Левая колонка", "Переключатель вида сетки", `Выбор вида '${view}'`];
    AnalyticsCounter.send(metric);
    // Encoded so that the login stays one part of the path: "a/b" in the week view gives
    // /week/a%2Fb. Without a login the path is just /week.
    const person = login === undefined ? "" : `/${encodeURIComponent(login)}`;
    appHistory.push({ pathname: `/${view}${person}`, search: toSearch({ ...getShowDateQuery() }) });
    // Here isSchedule is still the value from the render, so the push above doesn't alter which
    // settings are saved.
    for (const values of getChangedSettings(view, isSchedule)) {
      dispatch(settingsActions.updateSettings({ values }));
    }
  };
  return (
    <div className={styles.wrap}>
      <VornSelect cls="qa-AsideView" width="max" val={currentView} onChange={choose}>
        {CALENDAR_VIEWS.map((view) => (
          <VornSelect.Item key={view} val={view} cls="qa-AsideView-Item">
            {Localizer.get("settings", `views_${view}`)}
          </VornSelect.Item>
        ))}
      </VornSelect>
    </div>
  );
}
