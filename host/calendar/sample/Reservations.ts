import { MINUTE, overlaps, type Span } from "./time.ts";

/** After which a page that was closed no longer holds its rooms. */
const LENGTH = 10 * MINUTE;

/** Holds rooms while a form is open. */
export interface Reservation extends Span {
  id: number;
  emails: readonly string[];
  /** Of the page that asked. */
  connectionId: string | undefined;
  author: string;
}

/** Rooms that somebody is just choosing. */
export class Reservations {
  private held: (Reservation & { until: number })[] = [];

  constructor(private readonly getTime: () => number) {}

  /** What the same form held before is free again. */
  add(reservation: Reservation, length = LENGTH): void {
    this.remove(reservation.id);
    this.held.push({ ...reservation, until: this.getTime() + length });
  }

  remove(reservationId: number): void {
    this.held = this.held.filter(({ id }) => id !== reservationId);
  }

  /** Those of others: a page knows its own. */
  find(email: string, span: Span, connectionId: string | undefined): Reservation[] {
    return this.held.filter(
      (each) =>
        each.connectionId !== connectionId &&
        each.emails.includes(email) &&
        each.until > this.getTime() &&
        overlaps(each, span),
    );
  }
}
