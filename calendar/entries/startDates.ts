import { setDateConfig } from "../core/dates/dates.ts";
import { getZoneOffset } from "../core/dates/getZoneOffset.ts";
import { AppConfig } from "../core/runtime/appConfig.ts";
import { Environment } from "../core/runtime/environment.ts";

/** Dates follow the page's configuration, before the store takes today from them. */
export function startDates(): void {
  const {
    serverTime = Date.now(),
    weekStartDay = 1,
    timezoneId,
    timezoneOffset = new Date().getTimezoneOffset(),
  } = AppConfig.date;
  // The clocks may have changed since the application has stored its copy. The browser tells only by how
  // much: old ones don't know a zone's newest rules, by which the server has given the offset.
  const readClocks = (time: number) =>
    (Environment.isStaticPageInMobileApp && timezoneId && getZoneOffset(timezoneId, time)) || 0;
  setDateConfig({
    serverTime,
    weekStartDay,
    timezoneOffset: timezoneOffset + readClocks(Date.now()) - readClocks(serverTime),
  });
}
