/*
 * Draws a row for each entry of the form's notifications and lets the user delete and add some.
 * The rows write their own values, found by the path in their name; here only the length of the
 * list changes. The key from the field array keeps a row's state with its reminder when an earlier
 * one goes.
 */
import { useRef } from "react";
import { Add } from "../../common/controls/Add.tsx";
import { scrollIntoViewIfNeeded } from "../../common/scrollIntoViewIfNeeded.ts";
import { getDefaultNotification } from "../../core/eventForm/notificationOffset.ts";
import type { EventNotification } from "../../core/events/EventData.ts";
import { useFieldArray } from "../../core/forms/FieldArray.tsx";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { SendMetric } from "../fields/fieldProps.ts";
import styles from "./NotificationsField.module.css";
import { NotificationsFieldItem } from "./NotificationsFieldItem.tsx";

/**
 * Limits only the adding: a list that already holds seven is drawn whole, just without the button.
 */
const MAX_NOTIFICATIONS = 5;

interface NotificationsFieldProps {
  isAllDay?: boolean;
  sendMetric?: SendMetric | undefined;
  /** So many can be added. */
  maxCount?: number;
}

/** Edits the list "notifications" of the form around. */
export function NotificationsField(props: NotificationsFieldProps) {
  const { isAllDay = false, sendMetric, maxCount = MAX_NOTIFICATIONS } = props;
  const { rows, push, remove } = useFieldArray<EventNotification>("notifications");
  const wrap = useRef<HTMLDivElement>(null);
  return (
    <div ref={wrap} className={styles.wrap}>
      {rows.map(({ key, name }, index) => (
        <NotificationsFieldItem
          key={key}
          name={name}
          index={index}
          isAllDay={isAllDay}
          onDelete={() => {
            remove(index);
            sendMetric?.("Удалить напоминание");
          }}
        />
      ))}
      {rows.length < maxCount && !Environment.isParlocamApp && (
        <Add
          className={`${styles.add} qa-NotificationsField-Add`}
          onClick={() => {
            // The default depends on isAllDay, because a timed event and one of whole days read
            // offsets differently.
            push(getDefaultNotification(isAllDay));
            sendMetric?.("Добавить напоминание");
            // Waits for the new row to be drawn, so that the wrap has its new height. By then the
            // field may be gone, hence the check.
            setTimeout(() => wrap.current && scrollIntoViewIfNeeded(wrap.current));
          }}
        >
          {Localizer.get("notices", rows.length > 0 ? "addOneMore" : "add")}
        </Add>
      )}
    </div>
  );
}
