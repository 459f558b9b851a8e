/*
 * Shows the reminders of the to-do page as one scrolling column, or a notice in its place when
 * there are none. They come from the store already sorted, and each row gets the same metric
 * sender.
 */
import { useRef } from "react";
import { useSelector } from "react-redux";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { MaterialList } from "../MaterialList.tsx";
import { TodoNotice } from "../TodoNotice.tsx";
import type { SendMetric } from "../useTodoItem.ts";
import { getSortedReminders } from "./reminders.ts";
import { TouchReminder } from "./TouchReminder.tsx";
import styles from "./TouchReminders.module.css";

/** All reminders, the next one first. */
export function TouchReminders({ sendMetric }: { sendMetric: SendMetric }) {
  const scroller = useRef<HTMLDivElement>(null);
  const reminders = useSelector(getSortedReminders);
  // An empty array also stands for a store without any reminders state, since getSortedReminders
  // returns NO_REMINDERS then.
  if (reminders.length === 0) {
    return <TodoNotice glyph="zzz">{Localizer.get("reminders", "empty")}</TodoNotice>;
  }
  return (
    <MaterialList scroller={scroller}>
      <div className={styles.list}>
        {reminders.map((reminder) => (
          <TouchReminder key={reminder.id} reminder={reminder} sendMetric={sendMetric} />
        ))}
      </div>
    </MaterialList>
  );
}
