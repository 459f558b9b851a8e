import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { type EventFormRights, shouldCheckAvailability } from "../prompts/eventFormRights.ts";
import type {
  AvailabilityFieldProps,
  DatesFieldProps,
  DescriptionFieldProps,
  EventPublishFieldProps,
  FieldProps,
  LayerFieldProps,
  MembersFieldProps,
  NameFieldProps,
  OrganizerFieldProps,
  PersonalFieldProps,
  ResourcesFieldProps,
} from "./fieldProps.ts";

/** All that decides which rows the page of an event has. */
export interface FormSituation {
  rights: EventFormRights;
  /** Nothing can be changed now, whatever the rights. */
  readOnly: boolean;
  isCreating: boolean;
  applyToFuture: boolean;
  recurrenceAsOccurrence: boolean;
  /** A desk is chosen, not a room. */
  isReservableTables: boolean;
  /** It is taken for one day. */
  invitesNobody: boolean;
  withSpaceship: boolean;
  draft: Pick<EventRecord, "id" | "isSeries" | "isRecurrence">;
  /** What the form began with: a row stays while its value changes. */
  initial: Pick<
    EventFormValues,
    | "start"
    | "end"
    | "description"
    | "location"
    | "organizer"
    | "attendees"
    | "optionalAttendees"
    | "resources"
    | "subscribers"
  >;
  /** How many calendars there are, and how many of them take new events. */
  layers: number;
  writableLayers: number;
  /** The domain has meeting rooms. */
  hasRooms: boolean;
  environment: { isCorp: boolean; isForcedDesktop: boolean };
}

/** A row's own properties; what all fields get is left out. */
type Row<Props extends FieldProps> = Omit<Props, "form" | "selector" | "sendMetric">;

/** In their order on the page; a row that is missing is undefined. */
export interface EventFormRows {
  name: Row<NameFieldProps> | undefined;
  description: Row<DescriptionFieldProps> | undefined;
  video: boolean;
  dates: Row<DatesFieldProps>;
  organizer: Row<OrganizerFieldProps> | undefined;
  attendees: Row<MembersFieldProps> | undefined;
  optionalAttendees: Row<MembersFieldProps> | undefined;
  /** The availability timeline, folded. */
  schedule: boolean;
  /** Stands above the location where rooms have no row. */
  widgetAboveLocation: Row<FieldProps> | undefined;
  location: Row<FieldProps> | undefined;
  resources: Row<ResourcesFieldProps> | undefined;
  widgetBelowResources: Row<FieldProps> | undefined;
  subscribers: boolean;
  notifications: Row<PersonalFieldProps>;
  layer: Row<LayerFieldProps> | undefined;
  availability: Row<AvailabilityFieldProps> | undefined;
  visibility: Row<FieldProps> | undefined;
  access: Row<FieldProps> | undefined;
  publish: Row<EventPublishFieldProps> | undefined;
}

const when = <Value>(isShown: boolean, value: Value): Value | undefined =>
  isShown ? value : undefined;

/** The rows of the event's page, and what may be changed in them. */
export function getEventFormRows(situation: FormSituation): EventFormRows {
  const { rights, readOnly, isCreating, applyToFuture, isReservableTables } = situation;
  const { withSpaceship, draft, initial, hasRooms, environment } = situation;
  const { canEdit, canInvite, canChangeOrganizer } = rights;
  const isOneOfSeries = draft.isSeries && !applyToFuture;
  const isFixed = readOnly || !canEdit;
  const isClosed = readOnly || !(canEdit || canInvite);
  const checks = { shouldCheckAvailability: shouldCheckAvailability(rights) };

  const getMembers = (list: "attendees" | "optionalAttendees") =>
    when((canEdit || initial[list].length > 0) && !situation.invitesNobody, {
      readOnly: isClosed,
      isOptionalMembers: list === "optionalAttendees",
      freezeInitial: !canEdit && canInvite ? initial[list] : null,
      ...checks,
    });
  const widget = when(!withSpaceship && (canEdit || canInvite) && !isReservableTables, {
    readOnly: isFixed,
  });

  return {
    name: when(canEdit, { focused: true, readOnly }),
    description: when(canEdit || Boolean(initial.description), { readOnly: isFixed }),
    video: !isFixed,
    dates: {
      readOnly: isFixed,
      endDateDisabled: false,
      allDayDisabled: isReservableTables,
      showRepetition: !draft.isRecurrence,
      repetitionDisabled: !isCreating && isOneOfSeries,
      isReservableTables,
      initialStart: initial.start,
      initialEnd: initial.end,
      withSpaceship,
    },
    organizer: when(initial.organizer !== null, {
      readOnly: readOnly || !canChangeOrganizer,
      ...checks,
    }),
    attendees: getMembers("attendees"),
    optionalAttendees: when(environment.isCorp, getMembers("optionalAttendees")),
    schedule: environment.isForcedDesktop,
    widgetAboveLocation: when(!hasRooms, widget),
    location: when(canEdit || Boolean(initial.location), { readOnly: isFixed }),
    resources: when(hasRooms && (initial.resources.length > 0 || canInvite), {
      readOnly: isClosed,
      applyToFuture,
      canEdit,
      disableAdd: isReservableTables,
      withSpaceship,
      isFullForm: true,
      ...checks,
    }),
    widgetBelowResources: when(hasRooms, widget),
    subscribers: initial.subscribers.length > 0,
    notifications: { readOnly, canChangeOrganizer },
    layer: getLayerRow(situation),
    availability: when(!readOnly, { canChangeOrganizer, disabled: isReservableTables }),
    visibility: when(!readOnly && (canEdit || rights.canAccept || rights.canReject), {
      readOnly: !canEdit,
    }),
    access: when(canEdit && !isReservableTables, { readOnly }),
    publish: when(!isCreating, {
      recurrenceAsOccurrence: situation.recurrenceAsOccurrence,
      masterId: draft.id,
    }),
  };
}

function getLayerRow(situation: FormSituation): EventFormRows["layer"] {
  const { rights, draft, isCreating, layers, writableLayers } = situation;
  const { canChangeOrganizer } = rights;
  if (isCreating) {
    return when(writableLayers > 1, { canChangeOrganizer });
  }
  // A series lies in one calendar as a whole.
  const isBound =
    (draft.isSeries && !situation.applyToFuture) || draft.isRecurrence || !rights.canMove;
  return when(layers > 1, {
    readOnly: situation.readOnly || writableLayers < 2 || (!rights.canAttach && isBound),
    canChangeOrganizer,
  });
}
