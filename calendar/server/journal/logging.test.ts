/*
 * Sends changes of events through a store that runs loggingSaga, and compares the entries that
 * reach the journal, in their order.
 */
import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { eventActions } from "../../core/events/actions.ts";
import { EventRecord } from "../../core/events/EventRecord.ts";
import { loggingActions } from "../../core/journal/actions.ts";
import { loggingSaga } from "./loggingSaga.ts";

/**
 * Months count from zero: 5 is June.
 */
const day = Date.UTC(2026, 5, 12);
const oldEvent = new EventRecord({ id: 4, instanceStartTs: day });
/**
 * The journal holds 09:00 UTC for this start, which is the day plus 9 × 3,600,000 ms.
 */
const newEvents = [{ id: 5, instanceStartTs: "2026-06-12T10:00:00" }];

it("writes every change of events into the journal", async () => {
  const { dispatch, getSent } = await openStore("/week", [loggingSaga]);
  vi.spyOn(Date, "now").mockReturnValue(SAMPLE_NOW);
  const { createEventSuccess, updateEventSuccess } = eventActions;
  // Six actions make five entries, as a creation without events writes none. An update takes the
  // id and start of the new event, 5, and falls back on the old one, 4, when there is none.
  // Applied to the future as well, it bears no start.
  for (const action of [
    createEventSuccess([{ id: 3 }]),
    // Its day isn't shown.
    createEventSuccess([]),
    updateEventSuccess({ oldEvent, newEvents }),
    updateEventSuccess({ oldEvent, newEvents, applyToFuture: true }),
    updateEventSuccess({ oldEvent, newEvents: [] }),
    loggingActions.deleteEvent({ eventId: 6, instanceStartTs: null }),
  ]) {
    dispatch(action);
  }
  const common = { params: {}, clientVer: "2.44.2", isTouch: false, platform: "browser", eexp: "" };
  // The entries are compared as a whole list, so an extra or misplaced one fails too.
  await vi.waitFor(() =>
    expect(getSent("journal")).toEqual([
      { ...common, actionName: "create-event", eventId: 3, instanceStartTs: expect.any(Number) },
      { ...common, actionName: "update-event", eventId: 5, instanceStartTs: day + 9 * 3_600_000 },
      { ...common, actionName: "update-event", eventId: 5, instanceStartTs: null },
      { ...common, actionName: "update-event", eventId: 4, instanceStartTs: day },
      { ...common, actionName: "delete-event", eventId: 6, instanceStartTs: null },
    ]),
  );
});
