/*
 * Checks the values a new event starts with, the guests looked up for it and the address that
 * hands it to a host, without a browser. Each test feeds a query or form values to the functions
 * and compares the result. The store serves only as the source of state, while the clock and the
 * configuration are set inside the tests, so the order within a test matters.
 */
import { expect, it } from "vitest";
import { makeFormValues } from "../../../host/calendar/makeFormValues.ts";
import { setDuringTest } from "../../../host/calendar/openForm.ts";
import { openStore } from "../../../host/calendar/openStore.ts";
import { fromFields, setDateConfig, toLocalText } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { parseQuery } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { getCreateFormValues } from "./createFormValues.ts";
import { addFoundGuests, type FoundGuests, getWantedGuests } from "./lookUpQuery.ts";
import { getMoreParamsAddress } from "./moreParamsAddress.ts";

/**
 * The clock is set before the values are made, because the default start is reckoned from it. The
 * day is 10 June 2026: months count from 0 here.
 */
async function getNewEvent(time: string, query: string, view = "week"): Promise<EventFormValues> {
  const { getState } = await openStore(`/${view}`, []);
  const [hour = 0, minute = 0] = time.split(":").map(Number);
  setDateConfig({ serverTime: fromFields(2026, 5, 10, hour, minute), timezoneOffset: -60 });
  return getCreateFormValues(getState(), parseQuery(query));
}

it.each([
  ["10:00", "", "10T10:30:00", "10T11:00:00"],
  ["10:30", "", "10T10:30:00", "10T11:00:00"],
  ["10:31", "", "10T11:00:00", "10T11:30:00"],
  ["14:45", "show_date=2026-06-20", "20T15:00:00", "20T15:30:00"],
  ["10:00", "startTs=2026-06-12T08:00:00", "10T10:30:00", "10T11:00:00"],
  ["10:00", "start=soon&end=later", "10T10:30:00", "10T11:00:00"],
  ["10:00", "startTs=2026-06-12T08:00:00&endTs=2026-06-12T09:15:00", "12T08:00:00", "12T09:15:00"],
  ["23:10", "", "10T23:30:00", "11T00:00:00"],
  ["23:10", "isAllDay=1", "10T23:30:00", "10T23:30:00"],
  ["23:40", "isAllDay=1", "10T23:30:00", "10T23:30:00"],
])("at %s, asked with %j, an event begins at %s and ends at %s", async (time, query, from, to) => {
  // Minutes up to 30 give the half hour and later ones the next full hour: 10:00 becomes 10:30,
  // 10:31 becomes 11:00. At 23:40 that would be the next day, so it stays at 23:30. A start
  // without an end, or times that can't be read, fall back to this rule.
  const { start, end } = await getNewEvent(time, query);
  expect([start, end].map(toLocalText)).toEqual([`2026-06-${from}`, `2026-06-${to}`]);
});

it("makes whole days in the month, which the address can overrule", async () => {
  // It was chosen for a whole day, and no calendar has reminders of its own.
  const notifications = [{ channel: "email", offset: "540m" }];
  expect(await getNewEvent("10:00", "", "month")).toMatchObject({ isAllDay: true, notifications });
  // The address changes isAllDay but not the reminder, which was picked before that.
  expect(await getNewEvent("10:00", "isAllDay=0&name=Lunch", "month")).toMatchObject({
    isAllDay: false,
    name: "Lunch",
    notifications,
  });
});

it("reminds of a whole day at its usual time, not so long before midnight", async () => {
  const { dispatch, getState, server } = await openStore("/month", []);
  // The layers bring their own reminders, which the test before this one went without.
  dispatch(layersActions.getLayersSuccess({ layers: server.calendar.layers, lastUpdateTs: 1 }));
  const getOffsets = (query: string) =>
    getCreateFormValues(getState(), parseQuery(query)).notifications.map(({ offset }) => offset);
  // 540 minutes after midnight is 9:00 on the day itself; the timed event is reminded 15 minutes
  // ahead.
  expect(getOffsets("")).toEqual(["540m"]);
  expect(getOffsets("isAllDay=0")).toEqual(["-15m"]);
});

const me = { email: "me@example.com", login: "me" };

