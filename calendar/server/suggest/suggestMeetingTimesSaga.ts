import { sagaGroup } from "../saga/sagaGroup.ts";

export const suggestMeetingTimesSaga = sagaGroup("suggestMeetingTimes", () => ({}));
