import { calendar } from "../../../settings.ts";
import type { ResourceSlot } from "../events/EventData.ts";

type Slots = readonly ResourceSlot[] | undefined;

/** Of the chosen rooms, in the order of their rows. */
export const getResourceEmails = ({ resources = [] }: { resources?: Slots }): string[] =>
  resources.flatMap(({ resource }) => resource?.email ?? []);

/** Rooms are booked in the organizer's name, so he stays while one is chosen. */
export const hasChosenResource = (resources: Slots): boolean =>
  getResourceEmails({ resources }).length > 0;

/** Where a desk is booked for the whole day, not a room. */
export const isDeskOffice = (officeId: number | null): boolean =>
  calendar.deskBookingOffices.some((id) => id === officeId);

/** The offices in which the server is to find a room by itself. */
export const getOfficesToStartBooking = (
  resources: Slots = [],
  isAutofitOn: boolean | undefined,
): number[] =>
  isAutofitOn
    ? resources.flatMap(({ officeId, resource }) => (resource ? [] : (officeId ?? [])))
    : [];
