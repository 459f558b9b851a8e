import { expect, it, vi } from "vitest";
import { setDuringTest } from "../../host/calendar/openForm.ts";
import { getTimezoneOffset } from "../core/dates/dates.ts";
import { mergeConfig } from "../core/runtime/appConfig.ts";
import { Environment } from "../core/runtime/environment.ts";
import { startDates } from "./startDates.ts";

it.each([
  ["the clocks have changed since", "Europe/Berlin", "2024-03-30", -120],
  ["the server knows newer rules of the zone", "Europe/Berlin", "2024-03-31T03:00Z", -60],
  ["the browser doesn't know the zone", "Atlantis/Port", "2024-03-30", -60],
])("starts from the application's copy when %s", (_, timezoneId, stored, offset) => {
  setDuringTest(Environment, { isStaticPageInMobileApp: true });
  vi.setSystemTime("2024-03-31T12:00Z");
  mergeConfig({ date: { serverTime: Date.parse(stored), timezoneId, timezoneOffset: -60 } });
  startDates();
  expect(getTimezoneOffset()).toBe(offset);
});
