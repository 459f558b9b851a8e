/*
 * Lays out the desktop calendar: header, side column, the screen chosen by the address, and above
 * them the modals, sidebars and notifications. The address decides nearly everything, through
 * routes that stand on their own or compete within a Switch. The store adds the home view to which
 * the bare root address is redirected. Once mounted, the component reports this to the store and
 * has sendUnload called when the page is left.
 */
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { configureRootTheme } from "../../mail/kit/Theme/theme.ts";
import { classNames } from "../../mail/shared/classNames.ts";
import { BeforeUnloadGuard } from "../common/page/BeforeUnloadGuard.ts";
import { Favicon } from "../common/page/Favicon.ts";
import { NotFound } from "../common/page/NotFound.tsx";
import { NotificationsContainer } from "../common/page/NotificationsContainer.tsx";
import { Redirect, Route, Switch } from "../common/router.tsx";
// The style sheets of all screens take their sizes from it.
import "../common/styleVariables.ts";
import { appActions } from "../core/app/actions.ts";
import { sendUnload } from "../core/bridge/messages.ts";
import { AppConfig } from "../core/runtime/appConfig.ts";
import { Environment } from "../core/runtime/environment.ts";
import { isScheduleViewMode } from "../core/settings/selectors.ts";
import type { CalendarState } from "../core/store/state.ts";
import { Pointerfocus } from "../kit/blocks/core/Pointerfocus.tsx";
import { ModalRouter } from "../sidebars/ModalRouter.tsx";
import styles from "./App.module.css";
import { Aside } from "./aside/Aside.tsx";
import { CorporateNews } from "./CorporateNews.tsx";
import { EmbedCreateEvent } from "./EmbedCreateEvent.tsx";
import { GridRoute } from "./GridRoute.tsx";
import { Header } from "./header/Header.tsx";
import { asidePath, createFormPath, gridPath } from "./paths.ts";
import { SidebarsManager } from "./SidebarsManager.tsx";
import { screens } from "./screens.ts";

// Runs when the module is loaded, so the theme is set before App renders for the first time.
configureRootTheme({ theme: { root: "default", color: "zelmar-default" } });

/**
 * Gives the address of the last view: "/schedule" in schedule mode, otherwise for instance "/week"
 * when currentView is "week".
 */
const getHome = (state: CalendarState) =>
  `/${isScheduleViewMode(state) ? "schedule" : state.grid.currentView}`;

/** The desktop calendar. */
export function App() {
  const dispatch = useDispatch();
  const home = useSelector(getHome);
  // React runs the effects of children before those of their parent, so the parts mounted together
  // with App have run theirs when handleAppMount is dispatched.
  useEffect(() => {
    dispatch(appActions.handleAppMount());
    window.addEventListener("unload", sendUnload);
  }, [dispatch]);

  // In a Switch the first matching route wins, so the order counts. "/event" is exact, which
  // leaves "/event/12" to the route with the id, and NotFound has no path and must stay last. The
  // lower Switch uses the same rule: its empty route matches the embedded form first and so keeps
  // CorporateNews away.
  return (
    <div className={classNames(styles.wrap, AppConfig.useKWHeader && styles.hasKWHeader)}>
      <Pointerfocus />
      <Favicon />
      <Header />
      <div className={styles.content}>
        <Route path={asidePath}>
          <Aside />
        </Route>
        <main className={styles.main}>
          <Switch>
            <Redirect from="/" exact to={home} />
            <Route path={gridPath} component={GridRoute} />
            <Route path="/schedule">
              <screens.SchedulePage />
            </Route>
            <Route path="/event" exact>
              <screens.EventPage />
            </Route>
            <Route path="/invite">
              <screens.InvitePage />
            </Route>
            <Route path="/event/:id">
              <screens.EventPage />
            </Route>
            <Route path={createFormPath} component={EmbedCreateEvent} />
            <Route component={NotFound} />
          </Switch>
        </main>
      </div>
      <ModalRouter />
      <SidebarsManager />
      <NotificationsContainer />
      <BeforeUnloadGuard />
      {Environment.isCorp && !Environment.isTouch && (
        <Switch>
          {/* Nothing lies over the form that others show in a frame. */}
          <Route path={createFormPath} />
          <Route component={CorporateNews} />
        </Switch>
      )}
    </div>
  );
}

export default App;
