import { action, none } from "../store/actions.ts";

export const datetimeActions = {
  /** The starts of the day and of the minute. */
  update: action("Datetime/UPDATE", (now: { dateTs: number; timeTs: number }) => now),
  forceDatetimeUpdate: action("Datetime/FORCE_UPDATE", none),
};
