import { useMemo } from "react";
import { useSelector } from "react-redux";
import { isOwnGrid } from "../core/grid/selectors.ts";
import { isReadOnly } from "../core/status/selectors.ts";
import type { CalendarState } from "../core/store/state.ts";
import { Grid } from "../views/grid/Grid.tsx";
import { GridSettingsProvider } from "../views/grid/gridSettings.ts";
import { WithGridPopups } from "../views/grid/popups/WithGridPopups.tsx";

/** The grids of the whole calendar, with their popups. */
export const GridRoute = WithGridPopups({ canCreate: true, views: { todos: null, preview: null } })(
  function GridScreen() {
    const readOnly = useSelector((state: CalendarState) => isReadOnly(state) || !isOwnGrid(state));
    const showTodosInGrid = useSelector(({ settings }: CalendarState) =>
      Boolean(settings.showTodosInGrid),
    );
    const showWeekends = useSelector(({ settings }: CalendarState) => settings.showWeekends);
    const settings = useMemo(
      () => ({
        readOnly,
        showTodosInGrid,
        showWeekends,
        hasSmallDates: false,
        hasShadow: true,
        baseUrl: "",
        shouldUpdateSettings: true,
      }),
      [readOnly, showTodosInGrid, showWeekends],
    );
    return (
      <GridSettingsProvider value={settings}>
        <Grid />
      </GridSettingsProvider>
    );
  },
);
