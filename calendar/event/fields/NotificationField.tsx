/*
 * Shows the reminders of an event, as a list when read-only and as an editor otherwise. Both get
 * to know whether the event lasts whole days; the title depends on the app it runs in.
 */
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { NotificationsField } from "../notifications/NotificationsField.tsx";
import { NotificationsList } from "../notifications/NotificationsList.tsx";
import { EventFormField } from "../rows/EventFormField.tsx";
import { WithShowingDependingOnOrganizer } from "../rows/WithShowingDependingOnOrganizer.tsx";
import type { PersonalFieldProps } from "./fieldProps.ts";
import { useFieldValue } from "./useFieldValue.ts";

function RemindersField({ readOnly, sendMetric, ...field }: PersonalFieldProps) {
  // Only the values are taken, without their writers: this component itself changes nothing in the
  // form.
  const [notifications = []] = useFieldValue(field, "notifications");
  const [isAllDay = false] = useFieldValue(field, "isAllDay");
  // With nothing to list, a read-only row would be a bare title. An editable one stays, so that a
  // first reminder can be added.
  if (readOnly && notifications.length === 0) {
    return null;
  }
  return (
    <EventFormField
      className="qa-NotificationField"
      label={Localizer.get(
        "event",
        Environment.isParlocamApp ? "fieldTitle_parlocamNotification" : "fieldTitle_notifications",
      )}
      readOnly={readOnly}
      renderValue={() => <NotificationsList list={notifications} isAllDay={isAllDay} />}
    >
      <NotificationsField isAllDay={isAllDay} sendMetric={sendMetric} />
    </EventFormField>
  );
}

export const NotificationField = WithShowingDependingOnOrganizer(RemindersField);
