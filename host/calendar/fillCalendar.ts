/*
 * Makes a complete document of the page's template by giving its placeholders values: texts in one
 * of two languages, the sample configuration and what the caller wants different. `fillCalendar`
 * does the work, and `fillStaticCalendar` calls it with the mobile application's environment and
 * the values it is handed. What the caller gives is spread over the sample one level deep, so a
 * nested object is replaced as a whole.
 */
import { pageTexts } from "../../calendar/core/page/texts.ts";
import type { AppConfigValues } from "../../calendar/core/runtime/AppConfigValues.ts";
import type {
  EnvironmentConfig,
  PreloadedState,
  SessionConfig,
} from "../../calendar/core/runtime/page.ts";
import { fillPlaceholders } from "../templates/fillPlaceholders.ts";
import type { TemplateValues } from "../templates/fillTemplate.ts";
import { sampleEnvironment, sampleSessionConfig } from "./sampleConfig.ts";

export interface CalendarValues {
  /** "localhost:8026" */
  host: string;
  language?: string | undefined;
  /** What differs from the sample. */
  session?: SessionConfig;
  environment?: EnvironmentConfig;
  /** Of pages that the calendar server makes; the static page fetches it. */
  dynamicConfig?: Partial<AppConfigValues>;
  preloadedState?: PreloadedState;
}

/**
 * Only the exact "ru" gives Russian; "ru-RU", or no language at all, gives English.
 */
const pickLanguage = (language: string | undefined) => (language === "ru" ? "ru" : "en");

/** The document as a native application or the calendar server loads it. */
export function fillCalendar(template: string, values: CalendarValues): string {
  const language = pickLanguage(values.language);
  // Merged before the placeholders are filled, because the connection id is needed twice: within
  // the session and as `CONNECTION_ID`. Both come from here and agree.
  const session = { ...sampleSessionConfig(language), ...values.session };
  return fillPlaceholders(template, {
    LOCALE: language,
    VIEWPORT_SCALE: "width=device-width, initial-scale=1, viewport-fit=cover",
    TITLE: pageTexts.title[language],
    COMPANY: pageTexts.company[language],
    SERVICE: pageTexts.service[language],
    FIRST_RENDER_ERROR: pageTexts.firstRenderError[language],
    NO_BOOT_DATA: pageTexts.noBootData[language],
    DAY_NUMBER: String(new Date(values.dynamicConfig?.date?.serverTime ?? Date.now()).getDate()),
    DAY_NUMBER_FONT: "system-ui, Arial, sans-serif",
    NONCE: "c2FtcGxl",
    SPLASH_SCREEN_VISIBILITY: "visible",
    ZELMAR_DOMAIN: "example.com",
    SESSION_CONFIG: session,
    ENVIRONMENT_CONFIG: { ...sampleEnvironment(values.host), ...values.environment },
    CONNECTION_ID: session.connectionId,
    DYNAMIC_CONFIG: values.dynamicConfig ?? {},
    PRELOADED_STATE: values.preloadedState ?? {},
  });
}

/** As the mobile application opens the calendar: from its own copy of the page, with its token. */
export const inApplication: Pick<CalendarValues, "environment" | "session"> = {
  environment: { isStaticPage: true, isMobileApp: true, appType: "android", isTouch: true },
  session: { OAuthToken: "sample-token-1" },
};

/**
 * Needs a browser, as the host comes from `window`. The session given here replaces that of
 * `inApplication` entirely, sample token included; only the environment is kept from it.
 */
export const fillStaticCalendar = (
  template: string,
  { LOCALE, isOnline, OAuthToken }: TemplateValues,
): string =>
  fillCalendar(template, {
    ...inApplication,
    host: window.location.host,
    language: String(LOCALE),
    session: { isOnline: Boolean(isOnline), OAuthToken: String(OAuthToken) },
  });
