import type { EventMember, ResourceSlot } from "../events/EventData.ts";
import { own } from "../own.ts";

type OfficeId = number | null | undefined;
type Slots = readonly ResourceSlot[];

const getTaken = (resources: Slots) => new Set<OfficeId>(resources.map(({ officeId }) => officeId));

/** Where a further room is looked for: near the people who have none yet. */
export function pickOfficeForNewRoom({
  resources,
  offices,
  currentOfficeId,
  attendees,
  organizer,
}: {
  resources: Slots;
  offices: Iterable<{ id: OfficeId }>;
  currentOfficeId: OfficeId;
  attendees: readonly EventMember[];
  organizer: EventMember | null;
}): number | null {
  const taken = getTaken(resources);
  const wanted = [
    currentOfficeId,
    organizer?.officeId,
    ...attendees.map(({ officeId }) => officeId),
    ...[...offices].map(({ id }) => id),
  ];
  return wanted.find((id) => id && !taken.has(id)) ?? currentOfficeId ?? null;
}

/** Whether somebody needs a room, by login. */
export type RoomsNecessity = Readonly<Record<string, { isRoomNeeded: boolean }>>;

/** An empty row for each office whose people need a room and have no row yet. */
export function officeRowsForAttendees(
  attendees: readonly EventMember[],
  necessity: RoomsNecessity,
  resources: Slots,
  /** Addresses of people who bring no room. */
  skipped: ReadonlySet<string> = new Set(),
): ResourceSlot[] {
  const taken = getTaken(resources);
  const rows: ResourceSlot[] = [];
  for (const { email, login = "", officeId } of attendees) {
    const isRoomNeeded = own(necessity, login)?.isRoomNeeded ?? true;
    if (officeId && isRoomNeeded && !skipped.has(email) && !taken.has(officeId)) {
      taken.add(officeId);
      rows.push({ officeId, resource: null });
    }
  }
  return rows;
}
