/*
 * Builds the table that gives each slice of the full store its reducer. Rows with a call make
 * their reducer now, as `settingsReducer()` does when it reads the page's settings, while the
 * others were made when their modules loaded. So `createSlices` must run after the page's data is
 * in place, and each call makes fresh reducers for the called rows. The form slice is wrapped, so
 * that event forms get their own handling over the common reducer.
 */
import type { Action, Reducer } from "redux";
import { asideReducer } from "../aside/reducer.ts";
import { avatarsReducer } from "../avatars/reducer.ts";
import { datetimeReducer } from "../clock/reducer.ts";
import { withEventForms } from "../eventForm/eventFormReducer.ts";
import { eventDnDPreviewReducer } from "../events/dndPreviewReducer.ts";
import { eventDraftReducer } from "../events/draftReducer.ts";
import { eventReducer } from "../events/eventReducer.ts";
import { eventsReducer } from "../events/reducer.ts";
import { formReducer } from "../forms/formReducer.ts";
import { gridReducer } from "../grid/reducer.ts";
import { holidaysReducer } from "../holidays/reducer.ts";
import { inviteReducer } from "../invite/reducer.ts";
import { layerReducer } from "../layers/layerReducer.ts";
import { layersReducer } from "../layers/reducer.ts";
import { modalNavigationReducer } from "../modalNavigation/reducer.ts";
import { notificationsReducer } from "../notifications/notifications.ts";
import { officesReducer } from "../offices/reducer.ts";
import { memberCardReducer } from "../people/reducer.ts";
import { ferrowReducer } from "../rooms/reducer.ts";
import { routerReducer } from "../router/routerReducer.ts";
import { scheduleReducer } from "../schedule/reducer.ts";
import { settingsReducer } from "../settings/reducer.ts";
import { appStatusReducer } from "../status/reducer.ts";
import { abookSuggestReducer } from "../suggest/reducer.ts";
import { timelineReducer } from "../timeline/reducer.ts";
import { timezonesReducer } from "../timezones/reducer.ts";
import { todoReducer } from "../todo/reducer.ts";
import type { CalendarState } from "./state.ts";

/**
 * Ties the table to `CalendarState`: a slice added there doesn't compile until it has a row here,
 * and a reducer whose state has another shape is refused.
 */
type Slices = {
  [Name in keyof CalendarState]: Reducer<CalendarState[Name], Action<string>>;
};

/**
 * All reducers, made for one store once the page has its data and its dates: some slices begin with
 * today, others with what came with the page.
 */
export const createSlices = (): Slices => ({
  abookSuggest: abookSuggestReducer,
  appStatus: appStatusReducer,
  aside: asideReducer(),
  avatars: avatarsReducer,
  datetime: datetimeReducer,
  eventDnDPreview: eventDnDPreviewReducer,
  eventDraft: eventDraftReducer,
  events: eventsReducer(),
  event: eventReducer,
  grid: gridReducer(),
  holidays: holidaysReducer,
  invite: inviteReducer(),
  layers: layersReducer(),
  layer: layerReducer,
  memberCard: memberCardReducer,
  // Gives back what it holds, whatever the action. A store that starts with nothing for this slice
  // gets `{}`, which has no version.
  migrations: (state = {}) => state,
  notifications: notificationsReducer,
  modalNavigation: modalNavigationReducer,
  offices: officesReducer,
  schedule: scheduleReducer(),
  settings: settingsReducer(),
  timezones: timezonesReducer(),
  todo: todoReducer,
  ferrow: ferrowReducer(),
  timeline: timelineReducer,
  form: withEventForms(formReducer),
  router: routerReducer,
});
