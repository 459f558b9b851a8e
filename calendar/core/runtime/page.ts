import type { BridgeMessages } from "../bridge/BridgeMessages.ts";
import type { AppConfigValues } from "./AppConfigValues.ts";

/** What the host tells of the user. A broken block of the page reads as an empty record. */
export interface SessionConfig {
  isOnline?: boolean;
  eventsDynamicUpdate?: boolean;
  uid?: string;
  displayName?: string;
  login?: string;
  email?: string;
  locale?: string;
  version?: string;
  connectionId?: string;
  ckey?: string;
  OAuthToken?: string;
}

export type AppType = "browser" | "ios" | "android" | "macos" | "windows" | "iframe";

/** What the host tells of the place where the page runs. */
export interface EnvironmentConfig {
  envType?: string;
  appType?: AppType;
  host?: string;
  apiRoot?: string;
  isStaticPage?: boolean;
  BrowserName?: string;
  isTouch?: boolean;
  isMobileApp?: boolean;
  isForcedDesktop?: boolean;
  isParlocamApp?: boolean;
  isCorp?: boolean;
  isProd?: boolean;
  nonCloseable?: boolean;
}

/** Replies of the server that came with the page, by the names of their models. */
export type PreloadedState = Partial<Record<string, unknown>>;

export interface SplashScreen {
  remove(): void;
  isExist(): boolean;
  noDataError(): void;
  firstRenderError(): void;
  /** Of the embeddable page only. */
  error?(): void;
}

export type ApplicationInterface = <Name extends keyof BridgeMessages>(
  event: Name,
  ...payload: BridgeMessages[Name]
) => void;

/** The page's global record; its inline scripts fill it before any other code runs. */
export interface PageGlobal {
  session?: SessionConfig;
  environment?: EnvironmentConfig;
  date?: object;
  config?: Partial<AppConfigValues>;
  preloadedState?: PreloadedState;
  applicationInterface?: ApplicationInterface;
  splashScreen?: SplashScreen;
}

declare global {
  interface Window {
    Nira?: PageGlobal;
    /** Set when the page has told the host that it is ready. */
    niraReady?: boolean;
  }
}

/** Missing where code runs without its page, as in most tests. */
export const page: PageGlobal = globalThis.window?.Nira ?? {};
