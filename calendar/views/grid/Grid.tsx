import { type ComponentType, useEffect, useRef } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { useHolidays } from "../../common/WithHolidays.tsx";
import { gridActions } from "../../core/grid/actions.ts";
import { getPersonPagePerson } from "../../core/grid/selectors.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { getUserInfo } from "../../core/settings/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { WithErrorBoundary } from "../../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../../core/ui/WithLazy.tsx";
import { useGridPopups } from "./contracts.ts";
import { whenDragsLoaded } from "./drag/whenDragsLoaded.ts";
import styles from "./Grid.module.css";
import { GridLoading } from "./GridLoading.tsx";
import { getGridStart, getGridUnit } from "./gridPeriod.ts";
import { type GridUnit, useGridSettings } from "./gridSettings.ts";

const load = (loader: () => Promise<{ default: ComponentType }>) =>
  WithErrorBoundary()(WithLazy(loader)());

// One component for both: from the week to its day the grid stays and changes.
const WeekGrid = load(() => import("./week/WeekGrid.tsx"));
const MonthGrid = load(() => import("./month/MonthGrid.tsx"));

const grids: Record<GridUnit, ComponentType> = { day: WeekGrid, week: WeekGrid, month: MonthGrid };

/** The frame of the grids: what they show is loaded here. */
export function Grid() {
  const { hasShadow } = useGridSettings();
  const view = useSelector(getGridUnit);
  useLoading(view);
  useDrags();
  const ShownGrid = view && grids[view];
  return (
    <div className={classNames(styles.wrap, hasShadow && styles.hasShadow)}>
      {ShownGrid && <ShownGrid />}
      <GridLoading />
    </div>
  );
}

/** Events, to-dos and holidays of the shown period. */
function useLoading(view: GridUnit | null): void {
  const { showTodosInGrid } = useGridSettings();
  const start = useSelector(getGridStart);
  const dispatch = useDispatch();
  const { getState } = useStore<CalendarState>();
  const { tryRequestHolidays } = useHolidays();
  const { todosPopupClose } = useGridPopups();
  const isMounted = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new period is a new load
  useEffect(() => {
    if (isMounted.current) {
      dispatch(gridActions.loadEvents());
      return;
    }
    isMounted.current = true;
    leavePersonPage(getState());
    dispatch(gridActions.init());
  }, [start, view]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new period is a new load
  useEffect(() => {
    if (showTodosInGrid) {
      dispatch(gridActions.loadTodos());
    }
    // The list of a day goes with its period.
    return todosPopupClose;
  }, [start, view, showTodosInGrid]);

  useEffect(() => tryRequestHolidays(start), [start, tryRequestHolidays]);
}

/** "/person/anna" is Anna's grid in the last view, or the user's own. */
function leavePersonPage(state: CalendarState): void {
  const person = getPersonPagePerson(state);
  if (person) {
    const isOwn = person.login === getUserInfo(state).login;
    const path = `/${state.grid.currentView}`;
    const pathname = isOwn ? path : `${path}/${encodeURIComponent(person.login)}`;
    appHistory.replace({ ...appHistory.location, pathname });
  }
}

function useDrags(): void {
  const store = useStore<CalendarState>();
  const popups = useGridPopups();
  useEffect(() => whenDragsLoaded(({ watchDrags }) => watchDrags(store, popups)), [store, popups]);
}
