import { delay } from "es-toolkit";
import { CommonPersistor } from "./CommonPersistor.ts";
import { EventsPersistor } from "./EventsPersistor.ts";

/** Resolves when all that waited to be written is safe: the host may close the page then. */
export async function flush(): Promise<void> {
  await Promise.all([CommonPersistor.flush(), EventsPersistor.flush()]);
}

/** For the moment before the page may go: half-written events mustn't wait for their turn. */
export function flushFormData(): void {
  CommonPersistor.flush();
}

/** For whoever leads the user away: nobody waits longer for a slow storage. */
const PATIENCE = 1000;
export const flushBeforeLeaving = (): Promise<void> => Promise.race([flush(), delay(PATIENCE)]);
