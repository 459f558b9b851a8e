/*
 * Boots the calendar page. Boot data and texts load side by side, and once both are there the page
 * is either drawn or, for a refresh, has its stored copy renewed without drawing anything. A drawn
 * page may start from stored data; the promise `latest` then brings the server's reply to the
 * functions that correct settings and calendars. Errors are caught from the very start, and the
 * bridge has to stand before the boot data is asked for.
 */
import "../olderWebViews.ts";
import "../../../mail/shared/secondPresses.ts";
import "../../../mail/kit/Theme/look.css";
import "../../core/page/page.css";
import { createRoot } from "react-dom/client";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { appActions } from "../../core/app/actions.ts";
import { exposeBridgeManager } from "../../core/bridge/BridgeManager.ts";
import { catchPageErrors } from "../../core/monitoring/log/catchPageErrors.ts";
import { ErrorLogger } from "../../core/monitoring/log/ErrorLogger.ts";
import { rum } from "../../core/monitoring/rum.ts";
import { queryParams } from "../../core/router/queryParams.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { page } from "../../core/runtime/page.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { createAppStore } from "../../server/store/createAppStore.ts";
import { startDates } from "../startDates.ts";
import { loadBootData, NoBootDataError } from "./loadBootData.ts";
import { preloadApp, RehydrationGate } from "./RehydrationGate.tsx";
import { refreshLayers } from "./refreshLayers.ts";
import { refreshSettings } from "./refreshSettings.ts";
import { restoreStore } from "./restoreStore.ts";

type BootData = Awaited<ReturnType<typeof loadBootData>>;

catchPageErrors();
// First of all: the boot data may have to wait for a new token, which the host hands over here.
exposeBridgeManager();

/** The host opens the page unseen, only to have the stored copy renewed. */
const isRefresh =
  Environment.isStaticPageInMobileApp && Boolean(Number(queryParams.get("update-offline-data")));

const booted = loadBootData(isRefresh);
// A failure is swallowed on this branch alone; the same promise reaches the user through the
// splash screen below.
if (!isRefresh) {
  // Not before: the modules read the settings of the page.
  booted.then(preloadApp, () => {});
}

Promise.all([booted, Localizer.load()]).then(
  ([bootData]) => start(bootData),
  (error) => {
    if (error instanceof NoBootDataError) {
      page.splashScreen?.noDataError();
    } else {
      page.splashScreen?.firstRenderError();
    }
  },
);

function start(bootData: BootData): void {
  try {
    if (isRefresh) {
      startDates();
      refreshOfflineData(bootData);
    } else {
      AnalyticsCounter.init();
      startDates();
      draw(bootData);
    }
  } catch (error) {
    page.splashScreen?.firstRenderError();
    // Anything can be thrown, not just an Error: for the string "x", Object("x") has no message,
    // so "x" itself is logged; null gives an empty object and doesn't throw here.
    const { message = error, stack } = Object(error);
    ErrorLogger.error("bootstrap", { name: "firstdraw", message, stack });
    rum.logError({ type: "bootstrap", page: "index", level: rum.ERROR_LEVEL.FATAL }, error);
  }
}

function draw({ latest }: BootData): void {
  const root = document.getElementById("root");
  const store = createAppStore();
  // Both calls note the present state before they wait for the reply, so they can tell what the
  // user changes in between.
  const refresh = () => {
    refreshSettings(store, latest);
    refreshLayers(store, latest);
  };
  if (root) {
    createRoot(root).render(<RehydrationGate store={store} onOpen={refresh} />);
  }
}

async function refreshOfflineData({ latest }: BootData): Promise<void> {
  const store = createAppStore();
  // The stored calendars must be back first, since refreshLayers compares their time stamp with
  // the reply's.
  await restoreStore(store, true);
  // The events of these are stored.
  await refreshLayers(store, latest);
  store.dispatch(appActions.offlineDataUpdate());
}
