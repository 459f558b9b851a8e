import { setDateConfig } from "../core/dates/dates.ts";
import { AppConfig } from "../core/runtime/appConfig.ts";
import { Environment } from "../core/runtime/environment.ts";
import { getZoneOffset } from "./getZoneOffset.ts";

/** Dates follow the page's configuration, before the store takes today from them. */
export function startDates(): void {
  const {
    serverTime = Date.now(),
    weekStartDay = 1,
    timezoneId,
    timezoneOffset = new Date().getTimezoneOffset(),
  } = AppConfig.date;
  // The clocks may have changed since the application has stored its copy.
  const presentOffset =
    timezoneId !== undefined && Environment.isStaticPageInMobileApp
      ? getZoneOffset(timezoneId, Date.now())
      : undefined;
  setDateConfig({
    serverTime,
    weekStartDay,
    timezoneOffset: presentOffset ?? timezoneOffset,
  });
}
