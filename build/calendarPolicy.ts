/*
 * Joins the sources each directive allows into one policy string, once, when the module loads. The
 * sources are fixed keywords and schemes, the static host, and host lists from the settings.
 * `buildCalendar` puts the result into its template.
 */
import { calendar, calendarPolicy, clickCounter } from "../settings.ts";

const { staticHost } = calendar;
const hosts = calendarPolicy;

/** What the calendar's pages may load, run and ask, by directive. */
const directives: Record<string, readonly string[]> = {
  "default-src": ["'none'"],
  // Without the nonce, which would forbid the styles in descriptions of events.
  "style-src": ["'unsafe-inline'", "'self'", staticHost],
  "script-src": [
    "'unsafe-inline'",
    "'nonce-{{NONCE}}'",
    "'self'",
    staticHost,
    ...hosts.analytics,
    "blob:",
    ...hosts.browserNotice,
  ],
  "img-src": [
    "data:",
    ...hosts.contentZones,
    "'self'",
    staticHost,
    ...hosts.analytics,
    ...hosts.adMeasurement,
    ...hosts.avatars,
  ],
  "font-src": ["'self'", staticHost],
  "frame-src": [
    "'self'",
    staticHost,
    ...hosts.analytics,
    ...hosts.account,
    ...hosts.intranetFrames,
  ],
  "child-src": ["'self'", staticHost, ...hosts.analytics, "blob:", ...hosts.account],
  "connect-src": [
    "'self'",
    ...hosts.analytics,
    ...hosts.adMeasurement,
    ...hosts.push,
    ...hosts.mainSite,
    ...hosts.avatars,
    ...hosts.accountApi,
    ...hosts.mail,
    ...hosts.intranetApis,
    new URL(clickCounter).origin,
  ],
  "frame-ancestors": hosts.frameAncestors,
};

/**
 * Gives "font-src 'self' <staticHost>; frame-src 'self' ..." and so on, in the order of the object
 * above. `{{NONCE}}` stays in the text as it is, because the template step of the build replaces
 * only names in square brackets.
 */
export const policy = Object.entries(directives)
  .map(([name, sources]) => `${name} ${sources.join(" ")}`)
  .join("; ");
