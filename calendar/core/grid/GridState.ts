import { Record as ImmutableRecord } from "immutable";
import type { UserOrRoom } from "../people/UserOrRoom.ts";

export const CALENDAR_VIEWS = ["day", "week", "month", "schedule"] as const;
export type GridView = (typeof CALENDAR_VIEWS)[number];

export interface GridFields {
  currentView: GridView | null;
  /** The address names the view, so a new default view changes nothing. */
  isViewInPath: boolean;
  /** The start of the shown day. */
  showDate: number | null;
  eventsLoading: boolean;
  todosLoading: boolean;
  /** Whose grid is shown, unless it is the user's own. */
  userInfo: UserOrRoom | null;
}

export class GridState extends ImmutableRecord<GridFields>({
  currentView: null,
  isViewInPath: false,
  showDate: null,
  eventsLoading: false,
  todosLoading: false,
  userInfo: null,
}) {}
