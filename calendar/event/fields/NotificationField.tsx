import { useSelector } from "react-redux";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { NotificationsList } from "../notifications/NotificationsList.tsx";
import { EventFormField } from "../rows/EventFormField.tsx";
import { WithShowingDependingOnOrganizer } from "../rows/WithShowingDependingOnOrganizer.tsx";
import type { PersonalFieldProps } from "./fieldProps.ts";

function RemindersField({ selector, readOnly }: PersonalFieldProps) {
  const notifications = useSelector((state: CalendarState) => selector(state, "notifications"));
  const isAllDay = useSelector((state: CalendarState) => selector(state, "isAllDay")) ?? false;
  if (!notifications?.length) {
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
    />
  );
}

export const NotificationField = WithShowingDependingOnOrganizer(RemindersField);
