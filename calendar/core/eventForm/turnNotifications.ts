import isEqual from "react-fast-compare";
import type { EventNotification } from "../events/EventData.ts";
import { getDefaultNotification } from "./notificationOffset.ts";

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
  const { offset } = getDefaultNotification(isAllDay);
  const isSameLength = last?.to.length === from.length;
  const to = from.map((reminder, index) => {
    // Where some have gone or come since, the others are known by what they say.
    const place = isSameLength ? index : last?.to.findIndex((each) => isEqual(each, reminder));
    return { ...reminder, offset: last?.from[place ?? -1]?.offset ?? offset };
  });
  return { from, to };
}

/** What a calendar gives its new events: its own list is meant for those with hours. */
export const turnLayerNotifications = (own: Reminders, isAllDay: boolean): NotificationsTurn =>
  isAllDay ? turnNotifications(own, true) : { from: [], to: own };
