/*
 * Decides which list of rooms the panel gets, which notice explains a missing recommendation and
 * which button leads to the other list. Three cases are tried in order, and the first that fits
 * returns: no right to edit, the wish for all rooms, then the recommendations.
 */
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import type { OfficeRoomList } from "../../core/rooms/schedules.ts";
import type { FerrowState } from "../../core/rooms/state.ts";
import { findLengthFault } from "../fields/dates/eventDates.ts";

export interface ShownRooms {
  lists: readonly OfficeRoomList[];
  /** Why no room is recommended; a key of the keyset `errors`. */
  notice: "tooShortEvent" | "tooLongEvent" | "resourcesNotFound" | null;
  /** The way to the other list. */
  button: "showAllResources" | "showOnlyRecommendations" | null;
}

export type PanelEvent = Pick<EventFormValues, "start" | "end" | "isAllDay" | "resources">;

/** Which rooms stand in the panel: whoever can't choose among them sees the chosen ones. */
export function getShownRooms(
  ferrow: Pick<
    FerrowState,
    | "isLoading"
    | "showAllResources"
    | "showOnlyMembers"
    | "allResources"
    | "recommendedResources"
    | "onlySelectedResources"
    | "hasNoRecommendation"
  >,
  event: PanelEvent,
  canEdit: boolean,
): ShownRooms {
  const { isLoading, showOnlyMembers, recommendedResources } = ferrow;
  // Empties the lists in all three results, but leaves a notice standing.
  const select = (lists: readonly OfficeRoomList[]) => (showOnlyMembers ? [] : lists);
  if (!canEdit) {
    return { lists: select(ferrow.onlySelectedResources), notice: null, button: null };
  }
  if (ferrow.showAllResources) {
    return {
      lists: select(ferrow.allResources),
      notice: null,
      button: "showOnlyRecommendations",
    };
  }
  // While loading, or without a row for a room, neither notice nor button appears. An event of 25
  // hours then gets "tooLongEvent"; one of an hour has no length fault and falls back to
  // "resourcesNotFound".
  const isAsked = !isLoading && event.resources.length > 0;
  return {
    lists: select(recommendedResources),
    notice:
      isAsked && ferrow.hasNoRecommendation
        ? (findLengthFault(event) ?? "resourcesNotFound")
        : null,
    button: isAsked && !showOnlyMembers ? "showAllResources" : null,
  };
}
