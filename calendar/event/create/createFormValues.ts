/*
 * Puts together the values with which the form of a new event opens. They come in layers: base
 * values out of settings, layers and grid, then whatever the address gives, then a pair of dates,
 * and last a repetition that is reckoned from the final start. The address is read first because
 * the base reminders depend on its all-day flag. Default dates are the half hour after now,
 * carried over to the shown day.
 */
import { DAY, getFields, HOUR, MINUTE, now, parse, startOf } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getDefaultNotification } from "../../core/eventForm/notificationOffset.ts";
import { getRepetitionFormValues } from "../../core/eventForm/repetitionFormValues.ts";
import { turnLayerNotifications } from "../../core/eventForm/turnNotifications.ts";
import type { EventNotification } from "../../core/events/EventData.ts";
import type { LayerRecord } from "../../core/layers/LayerRecord.ts";
import { getDefaultEventDuration, getDefaultLayer } from "../../core/layers/selectors.ts";
import type { Query } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { getUserInfo } from "../../core/settings/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { getCreateFormValuesFromQuery } from "./createQuery.ts";

type State = Pick<CalendarState, "grid" | "layers" | "settings">;
type Dates = Pick<EventFormValues, "start" | "end">;

/** What the form of a new event begins with. */
export function getCreateFormValues(state: State, query: Query): EventFormValues {
  const asked = getCreateFormValuesFromQuery(query);
  // What the address says wins over the base. Its absent keys were dropped beforehand; an
  // undefined one would wipe out the base value here.
  const values = { ...getBaseValues(state, asked), ...asked };
  const { start, end } = values;
  // Dates of the address count only as a pair. With a start alone both are replaced by the default
  // ones, so the start can't end up after an end that was made up for it.
  const dates =
    start === undefined || end === undefined
      ? getDefaultDates(state, query, values.isAllDay)
      : { start, end };
  return { ...values, ...dates, repetition: getRepetitionFormValues(dates.start, null) };
}

function getBaseValues(
  state: State,
  asked: Partial<EventFormValues>,
): Omit<EventFormValues, "repetition" | keyof Dates> & Partial<Dates> {
  const { settings, grid } = state;
  const { enableEventOrganizerField, enableEventResourcesField } = AppConfig.domainConfig;
  const { officeId, ...user } = getUserInfo(state);
  const layer = getDefaultLayer(state);
  // A click in the month grid names no hour, so the event takes whole days unless the address says
  // otherwise.
  const isAllDay = grid.currentView === "month";
  return {
    creationId: String(Math.random()),
    name: "",
    description: "",
    descriptionHtml: "",
    location: "",
    locationHtml: "",
    isAllDay,
    repeat: false,
    attendees: [],
    optionalAttendees: [],
    subscribers: [],
    organizer: enableEventOrganizerField
      ? {
          email: user.email ?? "",
          name: user.name ?? undefined,
          login: user.login ?? undefined,
          officeId,
        }
      : null,
    resources:
      enableEventResourcesField && !Environment.isTouch ? [{ officeId, resource: null }] : [],
    resourcesFilter: enableEventResourcesField ? { [officeId]: "" } : {},
    notifications: getNotifications(layer, isAllDay, asked.isAllDay),
    organizerLetToEditAnyMeeting: settings.letParticipantsEdit,
    originalParticipantsCanEdit: false,
    participantsCanEdit: settings.letParticipantsEdit,
    participantsCanInvite: true,
    othersCanView: layer ? !layer.isEventsClosedByDefault : Environment.isCorp,
    availability: "busy",
    layerId: layer?.id ?? null,
    ignoreUsersEvents: false,
    considerOptionalAttendees: false,
    shouldCheckAvailability: true,
    addParlocamLink: Environment.isParlocamApp || settings.parlocam_addLinkEnabled,
    addZoomLink: false,
    parlocamAllowExternal: settings.parlocam_allowExternal,
  };
}

/** The calendar's list goes by the address, too; the usual reminder by the grid alone. */
function getNotifications(
  layer: LayerRecord | undefined,
  isMonth: boolean,
  isAllDay = isMonth,
): readonly EventNotification[] {
  // An empty list of a layer counts as a choice, except in the Parlocam app, where it gives way to
  // the default reminder.
  const isMissing = !layer || (Environment.isParlocamApp && layer.notifications.length === 0);
  return isMissing
    ? [getDefaultNotification(isMonth)]
    : turnLayerNotifications(layer.notifications, isAllDay).to;
}

/** The next half hour of the shown day. */
function getDefaultDates(state: State, { show_date }: Query, isAllDay: boolean): Dates {
  const shown = typeof show_date === "string" ? parse(show_date) : now();
  // An address with a date that can't be read gives NaN, which would spread to both dates; today
  // stands in for it.
  const day = startOf(Number.isNaN(shown) ? now() : shown, "day");
  const { hour, minute } = getFields(now());
  // At 14:10 and at 14:30 sharp this gives 14:30, at 14:31 it gives 15:00. At 23:40 it gives hour
  // 24, the midnight that ends the day.
  const start = day + (minute <= 30 ? hour * HOUR + 30 * MINUTE : (hour + 1) * HOUR);
  const end = start + getDefaultEventDuration(state) * MINUTE;
  if (!isAllDay) {
    return { start, end };
  }
  // Late in the evening they would lie on the next day, and the event on two.
  const latest = day + DAY - 30 * MINUTE;
  // At 23:40 both become 23:30. At 22:40 with an hour's duration the start stays 23:00 and the end
  // moves from midnight to 23:30.
  return { start: Math.min(start, latest), end: Math.min(end, latest) };
}
