/*
 * Looks up the people and rooms that the address of a new event names and puts them into the open
 * form. The names go out as up to four questions through the store, each answered by a callback
 * that is wrapped in a promise. When all have come, the guests are merged into the initial values
 * as well as the current ones, and submitting is held on the same promise.
 */
import { useEffect } from "react";
import { useStore } from "react-redux";
import type { Dispatch } from "redux";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../core/eventForm/selectors.ts";
import { draftActions } from "../../core/events/actions.ts";
import type { EventMember, Room } from "../../core/events/EventData.ts";
import { initialize } from "../../core/forms/actions.ts";
import { holdSubmit } from "../../core/forms/submission.ts";
import { queryParams } from "../../core/router/queryParams.ts";
import type { CalendarState } from "../../core/store/state.ts";
import {
  addFoundGuests,
  type FoundGuests,
  getWantedGuests,
  type WantedGuests,
} from "./lookUpQuery.ts";

/** Nobody when there is nobody to ask for, or when the question fails. */
async function ask<Found>(
  loginOrEmails: string,
  send: (query: { loginOrEmails: string; resolve: (found?: Found[]) => void }) => void,
): Promise<Found[]> {
  // An empty text would otherwise go out as a question for nobody.
  if (!loginOrEmails) {
    return [];
  }
  // The store's action has no result to wait for; it carries the resolve function along, and
  // whoever handles it calls that with the list, or with nothing.
  const found = await new Promise<Found[] | undefined>((resolve) => {
    send({ loginOrEmails, resolve });
  });
  return found ?? [];
}

async function find(form: string, wanted: WantedGuests, dispatch: Dispatch): Promise<FoundGuests> {
  const findUsers = eventFormActions.findUsers({ form });
  const findPeople = (names: string) =>
    ask<EventMember>(names, (query) =>
      dispatch(findUsers({ ...query, shouldCheckAvailability: true })),
    );
  // The four run side by side, and the order of the answers follows the calls. Of the organizers
  // found only the first is taken; an empty list leaves it undefined.
  const [attendees, optionalAttendees, [organizer], rooms] = await Promise.all([
    findPeople(wanted.attendees),
    findPeople(wanted.optionalAttendees),
    findPeople(wanted.organizer),
    ask<Room>(wanted.resources, (query) => dispatch(eventFormActions.findResources(query))),
  ]);
  return { attendees, optionalAttendees, organizer, rooms };
}

/** Adds the people and rooms that the address names. They count as what the form begins with. */
export function useGuestsOfQuery(form: string, isReady: boolean): void {
  const { dispatch, getState } = useStore<CalendarState>();
  useEffect(() => {
    const wanted = getWantedGuests(queryParams.getAll(), getState().settings);
    const add = (found: FoundGuests) => {
      // Read when the answer is there, not when the question goes out: the user may have typed
      // meanwhile, or the form may be gone.
      const initial = getFormInitialValuesSelector(form)(getState());
      const values = getFormValuesSelector(form)(getState());
      if (initial && values) {
        const current = addFoundGuests(values, initial, found);
        const options = { keepDirty: true, current };
        // The guests go into the initial values, too, so they alone don't make the form count as
        // changed. What the user has altered travels separately, as the current values.
        dispatch(initialize(form, addFoundGuests(initial, initial, found), options));
        // The draft keeps rooms of its own and must follow the form's.
        dispatch(draftActions.updateDraft("resources", current.resources));
        // The answer for them may have come before they stood in the form.
        dispatch(eventFormActions.checkAvailabilities({ form })());
      }
    };
    // A form that isn't ready has no values to add to. Once it turns ready the effect runs again
    // and asks.
    if (isReady && Object.values(wanted).some(Boolean)) {
      holdSubmit(form, find(form, wanted, dispatch).then(add));
    }
  }, [dispatch, getState, form, isReady]);
}
