/*
 * Gives this folder's sagas one `attempt`, bound to the name "eventForm".
 */
import { makeAttempt } from "../saga/attempt.ts";

export const attempt = makeAttempt("eventForm");
