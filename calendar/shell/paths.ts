import { Environment } from "../core/runtime/environment.ts";

/** Colleagues have pages of their own. */
const person = Environment.isCorp ? "|person" : "";

export const gridPath = `/(day|week|month${person})`;
/** Where the left column stands. */
export const asidePath = `/(day|week|month|schedule|invite${person})`;
/** Of a new event, for frames of others. */
export const createFormPath = "/embed/create-event";
