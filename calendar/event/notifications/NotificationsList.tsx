/*
 * Prints each reminder as a list item: the offset put into words with a capital first letter, then
 * the name of the channel, with nothing to edit.
 */
import { upperFirst } from "es-toolkit";
import { formatNotificationOffset } from "../../core/eventForm/notificationOffset.ts";
import type { EventNotification } from "../../core/events/EventData.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./NotificationsList.module.css";

interface NotificationsListProps {
  list: readonly EventNotification[];
  /**
   * Needed to word the offset, which is read differently for whole days.
   */
  isAllDay: boolean;
}

/** The reminders of an event, to be read: "15 minutes before by email". */
export const NotificationsList = ({ list, isAllDay }: NotificationsListProps) => (
  <ul className={styles.list}>
    {list.map(({ channel, offset }) => (
      <li key={`${channel} ${offset}`}>
        {upperFirst(formatNotificationOffset(offset, isAllDay))}{" "}
        {Localizer.get("notices", `channel_${channel}`)}
      </li>
    ))}
  </ul>
);
