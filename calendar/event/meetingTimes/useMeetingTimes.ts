/*
 * Runs the search for a form: it gathers the inputs from the store, keeps the finder's state,
 * sends a request for each new question and returns what the views draw. Changes to the form are
 * folded into the state during rendering, and an effect that depends on the question alone then
 * asks the server. Replies and clicks go through the functions of the finder, so this hook adds
 * just the timing and the checks around them.
 */
import { memoize } from "es-toolkit";
import { useEffect, useState } from "react";
import isEqual from "react-fast-compare";
import { useSelector } from "react-redux";
import { createSelector } from "reselect";
import { makeEventFormSelectors } from "../../core/eventForm/selectors.ts";
import { getUserInfo } from "../../core/settings/selectors.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { meetingTimesActions } from "../../core/suggest/actions.ts";
import type { MeetingTimesRequest } from "../../core/suggest/meetingTimes.ts";
import { getMembers } from "../../server/rooms/getMembers.ts";
import { findLengthFault } from "../fields/dates/eventDates.ts";
import { useEventRequest } from "../fields/useEventRequest.ts";
import { useNewestAnswer } from "../helpers/useNewestAnswer.ts";
import {
  buildRequest,
  type FinderInputs,
  makeFinderState,
  OPTIONS,
  page,
  reduceInputs,
  reduceReply,
  search,
} from "./finder.ts";

type Mode = MeetingTimesRequest["mode"];

/**
 * One selector per form is kept, since a new one on each render would start with an empty cache.
 */
const getWishesSelector = memoize((form: string) =>
  createSelector(
    [makeEventFormSelectors(form).getEventFormValues, getUserInfo],
    (values, user) => ({
      isAllDay: Boolean(values?.isAllDay),
      users: values ? getMembers(values, user).map(({ email }) => email) : [],
      resources: values?.resources ?? [],
      resourcesFilter: values?.resourcesFilter ?? {},
      ignoreUsersEvents: Boolean(values?.ignoreUsersEvents),
    }),
  ),
);

/** Finds other times for the event of a form, and pages through them. */
export function useMeetingTimes(form: string, mode: Mode) {
  const ask = useRequest(meetingTimesActions.getMeetingTimes);
  const time = useEventRequest(form);
  // Whatever else is typed into the form draws nothing here.
  const wishes = useSelector(getWishesSelector(form), isEqual);
  const inputs: FinderInputs = { mode, time, ...wishes };
  // The first inputs are already in this state, with question 1, so the effect searches on
  // mounting without any change.
  const [held, setState] = useState(() => makeFinderState(inputs));
  const { isLoading, waitFor } = useNewestAnswer();
  // Setting state while rendering makes React render again at once, before the effect runs. This
  // ends because reduceInputs returns the held object when the request is the same.
  const state = reduceInputs(held, inputs);
  if (state !== held) {
    setState(state);
  }
  const fault = findLengthFault({ ...time, isAllDay: wishes.isAllDay });
  const { question, intervals, currentIndex } = state;

  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever matters to it is a new question
  useEffect(() => {
    // With a length that is not allowed nothing is sent.
    if (fault) {
      return undefined;
    }
    // Built once and used again for the reply, so the reply is judged by what was really asked. If
    // question 3 is out and the form changes, the state moves to question 4, and the answer to 3
    // is dropped by the comparison below. What waitFor returns becomes the cleanup of the effect.
    const request = buildRequest(state);
    return waitFor(
      ask(request),
      (reply) =>
        setState((last) => (last.question === question ? reduceReply(last, request, reply) : last)),
      { forcedLoader: state.isForced },
    );
  }, [question]);

  // During a fault the interval is withheld although the state still has its list. The arrows stay
  // closed only at an edge with no page start behind it, as there a click would change nothing.
  return {
    interval: fault ? undefined : intervals[currentIndex],
    fault,
    isRequested: state.isRequested,
    hasPerfectInterval: state.hasPerfectInterval,
    numberOfOptions: state.numberOfOptions,
    /** The same question once more: what was found is no longer true. */
    renew: () => setState((last) => search(last)),
    // The page start is kept, so the same page is asked for with more rooms, and the shown time
    // stays if the reply has the same times.
    onMoreClick: () => setState((last) => search(last, { numberOfOptions: OPTIONS.MORE })),
    onAllClick: () => setState((last) => search(last, { numberOfOptions: OPTIONS.ALL })),
    /** What the slider around the view takes. */
    slider: {
      isLoading: isLoading && !fault,
      disabledPrev: currentIndex === 0 && !state.backwardSearchStart,
      disabledNext: currentIndex >= intervals.length - 1 && !state.nextSearchStart,
      // Works on the latest state and not on the rendered one, so two quick clicks count as two
      // steps.
      onPrevClick: () => setState((last) => page(last, "previous")),
      onNextClick: () => setState((last) => page(last, "next")),
    },
  };
}

export type FoundMeetingTimes = ReturnType<typeof useMeetingTimes>;
