import { memoize } from "es-toolkit";
import { createSelector } from "reselect";
import { HOUR, MINUTE, startOf } from "../dates/dates.ts";
import type { EventMember } from "../events/EventData.ts";
import { getFormValues, getInitialValues, type StateWithForms } from "../forms/selectors.ts";
import { getQuery } from "../router/selectors.ts";
import { isNativeEmail } from "../runtime/appConfig.ts";
import type { CalendarState } from "../store/state.ts";
import type { EventFormValues } from "./EventFormValues.ts";
import { isDeskOffice } from "./rooms.ts";

/** Each of these is made once for a form, so that all who read it share what it remembers. */
export const getFormValuesSelector = memoize(
  (form: string) => (state: StateWithForms) => getFormValues<EventFormValues>(state, form),
);

export const getFormInitialValuesSelector = memoize(
  (form: string) => (state: StateWithForms) => getInitialValues<EventFormValues>(state, form),
);

/** Those who were invited when the form opened, without the user and those who declined. */
export const getInvitedEmailsSelector = memoize((form: string) =>
  createSelector([getFormInitialValuesSelector(form)], (initial) =>
    getPeople(initial)
      .filter(({ decision, email }) => decision !== "no" && !isNativeEmail(email))
      .map(({ email }) => email),
  ),
);

const getPeople = (values: EventFormValues | undefined): EventMember[] =>
  [values?.organizer, ...(values?.attendees ?? [])].filter((person) => person != null);

/** Of a meeting that is going on; else 0. */
export const getMinutesLeftSelector = memoize((form: string) =>
  createSelector(
    [getFormValuesSelector(form), ({ datetime }: Pick<CalendarState, "datetime">) => datetime.time],
    (values, time) =>
      values && time !== null && time >= values.start && time <= values.end
        ? Math.ceil((values.end - time) / MINUTE)
        : 0,
  ),
);

type EventPageState = Pick<CalendarState, "event">;

export const isLoadingAttendees = ({ event }: EventPageState) => event.isLoadingAttendees;
export const isLoadingOptionalAttendees = ({ event }: EventPageState) =>
  event.isLoadingOptionalAttendees;

type RoutedState = Pick<CalendarState, "router">;

/** A query's entry that is a number other than 0. */
const isOn = (state: RoutedState, name: string) => Boolean(Number(getQuery(state)[name]));

/** Whether saving changes the whole series. */
export const getAppliesToSeriesSelector = memoize((form: string) =>
  createSelector(
    [
      getFormValuesSelector(form),
      getFormInitialValuesSelector(form),
      (state: RoutedState) => isOn(state, "applyToFuture"),
    ],
    (values, initial, appliesToFuture) =>
      Boolean(values?.repeat && (!values.id || appliesToFuture || !initial?.repeat)),
  ),
);

export const isMoreParamsHidden = (state: RoutedState) => !isOn(state, "moreParams");

/** A field's value as it is saved. */
export type EventFormValueSelector = <Field extends keyof EventFormValues>(
  state: StateWithForms,
  field: Field,
) => EventFormValues[Field] | undefined;

export const makeEventFormSelectors = memoize((form: string) => {
  /** The desk that is booked, if one is. */
  const getReservableTable = createSelector(
    [getFormValuesSelector(form)],
    (values) =>
      values?.resources?.find(({ officeId, resource }) => isDeskOffice(officeId) && resource) ??
      null,
  );

  /** Nobody meets at a desk; but a series keeps its people, who must be seen then. */
  const invitesNobody = createSelector(
    [getFormValuesSelector(form), getReservableTable],
    (values, table) => table !== null && !values?.repeat,
  );

  /** A desk is taken for the whole day. */
  const getEventFormValues = createSelector(
    [getFormValuesSelector(form), invitesNobody],
    (values, isDesk): EventFormValues | undefined => {
      if (!values || !isDesk) {
        return values;
      }
      const start = startOf(values.start, "day");
      const end = start + 23 * HOUR + 59 * MINUTE;
      return {
        ...values,
        start,
        end,
        isAllDay: true,
        attendees: [],
        optionalAttendees: [],
        availability: "available",
      };
    },
  );

  const getEventFormValue: EventFormValueSelector = (state, field) =>
    getEventFormValues(state)?.[field];

  return { getEventFormValues, getReservableTable, invitesNobody, getEventFormValue };
});

export const hasParlocamLinkSelector = (form: string) => (state: StateWithForms) =>
  Boolean(getFormValuesSelector(form)(state)?.eventData?.hasParlocamLink);

export const getZoomCreatorPlanTypeSelector = (form: string) => (state: StateWithForms) =>
  getFormValuesSelector(form)(state)?.zoomCreatorPlanType ?? null;

type StateWithUser = StateWithForms & Pick<CalendarState, "settings">;

/** The other person of a meeting between the user and one other; nobody otherwise. */
function findOtherPerson(state: StateWithUser, form: string): EventMember | undefined {
  const people = getPeople(getFormValuesSelector(form)(state));
  const others = people.filter(({ login }) => login !== state.settings.login);
  return people.length === 2 && others.length === 1 ? others[0] : undefined;
}

export const isOneToOneMeetingSelector = (form: string) => (state: StateWithUser) =>
  findOtherPerson(state, form) !== undefined;

export const getOtherParticipantLoginSelector = (form: string) => (state: StateWithUser) =>
  findOtherPerson(state, form)?.login ?? null;
