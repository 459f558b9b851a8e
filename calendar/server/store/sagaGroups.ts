import { authSaga } from "../account/authSaga.ts";
import { avatarsSaga } from "../account/avatarsSaga.ts";
import { holidaysSaga } from "../account/holidaysSaga.ts";
import { memberCardSaga } from "../account/memberCardSaga.ts";
import { roomCardSaga } from "../account/roomCardSaga.ts";
import { settingsSaga } from "../account/settingsSaga.ts";
import { timezonesSaga } from "../account/timezonesSaga.ts";
import { appSaga } from "../app/appSaga.ts";
import { appStatusSaga } from "../app/appStatusSaga.ts";
import { datetimeSaga } from "../app/datetimeSaga.ts";
import { asideSaga } from "../aside/asideSaga.ts";
import { eventsSaga } from "../events/eventsSaga.ts";
import { gridSaga } from "../grid/gridSaga.ts";
import { loggingSaga } from "../journal/loggingSaga.ts";
import { layersSaga } from "../layers/layersSaga.ts";
import { officesSaga } from "../offices/officesSaga.ts";
import { pulvexSaga } from "../push/pulvexSaga.ts";
import { scheduleSaga } from "../schedule/scheduleSaga.ts";
import { sidebarsSaga } from "../sidebar/sidebarsSaga.ts";
import { todoSaga } from "../todo/todoSaga.ts";

/** What runs from the start on, in this order. Those of forms come with the screens that have one. */
export const sagaGroups = [
  appSaga,
  appStatusSaga,
  asideSaga,
  authSaga,
  avatarsSaga,
  datetimeSaga,
  eventsSaga,
  gridSaga,
  holidaysSaga,
  layersSaga,
  loggingSaga,
  officesSaga,
  roomCardSaga,
  memberCardSaga,
  scheduleSaga,
  settingsSaga,
  sidebarsSaga,
  timezonesSaga,
  todoSaga,
  pulvexSaga,
];
