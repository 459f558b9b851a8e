import type { Availability } from "../events/Availability.ts";

/** Somebody of the address book or of the directory. */
export interface Contact {
  email: string;
  name?: string;
  login?: string;
  officeId?: number | null;
  /** Of those whose choice the service wants to hear of. */
  contact_id?: string | number;
  availability?: Availability;
}
