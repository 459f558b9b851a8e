/*
 * Declares the state of favourite contacts, a list replaced rather than edited.
 */
import type { Contact } from "./Contact.ts";

export interface AbookSuggestState {
  readonly favoriteContacts: readonly Contact[];
}
