import { useEffect } from "react";
import { useSelector } from "react-redux";
import { FailedCreatePopup } from "../common/page/FailedCreatePopup.tsx";
import { Route } from "../common/router.tsx";
import { getGridPerson, getPersonPagePerson, isOwnGrid } from "../core/grid/selectors.ts";
import type { Match } from "../core/router/matchPath.ts";
import { isReadOnly } from "../core/status/selectors.ts";
import type { CalendarState } from "../core/store/state.ts";
import { WithErrorBoundary } from "../core/ui/WithErrorBoundary.tsx";
import { Grid } from "../views/grid/Grid.tsx";
import { type GridSettings, GridSettingsProvider } from "../views/grid/gridSettings.ts";
import { WithGridPopups } from "../views/grid/popups/WithGridPopups.tsx";
import { loadPart } from "./loadPart.ts";
import { preload, screens } from "./screens.ts";

type OwnSettings = Pick<GridSettings, "readOnly" | "showTodosInGrid" | "showWeekends">;

const known = new Map<string, GridSettings>();

/** The same object for the same values: a new one would draw the whole grid anew. */
function getGridSettings(settings: OwnSettings): GridSettings {
  const key = Object.values(settings).join();
  const value = known.get(key) ?? {
    ...settings,
    hasSmallDates: false,
    hasShadow: true,
    baseUrl: "",
    shouldUpdateSettings: true,
  };
  known.set(key, value);
  return value;
}

const selectGridSettings = (state: CalendarState) =>
  getGridSettings({
    readOnly: isReadOnly(state) || !isOwnGrid(state),
    showTodosInGrid: Boolean(state.settings.showTodosInGrid),
    showWeekends: state.settings.showWeekends,
  });

const getShownPerson = (state: CalendarState) =>
  (getPersonPagePerson(state) ?? getGridPerson(state))?.login;

const EventCreatePopup = WithErrorBoundary({ fallback: <FailedCreatePopup /> })(
  screens.EventCreatePopup,
);
const TodoDaily = loadPart(() => import("../sidebars/todo/TodoDaily.tsx"));

/** The pointer is on its way to an event, or to a free hour: what is typed there at once must not be lost. */
function preloadPopups(): void {
  preload.eventPreview();
  preload.eventCreatePopup();
}

/** The grids of the whole calendar, with their popups and the short form of a new event. */
export const GridRoute = WithGridPopups({
  canCreate: true,
  views: { todos: TodoDaily, preview: screens.EventFormPreview },
})(({ match }: { match: Match }) => {
  useEffect(() => {
    document.addEventListener("mousemove", preloadPopups, { once: true });
    return () => document.removeEventListener("mousemove", preloadPopups);
  }, []);
  return (
    <>
      <GridSettingsProvider value={useSelector(selectGridSettings)}>
        {/* Another person's grid begins anew: with his name and his events. */}
        <Grid key={useSelector(getShownPerson)} />
      </GridSettingsProvider>
      <Route path={`${match.url}/create`}>
        <EventCreatePopup formContext="grid" />
      </Route>
    </>
  );
});
