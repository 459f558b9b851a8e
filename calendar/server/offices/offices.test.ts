import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { LISBON, offices } from "../../../host/calendar/sample/offices.ts";
import { HOUR } from "../../core/dates/dates.ts";
import { officesActions } from "../../core/offices/actions.ts";
import { officesSaga } from "./officesSaga.ts";

it("knows all offices with the time of each, asked once", async () => {
  const { dispatch, getState, getSent } = await openStore("/week", [officesSaga]);
  dispatch(officesActions.getOffices());
  dispatch(officesActions.getOffices());
  await vi.waitFor(() => expect(getState().offices.size).toBe(offices.length));
  dispatch(officesActions.getOfficesTzOffsets({ ts: "2026-06-10T10:00:00" }));
  await vi.waitFor(() => expect(getState().offices.get(LISBON)?.tzOffset).toBe(-HOUR));
  expect(getSent("get-offices")).toEqual([{ includeOthers: true }]);
});
