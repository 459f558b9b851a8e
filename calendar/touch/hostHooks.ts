import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { appActions } from "../core/app/actions.ts";
import { sendUnload } from "../core/bridge/messages.ts";
import { datetimeActions } from "../core/clock/actions.ts";
import { Environment } from "../core/runtime/environment.ts";

declare global {
  interface WindowEventMap {
    /** The host tells where it wants to hear of changes. */
    "subscribe-pulvex": CustomEvent<unknown>;
  }
}

/** What ties the page to the application around it, from the time that the calendar is drawn. */
export function useHostHooks(): void {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(appActions.handleAppMount());
    const updateTime = () => dispatch(datetimeActions.forceDatetimeUpdate());
    window.addEventListener("focus", updateTime);
    window.onunload = sendUnload;
    if (Environment.isCorp) {
      window.addEventListener("subscribe-pulvex", ({ detail }) =>
        dispatch(appActions.createSubscription(detail)),
      );
      makeWebAppVisible();
    }
    return () => window.removeEventListener("focus", updateTime);
  }, [dispatch]);
}

interface HostWindow {
  Android?: { makeWebAppVisible?(options: object): void };
  webkit?: { messageHandlers?: { makeWebAppVisible?: { postMessage(options: object): void } } };
}

/** Some hosts keep the page hidden until it asks. */
function makeWebAppVisible(): void {
  const { Android, webkit }: HostWindow = Object(window);
  try {
    if (Android?.makeWebAppVisible) {
      Android.makeWebAppVisible({});
    } else {
      webkit?.messageHandlers?.makeWebAppVisible?.postMessage({});
    }
  } catch {
    // Such a host shows the page by itself.
  }
}
