/*
 * Keeps the user's layers by id, starting from what the page was preloaded with. A loaded list
 * replaces the whole map, while answers about one layer add, merge or delete a single record. A
 * layer that claims the default takes it from its holder, and deleting the default passes it on.
 * Stored layers win only if they are no older than the held ones.
 */
import { Map as ImmutableMap } from "immutable";
import type { LayerId } from "../events/EventData.ts";
import { rehydrated } from "../persistence/rehydrated.ts";
import { page } from "../runtime/page.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { type LayerData, layersActions } from "./actions.ts";
import { compareLayers } from "./compareLayers.ts";
import { LayerRecord } from "./LayerRecord.ts";
import type { LayersState } from "./state.ts";

type Actions = ActionOf<typeof layersActions> | ReturnType<typeof rehydrated>;
type LayersById = LayersState["byId"];

/**
 * Keys are texts, so 3 and "3" mean the same layer, and of two layers with one id the later stays.
 * A list without a time counts as loaded now.
 */
const makeState = (
  layers: readonly LayerData[],
  lastUpdateTs: number | undefined = Date.now(),
): LayersState => ({
  byId: ImmutableMap(layers.map((layer) => [String(layer.id), new LayerRecord(layer)])),
  lastUpdateTs,
});

/** The embeddable page gets a bare list. */
function getFirstState(): LayersState {
  // `Object` turns a missing entry into an empty object, so that taking it apart doesn't throw.
  const { layers, lastUpdateTs } = Object(page.preloadedState?.["get-user-layers"]);
  return makeState(layers ?? page.preloadedState?.["get-layers"] ?? [], lastUpdateTs);
}

/** There is one default layer at most: when another becomes it, the present one gives it up. */
const clearDefault = (byId: LayersById, { isDefault }: LayerData): LayersById =>
  isDefault ? byId.map((layer) => (layer.isDefault ? layer.set("isDefault", false) : layer)) : byId;

/** New events need a layer of the user's own. */
function passDefaultOn(byId: LayersById): LayersById {
  // Once the default is gone, the name decides among these. Without an heir there is no default at
  // all.
  const heir = byId
    .filter(({ isOwner, type }) => isOwner && type === "user")
    .sort(compareLayers)
    .first();
  return heir ? byId.set(String(heir.id), heir.set("isDefault", true)) : byId;
}

/**
 * A layer whose id is already held is replaced as a whole, not merged as in `update`.
 */
const add = (state: LayersState, layer: LayerData): LayersState => ({
  ...state,
  byId: clearDefault(state.byId, layer).set(String(layer.id), new LayerRecord(layer)),
});

function update(state: LayersState, id: LayerId, values: LayerData): LayersState {
  // An unknown id must return before `clearDefault` runs, or the present default would be lost to
  // a layer that isn't held.
  const layer = state.byId.get(String(id));
  return layer
    ? { ...state, byId: clearDefault(state.byId, values).set(String(id), layer.merge(values)) }
    : state;
}

/** Made with the store: by then the page has its layers. */
export const layersReducer = () =>
  createReducer<LayersState, Actions>(getFirstState(), {
    [rehydrated.type]: (state, { payload: { layers } }) => {
      if (!layers) {
        return state;
      }
      const { byId, lastUpdateTs } = layers;
      // A missing time counts as older, and equal times favour the stored layers.
      return !lastUpdateTs || lastUpdateTs < state.lastUpdateTs
        ? { ...state, initial: true }
        : { ...state, byId, lastUpdateTs };
    },
    [layersActions.getLayersSuccess.type]: (_, { layers, lastUpdateTs }) =>
      makeState(layers, lastUpdateTs),
    [layersActions.toggleLayerSuccess.type]: (state, { id, checked }) =>
      update(state, id, { isToggledOn: checked }),
    [layersActions.updateLayerSuccess.type]: (state, { id, values }) => update(state, id, values),
    [layersActions.deleteLayerSuccess.type]: (state, { id }) => {
      const byId = state.byId.delete(String(id));
      // Read from the old map, since the new one no longer has the layer.
      const isDefault = state.byId.get(String(id))?.isDefault;
      return { ...state, byId: isDefault ? passDefaultOn(byId) : byId };
    },
    [layersActions.createLayerSuccess.type]: (state, { values }) => add(state, values),
    [layersActions.shareLayerSuccess.type]: (state, { layer }) => add(state, layer),
    [layersActions.createFeedSuccess.type]: (state, { layer }) => add(state, layer),
    [layersActions.importLayerSuccess.type]: (state, { layer }) => add(state, layer),
  });
