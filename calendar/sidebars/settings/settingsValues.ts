/*
 * Turns stored settings into the values of the form, and an edited form into what has to be sent.
 * getSettingsFormValues gives the starting point, getConsequences what a change brings with it,
 * and getChangedSettings the difference. Consequences have to be merged in before the difference
 * is taken, or a new time would be sent with its switch still off.
 */
import { pick } from "es-toolkit";
import { add, toDateText } from "../../core/dates/dates.ts";
import type { SettingsFields, SettingsRecord } from "../../core/settings/SettingsRecord.ts";

/** Fields of the same subject travel together: the server reads them as one. */
const quietFields = [
  "hasNoNotificationsDateRange",
  "noNotificationsSinceDate",
  "noNotificationsUntilDate",
  "hasNoNotificationsTimeRange",
  "noNotificationsFromTime",
  "noNotificationsToTime",
] as const;
const todoMailFields = [
  "notifyAboutPlannedTodo",
  "plannedTodoEmailTime",
  "notifyAboutExpiredTodo",
  "expiredTodoEmailTime",
] as const;
const otherFields = [
  "weekStartDay",
  "dayStartHour",
  "tz",
  "showWeekNumber",
  "showWeekends",
  "showTodosInGrid",
  "letParticipantsEdit",
  "showShortForm",
  "showAvailabilityToAnyone",
  "isSpaceshipActivated",
  "parlocam_addLinkEnabled",
  "parlocam_allowExternal",
  "email",
  "autoAcceptEventInvitations",
  "remindUndecided",
  "noNotificationsDuringAbsence",
] as const;

export type SettingsField =
  (typeof quietFields)[number] | (typeof todoMailFields)[number] | (typeof otherFields)[number];
export type SettingsFormValues = Pick<SettingsFields, SettingsField>;

/**
 * A field has to be in one of the three lists to be read from the record and to be sent.
 */
const fields: SettingsField[] = [...otherFields, ...quietFields, ...todoMailFields];

/** What is off offers times that people may want. */
export function getSettingsFormValues(settings: SettingsRecord, now: number): SettingsFormValues {
  const inDays = (days: number) => toDateText(add(now, days, "day"));
  const proposals: Partial<SettingsFormValues> = {
    ...(!settings.hasNoNotificationsDateRange && {
      noNotificationsSinceDate: inDays(1),
      noNotificationsUntilDate: inDays(15),
    }),
    ...(!settings.hasNoNotificationsTimeRange && {
      noNotificationsFromTime: "23:00",
      noNotificationsToTime: "07:00",
    }),
    ...(!settings.notifyAboutPlannedTodo && { plannedTodoEmailTime: "08:00" }),
    ...(!settings.notifyAboutExpiredTodo && { expiredTodoEmailTime: "08:00" }),
  };
  // Proposals come last and so replace a stored time whose switch is off. Where the switch is on,
  // false is spread, which adds nothing.
  return { ...pick(settings.toObject(), fields), ...proposals };
}

/** Only these are sent. A switch that nobody has touched yet is not the same as one that is off. */
export function getChangedSettings(
  values: SettingsFormValues,
  initial: SettingsFormValues,
): Partial<SettingsFormValues> {
  // Strict on purpose of null: going from null to false counts as a change and is sent.
  const isChanged = (name: SettingsField) => values[name] !== initial[name];
  const groups = [quietFields, todoMailFields].filter((group) => group.some(isChanged)).flat();
  // One changed name brings its whole group: a new plannedTodoEmailTime sends four fields. It is
  // listed twice then, which does no harm, as pick sets the same key again.
  return pick(values, [...fields.filter(isChanged), ...groups]);
}

/** What follows from a change: whoever sets a time wants it to hold. */
export function getConsequences(
  values: SettingsFormValues,
  previous: SettingsFormValues,
): Partial<SettingsFormValues> {
  const isAnyNew = (...names: SettingsField[]) =>
    names.some((name) => values[name] !== previous[name]);
  const { noNotificationsSinceDate: since, noNotificationsUntilDate: until } = values;
  // Dates are compared as texts, which works because year, month and day stand in that order:
  // "2026-03-01" > "2026-02-15". Equal dates are left alone. Switches are only turned on here,
  // never off.
  return {
    ...(since && until && since > until && { noNotificationsUntilDate: since }),
    ...(isAnyNew("noNotificationsFromTime", "noNotificationsToTime") && {
      hasNoNotificationsTimeRange: true,
    }),
    ...(isAnyNew("noNotificationsSinceDate", "noNotificationsUntilDate") && {
      hasNoNotificationsDateRange: true,
    }),
    ...(isAnyNew("plannedTodoEmailTime") && { notifyAboutPlannedTodo: true }),
    ...(isAnyNew("expiredTodoEmailTime") && { notifyAboutExpiredTodo: true }),
  };
}
