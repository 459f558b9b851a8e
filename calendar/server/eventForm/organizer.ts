import { omit } from "es-toolkit";
import isEqual from "react-fast-compare";
import { put } from "redux-saga/effects";
import { calendar } from "../../../settings.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { hasChosenResource } from "../../core/eventForm/rooms.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../core/eventForm/selectors.ts";
import type { EventMember } from "../../core/events/EventData.ts";
import { change } from "../../core/forms/actions.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { latest } from "../saga/sagaGroup.ts";
import type { EventFormApi } from "./EventFormApi.ts";

/** Rooms are booked in the name of the organizer with whom the form was opened: he stays with them. */
export const getKeptOrganizer = (
  { resources }: EventFormValues,
  initial: EventFormValues,
): EventMember | null => (hasChosenResource(resources) ? initial.organizer : null);

const isSamePerson = (one: EventMember | null, other: EventMember | null) =>
  one?.email === other?.email;

/** What the form finds out about somebody is no part of him. */
const isSameRecord = (one: EventMember | null, other: EventMember) =>
  isEqual(omit({ ...one }, ["availability", "gap"]), omit({ ...other }, ["availability", "gap"]));

/**
 * The new organizer leaves the lists of members, and in an existing event the previous one takes his
 * place there.
 */
function* moveOrganizerAmongAttendees(
  form: string,
  { id, organizer: previous, ...lists }: EventFormValues,
  organizer: EventMember,
  isPutBack: boolean,
): Saga {
  const attendees = lists.attendees.filter((person) => !isSamePerson(person, organizer));
  const optional = lists.optionalAttendees.filter((person) => !isSamePerson(person, organizer));
  const wasOptional = optional.length < lists.optionalAttendees.length;
  const members = [...attendees, ...optional];
  // Whom the user has chosen still comes when the choice can't be kept.
  const isStaying = Boolean(id) || isPutBack;
  const returning =
    previous && isStaying && !members.some((person) => isSamePerson(person, previous))
      ? [previous]
      : [];
  yield put(change(form, "attendees", wasOptional ? attendees : [...attendees, ...returning]));
  yield put(
    change(form, "optionalAttendees", wasOptional ? [...optional, ...returning] : optional),
  );
}

/** Whether the organizer's account can hold video meetings. */
export function* updateZoomPlanType(api: EventFormApi, form: string): Saga {
  if (!AppConfig.domainConfig.enableZoom) {
    return;
  }
  const getLogin = function* () {
    return (yield* select(getFormValuesSelector(form)))?.organizer?.login ?? null;
  };
  const login = yield* getLogin();
  const setType = eventFormActions.setZoomCreatorPlanType({ form });
  yield put(setType({ type: null }));
  const type = yield* call(() =>
    api.getZoomPlanType(login).catch(() => calendar.unlicensedZoomPlan),
  );
  if ((yield* getLogin()) !== login) {
    // Somebody else organizes it by now, and is being asked for.
    return;
  }
  if (type === calendar.unlicensedZoomPlan) {
    yield put(eventFormActions.resetAddZoomLink({ form })());
  }
  yield put(setType({ type }));
}

export const organizer = (api: EventFormApi) => ({
  handleOrganizerUpdate: latest(
    eventFormActions.changeOrganizer,
    function* ({ meta: { form }, payload: { organizer: wanted } }) {
      const values = yield* select(getFormValuesSelector(form));
      const initial = yield* select(getFormInitialValuesSelector(form));
      if (!wanted || !values || !initial) {
        return;
      }
      const kept = getKeptOrganizer(values, initial);
      const next = kept && !isSamePerson(kept, wanted) ? kept : wanted;
      if (isSameRecord(values.organizer, next)) {
        return;
      }
      yield put(change(form, "organizer", next));
      if (!isSamePerson(values.organizer, next)) {
        // Before any request: until its answer the user may invite others.
        yield* moveOrganizerAmongAttendees(form, values, next, kept !== null);
      }
      yield put(eventFormActions.checkOrganizerAvailability({ form })());
      yield* updateZoomPlanType(api, form);
    },
  ),
});
