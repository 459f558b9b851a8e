/*
 * Holds the rules of the meeting time search as pure functions over one state object. Changed
 * inputs, paging and requests for more rooms go through search, which raises the question number;
 * buildRequest turns the state into what the server is asked, and reduceReply merges the answer.
 * The caller is expected to send a request when the question grows, and to pass the very request
 * that was sent along with its reply. Functions that find nothing to do return the state they were
 * given.
 */
import { uniq } from "es-toolkit";
import isEqual from "react-fast-compare";
import { parse, toLocalText } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getResourceEmails } from "../../core/eventForm/rooms.ts";
import type { ResourceSlot } from "../../core/events/EventData.ts";
import type {
  MeetingTimes,
  MeetingTimesRequest,
  SuggestedInterval,
  WantedOffice,
} from "../../core/suggest/meetingTimes.ts";
import type { FormTime } from "../fields/useEventRequest.ts";

/** How many rooms are asked for. */
export const OPTIONS = { DEFAULT: 3, MORE: 10, ALL: 100 } as const;

/** What the search depends on. */
export interface FinderInputs {
  mode: MeetingTimesRequest["mode"];
  /** The event's own time, for which everybody would have to be free. */
  time: FormTime;
  /**
   * Not part of the request, so reduceInputs has to compare it separately.
   */
  isAllDay: boolean;
  /** In whichever order they were invited. */
  users: readonly string[];
  /**
   * Several rows may name the same office; listOffices merges them into one wish.
   */
  resources: readonly ResourceSlot[];
  resourcesFilter: EventFormValues["resourcesFilter"];
  ignoreUsersEvents: boolean;
}

export interface FinderState {
  inputs: FinderInputs;
  /** Grows with every search that is due. */
  question: number;
  /** The rooms were changed: what is shown is wrong at once. */
  isForced: boolean;
  /** A reply has come. */
  isRequested: boolean;
  /** The event's own time suits everybody. */
  hasPerfectInterval: boolean;
  /** Where the newest page began; none on the first. */
  searchStart: string | undefined;
  searchBackward: boolean;
  /**
   * Undefined when nothing more can be asked for after the loaded intervals; the next field says
   * the same for the time before them.
   */
  nextSearchStart: string | undefined;
  backwardSearchStart: string | undefined;
  numberOfOptions: number;
  /**
   * Just the newest page: a reply with intervals replaces the list and does not add to it.
   */
  intervals: readonly SuggestedInterval[];
  currentIndex: number;
}

/**
 * Spread into the state whenever the search starts over, so that no page start of an earlier
 * search survives.
 */
const FIRST_PAGE = {
  searchStart: undefined,
  searchBackward: false,
  nextSearchStart: undefined,
  backwardSearchStart: undefined,
};

export const makeFinderState = (inputs: FinderInputs): FinderState => ({
  ...FIRST_PAGE,
  inputs,
  question: 1,
  isForced: false,
  isRequested: false,
  hasPerfectInterval: false,
  numberOfOptions: OPTIONS.DEFAULT,
  intervals: [],
  currentIndex: 0,
});

function listOffices({ resources, resourcesFilter }: FinderInputs): WantedOffice[] {
  // Rows without an office drop out, and uniq keeps the first occurrence, so the order of the rows
  // is kept.
  const ids = uniq(resources.flatMap(({ officeId }) => officeId ?? []));
  return ids.map((id) => {
    // Empty rows are counted too: an office with one chosen and one empty row wants two rooms and
    // lists one email.
    const rows = resources.filter(({ officeId }) => officeId === id);
    return {
      id,
      filter: resourcesFilter[id] ?? "",
      selectedResourceEmails: getResourceEmails({ resources: rows }),
      numberOfResources: rows.length,
    };
  });
}

/**
 * Also serves as the measure of change in reduceInputs, so anything that should not cause a new
 * search must come out equal here. That is why the users are sorted, and why the direction is left
 * out when there is no page start.
 */
export function buildRequest(state: FinderState): MeetingTimesRequest {
  const { inputs, searchStart, searchBackward, numberOfOptions } = state;
  const { start, end, repetition, exceptEventId, instanceStartTs } = inputs.time;
  return {
    mode: inputs.mode,
    users: [...inputs.users].sort(),
    offices: listOffices(inputs),
    searchStart,
    searchBackward: searchStart === undefined ? undefined : searchBackward,
    eventStart: toLocalText(start),
    eventEnd: toLocalText(end),
    repetition,
    ignoreUsersEvents: inputs.ignoreUsersEvents,
    numberOfOptions,
    exceptEventId,
    instanceStartTs: instanceStartTs ? toLocalText(parse(instanceStartTs)) : undefined,
  };
}

