import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { gridActions } from "../../core/grid/actions.ts";
import { gridSaga } from "../grid/gridSaga.ts";
import { eventsSaga } from "./eventsSaga.ts";

it("loads the neighbouring weeks and waits for the shown one", async () => {
  const { dispatch, getState, getSent, getTypes } = await openStore("/week", [
    eventsSaga,
    gridSaga,
  ]);
  dispatch(gridActions.init());
  await vi.waitFor(() => expect(getTypes()).toContain("Grid/SET_EVENTS_LOADING"));
  console.log(getTypes(), getSent("get-events"), getState().events.byUuid.size);
});
