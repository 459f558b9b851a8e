/*
 * Lays out the read-only body of an event's preview as a row of form fields in a fixed order. The
 * event, two values from the store, the environment and the parent's flags decide which sections
 * appear. The fields themselves aren't given the event: they get the form's id and a selector made
 * for that form, so the form has to hold the values of the same event.
 */
import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { makeEventFormSelectors } from "../../core/eventForm/selectors.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { makeGetLayersByType } from "../../core/layers/selectors.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { DescriptionField } from "../../event/fields/DescriptionField.tsx";
import { DatesField } from "../../event/fields/dates/DatesField.tsx";
import { EventPublishField } from "../../event/fields/EventPublishField.tsx";
import type { FieldProps, SendMetric } from "../../event/fields/fieldProps.ts";
import { LayerField } from "../../event/fields/LayerField.tsx";
import { NotificationField } from "../../event/fields/NotificationField.tsx";
import { ResourcesField } from "../../event/fields/rooms/ResourcesField.tsx";
import { VisibilityField } from "../../event/fields/VisibilityField.tsx";
import { EventLocationField } from "../../event/location/EventLocationField.tsx";
import { MembersField } from "../../event/members/MembersField.tsx";
import { EventOrganizerField } from "../../event/organizer/EventOrganizerField.tsx";

/** Those that not every place of the preview shows. */
export interface ShownSections {
  /**
   * A flag that is left out counts as false, so a parent has to ask for each of these sections.
   */
  showNotifications?: boolean | undefined;
  /**
   * Asking isn't enough: the event must also allow at least one of editing, accepting or
   * rejecting.
   */
  showVisibility?: boolean | undefined;
  showPublish?: boolean | undefined;
}

interface PreviewSectionsProps extends ShownSections {
  event: EventRecord;
  form: string;
  sendMetric: SendMetric;
}

/**
 * Made once for the module, so that every render uses the same selector.
 */
const getLayers = makeGetLayersByType(["user", "feed"]);
const hasSome = (table: object) => Object.keys(table).length > 0;

export function PreviewSections(props: PreviewSectionsProps) {
  const { event, form, sendMetric } = props;
  // The uuid goes into the keys of both members' sections: with another event they are mounted
  // afresh and keep no state of the last one. The other sections have fixed keys and live on.
  const { actions, uuid } = event;
  const selector = makeEventFormSelectors(form).getEventFormValue;
  // The comparison is made inside the selector, so a change in the layers matters here only when
  // it turns the answer.
  const hasSeveralLayers = useSelector((state: CalendarState) => getLayers(state).length > 1);
  // Read from the form, not from the event: with it on, the resources' section appears even while
  // the event has none.
  const isAutofitOn = useSelector((state: CalendarState) => selector(state, "isAutofitOn"));
  const field: FieldProps = { form, selector, sendMetric, readOnly: true };

  // Pairs of a condition and its field, in the order of display. A condition may be of any type
  // and counts by its truth: an empty description or a null organizer hides its section.
  const sections: readonly [isShown: unknown, section: ReactNode][] = [
    [event.description, <DescriptionField key="description" {...field} />],
    [isAutofitOn || event.resources.length > 0, <ResourcesField key="rooms" {...field} />],
    [true, <DatesField key="dates" {...field} />],
    [event.organizer, <EventOrganizerField key="organizer" {...field} />],
    [hasSome(event.attendees), <MembersField key={`people ${uuid}`} {...field} />],
    [
      Environment.isCorp && hasSome(event.optionalAttendees),
      <MembersField key={`others ${uuid}`} {...field} isOptionalMembers />,
    ],
    [event.location, <EventLocationField key="location" {...field} />],
    [hasSeveralLayers, <LayerField key="layer" {...field} canChangeOrganizer={false} />],
    [
      props.showNotifications,
      <NotificationField
        key="notifications"
        {...field}
        canChangeOrganizer={Boolean(actions.changeOrganizer)}
      />,
    ],
    [
      props.showVisibility && (actions.edit || actions.accept || actions.reject),
      <VisibilityField key="visibility" {...field} />,
    ],
    [props.showPublish && !event.hidden, <EventPublishField key="publish" {...field} />],
  ];
  // React gets either the section or null, never the raw condition.
  return <>{sections.map(([isShown, section]) => (isShown ? section : null))}</>;
}
