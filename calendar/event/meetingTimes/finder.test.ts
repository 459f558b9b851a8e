/*
 * Checks the search state of the finder without React or a server. Each test builds a state from
 * made-up inputs, feeds it replies through the request the state itself would send, and looks at
 * the index, the page starts and the question number. The question number shows whether a step
 * would cause a new search or just move within what is loaded.
 */
import { beforeAll, expect, it } from "vitest";
import { findRoom } from "../../../host/calendar/sample/offices.ts";
import { HOUR, parse, setDateConfig } from "../../core/dates/dates.ts";
import type { MeetingTimes, SuggestedInterval } from "../../core/suggest/meetingTimes.ts";
import {
  buildRequest,
  type FinderInputs,
  type FinderState,
  makeFinderState,
  OPTIONS,
  page,
  reduceInputs,
  reduceReply,
} from "./finder.ts";

// Must run before the tests, because makeInputs and the finder turn local texts into times.
beforeAll(() => setDateConfig({ timezoneOffset: -60 }));

const interval = (hour: number, isPreferred = false): SuggestedInterval => ({
  start: `2026-06-10T${hour}:00:00`,
  end: `2026-06-10T${hour + 1}:00:00`,
  isPreferred,
});

const row = (officeId: number, name?: string) => ({
  officeId,
  resource: findRoom(`${name}@rooms.example.com`) ?? null,
});

function makeInputs(inputs: Partial<FinderInputs> = {}): FinderInputs {
  // The event lasts from 10:00 to 11:00; interval(10) is therefore the one that counts as perfect.
  const start = parse("2026-06-10T10:00:00");
  return {
    mode: "any-room",
    time: { start, end: start + HOUR },
    isAllDay: false,
    users: ["nora@x", "theo@x"],
    resources: [row(1)],
    resourcesFilter: {},
    ignoreUsersEvents: false,
    ...inputs,
  };
}

/**
 * The request is built from the same state, so a state that is paging gets its answer treated as a
 * page, and a fresh one as a first result.
 */
const reply = (state: FinderState, answer: MeetingTimes) =>
  reduceReply(state, buildRequest(state), answer);

/** Three times, of which the second one is shown, with pages on both sides. */
const open = () =>
  reply(makeFinderState(makeInputs()), {
    intervals: [interval(11), interval(12, true), interval(13)],
    nextSearchStart: "next",
    backwardSearchStart: "back",
  });

it("asks for each office once, in the order of the rows", () => {
  // Offices come as 2, 1, 2, 1 and must collapse to 2, 1. The empty first row adds to
  // numberOfResources of office 2 but has no email to list.
  const resources = [row(2), row(1, "robin"), row(2, "anchor"), row(1, "wren")];
  const request = buildRequest(
    makeFinderState(makeInputs({ resources, resourcesFilter: { 1: "video" } })),
  );
  expect(request.offices).toEqual([
    {
      id: 2,
      filter: "",
      selectedResourceEmails: ["anchor@rooms.example.com"],
      numberOfResources: 2,
    },
    {
      id: 1,
      filter: "video",
      selectedResourceEmails: ["robin@rooms.example.com", "wren@rooms.example.com"],
      numberOfResources: 2,
    },
  ]);
  expect(request).toMatchObject({ eventStart: "2026-06-10T10:00:00", searchStart: undefined });
});

it("opens with the preferred time, and says whether it is the event's own", () => {
  // The second of three is preferred, hence index 1. None of 11:00, 12:00 and 13:00 is the event's
  // 10:00, hence not perfect.
  expect(open()).toMatchObject({ currentIndex: 1, hasPerfectInterval: false, isRequested: true });
  // Nothing is preferred this time, so the list opens at 0, although the perfect match is the
  // second entry.
  const state = makeFinderState(makeInputs());
  expect(reply(state, { intervals: [interval(9), interval(10)] })).toMatchObject({
    currentIndex: 0,
    hasPerfectInterval: true,
  });
});

it("pages through what is there, then asks for more", () => {
  // Index 1 goes to 2 within the loaded list, so the question stays 1.
  const last = page(open(), "next");
  expect(last).toMatchObject({ currentIndex: 2, question: 1 });
  // There is no index 3, so the stored start "next" is searched and the question becomes 2.
  const asked = page(last, "next");
  expect(asked).toMatchObject({ searchStart: "next", searchBackward: false, question: 2 });
  // A forward page opens at its first interval even though the second is preferred.
  expect(reply(asked, { intervals: [interval(15), interval(16, true)] }).currentIndex).toBe(0);

  // From index 2 two steps lead to 0; the third one leaves the list and searches backward.
  const back = page(page(page(last, "previous"), "previous"), "previous");
  expect(back).toMatchObject({ searchStart: "back", searchBackward: true, question: 2 });
  // A backward page opens at its end, the time closest to the one just left. The reply names no
  // further start, so both directions are closed.
  const earlier = reply(back, { intervals: [interval(8, true), interval(9)] });
  expect(earlier).toMatchObject({ currentIndex: 1, nextSearchStart: undefined });
  // Nothing lies beyond.
  expect(page(earlier, "next")).toBe(earlier);
});

it.each([
  ["next", { nextSearchStart: undefined, backwardSearchStart: "back" }],
  ["previous", { nextSearchStart: "next", backwardSearchStart: undefined }],
] as const)("keeps what is shown when there is no %s page, and closes that way", (way, starts) => {
  const state = open();
  // Placed at the end of the list in the tested direction, so that one more step has to search.
  const edge = { ...state, currentIndex: way === "next" ? 2 : 0 };
  const { intervals, currentIndex } = edge;
  expect(reply(page(edge, way), { intervals: [] })).toMatchObject({
    intervals,
    currentIndex,
    ...starts,
  });
});

it("stays at the shown time when only more rooms have come", () => {
  // Index 2 is neither the preferred nor the first one, so a list that opened anew would be
  // noticed.
  const moved = page(open(), "next");
  const { intervals } = moved;
  const richer = intervals.map((each) => ({ ...each, places: [] }));
  expect(reply(moved, { intervals: richer })).toMatchObject({
    currentIndex: 2,
    intervals: richer,
  });
});

it("searches anew only when something else is wanted", () => {
  // Two steps from index 1 leave a state that is on a searched page with question 2, so a reset to
  // the first page can be seen.
  const state = { ...page(page(open(), "next"), "next"), numberOfOptions: OPTIONS.MORE };
  const { inputs } = state;
  // New arrays with the same content, and users in another order, still make an equal request.
  const reordered = { ...inputs, users: [...inputs.users].reverse(), resources: [row(1)] };
  expect(reduceInputs(state, reordered)).toBe(state);

  // Other users do not make the shown rooms wrong, so nothing is forced, and with one row the
  // raised number of rooms is kept.
  expect(reduceInputs(state, { ...inputs, users: ["nora@x"] })).toMatchObject({
    question: state.question + 1,
    searchStart: undefined,
    nextSearchStart: undefined,
    isForced: false,
    numberOfOptions: OPTIONS.MORE,
  });
  // A new room email forces the search, and the second row brings the number of rooms back to the
  // default.
  expect(reduceInputs(state, { ...inputs, resources: [row(1, "robin"), row(1)] })).toMatchObject({
    isForced: true,
    numberOfOptions: OPTIONS.DEFAULT,
  });
});
