/*
 * Runs inviteSaga in a real store with a sample server, and compares what was asked of the server
 * with what the page then holds. Each test opens an address, changes the filter, the address or
 * the events, and calls finish() to wait until the loading flag is down. The getters read the
 * state afresh at each call.
 */
import { expect, it, vi } from "vitest";
import { openStore } from "../../../host/calendar/openStore.ts";
import { BERLIN, HAMBURG, LISBON } from "../../../host/calendar/sample/offices.ts";
import { parse } from "../../core/dates/dates.ts";
import { eventActions } from "../../core/events/actions.ts";
import { inviteActions } from "../../core/invite/actions.ts";
import { getInviteIntervals, getInviteOffice } from "../../core/invite/selectors.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { inviteSaga } from "./inviteSaga.ts";

async function open(path: string) {
  const opened = await openStore(path, [inviteSaga]);
  const { getState, getSent } = opened;
  return {
    ...opened,
    // Functions rather than values: a state read at opening would be out of date after the first
    // dispatch.
    getPage: () => getState().invite,
    getAsked: () => getSent("get-resources-schedule"),
    getFloors: () => getInviteOffice(getState())?.floors,
    finish: () => vi.waitFor(() => expect(getState().invite.interface.isLoading).toBe(false)),
  };
}

it("shows the user's office today, floor by floor and group by group", async () => {
  const { getAsked, getFloors, getState, finish } = await open("/invite");
  await finish();
  expect(getAsked()).toEqual([
    { date: "2026-06-10", officeId: BERLIN, filter: [""], bookableOnly: false },
  ]);
  expect(getFloors()?.order).toEqual(["NO_FLOOR", "1", "2", "3"]);
  expect(getFloors()?.byKey[2]?.order).toEqual(["River side", "Yard side"]);
  const kingfisher = getInviteIntervals(getState())["kingfisher@rooms.example.com"];
  expect(kingfisher?.at(-1)?.events).toMatchObject([{ organizer: { name: "Hanna Keller" } }]);
  // The answer's events go to the common store too, not only into the rooms' intervals.
  expect(getState().events.byUuid.size).toBeGreaterThan(0);
});

// The last address names no office, so Lisbon stays chosen. 12 June is therefore loaded twice, for
// Hamburg and then for Lisbon, and its intervals must hold the rooms of both.
it("follows the address, and keeps the rooms of the days that it has shown", async () => {
  const { getAsked, getPage, getFloors, dispatch, finish } = await open(
    `/invite?office=${HAMBURG}&show_date=2026-06-12`,
  );
  await finish();
  expect(getFloors()?.order).toEqual(["1", "2"]);
  dispatch(inviteActions.updateOnSiteFilter({ floors: ["2"] }));
  appHistory.push(`/invite/create?office=${LISBON}&show_date=2026-06-15`);
  await finish();
  // The floor chosen in Hamburg must not filter the rooms of Lisbon.
  expect(getPage().onSiteFilter.floors).toEqual([]);
  appHistory.push("/invite?show_date=2026-06-12");
  await finish();
  expect(getAsked().slice(1)).toMatchObject([
    { officeId: LISBON, date: "2026-06-15" },
    { officeId: LISBON, date: "2026-06-12" },
  ]);
  const rooms = Object.keys(getPage().resources.intervals[parse("2026-06-12")] ?? {});
  expect(rooms).toContain("anchor@rooms.example.com");
  expect(rooms).toContain("azulejo@rooms.example.com");
});

// The two updates add up, and the filter text has an order of its own: projector was chosen first
// but stands last.
it("shows what fits the newest filter, also when an older answer comes later", async () => {
  const { getAsked, getPage, getFloors, dispatch, server, finish } = await open("/invite");
  server.disturb("get-resources-schedule", { wait: 40 });
  dispatch(inviteActions.updateFilter({ projector: true }));
  dispatch(inviteActions.updateFilter({ video: true }));
  expect(getPage().interface.isLoading).toBe(true);
  await finish();
  expect(getAsked().at(-1)).toMatchObject({ filter: ["video,projector"] });
  const floors = getFloors();
  expect(floors?.order).toEqual(["2", "3"]);
  // Outlasts the delay of 40 ms, so an overtaken answer would have come by now. The same object,
  // not merely an equal one, shows that the floors weren't built again.
  await new Promise((resolve) => setTimeout(resolve, 60));
  expect(getFloors()).toBe(floors);
});

it("says why the rooms didn't come", async () => {
  const { getState, dispatch, server, finish } = await open("/invite");
  await finish();
  server.disturb("get-resources-schedule", { error: { name: "down" } });
  dispatch(inviteActions.getResourcesSchedule());
  await finish();
  // Waited for separately: the saga ends the loading before the error reaches the wrapper that
  // tells of it.
  await vi.waitFor(() => expect(getState().notifications).toHaveLength(1));
});

// An event created under /week asks for nothing. Coming back loads again although day and office
// are the same, which makes the third request.
it("reads the day again after an event was created, there or elsewhere", async () => {
  const { getAsked, dispatch, finish } = await open("/invite");
  await finish();
  dispatch(eventActions.createEventSuccess([]));
  await finish();
  expect(getAsked()).toHaveLength(2);
  appHistory.push("/week");
  dispatch(eventActions.createEventSuccess([]));
  await finish();
  expect(getAsked()).toHaveLength(2);
  appHistory.push("/invite");
  await finish();
  expect(getAsked()).toHaveLength(3);
});
