/*
 * Checks how the grid's view and date follow the address and the settings. Each visit builds a
 * fresh reducer and state and sends one change of location through it; the settings tests then
 * send a new default view on top.
 */
import { beforeEach, expect, it } from "vitest";
import { setDuringTest } from "../../../host/calendar/openForm.ts";
import { now, parse, setDateConfig, startOf } from "../dates/dates.ts";
import { locationChange } from "../router/routerReducer.ts";
import { Environment } from "../runtime/environment.ts";
import { settingsActions } from "../settings/actions.ts";
import { gridReducer } from "./reducer.ts";

beforeEach(() => setDateConfig({ weekStartDay: 1, timezoneOffset: 0 }));

const start = () => gridReducer()(undefined, { type: "" });
/**
 * The view is set to "day" first, so a path that names no view shows whether the old one was kept.
 */
const visit = (pathname: string, search = "") =>
  gridReducer()(start().set("currentView", "day"), locationChange({ pathname, search, hash: "" }));

it.each([
  ["/month", "month"],
  ["/week/monthy", "week"],
  ["/schedule/halliday", "schedule"],
  ["/embed/month", "month"],
  ["/event/12", "day"],
])("%s shows the %s", (pathname, view) => {
  expect(visit(pathname).currentView).toBe(view);
});

it("shows the day that the address names, else today", () => {
  expect(visit("/week", "?show_date=2020-03-05").showDate).toBe(parse("2020-03-05"));
  expect(visit("/week").showDate).toBe(startOf(now(), "day"));
  // A date that can't be read counts as none.
  expect(visit("/week", "?show_date=soon").showDate).toBe(startOf(now(), "day"));
});

it("takes a new default view only where the address names none", () => {
  const choose = settingsActions.updateSettingsSuccess({
    newSettings: { defaultView: "week" },
    oldSettings: {},
  });
  // "/month" marks the view as named by the address, which blocks the new default; "/event"
  // doesn't.
  expect(gridReducer()(visit("/month"), choose).currentView).toBe("month");
  expect(gridReducer()(visit("/event"), choose).currentView).toBe("week");
  // A month chosen on a laptop would make the phone's new events last all day.
  setDuringTest(Environment, { isTouch: true });
  // On a touch device the default is ignored, so the "day" from before the visit remains.
  expect(gridReducer()(visit("/event"), choose).currentView).toBe("day");
});
