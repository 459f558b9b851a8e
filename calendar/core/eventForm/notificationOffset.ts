import type { EventNotification } from "../events/EventData.ts";
import { Environment } from "../runtime/environment.ts";
import { Localizer } from "../texts/Localizer.ts";

const MINUTE = 1;
const HOUR = 60;
const DAY = 1440;
const WEEK = 10_080;
/** Units of an offset, in minutes. */
export const notificationUnits = { MINUTE, HOUR, DAY, WEEK };
/** In the place of a unit: at the event's start, or on the day of an all-day event. */
export const AT_EVENT_TIME = 0;

export const DEFAULT_NOTIFICATION_CHANNEL = "email";
export const DEFAULT_NOTIFICATION_OFFSET =
  Environment.isCorp || Environment.isParlocamApp ? "-15m" : "-60m";
export const DEFAULT_ALLDAY_NOTIFICATION_OFFSET = "540m";

export const getDefaultNotification = (isAllDay = false): EventNotification => ({
  channel: DEFAULT_NOTIFICATION_CHANNEL,
  offset: isAllDay ? DEFAULT_ALLDAY_NOTIFICATION_OFFSET : DEFAULT_NOTIFICATION_OFFSET,
});

export interface NotificationTime {
  /** How many units before. */
  offset: number;
  unit: number;
  /** "09:00": when on that day, for all-day events; else "00:00". */
  time: string;
}

export interface ParsedNotificationOffset extends NotificationTime {
  /** The text that was read. */
  offsetStr: string;
}

const pad = (value: number) => String(value).padStart(2, "0");

/**
 * "-15m" are minutes from the event's start, those of an all-day event from the first midnight of
 * its first day.
 */
export function parseNotificationOffset(text: string, isAllDay = false): ParsedNotificationOffset {
  const minutes = Number.parseInt(text, 10) || 0;
  const timeOfDay = isAllDay ? ((minutes % DAY) + DAY) % DAY : 0;
  const distance = Math.abs(minutes - timeOfDay);
  const units = isAllDay ? [WEEK, DAY] : [WEEK, DAY, HOUR, MINUTE];
  const unit = (distance > 0 && units.find((each) => distance % each === 0)) || AT_EVENT_TIME;
  return {
    offset: unit && distance / unit,
    unit,
    time: `${pad(Math.floor(timeOfDay / HOUR))}:${pad(timeOfDay % HOUR)}`,
    offsetStr: text,
  };
}

export function buildNotificationOffset(
  { offset, unit, time }: NotificationTime,
  isAllDay = false,
): string {
  const [hours = 0, minutes = 0] = isAllDay ? time.split(":").map(Number) : [];
  // A zero must not get a sign.
  return `${hours * HOUR + minutes - offset * unit}m`;
}

/** "minutes", "hours" and so on, in the number that the count asks for. */
export function getUnitWord(unit: number, offset: number): string {
  switch (unit) {
    case WEEK:
      return Localizer.get("notices", "unit_weeks", { offset });
    case DAY:
      return Localizer.get("notices", "unit_days", { offset });
    case HOUR:
      return Localizer.get("notices", "unit_hours", { offset });
    default:
      return Localizer.get("notices", "unit_minutes", { offset });
  }
}

/** "15 minutes before", "at 09:00 1 day before" */
export function formatNotificationOffset(text: string, isAllDay = false): string {
  const { offset, unit, time } = parseNotificationOffset(text, isAllDay);
  const params = { offset, unit: getUnitWord(unit, offset) };
  if (isAllDay) {
    return offset > 0
      ? Localizer.get("notices", "formattedOffset_atTimeInAdvance", { ...params, time })
      : Localizer.get("notices", "formattedOffset_atTimeOnEventDay", { time });
  }
  return offset > 0
    ? Localizer.get("notices", "formattedOffset_inAdvance", params)
    : Localizer.get("notices", "atEventTime");
}
