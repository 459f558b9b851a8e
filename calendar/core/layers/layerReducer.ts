/*
 * Holds the one layer that is open for editing, with the progress of its loading and deletion. A
 * request empties the page, the answer brings a record or an error, and a saved edit is merged
 * into the record. Handlers return only the fields that change.
 */
import type { ActionOf } from "../store/actions.ts";
import { createMergeReducer } from "../store/createReducer.ts";
import { layersActions } from "./actions.ts";
import { LayerRecord } from "./LayerRecord.ts";
import type { LayerPageState } from "./state.ts";

const initial: LayerPageState = { request: false, error: false, deleting: false, data: null };

/** The layer that is being edited. */
export const layerReducer = createMergeReducer<LayerPageState, ActionOf<typeof layersActions>>(
  initial,
  {
    // Starting from the initial values drops the former layer and its error, so neither stays in
    // view while the next one loads.
    [layersActions.getLayer.type]: () => ({ ...initial, request: true }),
    [layersActions.getLayerSuccess.type]: (_, { layer }) => ({
      request: false,
      data: new LayerRecord(layer),
    }),
    [layersActions.getLayerFailure.type]: (_, { error }) => ({ request: false, error }),
    /** The answer for a layer that was open before must not reach this one. */
    [layersActions.updateLayerSuccess.type]: ({ data }, { id, values }) =>
      data && String(data.id) === String(id) ? { data: data.merge(values) } : undefined,
    [layersActions.deleteLayer.type]: () => ({ deleting: true }),
    [layersActions.deleteLayerSuccess.type]: () => ({ deleting: false }),
    [layersActions.deleteLayerFailure.type]: () => ({ deleting: false }),
    [layersActions.resetLayer.type]: () => initial,
  },
);
