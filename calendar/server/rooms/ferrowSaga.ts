/*
 * Listens to the actions of the panel and of event forms and keeps the rows of people and rooms up
 * to date. Opening the panel or changing the day reloads everything through one watcher, while a
 * changed field reloads only the part that depends on it. Both ways use the same set of loads,
 * whose counters drop outdated replies, and both report failures through `loadOrTell`. Successful
 * loads in turn start the calculation of free times, and two display flags are written to local
 * storage.
 */
import { all, put } from "redux-saga/effects";
import { EventFormId } from "../../core/eventForm/EventFormId.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import { change, initialize, push, splice } from "../../core/forms/actions.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { ferrowActions } from "../../core/rooms/actions.ts";
import { writeLocalFlag } from "../../core/rooms/localFlags.ts";
import { isFerrowShown } from "../../core/rooms/selectors.ts";
import { getFeatures } from "../../core/status/selectors.ts";
import type { FormMeta } from "../../core/store/actions.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { runWhenSelected } from "../saga/runWhenSelected.ts";
import { every, latest, sagaGroup } from "../saga/sagaGroup.ts";
import { FerrowApi } from "./FerrowApi.ts";
import { ferrowLoads } from "./ferrowLoads.ts";

/** Each of them changes whose days are shown. */
const MEMBER_FIELDS = [
  "attendees",
  "optionalAttendees",
  "organizer",
  "ignoreUsersEvents",
  "considerOptionalAttendees",
];

/**
 * Results in the error of a request that failed and is still wanted, otherwise in undefined.
 */
type Load = (form: string) => Saga<unknown>;

/** Rows that were not loaded look free: the user must hear of it. */
function* loadOrTell(form: string, ...loads: Load[]): Saga {
  // The loads run side by side and hand back their errors instead of throwing, so one that fails
  // doesn't cancel the others. If people and rooms both fail, the first error found makes the only
  // notification.
  const failures = (yield all(loads.map((load) => load(form)))) as unknown[];
  const error = failures.find(Boolean);
  if (error) {
    yield put(showErrorNotification({ error }));
  }
}

export const ferrowSaga = sagaGroup("ferrow", (client) => {
  // Made once for all watchers: a list asked for by an action and the same list reloaded after a
  // changed field share a counter, so the older of the two gives way.
  const loads = ferrowLoads(new FerrowApi(client));
  const loadFor =
    (load: Load) =>
    ({ meta: { form } }: { meta: FormMeta }) =>
      loadOrTell(form, load);

  return {
    getResources: latest(
      [ferrowActions.getResources, ferrowActions.setShowDate],
      runWhenSelected(isFerrowShown, function* ({ meta: { form } }: { meta: FormMeta }) {
        // The order matters: the old intervals go before the request, so that they aren't shown
        // for the new day, and loading ends only after both loads have settled, failed ones
        // included. A run that is replaced midway doesn't get to the last step; the newer run ends
        // the loading.
        yield put(ferrowActions.getResourcesStart());
        yield put(ferrowActions.dropResourcesIntervals());
        yield put(ferrowActions.dropMembersResourcesIntervals());
        yield* loadOrTell(form, loads.getMembersResources, loads.getStateDependentResources);
        yield put(ferrowActions.getResourcesDone());
      }),
    ),

    getAllResources: latest(ferrowActions.getAllResources, loadFor(loads.getAllResources)),
    getRecommendedResources: latest(
      ferrowActions.getRecommendedResources,
      loadFor(loads.getRecommendedResources),
    ),
    getOnlySelectedResources: latest(
      ferrowActions.getOnlySelectedResources,
      loadFor(loads.getOnlySelectedResources),
    ),
    getMembersResources: latest(
      ferrowActions.getMembersResources,
      loadFor(loads.getMembersResources),
    ),

    handleFerrowFieldChange: every(
      [change, push, splice],
      runWhenSelected(isFerrowShown, function* ({ meta }: { meta: FormMeta & { field: string } }) {
        // Runs for each change instead of the latest alone: a change of attendees right after one
        // of rooms must not cancel the loading of rooms, since it loads only people itself.
        const { form, field } = meta;
        const event = yield* select(getFormValuesSelector(form));
        // Other forms send the same actions, and their fields may have the same names.
        if (!event || !EventFormId.fromId(form).isValid) {
          return;
        }
        // "repeat" counts whether it is switched on or off; a field such as "repetition.each"
        // counts only while the event repeats.
        const isOfSeries = field === "repeat" || (event.repeat && field.startsWith("repetition"));
        // Matches "resources", a nested "resources[0].resource" and "resourcesFilter" alike.
        if (field.includes("resources") || isOfSeries) {
          yield* loadOrTell(form, loads.getStateDependentResources);
        } else if (field === "end") {
          // Goes through the watcher above, so the planned event is drawn anew in the rows of
          // people and rooms, and the panel returns to the day on which the event starts.
          yield put(ferrowActions.setShowDate({ form })({ showDate: event.start }));
        } else if (MEMBER_FIELDS.includes(field)) {
          // Put as an action and not loaded here, so that of several quick changes only the latest
          // load goes on.
          yield put(ferrowActions.getMembersResources({ form })());
        }
      }),
    ),

    /** People and rooms that were looked up for the form. */
    handleFerrowFormUpdate: every(
      initialize,
      runWhenSelected(isFerrowShown, function* ({ meta, payload }: ReturnType<typeof initialize>) {
        // A form that is filled without `keepDirty` starts no load here.
        if (payload.keepDirty && EventFormId.fromId(meta.form).isValid) {
          yield put(ferrowActions.getResources(meta)());
        }
      }),
    ),

    calculateFreeIntervalsWhenEnabled: latest(
      [
        ferrowActions.switchShowAllResources,
        ferrowActions.getAllResourcesSuccess,
        ferrowActions.getRecommendedResourcesSuccess,
        ferrowActions.getMembersResourcesSuccess,
      ],
      function* () {
        // Looked up at each run, so a feature that arrives after the store was made still counts.
        if ((yield* select(getFeatures)).highlightFreeIntervals) {
          yield put(ferrowActions.calculateFreeIntervals());
        }
      },
    ),

    storeShowOnlyMembers: latest(ferrowActions.setShowOnlyMembers, ({ payload }) =>
      call(writeLocalFlag, "showOnlyMembers", payload.showOnlyMembers),
    ),
    storeShowOnlyResources: latest(ferrowActions.setShowOnlyResources, ({ payload }) =>
      call(writeLocalFlag, "showOnlyResources", payload.showOnlyResources),
    ),
  };
});