/**
 * The order of the spreads matters: a change may set isForced again, but it cannot touch the
 * question, which is written last. The intervals stay, so the old result remains until the reply.
 */
export const search = (state: FinderState, change: Partial<FinderState> = {}): FinderState => ({
  ...state,
  isForced: false,
  ...change,
  question: state.question + 1,
});

/** Gives the same state when the change is none for the search. */
export function reduceInputs(state: FinderState, inputs: FinderInputs): FinderState {
  // Both requests use the paging and room number of the current state, so they can differ only
  // through the inputs.
  if (
    state.inputs.isAllDay === inputs.isAllDay &&
    isEqual(buildRequest(state), buildRequest({ ...state, inputs }))
  ) {
    // The same object tells the caller that nothing happened; useMeetingTimes compares by identity
    // while rendering and would set state over and over if it got a copy.
    return state;
  }
  // Other inputs make the old page starts useless, so the search begins at the first page. Only a
  // change of the room emails sets isForced.
  return search(state, {
    ...FIRST_PAGE,
    inputs,
    isForced: !isEqual(getResourceEmails(state.inputs), getResourceEmails(inputs)),
    numberOfOptions: inputs.resources.length > 1 ? OPTIONS.DEFAULT : state.numberOfOptions,
  });
}

/** The next page, or the one before: of what is there, or else of the server. */
export function page(state: FinderState, direction: "next" | "previous"): FinderState {
  const searchBackward = direction === "previous";
  const currentIndex = state.currentIndex + (searchBackward ? -1 : 1);
  // Index -1 and the index after the last both give undefined, which leads on to the server.
  if (state.intervals[currentIndex]) {
    return { ...state, currentIndex };
  }
  const searchStart = searchBackward ? state.backwardSearchStart : state.nextSearchStart;
  // The index stays put until the reply decides. Without a page start, the unchanged state means
  // there is nowhere to go.
  return searchStart ? search(state, { searchStart, searchBackward }) : state;
}

const isPerfect = ({ eventStart, eventEnd }: MeetingTimesRequest) => {
  // Parsed times are compared rather than texts, so two spellings of one time still match.
  const [start, end] = [parse(eventStart), parse(eventEnd)];
  return (interval: SuggestedInterval) =>
    parse(interval.start) === start && parse(interval.end) === end;
};

function areSame(
  mode: MeetingTimesRequest["mode"],
  shown: readonly SuggestedInterval[],
  found: readonly SuggestedInterval[],
): boolean {
  // Between any-room replies the places may differ, as after asking for more rooms, and the list
  // still counts as the same. For same-room every field has to match.
  const pick = ({ start, end, isPreferred }: SuggestedInterval) => [start, end, isPreferred];
  return (
    found.length > 0 &&
    (mode === "any-room" ? isEqual(shown.map(pick), found.map(pick)) : isEqual(shown, found))
  );
}

/** Which interval a new list opens with. */
function getFirstIndex(found: readonly SuggestedInterval[], request: MeetingTimesRequest): number {
  // Paging continues from the edge that was left: a backward page of three opens at index 2, a
  // forward one at 0.
  if (request.searchStart && found.length > 0) {
    return request.searchBackward ? found.length - 1 : 0;
  }
  // findIndex gives -1 when nothing is preferred, which becomes 0.
  return Math.max(
    found.findIndex(({ isPreferred }) => isPreferred),
    0,
  );
}

/** An empty page leaves what is shown, and closes its own direction. */
export function reduceReply(
  state: FinderState,
  request: MeetingTimesRequest,
  reply: MeetingTimes,
): FinderState {
  const { intervals: found } = reply;
  // Judged by the request and not by the state, since the reply belongs to what was asked.
  const isPaging = request.searchStart !== undefined;
  const isBlankPage = isPaging && found.length === 0;
  const isKept = isBlankPage || areSame(request.mode, state.intervals, found);
  // The question is carried over unchanged, so a reply never sets off a search. After an empty
  // forward page nextSearchStart becomes what the reply says, normally nothing, while
  // backwardSearchStart keeps its value; after an empty backward page it is the other way round.
  // hasPerfectInterval is settled by first pages alone, because a later page says nothing about
  // the event's own time.
  return {
    ...state,
    isRequested: true,
    hasPerfectInterval: isPaging ? state.hasPerfectInterval : found.some(isPerfect(request)),
    intervals: isBlankPage ? state.intervals : found,
    currentIndex: isKept ? state.currentIndex : getFirstIndex(found, request),
    nextSearchStart:
      isBlankPage && request.searchBackward
        ? state.nextSearchStart
        : (reply.nextSearchStart ?? undefined),
    backwardSearchStart:
      isBlankPage && !request.searchBackward
        ? state.backwardSearchStart
        : (reply.backwardSearchStart ?? undefined),
  };
}
