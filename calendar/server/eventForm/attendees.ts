import { differenceBy } from "es-toolkit";
import { cancelled, put } from "redux-saga/effects";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../core/eventForm/selectors.ts";
import { eventActions } from "../../core/events/actions.ts";
import type { EventId, EventMember } from "../../core/events/EventData.ts";
import { change, initialize } from "../../core/forms/actions.ts";
import type { ActionOf } from "../../core/store/actions.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { latest } from "../saga/sagaGroup.ts";
import { showFailure } from "../saga/showFailure.ts";
import type { EventFormApi } from "./EventFormApi.ts";

type List = "attendees" | "optionalAttendees";

const getEmail = ({ email }: EventMember) => email;

const getEverybody = ({ attendees, optionalAttendees, organizer }: EventFormValues) => [
  ...attendees,
  ...optionalAttendees,
  ...(organizer ? [organizer] : []),
];

/**
 * The user may have changed the form since the rest of its people was asked for: whom he removed
 * stays away, and whom he invited himself is not invited twice.
 */
function* addPeople(
  form: string,
  list: List,
  id: EventFormValues["id"],
  people: EventMember[],
): Saga {
  const values = yield* select(getFormValuesSelector(form));
  const initial = yield* select(getFormInitialValuesSelector(form));
  if (!values || !initial || values.id !== id) {
    return;
  }
  const missing = differenceBy(people, initial[list], getEmail);
  const placedByUser = differenceBy(getEverybody(values), getEverybody(initial), getEmail);
  const added = differenceBy(missing, [...values[list], ...placedByUser], getEmail);
  yield put(change(form, list, [...values[list], ...added]));
  const everybody = [...initial[list], ...missing];
  yield put(initialize(form, { ...initial, [list]: everybody }, { keepDirty: true }));
}

/** A series that was opened from a changed day has that day's id in its form, and other guests. */
export function* getShownId(externalId: EventFormValues["externalId"], id: EventId): Saga<EventId> {
  const shown = yield* select(({ eventDraft }) => eventDraft);
  return externalId && shown?.externalId === externalId ? (shown.id ?? id) : id;
}

interface Loading {
  list: List;
  total: "totalAttendees" | "totalOptionalAttendees";
  load: (eventId: EventId) => Promise<{ attendees: EventMember[] }>;
  /** What fields show meanwhile; ended by every run that no newer one replaces. */
  start: typeof eventActions.getAttendeesStart | typeof eventActions.getOptionalAttendeesStart;
  done: typeof eventActions.getAttendeesDone | typeof eventActions.getOptionalAttendeesDone;
}

/** Of big meetings the server sends some people first, and the rest when they are asked for. */
const loadRest = ({ list, total, load, start, done }: Loading) =>
  showFailure(function* ({
    meta: { form },
    payload: { eventId, resolve },
  }: ActionOf<{
    one: typeof eventFormActions.getAttendees | typeof eventFormActions.getOptionalAttendees;
  }>) {
    try {
      const initial = yield* select(getFormInitialValuesSelector(form));
      if (initial && initial[list].length < (initial[total] ?? 0)) {
        yield put(start());
        const id = yield* getShownId(initial.externalId, eventId);
        const { attendees } = yield* call(() => load(id));
        yield* addPeople(form, list, initial.id, attendees);
      }
      resolve?.();
    } finally {
      if (!((yield cancelled()) as boolean)) {
        yield put(done());
      }
    }
  });

export const attendees = (api: EventFormApi) => ({
  getAttendees: latest(
    eventFormActions.getAttendees,
    loadRest({
      list: "attendees",
      total: "totalAttendees",
      load: (eventId) => api.getAttendees(eventId),
      start: eventActions.getAttendeesStart,
      done: eventActions.getAttendeesDone,
    }),
  ),
  getOptionalAttendees: latest(
    eventFormActions.getOptionalAttendees,
    loadRest({
      list: "optionalAttendees",
      total: "totalOptionalAttendees",
      load: (eventId) => api.getOptionalAttendees(eventId),
      start: eventActions.getOptionalAttendeesStart,
      done: eventActions.getOptionalAttendeesDone,
    }),
  ),
});
