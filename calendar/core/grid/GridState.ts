import { Record as ImmutableRecord } from "immutable";
import type { UserOrRoom } from "../people/UserOrRoom.ts";

export type GridView = "day" | "week" | "month" | "schedule";

export interface GridFields {
  currentView: GridView | null;
  /** The start of the shown day. */
  showDate: number | null;
  eventsLoading: boolean;
  todosLoading: boolean;
  /** Whose grid is shown, unless it is the user's own. */
  userInfo: UserOrRoom | null;
}

export class GridState extends ImmutableRecord<GridFields>({
  currentView: null,
  showDate: null,
  eventsLoading: false,
  todosLoading: false,
  userInfo: null,
}) {}
