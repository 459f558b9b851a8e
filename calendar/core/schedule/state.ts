import type { UserOrRoom } from "../people/UserOrRoom.ts";

export interface ScheduleState {
  /** The loaded days; the end is the first moment after them. */
  readonly range: {
    readonly start: number;
    readonly end: number;
    readonly isLoading: boolean;
    /** The days that were asked for last didn't come. */
    readonly hasFailed: boolean;
    readonly isBottomLoading: boolean;
    readonly isTopLoading: boolean;
    /** How many days one extension adds. */
    readonly step: number;
  };
  /** The day at the top of the list. */
  readonly showDate: number;
  /** Whose schedule is shown, unless it is the user's own. */
  readonly userInfo: UserOrRoom | null;
  /** Nothing has been asked for since the schedule was opened. */
  readonly initialLoading: boolean;
}
