/*
 * Hands out the stored list itself, not a copy.
 */
import type { CalendarState } from "../store/state.ts";

export const selectFavoriteContacts = ({ abookSuggest }: Pick<CalendarState, "abookSuggest">) =>
  abookSuggest.favoriteContacts;
