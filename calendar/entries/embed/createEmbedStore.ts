/*
 * Builds the Redux store of the embeddable page from the reducers and sagas chosen for it, and
 * gives the same store to every caller. The state type is the calendar's full state less the parts
 * named in EmbedState, so the type check ties the list of reducers to that type. Nothing is built
 * while the module loads; the first call of createEmbedStore does it.
 */
import { combineReducers } from "redux";
import { avatarsReducer } from "../../core/avatars/reducer.ts";
import { datetimeReducer } from "../../core/clock/reducer.ts";
import { eventDnDPreviewReducer } from "../../core/events/dndPreviewReducer.ts";
import { eventDraftReducer } from "../../core/events/draftReducer.ts";
import { eventReducer } from "../../core/events/eventReducer.ts";
import { eventsReducer } from "../../core/events/reducer.ts";
import { gridReducer } from "../../core/grid/reducer.ts";
import { holidaysReducer } from "../../core/holidays/reducer.ts";
import { layerReducer } from "../../core/layers/layerReducer.ts";
import { layersReducer } from "../../core/layers/reducer.ts";
import { notificationsReducer } from "../../core/notifications/notifications.ts";
import { officesReducer } from "../../core/offices/reducer.ts";
import { memberCardReducer } from "../../core/people/reducer.ts";
import { routerReducer } from "../../core/router/routerReducer.ts";
import { settingsReducer } from "../../core/settings/reducer.ts";
import { appStatusReducer } from "../../core/status/reducer.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { timezonesReducer } from "../../core/timezones/reducer.ts";
import { initialTodoState } from "../../core/todo/state.ts";
import { authSaga } from "../../server/account/authSaga.ts";
import { avatarsSaga } from "../../server/account/avatarsSaga.ts";
import { holidaysSaga } from "../../server/account/holidaysSaga.ts";
import { memberCardSaga } from "../../server/account/memberCardSaga.ts";
import { roomCardSaga } from "../../server/account/roomCardSaga.ts";
import { settingsSaga } from "../../server/account/settingsSaga.ts";
import { timezonesSaga } from "../../server/account/timezonesSaga.ts";
import { appSaga } from "../../server/app/appSaga.ts";
import { appStatusSaga } from "../../server/app/appStatusSaga.ts";
import { datetimeSaga } from "../../server/app/datetimeSaga.ts";
import { eventsSaga } from "../../server/events/eventsSaga.ts";
import { gridSaga } from "../../server/grid/gridSaga.ts";
import { layersSaga } from "../../server/layers/layersSaga.ts";
import { createCalendarStore } from "../../server/store/createCalendarStore.ts";

/**
 * An action that only an unlisted saga handles still reaches the reducers but starts no work, and
 * no error points to it. Check this list when a component brought into the page sends new actions.
 */
const sagas = [
  appSaga,
  appStatusSaga,
  authSaga,
  avatarsSaga,
  datetimeSaga,
  eventsSaga,
  gridSaga,
  holidaysSaga,
  layersSaga,
  roomCardSaga,
  memberCardSaga,
  settingsSaga,
  timezonesSaga,
];

/** A new part of the state is named among those that this page never reads, or gets its reducer. */
type EmbedState = Omit<
  CalendarState,
  | "abookSuggest"
  | "aside"
  | "ferrow"
  | "form"
  | "invite"
  | "migrations"
  | "modalNavigation"
  | "schedule"
  | "timeline"
>;

/**
 * Some reducers are passed as they are, others come from a factory that has to be called, such as
 * eventsReducer(). Without the call the factory itself would stand in the place of the reducer.
 */
const create = () =>
  createCalendarStore<EmbedState>({
    reducer: combineReducers({
      appStatus: appStatusReducer,
      avatars: avatarsReducer,
      datetime: datetimeReducer,
      eventDnDPreview: eventDnDPreviewReducer,
      eventDraft: eventDraftReducer,
      events: eventsReducer(),
      event: eventReducer,
      grid: gridReducer(),
      holidays: holidaysReducer,
      layers: layersReducer(),
      layer: layerReducer,
      memberCard: memberCardReducer,
      notifications: notificationsReducer,
      // The chips of rooms look their cities up here.
      offices: officesReducer,
      settings: settingsReducer(),
      timezones: timezonesReducer(),
      // The state type still has this part, so it needs a reducer. The default answers the first
      // call, when the state is undefined; after that the same object comes back for every action,
      // and nobody who reads it sees a change.
      todo: (state = initialTodoState) => state,
      router: routerReducer,
    }),
    sagas,
    onlyNetwork: true,
  });

/**
 * Empty until the first call, which lets the entry start the dates before the store is made.
 */
let store: ReturnType<typeof create> | undefined;

/** The one store of the embeddable page: it keeps nothing and shows no to-dos. */
export function createEmbedStore(): ReturnType<typeof create> {
  // Later calls return the first store. Should create throw, nothing is assigned and the next call
  // tries again.
  store ??= create();
  return store;
}
