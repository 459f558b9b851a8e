import { draftInRange, draftOnDay } from "../../core/events/draftPlace.ts";
import type { EventType } from "../../core/events/EventData.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import type { SingleEventState } from "../../core/events/state.ts";
import { getGridPerson, isOwnGrid } from "../../core/grid/selectors.ts";
import { filterByToggledLayers, makeGetEventColor } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { DayBucket } from "../../core/time/TimeIndex.ts";

const getEventColor = makeGetEventColor();

/** Whose events a grid shows, and in which colours. */
export const getAudience = (state: CalendarState) => ({
  layers: state.layers,
  isOwn: isOwnGrid(state),
});
type Audience = ReturnType<typeof getAudience>;

/** Nobody's login stands for the user's own. */
export const getGridOwner = (state: CalendarState) => getGridPerson(state)?.login;

/** Each event once, though it lies on several days; of one's own only those of shown layers. */
export function listShownEvents(
  days: Iterable<DayBucket<EventRecord>>,
  { layers, isOwn }: Audience,
): readonly EventRecord[] {
  const events = new Map<string, EventRecord>();
  for (const day of days) {
    for (const [uuid, event] of day) {
      events.set(uuid, event);
    }
  }
  const all = [...events.values()];
  return isOwn ? filterByToggledLayers(layers.byId, all) : all;
}

export const makeGetColor =
  ({ layers }: Audience) =>
  (event: EventRecord) =>
    getEventColor({ layers }, { event });

interface Unsaved {
  preview: SingleEventState;
  draft: SingleEventState;
}

/** An event that was only opened is a draft, too, and lies in the grid already. */
const getNewDraft = ({ eventDraft }: CalendarState) =>
  eventDraft?.id === "draft" ? eventDraft : null;

/** What is dragged or being created on a day. */
export function getUnsavedOnDay(state: CalendarState, type: EventType, day: number): Unsaved {
  const find = draftOnDay(type, "day");
  return { preview: find(state.eventDnDPreview, day), draft: find(getNewDraft(state), day) };
}

/** The same for the days from `start` to `end`, of any type when none is given. */
export function getUnsavedInRange(
  state: CalendarState,
  type: EventType | undefined,
  { start, end }: { start: number; end: number },
): Unsaved {
  const find = draftInRange(type, "day");
  return {
    preview: find(state.eventDnDPreview, start, end),
    draft: find(getNewDraft(state), start, end),
  };
}

export const addUnsaved = (events: readonly EventRecord[], { preview, draft }: Unsaved) =>
  [...events, preview, draft].filter((event) => event !== null);
