/*
 * Searches for times at which people and rooms are free, and suggests rooms for a time already
 * chosen. A search walks through candidate spans from the nearest on, asks about people and rooms
 * for each, and stops once enough are found. The mode decides the rest: "any-room" needs enough
 * free rooms in each office, other modes need the selected rooms to be free. Nothing is booked or
 * stored; the answer carries the starts from which a caller can search on in either direction.
 */
import type {
  MeetingTimesRequest,
  SuggestedInterval,
  WantedOffice,
} from "../../../calendar/core/suggest/meetingTimes.ts";
import type { PlanningModels } from "../../../calendar/server/models/planningModels.ts";
import { findRoom, findRooms, offices } from "../sample/offices.ts";
import type { SampleCalendar } from "../sample/SampleCalendar.ts";
import {
  DAY,
  fromText,
  getWeekday,
  HOUR,
  MINUTE,
  type Span,
  startOfDay,
  toText,
} from "../sample/time.ts";
import type { Handlers } from "./Handlers.ts";
import { Refusal } from "./Refusal.ts";
import {
  findFreeRooms,
  getAvailability,
  getConnection,
  readWanted,
  writeOffices,
} from "./rooms.ts";

/**
 * Steps count from the start of the search, not from the full hour: from 10:10 the next candidate
 * is 10:40. With the horizon below, one request looks at 672 starts at most.
 */
const STEP = 30 * MINUTE;
/** Within which one request searches. */
const HORIZON = 14 * DAY;
const MOST_INTERVALS = 3;

/** People meet from nine to six on working days, or for the whole day. */
function isWorkTime({ start, end }: Span): boolean {
  // Measured from the day of the start, so a span past midnight fails. 17:00 to 18:00 passes,
  // 17:30 to 18:30 doesn't, and a whole day has to run from midnight to midnight.
  const day = startOfDay(start);
  const isInside = start >= day + 9 * HOUR && end <= day + 18 * HOUR;
  return getWeekday(start) < 5 && (isInside || (start === day && end === day + DAY));
}

/** The times of a search, the nearest first; the planned time itself may be any. */
function* getCandidates(request: MeetingTimesRequest, now: number): Generator<Span> {
  const planned = { start: fromText(request.eventStart), end: fromText(request.eventEnd) };
  const { searchStart, searchBackward } = request;
  const from = searchStart ? fromText(searchStart) : planned.start;
  // Distance 0 comes first, so the start of the search is itself a candidate.
  for (let distance = 0; distance < HORIZON; distance += STEP) {
    const start = from + (searchBackward ? -distance : distance);
    const span = { start, end: start + planned.end - planned.start };
    // Past times are skipped, even the planned one. A planned 20:00 to 21:00 is offered although
    // it is outside working hours, but 20:30 is not; the next is 9:00 on the following working
    // day.
    if (start >= now && (start === planned.start || isWorkTime(span))) {
      yield span;
    }
  }
}

interface Search {
  calendar: SampleCalendar;
  request: MeetingTimesRequest;
  connectionId: string | undefined;
}

/**
 * Puts the candidate's times in place of the request's, so that availability is asked for the span
 * under search and not for the planned one.
 */
const toWanted = ({ calendar, request, connectionId }: Search, span: Span) =>
  readWanted(
    calendar,
    { ...request, start: toText(span.start), end: toText(span.end) },
    connectionId,
  );

/**
 * Only "busy" stands in the way; any other availability counts as free. Serves for rooms as well
 * as for people, and an empty list is free.
 */
const areFree = (search: Search, emails: readonly string[], span: Span) =>
  emails.every(
    (email) =>
      getAvailability(search.calendar, email, toWanted(search, span)).availability !== "busy",
  );

/** Its times are those of the office's own clocks. */
function findPlace(search: Search, { id, filter, numberOfResources }: WantedOffice, span: Span) {
  const { calendar, request } = search;
  // With five free rooms, two wanted and three options, isEnough is true, three rooms are listed
  // and hasMoreFreeResources is true. The count for isEnough is taken before the list is cut, and
  // the rooms get their place in that list as id, from 0 on.
  const free = findFreeRooms(calendar, findRooms(id, filter), toWanted(search, span));
  const { name = "", tzOffset = 0 } = offices.find((office) => office.id === id) ?? {};
  const toOffice = (time: number) => toText(calendar.clock.toClock(time) + tzOffset);
  return {
    officeId: id,
    officeName: name,
    start: toOffice(span.start),
    end: toOffice(span.end),
    isEnough: free.length >= numberOfResources,
    resources: free
      .slice(0, request.numberOfOptions)
      .map((room, index) => ({ ...room, id: index })),
    hasMoreFreeResources: free.length > request.numberOfOptions,
  };
}

