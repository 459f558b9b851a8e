/*
 * Settles the host's optional environment record into one full set of values: missing flags become
 * false, and a missing host or API root gets a default. All is worked out once, while the module
 * loads, so a later change to the page's record doesn't show here.
 */
import { type AppType, page } from "./page.ts";

const { environment = {} } = page;
const { appType } = environment;
const isMobileApp = Boolean(environment.isMobileApp);
const isStaticPage = Boolean(environment.isStaticPage);

/** Where and how the page runs; fixed for its life. */
export const Environment: Readonly<{
  envType: string | undefined;
  appType: AppType | undefined;
  /** Begins with "//": whoever needs a scheme puts it in front. */
  host: string;
  /**
   * Only a missing value gives "/api"; an empty string from the host stays empty.
   */
  apiRoot: string;
  isStaticPage: boolean;
  isMSIE: boolean;
  isTouch: boolean;
  isMobileApp: boolean;
  isForcedDesktop: boolean;
  /**
   * Judged by the app type alone, whatever the mobile flag says.
   */
  isDesktopApp: boolean;
  isParlocamApp: boolean;
  /**
   * Needs the mobile flag too: the type "android" alone gives false.
   */
  isAndroidApp: boolean;
  isIosApp: boolean;
  isStaticPageInMobileApp: boolean;
  isCorp: boolean;
  isProd: boolean;
  nonCloseable: boolean;
}> = {
  envType: environment.envType,
  appType,
  host: environment.host ?? `//${globalThis.window?.location?.host ?? ""}`,
  apiRoot: environment.apiRoot ?? "/api",
  isStaticPage,
  isMSIE: environment.BrowserName === "MSIE",
  isTouch: Boolean(environment.isTouch),
  isMobileApp,
  isForcedDesktop: Boolean(environment.isForcedDesktop),
  isDesktopApp: appType === "windows" || appType === "macos",
  isParlocamApp: Boolean(environment.isParlocamApp),
  isAndroidApp: isMobileApp && appType === "android",
  isIosApp: isMobileApp && appType === "ios",
  isStaticPageInMobileApp: isStaticPage && isMobileApp,
  isCorp: Boolean(environment.isCorp),
  isProd: Boolean(environment.isProd),
  nonCloseable: Boolean(environment.nonCloseable),
};
