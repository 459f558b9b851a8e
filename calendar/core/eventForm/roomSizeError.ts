/*
 * Judges whether each row's room fits the people expected there. The outer call counts the office
 * group's people and chosen rooms once; the function it returns then answers for one row at a
 * time.
 */
import type { EventMember, ResourceSlot, Room } from "../events/EventData.ts";
import { own } from "../own.ts";
import type { ResourceValidationConfig } from "../runtime/AppConfigValues.ts";

interface Rules {
  resourceValidationConfig?: ResourceValidationConfig | undefined;
  /** Offices whose people may meet in a room of any of them. */
  moscowOffices?: readonly number[] | undefined;
}

/** Tells of a row whether its room suits the people who come. */
export function makeGetRoomError(
  people: readonly EventMember[],
  slots: readonly ResourceSlot[],
  { resourceValidationConfig = {}, moscowOffices = [] }: Rules,
): (slot: ResourceSlot) => Room["error"] {
  const isInGroup = ({ officeId }: Pick<EventMember, "officeId">) =>
    moscowOffices.some((id) => id === officeId);
  const inGroup = people.filter(isInGroup).length;
  const areSeveral = slots.filter((slot) => slot.resource && isInGroup(slot)).length > 1;

  return (slot) => {
    const { officeId, resource } = slot;
    const config = own(resourceValidationConfig, String(officeId));
    const seats = resource?.seats;
    // Unknown or 0 seats, or an office without a config, leave the room unjudged.
    if (!seats || !config) {
      return null;
    }
    const isGrouped = isInGroup(slot);
    const inOffice = people.filter((person) => person.officeId === officeId).length;
    const expected = isGrouped ? inGroup : inOffice;
    if (expected === 0) {
      return "empty";
    }
    // With two group rooms chosen, neither is called small or large; "empty" has already been
    // told.
    if (isGrouped && areSeveral) {
      return null;
    }
    if (!config.ignoreTooSmall && seats < inOffice) {
      return "small";
    }
    // With a `criticalDiff` of 5 and 5 people expected, 10 seats are "large" and 9 are not.
    return seats - expected >= config.criticalDiff ? "large" : null;
  };
}
