/*
 * Shows a reminder as a button and, once tapped, as an editor with its name and time. The stored
 * time is first turned into the shown one, then into the native input's text; saving goes the
 * other way and adds the offset. The inline editor decides when to save, and the callbacks here
 * turn that into store actions and metrics.
 */
import { useSelector, useStore } from "react-redux";
import { getCurrentDate } from "../../../core/clock/selectors.ts";
import { parse } from "../../../core/dates/dates.ts";
import { reminderActions } from "../../../core/reminders/actions.ts";
import type { ReminderRecord } from "../../../core/reminders/ReminderRecord.ts";
import type { RemindersState } from "../../../core/reminders/state.ts";
import { isReadOnly } from "../../../core/status/selectors.ts";
import { formatDateInputValue } from "../../../core/time/format.ts";
import { useInlineEditor } from "../useInlineEditor.ts";
import type { SendMetric } from "../useTodoItem.ts";
import { formatReminderDate, getShownTime, toOffsetText } from "./reminders.ts";
import { TouchEditor } from "./TouchEditor.tsx";
import styles from "./TouchReminder.module.css";

interface TouchReminderProps {
  reminder: ReminderRecord;
  sendMetric: SendMetric;
}

/** A name and the time at which the user is reminded of it; a tap opens the editor. */
export function TouchReminder({ reminder, sendMetric }: TouchReminderProps) {
  const { getState, dispatch } = useStore<{ reminders: RemindersState }>();
  const readOnly = useSelector(isReadOnly);
  const today = useSelector(getCurrentDate) ?? 0;
  const { id, name } = reminder;
  const time = getShownTime(reminder.reminderDate);
  // Serves both as the input's first value and as the mark by which saving tells whether the time
  // was changed.
  const shownDate = formatDateInputValue(time, "datetime-local");

  const editor = useInlineEditor({
    record: { text: name, date: shownDate },
    isNew: false,
    readOnly,
    // Reads the store at the time of the call, so a reminder deleted meanwhile is noticed; the ids
    // are looked up as text.
    isStored: () => getState().reminders.has(String(id)),
    save({ text, date }) {
      const isMoved = date !== shownDate;
      // Nothing is sent when neither part differs. If only the name does, the date stays exactly
      // as it was stored and isn't written anew with an offset.
      if (text !== name.trim() || isMoved) {
        const oldReminder = reminder.toObject();
        const newReminder = {
          ...oldReminder,
          name: text,
          ...(isMoved && { reminderDate: toOffsetText(parse(date)) }),
        };
        dispatch(reminderActions.updateReminder({ oldReminder, newReminder }));
        sendMetric("отредактировали напоминание");
      }
    },
    // Only existing reminders are edited here, so there is no draft to take away.
    drop() {},
  });

  return editor.isOpen ? (
    <TouchEditor
      name="TouchReminder"
      editor={editor}
      dateType="datetime-local"
      // A reminder always has a date.
      onDateChange={(date) => date && editor.change({ date })}
      onDeleteClick={() => {
        editor.close();
        dispatch(reminderActions.deleteReminder({ id }));
        sendMetric("удалили напоминание");
      }}
    />
  ) : (
    <button
      type="button"
      className={styles.viewContent}
      onClick={readOnly ? undefined : editor.open}
    >
      <span className={styles.name}>{name}</span>
      <span className={styles.date}>{formatReminderDate(time, today)}</span>
    </button>
  );
}
