/*
 * Makes the actions that ask for contacts, rooms, places and meeting times. Most are questions,
 * which carry the asker's `resolve` and `reject` beside the payload, so the answer goes straight
 * back to him. Favourite contacts have no such callbacks and come with an action of their own.
 */
import type {
  AvailabilityEntry,
  AvailabilityRequest,
  WantedTime,
} from "../events/availabilityRequest.ts";
import type { Room } from "../events/EventData.ts";
import { actions, formActions, payload, question } from "../store/actions.ts";
import type { Contact } from "./Contact.ts";
import type { MeetingTimes, MeetingTimesRequest } from "./meetingTimes.ts";

/** What was typed, and the event's time once it has one. */
export interface ContactsQuery extends Partial<WantedTime> {
  q: string;
}

/**
 * The event's time is required here, while `ContactsQuery` can go without it.
 */
export interface RoomsQuery extends WantedTime {
  query: string;
  officeId: number | null;
  /** Names of what the room must have, joined by commas. */
  filter?: string | undefined;
}

export interface SuggestedLocation {
  value: string;
  description?: string;
  uri?: string;
}

export const abookSuggestActions = {
  ...actions("AbookSuggest", {
    loadSuggestions: question<ContactsQuery, Contact[]>(),
    getFavoriteContactsSuccess: payload<Contact[]>(),
  }),
  ...formActions("AbookSuggest", {
    // Called twice, `getFavoriteContacts({ form })(true)`; the flag lies on the action itself and
    // the form in its meta.
    getFavoriteContacts: (shouldCheckAvailability = false) => ({ shouldCheckAvailability }),
  }),
};

/**
 * The domain keeps equal names apart: this one makes "ResourcesSuggest/LOAD_SUGGESTIONS", the one
 * above "AbookSuggest/LOAD_SUGGESTIONS".
 */
export const resourcesSuggestActions = actions("ResourcesSuggest", {
  loadSuggestions: question<RoomsQuery, Room[]>(),
  loadSuggestionsDetails: question<{ suggestions: Room[] }, Room[]>(),
});

/**
 * Renamed for importers alone; the type stays "LocationSuggest/LOAD_SUGGESTIONS".
 */
export const { loadSuggestions: loadLocationSuggestions } = actions("LocationSuggest", {
  loadSuggestions: question<{ part: string }, SuggestedLocation[]>(),
});

export const meetingTimesActions = actions("SuggestMeetingTimes", {
  getMeetingTimes: question<MeetingTimesRequest, MeetingTimes>(),
  checkResourcesAvailability: question<AvailabilityRequest, AvailabilityEntry[]>(),
});
