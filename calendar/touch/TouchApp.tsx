/*
 * Draws the calendar on phones: one screen chosen by the address, with the modals, sidebars and
 * notifications beside the switch, so that they don't depend on which route matches. In the switch
 * the order counts: the redirects stand before the routes, and NotFound, which has no path, must
 * stay last or it would take the addresses meant for others.
 */
import { useSelector } from "react-redux";
import { configureRootTheme } from "../../mail/kit/Theme/theme.ts";
import { BeforeUnloadGuard } from "../common/page/BeforeUnloadGuard.ts";
import { Favicon } from "../common/page/Favicon.ts";
import { NotFound } from "../common/page/NotFound.tsx";
import { NotificationsContainer } from "../common/page/NotificationsContainer.tsx";
import { Redirect, Route, Switch } from "../common/router.tsx";
// The style sheets of all screens take their sizes from it.
import "../common/styleVariables.ts";
import { isScheduleViewMode } from "../core/settings/selectors.ts";
import { ModalRouter } from "../sidebars/ModalRouter.tsx";
import { useHostHooks } from "./hostHooks.ts";
import { redirects, routes } from "./routes.ts";
import styles from "./TouchApp.module.css";
import { TouchSidebarsManager } from "./TouchSidebarsManager.tsx";

// Runs once, when the module is loaded, and so before the first render.
configureRootTheme({ theme: { root: "default", color: "zelmar-default" } });

/** The calendar on phones. */
export function TouchApp() {
  // Used for the bare "/" only; an address that names a screen is kept.
  const home = useSelector(isScheduleViewMode) ? "/schedule" : "/day";
  useHostHooks();
  return (
    <div className={styles.wrap}>
      <Favicon />
      <Switch>
        <Redirect from="/" exact to={home} />
        {redirects.map((redirect) => (
          <Redirect key={redirect.from} {...redirect} />
        ))}
        {routes.map(({ Screen, ...route }) => (
          <Route key={route.path} {...route}>
            <Screen />
          </Route>
        ))}
        <Route component={NotFound} />
      </Switch>
      <ModalRouter />
      <TouchSidebarsManager />
      <NotificationsContainer />
      <BeforeUnloadGuard />
    </div>
  );
}

export default TouchApp;
