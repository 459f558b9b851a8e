import { type ComponentType, useEffect } from "react";
import { useStore } from "react-redux";
import type { ModalScreenProps } from "../common/panel/screenProps.ts";
import { useRouter } from "../common/router.tsx";
import { own } from "../core/own.ts";
import { appHistory } from "../core/router/appHistory.ts";
import { parseQuery, queryParams, toSearch } from "../core/router/queryParams.ts";
import { AppConfig } from "../core/runtime/appConfig.ts";
import { Environment } from "../core/runtime/environment.ts";
import type { CalendarState } from "../core/store/state.ts";
import { confirmPopupNames } from "../core/ui/confirmPopupNames.ts";
import { WithErrorBoundary } from "../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../core/ui/WithLazy.tsx";

interface Dialog {
  Screen: ComponentType<ModalScreenProps>;
  /** Whether it opens by itself when the page starts. */
  isOffered?: (state: CalendarState) => boolean;
}

const { CONFIRM_TIMEZONE, CONFIRM_SHARING, CONFIRM_FEEDING } = confirmPopupNames;
const nothing = { fallback: null };
const load = (loader: () => Promise<{ default: ComponentType<ModalScreenProps> }>) =>
  WithErrorBoundary(nothing)(WithLazy(loader, nothing)());
const ConfirmLayer = load(() => import("./dialogs/ConfirmLayer.tsx"));

/** By the value of the query's "modal"; the first one on offer is shown. */
const dialogs: Record<string, Dialog> = {
  [CONFIRM_TIMEZONE]: {
    Screen: load(() => import("./dialogs/ConfirmTimezone.tsx")),
    isOffered({ settings }) {
      const { geoTimezoneId: zone } = AppConfig.date;
      return Boolean(zone) && zone !== settings.tz && zone !== settings.lastOfferedGeoTz;
    },
  },
  [CONFIRM_SHARING]: { Screen: ConfirmLayer },
  [CONFIRM_FEEDING]: { Screen: ConfirmLayer },
};

const findDialog = (name: unknown) => (typeof name === "string" ? own(dialogs, name) : undefined);

/** The dialogs that the address opens, on desktops and on phones. */
export function ModalRouter() {
  const { location, historyPush, historyReplace } = useRouter();
  const { getState } = useStore<CalendarState>();

  useEffect(() => {
    // The page's own address: a redirect may have changed it just now.
    const query = queryParams.getAll();
    const offer = Object.entries(dialogs).find(([, { isOffered }]) => isOffered?.(getState()));
    if (offer && !findDialog(query.modal)) {
      const [modal] = offer;
      appHistory.replace({ ...appHistory.location, search: toSearch({ ...query, modal }) });
    }
  }, [getState]);

  const { modal, ...others } = parseQuery(location.search);
  const { Screen, isOffered } = findDialog(modal) ?? {};
  // Whoever goes back on a phone wants to leave the screen, not to be asked again.
  const leave = isOffered && Environment.isTouch ? historyReplace : historyPush;
  const close = () => leave({ pathname: location.pathname, search: toSearch(others) });
  return Screen ? <Screen close={close} /> : null;
}
