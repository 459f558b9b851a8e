/*
 * Draws the embeddable calendar on the store it is given: a header, a grid whose view comes from
 * the path, and a footer. The grid has an error boundary of its own inside the outer one, so the
 * header and the footer stay when only the grid breaks. The root theme is set while the module
 * loads, before anything is drawn.
 */
import { useEffect } from "react";
import { Provider, useDispatch } from "react-redux";
import type { Store } from "redux";
import { configureRootTheme } from "../../../mail/kit/Theme/theme.ts";
import { Redirect, Route, Switch } from "../../common/router.tsx";
// The style sheets of all screens take their sizes from it.
import "../../common/styleVariables.ts";
import { appActions } from "../../core/app/actions.ts";
import { WithErrorBoundary } from "../../core/ui/WithErrorBoundary.tsx";
import { Pointerfocus } from "../../kit/blocks/core/Pointerfocus.tsx";
import { Grid } from "../../views/grid/Grid.tsx";
import { type GridSettings, GridSettingsProvider } from "../../views/grid/gridSettings.ts";
import { WithGridPopups } from "../../views/grid/popups/WithGridPopups.tsx";
import styles from "./Embed.module.css";
import { EmbedEventPreview } from "./EmbedEventPreview.tsx";
import { EmbedFooter } from "./EmbedFooter.tsx";
import { EmbedHeader } from "./EmbedHeader.tsx";

configureRootTheme({ theme: { root: "default", color: "zelmar-default" } });

const settings: GridSettings = {
  readOnly: true,
  showTodosInGrid: false,
  hasSmallDates: true,
  hasShadow: false,
  baseUrl: "/embed",
  showWeekends: true,
  shouldUpdateSettings: false,
};

/**
 * Built once, outside of EmbedScreen. Made during a render, it would be a new component type each
 * time, and React would unmount the grid and lose its state.
 */
const EmbedGrid = WithErrorBoundary()(
  WithGridPopups({ canCreate: false, views: { todos: null, preview: EmbedEventPreview } })(() => (
    <GridSettingsProvider value={settings}>
      <Grid />
    </GridSettingsProvider>
  )),
);

function EmbedScreen() {
  const dispatch = useDispatch();
  // Runs after the first commit. The dispatch of one store stays the same, so later renders don't
  // send the action again.
  useEffect(() => {
    dispatch(appActions.handleAppMount());
  }, [dispatch]);
  return (
    <div className={styles.wrap}>
      <Pointerfocus />
      <EmbedHeader />
      <main className={styles.grid}>
        <Switch>
          <Redirect from="/embed" exact to="/embed/week" />
          <Route path="/embed/(day|week|month)">
            <EmbedGrid />
          </Route>
        </Switch>
      </main>
      <EmbedFooter />
    </div>
  );
}

/** Shared calendars, to be read in the frame of any page. */
export const Embed = WithErrorBoundary()(({ store }: { store: Store }) => (
  <Provider store={store}>
    <EmbedScreen />
  </Provider>
));
