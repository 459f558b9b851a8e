import type { ServerError } from "../../../calendar/core/notifications/serverErrors.tsx";
import type { ModelData, ModelName, ModelParams } from "../../../calendar/server/models/models.ts";
import type { SampleCalendar } from "../SampleCalendar.ts";

/** What a handler works with beside its parameters. */
export interface ModelContext {
  calendar: SampleCalendar;
  headers: Readonly<Record<string, string | undefined>>;
}

/** Answers some of the models; one file a domain. */
export type Handlers<Names extends ModelName = ModelName> = {
  [Name in Names]: (params: ModelParams<Name>, context: ModelContext) => ModelData<Name>;
};

/** Thrown by a handler that refuses. */
export class Refusal extends Error {
  constructor(readonly error: ServerError | "ckey") {
    super(typeof error === "string" ? error : error.name);
  }
}

const handlers: Partial<Handlers> = {};

export const isModelName = (name: string): name is ModelName => name in handlers;

export function runModel(
  name: ModelName,
  params: unknown,
  context: ModelContext,
): { data: unknown } | { error: ServerError | "ckey" } {
  // What arrives is JSON: the client's types have already said that it fits.
  const handle = handlers[name] as
    | ((params: unknown, context: ModelContext) => unknown)
    | undefined;
  try {
    return { data: handle?.(params, context) ?? {} };
  } catch (refusal) {
    if (refusal instanceof Refusal) {
      return { error: refusal.error };
    }
    throw refusal;
  }
}
