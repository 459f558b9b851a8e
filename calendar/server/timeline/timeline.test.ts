/*
 * Follows the timeline's two requests as a chain: the busy intervals of a person give event ids,
 * and these ids give the events themselves.
 */
import { expect, it } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { nora } from "../../../host/calendar/sample/people.ts";
import { timelineActions } from "../../core/timeline/actions.ts";
import { timelineSaga } from "./timelineSaga.ts";

it("tells who is busy when, and with what", async () => {
  const { dispatch } = await openStore("/event", [timelineSaga]);
  const request = { emails: [nora.email], date: "2026-06-10", shape: "ids-only" as const };
  const [busy] = await new Promise<{ intervals: { eventIds: number[] }[] }[]>((resolve) =>
    dispatch(timelineActions.getAvailabilityIntervals(request, resolve)),
  );
  // If no interval came, the ids would be empty and the expectation below would fail, as it wants
  // one event with the first id.
  const eventIds = busy?.intervals[0]?.eventIds ?? [];
  const events = await new Promise((resolve) =>
    dispatch(timelineActions.getEventsInfo({ eventIds, forResource: false }, resolve)),
  );
  expect(events).toEqual([expect.objectContaining({ id: eventIds[0] })]);
});
