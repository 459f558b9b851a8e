/*
 * Sets the order of the rows and the conditions under which each one appears. Rights, mode and the
 * edited event come from the form's context, and the read-only state and the guests from the
 * store. Many rows take the context themselves and may still decide to show nothing, so a row
 * listed here without a condition isn't always seen. The notifications, the calendar and the
 * availability also get form and canChangeOrganizer as props.
 */
import { useSelector } from "react-redux";
import { makeEventFormSelectors } from "../../core/eventForm/selectors.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { isReadOnly, isVideoControlEnabled } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { AccessField } from "../../event/fields/AccessField.tsx";
import { TouchNotificationsField } from "./notifications/TouchNotificationsField.tsx";
import { TouchMembersField } from "./people/TouchMembersField.tsx";
import { TouchOrganizerField } from "./people/TouchOrganizerField.tsx";
import { TouchResourcesField } from "./rooms/TouchResourcesField.tsx";
import { TouchAvailabilityField } from "./TouchAvailabilityField.tsx";
import { TouchDatesField } from "./TouchDatesField.tsx";
import styles from "./TouchEventForm.module.css";
import { TouchLayerField } from "./TouchLayerField.tsx";
import { TouchLocationField } from "./TouchLocationField.tsx";
import { useTouchForm } from "./touchForm.ts";
import {
  TouchConferenceCall,
  TouchSlackChat,
  TouchTgChat,
  TouchWriteInvitees,
} from "./views/links.tsx";
import { TouchDescriptionField } from "./views/TouchDescriptionField.tsx";
import { TouchEventFormDelete } from "./views/TouchEventFormDelete.tsx";
import { TouchNameField } from "./views/TouchNameField.tsx";
import { TouchRepetitionWarning } from "./views/TouchRepetitionWarning.tsx";
import { TouchParlocamField, TouchVideoField } from "./views/video.tsx";

/** The rows of the page, top to bottom. */
export function TouchEventFormRows() {
  // For a new event editing is missing, which keeps out the warning about a series, the call and
  // chat links and the delete button, as these read the event itself.
  const { form, selector, rights, editing, isEditing, isReservableTables, inputs } = useTouchForm();
  // Hides both rows of members, in reading as well as in editing.
  const isAlone = useSelector(makeEventFormSelectors(form).invitesNobody);
  const { isCorp } = Environment;
  const { canChangeOrganizer } = rights;
  // This is the state of the whole application, while inputs.readOnly belongs to the input layer
  // of this page. Either of them is enough to lock the access field, but only this one removes the
  // video row.
  const readOnly = useSelector(isReadOnly);
  return (
    <>
      {isEditing && editing?.event.isOneOfMany && <TouchRepetitionWarning editing={editing} />}
      <TouchNameField />
      <TouchDescriptionField />
      {isEditing && rights.canEdit && !readOnly && <VideoRow />}
      <TouchDatesField />
      {isCorp && <TouchResourcesField />}
      <TouchLocationField />
      {isCorp && !isEditing && editing && (
        <>
          <div className={styles.links}>
            <TouchConferenceCall event={editing.event} />
            <TouchSlackChat event={editing.event} />
          </div>
          <div className={styles.links}>
            <TouchTgChat event={editing.event} />
          </div>
        </>
      )}
      <TouchOrganizerField />
      {!isAlone && <TouchMembersField name="attendees" />}
      {!isAlone && isCorp && <TouchMembersField name="optionalAttendees" />}
      {!isEditing && <TouchWriteInvitees />}
      <TouchNotificationsField form={form} canChangeOrganizer={canChangeOrganizer} />
      <TouchLayerField form={form} canChangeOrganizer={canChangeOrganizer} />
      <TouchAvailabilityField form={form} canChangeOrganizer={canChangeOrganizer} />
      {rights.canEdit && !isReservableTables && (
        <AccessField
          form={form}
          selector={selector}
          isEditingForm={isEditing}
          readOnly={readOnly || inputs.readOnly}
        />
      )}
      {editing && rights.canDelete && <TouchEventFormDelete editing={editing} />}
    </>
  );
}

/** A service to choose where there are two. */
function VideoRow() {
  const { enableParlocam, enableZoom } = AppConfig.domainConfig;
  // The hook has to stay above the return below, so that it runs at each render.
  const hasChoice = useSelector((state: CalendarState) =>
    isVideoControlEnabled(state, AppConfig.user.login),
  );
  // This switch rules the whole row: with enableParlocam off nothing is shown, even if enableZoom
  // is on. With it on, the choice of services needs both enableZoom and hasChoice, so enableZoom
  // alone still gives TouchParlocamField.
  if (!enableParlocam) {
    return null;
  }
  return enableZoom && hasChoice ? <TouchVideoField /> : <TouchParlocamField />;
}
