import { eventFormSaga } from "../eventForm/eventFormSaga.ts";
import { inviteSaga } from "../invite/inviteSaga.ts";
import { ferrowSaga } from "../rooms/ferrowSaga.ts";
import { abookSuggestSaga } from "../suggest/abookSuggestSaga.ts";
import { locationSuggestSaga } from "../suggest/locationSuggestSaga.ts";
import { resourcesSuggestSaga } from "../suggest/resourcesSuggestSaga.ts";
import { suggestMeetingTimesSaga } from "../suggest/suggestMeetingTimesSaga.ts";
import { timelineSaga } from "../timeline/timelineSaga.ts";

/** What only forms and the timelines of people and rooms ask for, in the order of their start. */
export const formSagaGroups = [
  abookSuggestSaga,
  eventFormSaga,
  inviteSaga,
  locationSuggestSaga,
  resourcesSuggestSaga,
  suggestMeetingTimesSaga,
  timelineSaga,
  ferrowSaga,
];
