import type { LayerModels } from "../../../calendar/server/models/layerModels.ts";
import type { KeptLayer } from "../sample/layers.ts";
import type { SampleCalendar } from "../sample/SampleCalendar.ts";
import type { Handlers } from "./Handlers.ts";
import { Refusal } from "./Refusal.ts";

export function findLayer({ layers }: SampleCalendar, id: number | string): KeptLayer {
  const layer = layers.find((each) => String(each.id) === String(id));
  if (!layer) {
    throw new Refusal({ name: "layer-not-found", status: 404 });
  }
  return layer;
}

export const layerHandlers: Handlers<
  Extract<keyof LayerModels, "get-user-layers" | "do-toggle-layer">
> = {
  "get-user-layers": (_, { calendar }) => ({
    layers: calendar.layers,
    lastUpdateTs: calendar.stamp(),
  }),
  "do-toggle-layer": ({ id, on }, { calendar }) => {
    findLayer(calendar, id).isToggledOn = on;
    return {};
  },
};
