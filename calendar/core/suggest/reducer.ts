/*
 * Holds the favourite contacts. A successful fetch replaces the whole list, and two kinds of
 * availability answer then write into the contacts already held. Answers are matched by e-mail, so
 * one that comes before the contacts finds nothing to mark and leaves no trace.
 */
import { eventFormActions } from "../eventForm/actions.ts";
import type { AvailabilityEntry } from "../events/availabilityRequest.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { abookSuggestActions } from "./actions.ts";
import type { AbookSuggestState } from "./state.ts";

type Actions = ActionOf<typeof abookSuggestActions> | ActionOf<typeof eventFormActions>;

const markAvailability = (
  { favoriteContacts }: AbookSuggestState,
  { availabilities }: { availabilities: readonly AvailabilityEntry[] },
): AbookSuggestState => {
  // If an e-mail comes twice, its last entry wins.
  const byEmail = new Map(availabilities.map((entry) => [entry.email, entry.availability]));
  return {
    favoriteContacts: favoriteContacts.map((contact) => {
      // A contact that the answer leaves out stays the same object and keeps the availability it
      // had.
      const availability = byEmail.get(contact.email);
      return availability ? { ...contact, availability } : contact;
    }),
  };
};

export const abookSuggestReducer = createReducer<AbookSuggestState, Actions>(
  { favoriteContacts: [] },
  {
    [abookSuggestActions.getFavoriteContactsSuccess.type]: (_, { payload }) => ({
      favoriteContacts: payload,
    }),
    [eventFormActions.checkFavoriteContactsAvailabilitySuccess.type]: (state, { payload }) =>
      markAvailability(state, payload),
    [eventFormActions.checkAvailabilitiesSuccess.type]: (state, { payload }) =>
      markAvailability(state, payload),
  },
);
