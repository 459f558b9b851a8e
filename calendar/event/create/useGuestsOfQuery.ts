import { useEffect } from "react";
import { useStore } from "react-redux";
import type { Action } from "redux";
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
import { addFoundGuests, getWantedGuests } from "./lookUpQuery.ts";

/** Adds the people and rooms that the address names. They count as what the form begins with. */
export function useGuestsOfQuery(form: string, isReady: boolean): void {
  const store = useStore<CalendarState>();
  useEffect(() => {
    if (!isReady) {
      return;
    }
    const wanted = getWantedGuests(queryParams.getAll(), store.getState().settings);
    if (Object.values(wanted).some(Boolean)) {
      holdSubmit(form, add());
    }

    async function add(): Promise<void> {
      const [attendees, optionalAttendees, [organizer], rooms] = await Promise.all([
        findPeople(wanted.attendees),
        findPeople(wanted.optionalAttendees),
        findPeople(wanted.organizer),
        findRooms(wanted.resources),
      ]);
      const initial = getFormInitialValuesSelector(form)(store.getState());
      const values = getFormValuesSelector(form)(store.getState());
      if (!initial || !values) {
        return;
      }
      const found = { attendees, optionalAttendees, organizer, rooms };
      const current = addFoundGuests(values, initial, found);
      const options = { keepDirty: true, current };
      store.dispatch(initialize(form, addFoundGuests(initial, initial, found), options));
      store.dispatch(draftActions.updateDraft("resources", current.resources));
      // The answer for them may have come before they stood in the form.
      store.dispatch(eventFormActions.checkAvailabilities({ form })());
    }

    const findPeople = (loginOrEmails: string) =>
      ask<EventMember[]>(loginOrEmails, (resolve) =>
        eventFormActions.findUsers({ form })({
          loginOrEmails,
          shouldCheckAvailability: true,
          resolve,
        }),
      );
    const findRooms = (loginOrEmails: string) =>
      ask<Room[]>(loginOrEmails, (resolve) =>
        eventFormActions.findResources({ loginOrEmails, resolve }),
      );

    /** Nobody when the question fails. */
    async function ask<Found extends unknown[]>(
      names: string,
      makeAction: (resolve: (found?: Found) => void) => Action<string>,
    ): Promise<Found | []> {
      const found = names
        ? await new Promise<Found | undefined>((resolve) => {
            store.dispatch(makeAction(resolve));
          })
        : undefined;
      return found ?? [];
    }
  }, [store, form, isReady]);
}