const writeSpan = ({ start, end }: Span) => ({ start: toText(start), end: toText(end) });

function findAnyRoom(search: Search, span: Span): SuggestedInterval | undefined {
  // One office with too few rooms rules out the time for all. isEnough serves only this test and
  // is left out of the answer.
  const places = search.request.offices.map((office) => findPlace(search, office, span));
  return places.every(({ isEnough }) => isEnough)
    ? { ...writeSpan(span), places: places.map(({ isEnough, ...place }) => place) }
    : undefined;
}

export const meetingTimesHandlers: Handlers<
  Extract<keyof PlanningModels, "suggest-meeting-times" | "suggest-meeting-resources">
> = {
  "suggest-meeting-times": (request, { calendar, headers }) => {
    const { mode, users, ignoreUsersEvents, searchBackward, numberOfOptions } = request;
    // Exactly one day still passes, which is also the longest span that isWorkTime accepts.
    if (fromText(request.eventEnd) - fromText(request.eventStart) > DAY) {
      throw new Refusal({ name: "too-long-event" });
    }
    const search = { calendar, request, connectionId: getConnection(headers) };
    const selected = request.offices.flatMap(
      ({ selectedResourceEmails }) => selectedResourceEmails,
    );
    // Times for the same rooms are offered as options, so the caller says how many; other modes
    // get three.
    const wanted = mode === "same-room" ? numberOfOptions : MOST_INTERVALS;
    const found: { span: Span; interval: SuggestedInterval }[] = [];
    for (const span of getCandidates(request, calendar.clock.now)) {
      // Rooms selected before don't matter in "any-room" mode, where findAnyRoom looks for others.
      const isPossible =
        (ignoreUsersEvents || areFree(search, users, span)) &&
        (mode === "any-room" || areFree(search, selected, span));
      const interval =
        isPossible && (mode === "any-room" ? findAnyRoom(search, span) : writeSpan(span));
      if (interval) {
        found.push({ span, interval });
      }
      // Candidates are made one at a time, so leaving the loop also saves the remaining
      // availability checks.
      if (found.length === wanted) {
        break;
      }
    }
    // A backward search finds the latest time first; turned round, first and last below are in
    // order of time.
    const sorted = searchBackward ? [...found].reverse() : found;
    const [first, last] = [sorted[0], sorted.at(-1)];
    if (!first || !last) {
      return { intervals: [] };
    }
    const intervals = sorted.map(({ interval }) => interval);
    // One step before the first time found; null in the answer if that is already past, so that
    // there is nothing to search backwards.
    const earlier = first.span.start - STEP;
    // Outside "any-room" mode all times found become options of one interval. From 10:00 to 11:00,
    // 10:30 to 11:30 and 14:00 to 15:00 it spans 10:00 to 15:00, and the next search starts at
    // 14:30.
    return {
      intervals:
        mode === "any-room"
          ? intervals.map((interval, index) => ({ ...interval, isPreferred: index === 0 }))
          : [{ ...first.interval, end: last.interval.end, options: intervals }],
      nextSearchStart: toText(last.span.start + STEP),
      backwardSearchStart: earlier >= calendar.clock.now ? toText(earlier) : null,
    };
  },

  /** The chosen rooms come first; the offices come as the server likes. */
  "suggest-meeting-resources": (params, { calendar, headers }) => {
    const { eventStart: start, eventEnd: end, numberOfOptions, date, exceptEventId } = params;
    const connectionId = getConnection(headers);
    const wanted = readWanted(calendar, { ...params, start, end }, connectionId);
    const found = new Map(
      [...params.offices].reverse().map(({ id, filter, selectedResourceEmails }) => {
        const chosen = selectedResourceEmails.flatMap((email) => findRoom(email) ?? []);
        // Chosen rooms are taken out here, so that they aren't listed a second time among the
        // suggestions.
        const others = findRooms(id, filter).filter((room) => !chosen.includes(room));
        const free = findFreeRooms(calendar, others, wanted).map(({ email }) => email);
        const suggested = others.filter(({ email }) => free.includes(email));
        // Chosen rooms stay in even if they are busy, and count towards the limit: with two chosen
        // and five options, at most three more are suggested.
        return [id, [...chosen, ...suggested].slice(0, numberOfOptions)];
      }),
    );
    return { offices: writeOffices(calendar, found, { date, exceptEventId, connectionId }) };
  },
};
