import { getPersonName } from "../../core/grid/gridPerson.ts";
import { getGridPerson } from "../../core/grid/selectors.ts";
import { getSchedulePerson } from "../../core/schedule/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";

/** Whose grid or schedule the address names, by login or e-mail; nothing on the user's own. */
export function getShownLogin(state: CalendarState): string | undefined {
  const person = getGridPerson(state) ?? getSchedulePerson(state);
  return person ? getPersonName(person) : undefined;
}
