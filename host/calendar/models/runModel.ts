/*
 * Gathers the handlers of all areas in one table and runs them by name. A name that comes from
 * outside is first checked with isModelName; runModel then returns either the data or the error of
 * a Refusal.
 */
import type { ServerError } from "../../../calendar/core/notifications/serverErrors.tsx";
import type { ModelName } from "../../../calendar/server/models/models.ts";
import { accountHandlers } from "./account.ts";
import { eventChangeHandlers } from "./eventChanges.ts";
import { eventHandlers } from "./events.ts";
import type { Handlers, ModelContext } from "./Handlers.ts";
import { layerHandlers } from "./layers.ts";
import { meetingTimesHandlers } from "./meetingTimes.ts";
import { peopleHandlers } from "./people.ts";
import { Refusal } from "./Refusal.ts";
import { roomHandlers } from "./rooms.ts";
import { todoHandlers } from "./todos.ts";

const handlers: Handlers = {
  ...accountHandlers,
  ...eventHandlers,
  ...eventChangeHandlers,
  ...layerHandlers,
  ...meetingTimesHandlers,
  ...peopleHandlers,
  ...roomHandlers,
  ...todoHandlers,
};

/**
 * Own keys only, so inherited names such as "toString" are not taken for models.
 */
export const isModelName = (name: string): name is ModelName => Object.hasOwn(handlers, name);

export async function runModel(
  name: ModelName,
  params: unknown,
  context: ModelContext,
): Promise<{ data: unknown } | { error: ServerError | "ckey" }> {
  // What arrives is JSON: the client's types have already said that it fits.
  const handle = handlers[name] as (params: unknown, context: ModelContext) => unknown;
  try {
    // An answer that waits tells what was true when it was made.
    return { data: structuredClone(await handle(params, context)) };
  } catch (refusal) {
    // A Refusal is an answer the client is meant to get. Anything else is thrown on and rejects
    // the promise, so a broken handler does not pass for a refusal.
    if (refusal instanceof Refusal) {
      return { error: refusal.error };
    }
    throw refusal;
  }
}
