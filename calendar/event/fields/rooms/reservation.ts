import isEqual from "react-fast-compare";
import type { Reservation } from "../../../core/eventForm/actions.ts";

export type WantedRooms = Omit<Reservation, "reservationId">;

/** Whether the server must hear of it: once more after the last room has gone, to free it. */
export const needsReservation = (previous: WantedRooms, next: WantedRooms): boolean =>
  (previous.emails.length > 0 || next.emails.length > 0) && !isEqual(previous, next);

/** From 1 on. */
export const makeReservationId = (): number => Math.floor(Math.random() * 2 ** 20) + 1;
