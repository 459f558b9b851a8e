/*
 * Runs real actions through the two reducers of layers and reads the list back through its
 * selectors. Cases of the list start from the same five layers, with layer 5 as the default, and
 * cover the order, the passing on of the default and the choice between stored and held layers.
 * The last case follows the edited layer while it is exchanged for another.
 */
import { expect, it } from "vitest";
import { rehydrated } from "../persistence/rehydrated.ts";
import type { ActionOf } from "../store/actions.ts";
import { layersActions } from "./actions.ts";
import { layerReducer } from "./layerReducer.ts";
import { layersReducer } from "./reducer.ts";
import { getAddableLayers, getDefaultLayer } from "./selectors.ts";
import type { LayersState } from "./state.ts";

type Actions = ActionOf<typeof layersActions> | ReturnType<typeof rehydrated>;

/**
 * Fields left out take the record's defaults: layers 3 to 5 are therefore the user's own, and all
 * five accept events.
 */
const held = layersActions.getLayersSuccess({
  lastUpdateTs: 100,
  layers: [
    { id: 1, name: "Zoo", isOwner: false, type: "user" },
    { id: 2, name: "Beta", isOwner: false, type: "user" },
    { id: 3, name: "alpha", type: "user" },
    { id: 4, name: "Alpha feed", type: "feed" },
    { id: 5, name: "Work", type: "user", isDefault: true },
  ],
});
/**
 * The empty type matches no handler, so this yields the first state, which `held` replaces before
 * the actions of a case run.
 */
const run = (...actions: Actions[]): LayersState =>
  [held, ...actions].reduce(layersReducer(), layersReducer()(undefined, { type: "" }));

it("lists the default layer first, then the user's own, each by the codes of their names", () => {
  expect(getAddableLayers({ layers: run() }).map(({ name }) => name)).toEqual([
    "Work",
    "Alpha feed",
    "alpha",
    "Beta",
    "Zoo",
  ]);
});

it.each([
  ["a new one takes over", layersActions.createLayerSuccess({ id: 6, isDefault: true }), 6],
  ["an edited one takes over", layersActions.updateLayerSuccess("3", { isDefault: true }), 3],
  [
    "one that isn't held changes nothing",
    layersActions.updateLayerSuccess(9, { isDefault: true }),
    5,
  ],
  ["another one's change leaves it", layersActions.updateLayerSuccess(3, { isDefault: false }), 5],
  ["it may be given up", layersActions.updateLayerSuccess(5, { isDefault: false }), undefined],
  ["deleted, it passes to a layer that takes events", layersActions.deleteLayerSuccess(5), 3],
])("has one default layer: %s", (_, action, id) => {
  const layers = run(action);
  expect(getDefaultLayer({ layers })?.id).toBe(id);
  expect(layers.byId.count(({ isDefault }) => isDefault)).toBe(id === undefined ? 0 : 1);
});

// With 99 against the held 100, the five layers stay and the state is marked; with 100 the stored
// map wins, though it is empty.
it.each([
  [99, "older", 5, true],
  [100, "as new", 0, undefined],
])("takes stored layers unless they are older: %s", (lastUpdateTs, _, size, initial) => {
  const stored = { ...run(), byId: run().byId.clear(), lastUpdateTs };
  const layers = run(rehydrated({ layers: stored }));
  expect(layers.byId.size).toBe(size);
  expect(layers.initial).toBe(initial);
});

// The first late answer for layer 1 finds no data and the second finds layer 2, so neither token
// gets in.
it("gives the layer that is being edited nothing of the one before", () => {
  const page = [
    layersActions.getLayerSuccess({ id: 1, name: "A" }),
    layersActions.getLayer("2"),
    layersActions.updateLayerSuccess(1, { token: "secret" }),
    layersActions.getLayerSuccess({ id: 2, name: "B" }),
    layersActions.updateLayerSuccess("1", { token: "secret" }),
  ].reduce(layerReducer, layerReducer(undefined, { type: "" }));
  expect(page.data?.name).toBe("B");
  expect(page.data?.token).toBe(null);
});
