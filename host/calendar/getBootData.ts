import type { CalendarValues } from "./fillCalendar.ts";
import type { KeptLayer } from "./sample/layers.ts";
import type { SampleCalendar } from "./sample/SampleCalendar.ts";
import { sampleDynamicConfig } from "./sampleConfig.ts";

export type BootValues = Required<Pick<CalendarValues, "dynamicConfig" | "preloadedState">>;

/** What the server puts into its pages, and what the static page asks for. */
export function getBootData(
  { settings, layers, status }: SampleCalendar,
  host: string,
  now: number,
  /** Of the embeddable page, which has a list of its own. */
  sharedLayers?: URLSearchParams,
): BootValues {
  const origin = `${host.startsWith("localhost") ? "http" : "https"}://${host}`;
  return {
    dynamicConfig: { ...sampleDynamicConfig(origin, now, settings), ...status },
    preloadedState: {
      "get-user-settings": settings,
      ...(sharedLayers
        ? { "get-layers": getSharedLayers(layers, sharedLayers) }
        : { "get-user-layers": { layers, lastUpdateTs: now } }),
    },
  };
}

/** A link names them, or has the secret of one. Their owner may have switched them off for himself. */
function getSharedLayers(layers: readonly KeptLayer[], query: URLSearchParams): KeptLayer[] {
  const token = query.get("private_token");
  const ids = query.get("layer_ids")?.split(",");
  return layers
    .filter((layer) =>
      token ? layer.token === token : (ids?.includes(String(layer.id)) ?? layer.isOwner),
    )
    .map((layer) => ({ ...layer, isToggledOn: true }));
}
