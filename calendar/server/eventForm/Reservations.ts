import type { Reservation } from "../../core/eventForm/actions.ts";
import type { EventFormApi } from "./EventFormApi.ts";

/**
 * Rooms are held for a form while it is open. The server keeps what reaches it last, so a form's
 * requests go one after the other, and of those that wait only the newest goes at all.
 */
export class Reservations {
  /** What a form wants while a request of it is on its way; nothing once it is closed. */
  private readonly wanted = new Map<number, Reservation | null>();

  constructor(private readonly api: EventFormApi) {}

  async reserve(reservation: Reservation): Promise<void> {
    const { reservationId: id } = reservation;
    const isBusy = this.wanted.has(id);
    this.wanted.set(id, reservation);
    if (!isBusy) {
      await this.send(id);
    }
  }

  /** At once, since the page may go; and once more behind a request that takes the rooms again. */
  async cancel(id: number): Promise<void> {
    if (this.wanted.has(id)) {
      this.wanted.set(id, null);
    }
    await this.api.cancelResourcesReservation(id);
  }

  private async send(id: number): Promise<void> {
    let sent: Reservation | null | undefined;
    let failure: unknown;
    do {
      failure = undefined;
      sent = this.wanted.get(id);
      const request = sent
        ? this.api.reserveResources(sent)
        : this.api.cancelResourcesReservation(id);
      await request.catch((error: unknown) => {
        failure = error;
      });
    } while (this.wanted.get(id) !== sent);
    this.wanted.delete(id);
    if (failure) {
      throw failure;
    }
  }
}
