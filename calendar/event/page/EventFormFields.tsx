/*
 * Draws the rows of the event form in a fixed order, each from props that getEventFormRows works
 * out. EventFormFields waits for the form's initial values and then mounts Fields. Fields calls
 * useRows, which gathers rights, editing state, store values and configuration into one plain
 * object for getEventFormRows. A row whose entry is falsy is left out, while the title, the dates
 * and the notifications are drawn in every case. What each field needs to reach the form comes
 * from the useEventForm context, so no props are passed down from the page.
 */
import { useSelector } from "react-redux";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import {
  getFormInitialValuesSelector,
  makeEventFormSelectors,
} from "../../core/eventForm/selectors.ts";
import { getAddableLayers, makeGetLayersByType } from "../../core/layers/selectors.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { EventWidget } from "../availability/EventWidget.tsx";
import { AccessField } from "../fields/AccessField.tsx";
import { AvailabilityField } from "../fields/AvailabilityField.tsx";
import { DescriptionField } from "../fields/DescriptionField.tsx";
import { DatesField } from "../fields/dates/DatesField.tsx";
import { EventPublishField } from "../fields/EventPublishField.tsx";
import { getEventFormRows } from "../fields/eventFormRows.ts";
import { LayerField } from "../fields/LayerField.tsx";
import { NameField } from "../fields/NameField.tsx";
import { NotificationField } from "../fields/NotificationField.tsx";
import { ResourcesField } from "../fields/rooms/ResourcesField.tsx";
import { VideoRow } from "../fields/VideoRow.tsx";
import { VisibilityField } from "../fields/VisibilityField.tsx";
import { EventLocationField } from "../location/EventLocationField.tsx";
import { MembersField } from "../members/MembersField.tsx";
import { EventOrganizerField } from "../organizer/EventOrganizerField.tsx";
import { useEventForm } from "../prompts/useEventForm.ts";
import styles from "./EventForm.module.css";
import { EventFormCut } from "./EventFormCut.tsx";
import { EventFormTitle } from "./EventFormTitle.tsx";
import { SpaceshipPane } from "./SpaceshipPane.tsx";
import { SubscribersField } from "./SubscribersField.tsx";

/**
 * Stands in for the event while there is none to edit, so that the row rules can read the same
 * three properties in both cases. The null id marks the event as not yet stored.
 */
const NEW_EVENT = { id: null, isSeries: false, isRecurrence: false };

/**
 * Made once for the module, so every render uses the same selector instead of building a new one.
 */
const getLayers = makeGetLayersByType(["user", "feed"]);

/**
 * Holds no rule about rows itself: it only collects the input. The useSelector calls sit inside
 * the object literal, which is allowed because all of them run on every render in the same order.
 * None of them may be moved behind a condition or a short-circuit.
 */
function useRows(initial: EventFormValues) {
  // The editing value is undefined for a new event. That gives isCreating true, both series flags
  // false and NEW_EVENT as the draft.
  const { form, rights, withSpaceship, editing } = useEventForm();
  const { getReservableTable, invitesNobody } = makeEventFormSelectors(form);
  return getEventFormRows({
    rights,
    withSpaceship,
    initial,
    isCreating: !editing,
    applyToFuture: editing?.applyToFuture ?? false,
    recurrenceAsOccurrence: editing?.recurrenceAsOccurrence ?? false,
    draft: editing?.event ?? NEW_EVENT,
    readOnly: useSelector(isReadOnly),
    isReservableTables: useSelector(getReservableTable) !== null,
    invitesNobody: useSelector(invitesNobody),
    layers: useSelector((state: CalendarState) => getLayers(state).length),
    writableLayers: useSelector((state: CalendarState) => getAddableLayers(state).length),
    hasRooms: Boolean(AppConfig.domainConfig.enableEventResourcesField),
    environment: Environment,
  });
}

/** The rows of the event's page. */
export function EventFormFields() {
  // The selector is bound to the name of the current form, so the values of another form are not
  // picked up.
  const initial = useSelector(getFormInitialValuesSelector(useEventForm().form));
  // Nothing is drawn until the initial values exist. The check lives here and not in Fields
  // because Fields calls hooks that need the values, and hooks can't follow an early return.
  return initial && <Fields initial={initial} />;
}

function Fields({ initial }: { initial: EventFormValues }) {
  const { form, selector, sendMetric } = useEventForm();
  const rows = useRows(initial);
  // The props shared by nearly all fields. They are spread before the row's own props, so a row
  // entry with the same key would win.
  const field = { form, selector, sendMetric };
  return (
    <>
      <EventFormTitle initialName={initial.name} />
      {rows.name && <NameField {...field} {...rows.name} />}
      {rows.description && <DescriptionField {...field} {...rows.description} />}
      {rows.video && <VideoRow {...field} />}
      <DatesField {...field} {...rows.dates} />
      {rows.organizer && <EventOrganizerField {...field} {...rows.organizer} />}
      {rows.attendees && <MembersField {...field} {...rows.attendees} />}
      {rows.optionalAttendees && <MembersField {...field} {...rows.optionalAttendees} />}
      {rows.schedule && (
        <EventFormCut
          labelToShow={Localizer.get("event", "showSchedule")}
          labelToHide={Localizer.get("event", "hideSchedule")}
        >
          <div className={styles.schedule}>
            <SpaceshipPane />
          </div>
        </EventFormCut>
      )}
      {rows.widgetAboveLocation && <EventWidget {...field} {...rows.widgetAboveLocation} />}
      {rows.location && <EventLocationField {...field} {...rows.location} />}
      {rows.resources && <ResourcesField {...field} {...rows.resources} />}
      {rows.widgetBelowResources && <EventWidget {...field} {...rows.widgetBelowResources} />}
      {rows.subscribers && <SubscribersField selector={selector} />}
      <NotificationField {...field} {...rows.notifications} />
      {rows.layer && <LayerField {...field} {...rows.layer} />}
      {rows.availability && <AvailabilityField {...field} {...rows.availability} />}
      {rows.visibility && <VisibilityField {...field} {...rows.visibility} />}
      {rows.access && <AccessField {...field} {...rows.access} />}
      {rows.publish && <EventPublishField {...field} {...rows.publish} />}
    </>
  );
}
