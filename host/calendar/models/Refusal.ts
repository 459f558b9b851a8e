/*
 * Lets a handler refuse by throwing: `error` keeps the whole refusal with its details, the message
 * only its name.
 */
import type { ServerError } from "../../../calendar/core/notifications/serverErrors.tsx";
import type { BusyOverlap } from "../../../calendar/server/models/eventModels.ts";

/** Thrown by a handler that refuses. */
export class Refusal extends Error {
  constructor(readonly error: ServerError | BusyOverlap | "ckey") {
    super(typeof error === "string" ? error : error.name);
  }
}
