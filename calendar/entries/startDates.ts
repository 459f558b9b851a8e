import { setDateConfig } from "../core/dates/dates.ts";
import { AppConfig } from "../core/runtime/appConfig.ts";

/** Dates follow the page's configuration, before the store takes today from them. */
export function startDates(): void {
  const {
    serverTime = Date.now(),
    weekStartDay = 1,
    timezoneOffset = new Date().getTimezoneOffset(),
  } = AppConfig.date;
  setDateConfig({ serverTime, weekStartDay, timezoneOffset });
}
