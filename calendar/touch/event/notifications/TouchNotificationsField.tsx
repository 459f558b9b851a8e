/*
 * Shows an event's reminders in the touch form: a plain list while viewing, rows that can be
 * changed, removed and added while editing. NotificationsField reads the values and chooses
 * between the two. Editor takes keys and names from the field array but the reminders themselves
 * from its parent, and joins the two by index. Adding and removing go through the field array, so
 * they change the form at once.
 */
import { getDefaultNotification } from "../../../core/eventForm/notificationOffset.ts";
import type { EventNotification } from "../../../core/events/EventData.ts";
import { useFieldArray } from "../../../core/forms/FieldArray.tsx";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { NotificationsList } from "../../../event/notifications/NotificationsList.tsx";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import { WithShowingDependingOnOrganizer } from "../../../event/rows/WithShowingDependingOnOrganizer.tsx";
import { AddRow } from "../AddRow.tsx";
import styles from "../fields.module.css";
import { useTouchForm } from "../touchForm.ts";
import { NotificationRow } from "./NotificationRow.tsx";

/**
 * Bounds adding, not showing: with 4 rows the add row is still offered, with 5 it goes, and a
 * longer list that came with the event is still drawn whole.
 */
const MAX_NOTIFICATIONS = 5;

function NotificationsField() {
  const field = useTouchForm();
  const { isEditing } = field;
  const [notifications = []] = useFieldValue(field, "notifications");
  const [isAllDay = false] = useFieldValue(field, "isAllDay");
  // An empty list hides the field while viewing; while editing it must stay, or the add row could
  // not be reached.
  if (!isEditing && notifications.length === 0) {
    return null;
  }
  return (
    <TouchEventFormField
      title={Localizer.get("event", "fieldTitle_notifications")}
      editingTheme={isEditing}
    >
      {isEditing ? (
        <Editor notifications={notifications} isAllDay={isAllDay} />
      ) : (
        <div className={styles.value}>
          <NotificationsList list={notifications} isAllDay={isAllDay} />
        </div>
      )}
    </TouchEventFormField>
  );
}

interface EditorProps {
  notifications: readonly EventNotification[];
  isAllDay: boolean;
}

function Editor({ notifications, isAllDay }: EditorProps) {
  const { sendMetric } = useTouchForm();
  const { rows, push, remove } = useFieldArray<EventNotification>("notifications");
  return (
    <>
      {rows.map(({ key, name }, index) => {
        // Rows and values are read separately, so an index may have no value; such a row is
        // skipped.
        const notification = notifications[index];
        return (
          notification && (
            <NotificationRow
              key={key}
              name={name}
              notification={notification}
              isAllDay={isAllDay}
              onDelete={() => {
                // Removal goes by position, so the index must be that of the full row list.
                remove(index);
                sendMetric("Удалить напоминание");
              }}
            />
          )
        );
      })}
      {rows.length < MAX_NOTIFICATIONS && (
        <AddRow
          className="qa-TouchNotificationsField_add"
          icon={<SvgIcon glyph={SvgIcon.GLYPHS.bell} width={18} height={18} />}
          onClick={() => {
            sendMetric("Добавить напоминание");
            // The default depends on whether the event lasts all day; isNew sets the added entry
            // apart from those already there.
            push({ ...getDefaultNotification(isAllDay), isNew: true });
          }}
        >
          {Localizer.get("notices", rows.length > 0 ? "addOneMore" : "add")}
        </AddRow>
      )}
    </>
  );
}

/** When and how the user is reminded of the event. */
export const TouchNotificationsField = WithShowingDependingOnOrganizer(NotificationsField);
