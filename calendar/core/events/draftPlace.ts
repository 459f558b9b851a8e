import { add, type DateUnit, startOf } from "../dates/dates.ts";
import { rangesDisjoint } from "../time/ranges.ts";
import type { EventType } from "./EventData.ts";
import type { SingleEventState } from "./state.ts";

/** Gives the draft or the preview back when it is of the type and lies on the day. */
export const draftOnDay =
  (type: EventType, unit: DateUnit) =>
  (draft: SingleEventState, time: number): SingleEventState =>
    draft?.type === type && startOf(draft.start, unit) <= time && time <= startOf(draft.end, unit)
      ? draft
      : null;

/** The same for a range; of any type when none is given. */
export const draftInRange =
  (type: EventType | undefined, unit: DateUnit) =>
  (draft: SingleEventState, start: number, end: number): SingleEventState => {
    if (!draft || (type && draft.type !== type)) {
      return null;
    }
    const lastUnit = startOf(draft.end, unit);
    const draftEnd = lastUnit === draft.end ? lastUnit : add(lastUnit, 1, unit);
    return rangesDisjoint(start, end, startOf(draft.start, unit), draftEnd) ? null : draft;
  };
