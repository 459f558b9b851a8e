/*
 * Runs the offices saga against a played server and checks that the offices get their time offsets
 * whichever of the two replies is late.
 */
import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { LISBON, offices } from "../../../host/calendar/sample/offices.ts";
import { HOUR } from "../../core/dates/dates.ts";
import { officesActions } from "../../core/offices/actions.ts";
import { officesSaga } from "./officesSaga.ts";

it.each(["get-offices-tz-offsets", "get-offices"] as const)(
  "knows all offices, asked once, with the time of each, though %s comes last",
  async (late) => {
    const { dispatch, getState, getSent, server } = await openStore("/week", [officesSaga]);
    // Holds back one reply, so the two runs cover both orders of arrival.
    server.disturb(late, { wait: 20 });
    dispatch(officesActions.getOffices());
    dispatch(officesActions.getOffices());
    dispatch(officesActions.getOfficesTzOffsets({ ts: "2026-06-10T10:00:00" }));
    await vi.waitFor(() => expect(getState().offices.size).toBe(offices.length));
    await vi.waitFor(() => expect(getState().offices.get(LISBON)?.tzOffset).toBe(-HOUR));
    // `getOffices` was dispatched twice, yet one request may go out.
    expect(getSent("get-offices")).toEqual([{ includeOthers: true }]);
  },
);
