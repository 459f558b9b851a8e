import type { AccountModels } from "./accountModels.ts";
import type { EventModels } from "./eventModels.ts";
import type { LayerModels } from "./layerModels.ts";
import type { PlanningModels } from "./planningModels.ts";
import type { TodoModels } from "./todoModels.ts";

/** Everything that the calendar server answers, by the names of its models. */
export interface Models
  extends AccountModels,
    EventModels,
    LayerModels,
    PlanningModels,
    TodoModels {}

export type ModelName = keyof Models;
export type ModelParams<Name extends ModelName> = Models[Name]["params"];
export type ModelData<Name extends ModelName> = Models[Name]["data"];
