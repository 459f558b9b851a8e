/*
 * Reads the user's layers for lists, grids and forms. The lists derive from one sorted array,
 * which is computed again only when the map of layers changes, so their order is the same
 * everywhere. Lookups of a single layer and of the default go to the map directly.
 */
import { createSelector } from "reselect";
import { DEFAULT_EVENT_DURATION } from "../eventForm/eventDates.ts";
import type { LayerId } from "../events/EventData.ts";
import type { EventRecord } from "../events/EventRecord.ts";
import { LAYER_COLORS } from "../runtime/constants.ts";
import { Environment } from "../runtime/environment.ts";
import type { CalendarState } from "../store/state.ts";
import { compareLayers } from "./compareLayers.ts";
import type { LayerFields } from "./LayerRecord.ts";
import type { LayersState } from "./state.ts";

type State = Pick<CalendarState, "layers">;

/** The colour of what waits for the user's answer. */
export const EVENT_DEFAULT_COLOR = "#9198AF";

export const getLayersById = ({ layers }: State) => layers.byId;

/**
 * The id becomes text, as the keys are, so 3 and "3" find the same layer.
 */
export const getLayer = ({ layers }: State, id: LayerId | null | undefined) =>
  layers.byId.get(String(id));

/** All layers, in the order of the lists. */
const getLayersInOrder = createSelector(getLayersById, (byId) =>
  [...byId.values()].sort(compareLayers),
);

/**
 * `flatMap` filters and picks the id in one step, which also rids the result's type of null.
 */
export const getToggledLayerIds = createSelector(getLayersInOrder, (layers) =>
  layers.flatMap(({ id, isToggledOn }) => (isToggledOn && id !== null ? [id] : [])),
);

/**
 * Undefined when no layer is the default, as after the user gave it up.
 */
export const getDefaultLayer = ({ layers }: State) =>
  layers.byId.find(({ isDefault }) => isDefault);

/** Minutes. Companies let each user choose. */
export const getDefaultEventDuration = (state: State): number =>
  (Environment.isCorp && getDefaultLayer(state)?.defaultEventsDurationMinutes) ||
  DEFAULT_EVENT_DURATION;

/** Those to which the user may add events. */
export const getAddableLayers = createSelector(getLayersInOrder, (layers) =>
  layers.filter(({ canAddEvent }) => canAddEvent),
);

/**
 * Each call makes a selector with a cache of its own; keep the result, because making it anew each
 * time computes the list anew.
 */
export const makeGetOtherAddableLayers = (id: LayerId) =>
  createSelector(getAddableLayers, (layers) =>
    layers.filter((layer) => String(layer.id) !== String(id)),
  );

/**
 * `flat` lets one type and a list of types take the same path: "feed" becomes ["feed"], and
 * ["user", "feed"] stays as it is.
 */
export const makeGetLayersByType = (types: LayerFields["type"] | readonly LayerFields["type"][]) =>
  createSelector(getLayersInOrder, (layers) =>
    layers.filter(({ type }) => [types].flat().includes(type)),
  );

/**
 * Mapping keeps the keys, so the entries are pairs of an id and its colour.
 */
export const getLayerColors = createSelector(getLayersById, (byId) =>
  Object.fromEntries(byId.map(({ color }) => color)),
);

/**
 * The missing decision comes before the layer's colour. An unknown layer and an empty colour both
 * give the default.
 */
export const makeGetEventColor =
  (defaultColor: string = LAYER_COLORS[0]) =>
  (state: State, { event }: { event: EventRecord }): string =>
    event.isWithoutDecision
      ? EVENT_DEFAULT_COLOR
      : getLayer(state, event.layerId)?.color || defaultColor;

/** What lies in layers that are switched on; all of it where there are no layers. */
export const filterByToggledLayers = <Item extends { readonly layerId: LayerId | null }>(
  layers: LayersState["byId"],
  items: readonly Item[],
): readonly Item[] =>
  layers.size === 0
    ? items
    : items.filter(({ layerId }) => layers.get(String(layerId))?.isToggledOn);