it("invites by an address only whom the form will show, and the user when she is meant", () => {
  setDuringTest(AppConfig, { domainConfig: { enableEventResourcesField: true } });
  const getWanted = (query: string) => getWantedGuests(parseQuery(query), me);
  const query = "attendees=ann&attendees=me,me()&invited=eve&optionalAttendees=bob&resources=heron";
  // "me" and "me()" are one person and come out once. "invited" yields to "attendees", while
  // optional guests and the organizer are dropped because their fields are not shown yet.
  expect(getWanted(`${query}&organizer=ann`)).toEqual({
    attendees: "ann,me@example.com",
    optionalAttendees: "",
    organizer: "",
    resources: "heron",
  });
  // Named alone, the user would only invite herself.
  expect(getWanted("invited=me").attendees).toBe("");
  // From a room's own days, or from those of a colleague whose login is a room's name, too.
  expect(getWanted("invited=heron@rooms.example.com").resources).toBe("heron@rooms.example.com");
  // A bare login is not taken for a room; the full address above is.
  expect(getWanted("invited=heron").resources).toBe("");
  setDuringTest(Environment, { isCorp: true });
  expect(getWanted(query).optionalAttendees).toBe("bob");
  // A copy of somebody else's meeting, and one of her own.
  setDuringTest(AppConfig, { domainConfig: { enableEventOrganizerField: true } });
  expect(getWanted("attendees=me,bob&organizer=ann").attendees).toBe("me,bob");
  // As the organizer she is not among her own guests, while under ann she stays one.
  expect(getWanted("attendees=me,bob&organizer=me").attendees).toBe("bob");
});

const ann = { email: "ann@example.com" };
const bob = { email: "bob@example.com" };
const eve = { email: "eve@example.com" };
const heron = { officeId: 1, resource: { officeId: 1, email: "heron@example.com" } };
const wren = { officeId: 2, resource: { officeId: 2, email: "wren@example.com" } };
/**
 * A row in which no room has been chosen yet.
 */
const empty = { officeId: 1, resource: null };

it("adds those whom the server has found to what the user has done meanwhile", () => {
  const initial = makeFormValues({ organizer: bob, resources: [empty] });
  const found: FoundGuests = {
    attendees: [ann, bob],
    optionalAttendees: [],
    organizer: eve,
    rooms: [heron.resource, wren.resource],
  };
  // Meanwhile the user has added eve and ann, made ann the organizer and chosen heron.
  const typed = { ...initial, attendees: [eve, ann], organizer: ann, resources: [heron, empty] };
  // Only bob is new, and he goes behind the user's own guests. Her organizer wins over the found
  // one, heron isn't doubled, and wren takes the empty row.
  expect(addFoundGuests(typed, initial, found)).toMatchObject({
    attendees: [eve, ann, bob],
    organizer: ann,
    resources: [heron, wren],
  });
  // Nothing was touched, so the found organizer replaces bob.
  const next = addFoundGuests(initial, initial, found);
  expect(next).toMatchObject({ attendees: [ann, bob], organizer: eve, resources: [heron, wren] });
  // After a trip to the login page the same address is looked up again.
  const restored = { ...next, attendees: [ann], resources: [heron] };
  // The initial values already hold all who were found, so bob and wren count as taken out and
  // must not come back.
  expect(addFoundGuests(restored, next, found)).toEqual(restored);
});

it("tells a host what was entered, and leaves an untouched form's address alone", () => {
  const initial = makeFormValues({ attendees: [ann], resources: [heron] });
  // Applies the changes to the initial values and returns the query of the resulting address.
  const getQuery = (values: Partial<EventFormValues>) => {
    const address = "https://calendar/week/create?invited=ann&isAllDay=0";
    const current = { ...initial, ...values };
    const url = new URL(getMoreParamsAddress(address, initial, current, me.email));
    expect(url.pathname).toBe("/event");
    return parseQuery(url.search);
  };
  // Unchanged values leave "invited" as it is; only the mark moreParams is added.
  expect(getQuery({})).toEqual({ invited: "ann", isAllDay: "0", moreParams: "1" });
  // Changed guests replace "invited" altogether, and the user goes in as "me()". The start and the
  // room are written too, though neither has changed.
  expect(getQuery({ name: "Lunch", end: initial.end + 1000, attendees: [bob, me] })).toEqual({
    attendees: [bob.email, "me()"],
    endTs: toLocalText(initial.end + 1000),
    isAllDay: "0",
    moreParams: "1",
    name: "Lunch",
    resources: heron.resource.email,
    startTs: toLocalText(initial.start),
  });
  // Emptied lists leave no trace, and "invited" has to go too, or ann would be invited again.
  expect(getQuery({ attendees: [], resources: [empty] })).toEqual({
    isAllDay: "0",
    moreParams: "1",
  });
  expect(getQuery({ addParlocamLink: true }).addParlocamLink).toBe("1");
});
