/*
 * Checks the values that the settings form starts with, what follows from a change, and what is
 * sent, without drawing anything. The tests share one set of initial values, made from a record
 * that gives only the start of the day.
 */
import { beforeAll, expect, it } from "vitest";
import { setDateConfig } from "../../core/dates/dates.ts";
import { SettingsRecord } from "../../core/settings/SettingsRecord.ts";
import {
  getChangedSettings,
  getConsequences,
  getSettingsFormValues,
  type SettingsFormValues,
} from "./settingsValues.ts";

/**
 * Noon on 31 January: one day on is 1 February, fifteen days on is 15 February, so the proposals
 * cross the end of a month.
 */
const NOW = Date.UTC(2026, 0, 31, 12);
beforeAll(() => setDateConfig({ timezoneOffset: 0 }));

const initial = getSettingsFormValues(new SettingsRecord({ dayStartHour: 8 }), NOW);
const change = (values: Partial<SettingsFormValues>) => {
  const changed = { ...initial, ...values };
  // Consequences are spread last, so they win over the values that caused them.
  return getChangedSettings({ ...changed, ...getConsequences(changed, initial) }, initial);
};

it("proposes times for what is off, and takes those that hold", () => {
  expect(initial).toMatchObject({
    noNotificationsSinceDate: "2026-02-01",
    noNotificationsUntilDate: "2026-02-15",
    noNotificationsFromTime: "23:00",
  });
  const stored = { notifyAboutPlannedTodo: true, plannedTodoEmailTime: "06:30" };
  expect(getSettingsFormValues(new SettingsRecord(stored), NOW)).toMatchObject(stored);
});

it("sends what was changed, subjects as a whole", () => {
  expect(change({})).toEqual({});
  expect(change({ dayStartHour: 0 })).toEqual({ dayStartHour: 0 });
  // Nobody knew whether it was on: off is news.
  expect(change({ showTodosInGrid: false })).toEqual({ showTodosInGrid: false });
  expect(change({ noNotificationsToTime: "06:00" })).toEqual({
    hasNoNotificationsTimeRange: true,
    noNotificationsFromTime: "23:00",
    noNotificationsToTime: "06:00",
    hasNoNotificationsDateRange: false,
    noNotificationsSinceDate: "2026-02-01",
    noNotificationsUntilDate: "2026-02-15",
  });
  expect(change({ plannedTodoEmailTime: "09:00" })).toEqual({
    notifyAboutPlannedTodo: true,
    plannedTodoEmailTime: "09:00",
    notifyAboutExpiredTodo: false,
    expiredTodoEmailTime: "08:00",
  });
});

it("never lets a period end before it begins", () => {
  // The new start lies after the proposed end, 2026-02-15, so the end moves to the same day, and
  // the period is switched on.
  expect(change({ noNotificationsSinceDate: "2026-03-01" })).toMatchObject({
    noNotificationsUntilDate: "2026-03-01",
    hasNoNotificationsDateRange: true,
  });
});
