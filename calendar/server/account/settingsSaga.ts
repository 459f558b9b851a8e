/*
 * Saves changed settings and brings the store, the week start, the notices and the waiting form in
 * line with the outcome. An update may show at once or after the server's answer; Edits does the
 * sending and gets the means to take a change back. A new time zone ends in a reload of the page,
 * for which drafts are stored first.
 */
import { pick } from "es-toolkit";
import { delay, put } from "redux-saga/effects";
import { setWeekStart } from "../../core/dates/dates.ts";
import {
  showErrorNotification,
  showSuccessNotification,
  showWarningNotification,
} from "../../core/notifications/notifications.ts";
import { flushBeforeLeaving } from "../../core/persistence/flush.ts";
import { formPersistFlag } from "../../core/persistence/formPersistFlag.ts";
import { queryParams } from "../../core/router/queryParams.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import type { SettingsFields } from "../../core/settings/SettingsRecord.ts";
import { getSettings } from "../../core/settings/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Edits } from "../saga/Edits.ts";
import { call, select } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";
import { SettingsApi } from "./accountApis.ts";

type Values = Partial<SettingsFields>;

function makeSuccess(newSettings: Values, oldSettings: Values) {
  const { weekStartDay } = newSettings;
  if (typeof weekStartDay === "number") {
    // Reducers and screens count their weeks anew by it.
    setWeekStart(weekStartDay);
  }
  return settingsActions.updateSettingsSuccess({ newSettings, oldSettings });
}

export const settingsSaga = sagaGroup("settings", (client) => {
  const api = new SettingsApi(client);
  // One instance for the whole group, so that overlapping updates pass through the same Edits.
  const edits = new Edits<Values>();
  return {
    updateSettingsNetwork: every(settingsActions.updateSettingsNetwork, function* ({ payload }) {
      const { values, options = {}, resolveForm } = payload;
      // Read before the optimistic change below: afterwards the store would give the new values,
      // and neither the taking back nor the zone check at the end could tell a difference.
      const oldSettings = (yield* select(getSettings)).toObject();
      if (options.optimisticUpdate) {
        yield put(makeSuccess(values, oldSettings));
      }
      try {
        yield* edits.send({
          id: "settings",
          oldParams: pick(oldSettings, Object.keys(values) as (keyof SettingsFields)[]),
          newParams: values,
          send: () => api.update(values),
          getShown: getSettings,
          // The roles are swapped: the params to return to count as new, the failed values as old.
          // Through makeSuccess the week start goes back as well.
          takeBack: (params) => makeSuccess(params, values),
        });
      } catch (error) {
        if (options.notify) {
          yield put(showErrorNotification({ error }));
        }
        // Ends the run here, so after a failure there is no success notice, no resolved form and
        // no reload.
        throw error;
      }
      if (!options.optimisticUpdate) {
        yield put(makeSuccess(values, oldSettings));
      }
      if (options.notify) {
        const message = Localizer.get("notifications", "changesSaved");
        yield put(showSuccessNotification({ message }));
      }
      resolveForm?.();
      // Saving { weekStartDay: 1 } alone stops here, as tz is undefined; so does choosing the zone
      // that was already set.
      if (values.tz !== undefined && values.tz !== oldSettings.tz) {
        // The page keeps one zone for its life. A half-written event comes back after the reload.
        yield delay(500);
        yield* call(flushBeforeLeaving);
        // Read after the pause, so that it is the draft as it stands right before the reload.
        const event = yield* select(({ eventDraft }) => eventDraft);
        if (event && !event.isAllDay && queryParams.get("event_date")) {
          // The address names the open occurrence by the clocks of the old zone.
          queryParams.update("event_date", event.instanceStartTs);
        }
        // Last: the settings' panel has closed meanwhile, and changed the address.
        formPersistFlag.persist();
        window.location.reload();
      }
    }),

    /** Nothing is saved: a form stays open with what was chosen. */
    updateSettingsOffline: every(settingsActions.updateSettingsOffline, function* ({ payload }) {
      if (payload.options?.notify) {
        const message = Localizer.get("notifications", "offline");
        yield put(showErrorNotification({ message }));
      }
      payload.rejectForm?.();
    }),

    ensureSettingsLoaded: every(settingsActions.ensureSettingsLoaded, function* () {
      if ((yield* select(getSettings))._failedToLoad) {
        const message = Localizer.get("errors", "failedToLoadSettings");
        yield put(showWarningNotification({ message }));
      }
    }),
  };
});
