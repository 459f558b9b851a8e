/*
 * Asks the server who and what is free at the time of an open form, and puts the answers into the
 * store. All the checks go through `ask`, which takes the form's values before the request and
 * again after it, and drops the answer if the time, the event or the series has changed between.
 * The checks differ in whose emails they take and which action carries the result. Most replace an
 * older run of their own kind; the one for added people lets runs go on side by side.
 */
import isEqual from "react-fast-compare";
import { delay, put } from "redux-saga/effects";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { normalizeEventDates } from "../../core/eventForm/eventDates.ts";
import { getAttendeeEmails, getOptionalAttendeeEmails } from "../../core/eventForm/eventPayload.ts";
import { getResourceEmails } from "../../core/eventForm/rooms.ts";
import {
  getAppliesToSeriesSelector,
  getFormValuesSelector,
} from "../../core/eventForm/selectors.ts";
import type {
  AvailabilityEntry,
  AvailabilityRequest,
} from "../../core/events/availabilityRequest.ts";
import { convertRepetition } from "../../core/repetition/convertRepetition.ts";
import { selectFavoriteContacts } from "../../core/suggest/selectors.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { every, latest } from "../saga/sagaGroup.ts";
import type { EventFormApi } from "./EventFormApi.ts";

/** A burst of changes gives one check. */
const PAUSE = 20;

/** For the time of the form, as saving it would take people and rooms. */
function* getDataForAvailabilityRequest(
  emails: readonly string[],
  form: string,
  values: EventFormValues,
): Saga<AvailabilityRequest> {
  const { id, instanceStartTs, isAllDay, repetition } = values;
  const { start, end } = normalizeEventDates(values);
  // The rule of repetition goes along only if the change applies to the series; for a single event
  // the server is asked about that one time.
  const isSeries = yield* select(getAppliesToSeriesSelector(form));
  return {
    emails,
    start,
    end,
    isAllDay,
    repetition: isSeries ? convertRepetition(start, repetition) : undefined,
    exceptEventId: id ?? undefined,
    instanceStartTs,
  };
}

/**
 * Guests and optional guests, without the organizer, who has a check of his own.
 */
const getMemberEmails = (values: EventFormValues) => [
  ...getAttendeeEmails(values),
  ...getOptionalAttendeeEmails(values),
];

/**
 * A list of one or none, so that it can be spread or asked about like the others.
 */
const getOrganizerEmails = ({ organizer }: EventFormValues) => (organizer ? [organizer.email] : []);

/** Who and what is free at the time of an open form. */
export function availability(api: EventFormApi) {
  /**
   * Nothing when nobody is asked for, nor when the form has got another time meanwhile, or means another
   * part of its series: the answer would show busy rooms as free, and a newer check is on its way.
   */
  function* ask(
    form: string,
    getEmails: (values: EventFormValues) => readonly string[],
    given?: AvailabilityRequest,
  ): Saga<AvailabilityEntry[] | undefined> {
    // A snapshot from before the request. The form may change or close while the answer is on its
    // way.
    const asked = yield* select(getFormValuesSelector(form));
    const emails = asked ? getEmails(asked) : [];
    // Callers take undefined as "leave the marks as they are", which isn't the same as an empty
    // answer.
    if (!asked || emails.length === 0) {
      return undefined;
    }
    // Built even when `given` is sent in its place, because the comparison below needs it.
    const wanted = yield* getDataForAvailabilityRequest(emails, form, asked);
    const entries = yield* call(() => api.getAvailabilities(given ?? wanted));
    const values = yield* select(getFormValuesSelector(form));
    // Uses the emails of the question, not the form's present ones. Adding a guest meanwhile
    // therefore doesn't spoil the answer, while moving the event from 10:00 to 11:00 does.
    const current = values && (yield* getDataForAvailabilityRequest(emails, form, values));
    // A deep comparison, since the two requests are separate objects even when nothing has
    // changed. A closed form gives undefined here and never equals the request.
    return isEqual(current, wanted) ? entries : undefined;
  }

  return {
    checkMembersAvailability: latest(
      eventFormActions.checkMembersAvailability,
      function* ({ meta }) {
        const membersAvailability = yield* ask(meta.form, getMemberEmails);
        if (membersAvailability) {
          yield put(
            eventFormActions.checkMembersAvailabilitySuccess(meta)({ membersAvailability }),
          );
        }
      },
    ),

    /** People who are added one after the other all get their answers. */
    checkSomeMembersAvailability: every(
      eventFormActions.checkSomeMembersAvailability,
      function* ({ meta, payload }) {
        // The emails come from the action, so they needn't be in the form's fields yet. The form
        // itself must be open, as the time is taken from it.
        const availabilities = yield* ask(meta.form, () => payload.emails);
        if (availabilities) {
          yield put(eventFormActions.checkAvailabilitiesSuccess(meta)({ availabilities }));
        }
      },
    ),

    checkOrganizerAvailability: latest(
      eventFormActions.checkOrganizerAvailability,
      function* ({ meta }) {
        // One email is asked about, so the first entry is the answer. The empty list stands in
        // when `ask` gives nothing, and then `entry` is undefined.
        const [entry] = (yield* ask(meta.form, getOrganizerEmails)) ?? [];
        if (entry) {
          yield put(eventFormActions.checkOrganizerAvailabilitySuccess(meta)(entry));
        }
      },
    ),

    checkResourcesAvailability: latest(
      eventFormActions.checkResourcesAvailability,
      function* ({ meta, payload }) {
        const { emails, start, end } = payload;
        // A payload with emails and both ends is sent as it is, in place of the request made from
        // the form. If any of them is missing, the form's own time and rooms are used.
        const given = emails && start && end ? { ...payload, emails, start, end } : undefined;
        const resourcesAvailability = yield* ask(meta.form, getResourceEmails, given);
        if (resourcesAvailability) {
          yield put(
            eventFormActions.checkResourcesAvailabilitySuccess(meta)({ resourcesAvailability }),
          );
        }
      },
    ),

    checkFavoriteContactsAvailability: latest(
      eventFormActions.checkFavoriteContactsAvailability,
      function* ({ meta }) {
        const favorites = yield* select(selectFavoriteContacts);
        // Favorites belong to the user, not to the form; only the time is the form's. Their
        // success action therefore carries no form.
        const availabilities = yield* ask(meta.form, () => favorites.map(({ email }) => email));
        if (availabilities) {
          yield put(eventFormActions.checkFavoriteContactsAvailabilitySuccess({ availabilities }));
        }
      },
    ),

    /** Everybody and every room that the form shows. */
    checkAvailabilities: latest(eventFormActions.checkAvailabilities, function* ({ meta }) {
      // A newer action cancels this run during the pause, before anything is sent.
      yield delay(PAUSE);
      const values = yield* select(getFormValuesSelector(meta.form));
      // Read after the pause, so the dates of a burst are all in. A start after the end gives no
      // time to ask about.
      if (!values?.shouldCheckAvailability || values.start > values.end) {
        return;
      }
      const favorites = yield* select(selectFavoriteContacts);
      // One request for all of them, so that every mark in the form comes from the same answer.
      const availabilities = yield* ask(meta.form, () => [
        ...getMemberEmails(values),
        ...getResourceEmails(values),
        ...favorites.map(({ email }) => email),
        ...getOrganizerEmails(values),
      ]);
      if (availabilities) {
        yield put(eventFormActions.checkAvailabilitiesSuccess(meta)({ availabilities }));
      }
    }),
  };
}
