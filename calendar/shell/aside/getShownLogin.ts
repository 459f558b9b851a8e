import { getGridPerson } from "../../core/grid/selectors.ts";
import { getSchedulePerson } from "../../core/schedule/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";

/** Whose grid or schedule the address names; nothing on the user's own. */
export const getShownLogin = (state: CalendarState): string | undefined =>
  (getGridPerson(state) ?? getSchedulePerson(state))?.login;
