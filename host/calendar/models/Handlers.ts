import type { ModelData, ModelName, ModelParams } from "../../../calendar/server/models/models.ts";
import type { SampleCalendar } from "../sample/SampleCalendar.ts";

/** What a handler works with beside its parameters. */
export interface ModelContext {
  calendar: SampleCalendar;
  headers: Readonly<Record<string, string | undefined>>;
}

/** Answers some of the models; one file a domain. */
export type Handlers<Names extends ModelName = ModelName> = {
  [Name in Names]: (
    params: ModelParams<Name>,
    context: ModelContext,
  ) => ModelData<Name> | Promise<ModelData<Name>>;
};
