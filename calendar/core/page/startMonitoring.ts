/*
 * Starts the counter and then the collection of errors, both with the page's session and
 * environment. Either step is skipped where the monitoring object lacks its method.
 */
import { clickCounter } from "../../../settings.ts";
import { getRum } from "../monitoring/rumInterface.ts";
import type { EnvironmentConfig, SessionConfig } from "../runtime/page.ts";

// The template wraps this script into a function with these arguments.
declare const session: SessionConfig;
declare const environment: EnvironmentConfig;

const rum = getRum();
const { envType, isStaticPage, isMobileApp, isProd } = environment;
const { version, connectionId } = session;

// On a static page inside the mobile application "beacon" is false even if the browser has
// sendBeacon.
rum.init?.(
  {
    beacon: "sendBeacon" in navigator && !(isStaticPage && isMobileApp),
    counterUrl: clickCounter,
    reqid: connectionId,
    slots: [],
  },
  {
    "143": "28.289.584",
    "287": "ru",
    "-project": "nira",
    "-platform": "app",
    "-version": version,
    "-page": window.location.pathname,
    "-env": envType,
  },
);
rum.initErrors?.({
  project: "nira",
  env: envType,
  platform: "app",
  version,
  region: "ru",
  debug: !isProd,
  unhandledRejection: true,
});
