import type { Action } from "redux";
import type { ResourceSlot, Room } from "../../core/events/EventData.ts";
import { change, push } from "../../core/forms/actions.ts";

/**
 * Puts a room into the first empty row of its office, or else into the office's first row, or into a
 * row of its own. A room that is there already stays where it is: then there is nothing to dispatch.
 */
export function putRoom(
  form: string,
  rows: readonly ResourceSlot[],
  slot: { officeId: number | null; resource: Room },
): Action<string> | undefined {
  if (rows.some(({ resource }) => resource?.email === slot.resource.email)) {
    return undefined;
  }
  const isOfOffice = ({ officeId }: ResourceSlot) => officeId === slot.officeId;
  const empty = rows.findIndex((row) => isOfOffice(row) && !row.resource);
  const index = empty < 0 ? rows.findIndex(isOfOffice) : empty;
  return index < 0 ? push(form, "resources", slot) : change(form, `resources[${index}]`, slot);
}
