import { mergeIntervals } from "../../core/time/intervals.ts";
import type { BookingOffer, BusyInterval, Interval } from "./types.ts";

/**
 * What is left of an offer beside the busy times around it, however short; nothing when it lies
 * within them. The place of the edited event itself is free.
 */
export function trimBookingOffer(
  intervals: readonly (Interval & Pick<BusyInterval, "isReservation">)[],
  offer: BookingOffer,
): BookingOffer | null {
  const busy = mergeIntervals(intervals.filter(({ isReservation }) => !isReservation));
  const around = busy.find(({ start, end }) => start <= offer.start && offer.start < end);
  const next = busy.find(({ start }) => offer.start < start && start < offer.end);
  const start = around?.end ?? offer.start;
  const end = next?.start ?? offer.end;
  // An event without length, such as an all-day event, can still take a room.
  const isRoom = offer.start === offer.end ? start <= end : start < end;
  return isRoom ? { start, end } : null;
}
