import type { ServerError } from "../../../calendar/core/notifications/serverErrors.tsx";

/** Thrown by a handler that refuses. */
export class Refusal extends Error {
  constructor(readonly error: ServerError | "ckey") {
    super(typeof error === "string" ? error : error.name);
  }
}
