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
import { eventFormSaga } from "../eventForm/eventFormSaga.ts";
import { eventsSaga } from "../events/eventsSaga.ts";
import { gridSaga } from "../grid/gridSaga.ts";
import { inviteSaga } from "../invite/inviteSaga.ts";
import { loggingSaga } from "../journal/loggingSaga.ts";
import { layersSaga } from "../layers/layersSaga.ts";
import { officesSaga } from "../offices/officesSaga.ts";
import { pulvexSaga } from "../push/pulvexSaga.ts";
import { ferrowSaga } from "../rooms/ferrowSaga.ts";
import { scheduleSaga } from "../schedule/scheduleSaga.ts";
import { sidebarsSaga } from "../sidebar/sidebarsSaga.ts";
import { abookSuggestSaga } from "../suggest/abookSuggestSaga.ts";
import { locationSuggestSaga } from "../suggest/locationSuggestSaga.ts";
import { resourcesSuggestSaga } from "../suggest/resourcesSuggestSaga.ts";
import { suggestMeetingTimesSaga } from "../suggest/suggestMeetingTimesSaga.ts";
import { timelineSaga } from "../timeline/timelineSaga.ts";
import { todoSaga } from "../todo/todoSaga.ts";

/** In the order of their start. */
export const sagaGroups = [
  abookSuggestSaga,
  appSaga,
  appStatusSaga,
  asideSaga,
  authSaga,
  avatarsSaga,
  datetimeSaga,
  eventFormSaga,
  eventsSaga,
  gridSaga,
  holidaysSaga,
  inviteSaga,
  layersSaga,
  locationSuggestSaga,
  loggingSaga,
  officesSaga,
  resourcesSuggestSaga,
  roomCardSaga,
  memberCardSaga,
  scheduleSaga,
  settingsSaga,
  sidebarsSaga,
  suggestMeetingTimesSaga,
  timelineSaga,
  timezonesSaga,
  todoSaga,
  pulvexSaga,
  ferrowSaga,
];
