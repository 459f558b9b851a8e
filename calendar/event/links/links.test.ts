/*
 * Checks the addresses built for events and chats as plain texts, without a browser. The chat link
 * reads the window and the configured services, so both are set up before the tests.
 */
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { parseQuery } from "../../core/router/queryParams.ts";
import { mergeConfig } from "../../core/runtime/appConfig.ts";
import { getTgButtonConfig } from "./chatLink.ts";
import { getEventOccurrenceUrl, getEventUrl } from "./eventUrl.ts";

/**
 * Months count from zero, so 2 is March, and the hour 10 is the one expected in event_date.
 */
const event = { id: 7, layerId: 3, instanceStartTs: Date.UTC(2026, 2, 10, 10), isRecurrence: true };
const person = (login: string) => ({ email: `${login}@example.com`, login });

beforeAll(() => {
  // Only the two parts of the location that the link is built from.
  vi.stubGlobal("window", { location: { origin: "https://calendar", href: "https://calendar/x" } });
  mergeConfig({ services: { tg: "https://chats" } });
});
afterAll(() => {
  vi.unstubAllGlobals();
});

it("lets callers choose the part of the series in one address only", () => {
  // The keys come out in alphabetical order, not in the order in which they were put together.
  expect(getEventUrl(event, { show_date: "2026-03-10" })).toBe(
    "/event/7?applyToFuture=1&event_date=2026-03-10T10%3A00%3A00&layerId=3&recurrenceAsOccurrence=1&show_date=2026-03-10",
  );
  expect(getEventUrl(event, { applyToFuture: 0 })).toContain("applyToFuture=0");
  // The occurrence's address sets the flag after the query, so the caller's 1 is lost.
  expect(getEventOccurrenceUrl(event, { applyToFuture: 1 })).toContain("applyToFuture=0");
});

const getLink = (attendees: string[], organizer: string | null, isOneToOne = false, account = "") =>
  getTgButtonConfig(
    {
      name: "Plans & more",
      attendees: attendees.map(person),
      organizer: organizer === null ? null : person(organizer),
      oneToOneWithCurrentUserOpponentTelegramAccount: account,
    },
    "me",
    "/event/7",
    isOneToOne,
  );

it("opens a chat with three to fifty people, the user among them", () => {
  const url = getLink(["ann", "bob", ""], "eve")?.url ?? "";
  expect(url).toMatch(/^https:\/\/chats\/create\?/);
  // The empty login between bob and eve is that of the third attendee.
  expect(parseQuery(url.split("?")[1] ?? "")).toEqual({
    logins: "me,ann,bob,,eve",
    title: "Plans & more",
    fromurl: "https://calendar/event/7",
    from: "calendar",
  });
  expect(getLink(["ann", "me"], "eve")?.url).toContain("logins=ann%2Cme%2Ceve&");
  expect(getLink(["ann", "bob"], "me")?.url).toContain("logins=me%2Cann%2Cbob&");
  // Ann and the organizer are two, one short of a group.
  expect(getLink(["ann"], "me")).toBeNull();
  // Without an organizer these are 51, one too many.
  expect(getLink(Array(51).fill("ann"), null)).toBeNull();
});

// The same two people give no link without an account and one with it, so the limits for groups
// don't matter here.
it("writes to the other one of two where he has an account", () => {
  expect(getLink(["ann"], "me", true)).toBeNull();
  expect(getLink(["ann"], "me", true, "ann_lee")?.url).toMatch(/\/ann_lee$/);
});
