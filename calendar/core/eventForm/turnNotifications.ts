import { union, uniqBy } from "es-toolkit";
import isEqual from "react-fast-compare";
import type { EventNotification } from "../events/EventData.ts";
import {
  buildNotificationOffset,
  DEFAULT_ALLDAY_NOTIFICATION_OFFSET,
  getDefaultNotification,
  notificationUnits,
  parseNotificationOffset,
} from "./notificationOffset.ts";

const { DAY } = notificationUnits;

type Reminders = readonly EventNotification[];

/** The reminders before and after whole days were switched on or off. */
export interface NotificationsTurn {
  from: Reminders;
  to: Reminders;
}

/**
 * "-15m" is a quarter of an hour before a meeting, but a quarter to midnight before a whole day: when
 * one becomes the other, each reminder gets the usual time, or the one that it had before.
 */
export function turnNotifications(
  from: Reminders,
  isAllDay: boolean,
  last?: NotificationsTurn,
): NotificationsTurn {
  if (last?.from.length && isEqual(from, last.to)) {
    // As they were, also those that have been one meanwhile.
    return { from, to: last.from };
  }
  const { offset } = getDefaultNotification(isAllDay);
  const isSameLength = last?.to.length === from.length;
  const to = from.map((reminder, index) => {
    // Where some have gone or come since, the others are known by what they say.
    const place = isSameLength ? index : last?.to.findIndex((each) => isEqual(each, reminder));
    return { ...reminder, offset: last?.from[place ?? -1]?.offset ?? offset };
  });
  return { from, to };
}

/** "1 day before" stays the day before; hours and minutes make way for the usual time. */
function toWholeDay(text: string): string {
  const { offset, unit } = parseNotificationOffset(text);
  const { time } = parseNotificationOffset(DEFAULT_ALLDAY_NOTIFICATION_OFFSET, true);
  return buildNotificationOffset(
    { offset: Math.floor((offset * unit) / DAY), unit: DAY, time },
    true,
  );
}

/** What a calendar gives its new events: its own list is meant for those with hours. */
export function turnLayerNotifications(own: Reminders, isAllDay: boolean): NotificationsTurn {
  if (!isAllDay) {
    return { from: [], to: own };
  }
  // "15 minutes" and "1 hour before" would be two equal mails.
  const kept = uniqBy(own, ({ channel, offset }) => `${channel} ${toWholeDay(offset)}`);
  return {
    // Each at the place of what it becomes; the others come back with the hours, too.
    from: union(kept, own),
    to: kept.map((reminder) => ({ ...reminder, offset: toWholeDay(reminder.offset) })),
  };
}
