import { combineReducers } from "redux";
import { datetimeReducer } from "../../core/clock/reducer.ts";
import { holidaysReducer } from "../../core/holidays/reducer.ts";
import { notificationsReducer } from "../../core/notifications/notifications.ts";
import { remindersReducer } from "../../core/reminders/reducer.ts";
import { settingsReducer } from "../../core/settings/reducer.ts";
import { appStatusReducer } from "../../core/status/reducer.ts";
import { todoReducer } from "../../core/todo/reducer.ts";
import { holidaysSaga } from "../../server/account/holidaysSaga.ts";
import { settingsSaga } from "../../server/account/settingsSaga.ts";
import { appStatusSaga } from "../../server/app/appStatusSaga.ts";
import { datetimeSaga } from "../../server/app/datetimeSaga.ts";
import { createCalendarStore } from "../../server/store/createCalendarStore.ts";
import { todoSaga } from "../../server/todo/todoSaga.ts";
import { remindersSaga } from "./remindersSaga.ts";

const sagas = [appStatusSaga, datetimeSaga, holidaysSaga, remindersSaga, settingsSaga, todoSaga];

const create = () =>
  createCalendarStore({
    reducer: combineReducers({
      appStatus: appStatusReducer,
      datetime: datetimeReducer,
      holidays: holidaysReducer,
      notifications: notificationsReducer,
      reminders: remindersReducer,
      settings: settingsReducer(),
      todo: todoReducer,
    }),
    sagas,
    onlyNetwork: true,
  });

let store: ReturnType<typeof create> | undefined;

/** The one store of the to-do page: a part of the calendar's, and the reminders. */
export function createTodoStore(): ReturnType<typeof create> {
  store ??= create();
  return store;
}
