/*
 * Builds the loads that fetch the rows of people and rooms for one form and one day, each ending
 * in the success action that carries them. `load` wraps every request: it reads the form and the
 * shown day, lets `ask` query the server, and puts the action only if no newer load of that kind
 * has begun and the day is still the same. A load doesn't throw when its request fails but returns
 * the error, so the caller decides how to tell the user. getStateDependentResources picks which of
 * the three room lists to load.
 */
import type { Action } from "redux";
import { delay, put } from "redux-saga/effects";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import {
  getAppliesToSeriesSelector,
  makeEventFormSelectors,
} from "../../core/eventForm/selectors.ts";
import { getDraftCanEdit } from "../../core/events/selectors.ts";
import { SagaErrorReporter } from "../../core/monitoring/log/SagaErrorReporter.ts";
import { ferrowActions } from "../../core/rooms/actions.ts";
import { getFerrowShowDate, getShowAllResources } from "../../core/rooms/selectors.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { getUserInfo } from "../../core/settings/selectors.ts";
import { prepareTimelineIntervals } from "../../core/time/intervals.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import type { FerrowApi } from "./FerrowApi.ts";
import { getMembers } from "./getMembers.ts";

/**
 * What a load was started for, read once before the request, so that the query and the success
 * action speak of the same values even if the form changes meanwhile.
 */
interface Shown {
  form: string;
  event: EventFormValues;
  date: number;
}

const reporter = new SagaErrorReporter("ferrow");

/** Gives the failure: two loads that fail at once are one piece of news to the user. */
function load(method: string, ask: (shown: Shown) => Saga<Action<string>>) {
  // One counter for each kind of load, shared by all forms. If a second load starts while the
  // first still waits, `newest` is 2 and the first, with number 1, drops its reply.
  let newest = 0;
  return function* loadForForm(form: string): Saga<unknown> {
    newest += 1;
    const number = newest;
    const event = yield* select(makeEventFormSelectors(form).getEventFormValues);
    const date = yield* select(getFerrowShowDate);
    // On another day busy rooms would look free; a closed panel has none. And who was taken out of the
    // event, or a room that was changed for another, must not return.
    const isWanted = () =>
      select((state) => number === newest && getFerrowShowDate(state) === date);
    // Without values in the form there is nothing to ask, and undefined tells the caller that
    // nothing failed. The number is already taken, so an older request is outdated all the same.
    if (!event) {
      return undefined;
    }
    try {
      const success = yield* ask({ form, event, date });
      if (yield* isWanted()) {
        yield put(success);
      }
      return undefined;
    } catch (error) {
      // The log gets each failure, the caller only one that still matters: an error of an outdated
      // load would trouble the user about rows that are no longer wanted.
      reporter.send(method, error);
      return (yield* isWanted()) ? error : undefined;
    }
  };
}

/** The rows that the panel of people and rooms shows for a form, on the shown day. */
export function ferrowLoads(api: FerrowApi) {
  const getMembersResources = load("getMembersResources", function* ({ event, date }) {
    // The event's own id is left out of the query because its time is added below from the form,
    // where it may have been moved; otherwise it would stand in the row twice.
    const { id: exceptEventId, start, end } = event;
    const members = getMembers(event, yield* select(getUserInfo));
    const emails = members.map(({ email }) => email);
    const reply = yield* call(() => api.getAvailabilityIntervals({ emails, date, exceptEventId }));
    const rows = reply.map(({ email, intervals }) => {
      const isUntouchable = email === event.organizer?.email || Environment.isForcedDesktop;
      const place = { isReservation: true, isUntouchable, eventIds: [], start, end };
      return { email, intervals: [place, ...intervals] };
    });
    const intervals = prepareTimelineIntervals(rows, date);
    return ferrowActions.getMembersResourcesSuccess({ members, intervals });
  });

  const getAllResources = load("getAllResources", function* ({ event, date }) {
    const offices = yield* call(() => api.getAllResources(event, date));
    return ferrowActions.getAllResourcesSuccess({ intervals: { offices }, event });
  });

  const getOnlySelectedResources = load("getOnlySelectedResources", function* ({ event, date }) {
    const offices = yield* call(() => api.getSelectedResources(event, date));
    return ferrowActions.getOnlySelectedResourcesSuccess({ intervals: { offices }, event });
  });

  const getRecommendedResources = load(
    "getRecommendedResources",
    function* ({ form, event, date }) {
      // Read together with the form's values, before the request, so that the query fits the event
      // that the action carries.
      const isSeries = yield* select(getAppliesToSeriesSelector(form));
      const offices = yield* call(() => api.suggestMeetingResources(event, date, isSeries));
      return ferrowActions.getRecommendedResourcesSuccess({ offices, event });
    },
  );

  /** The list that is shown: who can't choose a room sees the chosen ones alone. */
  function* getStateDependentResources(form: string): Saga<unknown> {
    const { getEventFormValues, getReservableTable } = makeEventFormSelectors(form);
    const canEdit = yield* select(getDraftCanEdit);
    // A reservable table in the form outweighs the right to edit and the switch for all rooms.
    const table = yield* select(getReservableTable);
    const event = yield* select(getEventFormValues);
    const showAllResources = yield* select(getShowAllResources);
    // A run that is cancelled within these 20 ms sends no request. The form and the day are read
    // after the pause, by the load that is chosen.
    yield delay(20);
    // An event with id 7 and no right to edit gets the chosen rooms alone; a new event has no id
    // and passes on to the other two lists.
    if (table || (!canEdit && event?.id)) {
      return yield* getOnlySelectedResources(form);
    }
    // `yield*` takes in the whole conditional, so the failure of whichever load runs is returned.
    return yield* showAllResources ? getAllResources(form) : getRecommendedResources(form);
  }

  return {
    getMembersResources,
    getAllResources,
    getOnlySelectedResources,
    getRecommendedResources,
    getStateDependentResources,
  };
}
