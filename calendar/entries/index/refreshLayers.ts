import isEqual from "react-fast-compare";
import type { Store } from "redux";
import { gridActions } from "../../core/grid/actions.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { getToggledLayerIds } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { BootData } from "./BootDataStore.ts";

type LayersReply = Parameters<typeof layersActions.getLayersSuccess>[0];

/**
 * The stored calendars start the page, but another device may have changed them since. What the user
 * has changed meanwhile the answer may lack: then the server is asked once more.
 */
export async function refreshLayers(
  { getState, dispatch }: Pick<Store<Pick<CalendarState, "layers">>, "getState" | "dispatch">,
  latest: Promise<BootData | undefined>,
): Promise<void> {
  const { layers } = getState();
  const { preloadedState } = (await latest) ?? {};
  const reply: LayersReply = Object(preloadedState?.["get-user-layers"]);
  if (!(Number(reply.lastUpdateTs) > layers.lastUpdateTs)) {
    return;
  }
  if (getState().layers !== layers) {
    dispatch(layersActions.getLayers());
    return;
  }
  const shown = getToggledLayerIds(getState());
  dispatch(layersActions.getLayersSuccess(reply));
  if (!isEqual(shown, getToggledLayerIds(getState()))) {
    dispatch(gridActions.loadEventsInBackground());
  }
}
