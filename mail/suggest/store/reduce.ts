/*
 * Computes the next state from an action and leaves the old one as it was. A new list replaces the
 * items, gets its missing ids and its markup here, and is sorted into contacts and subjects.
 * Avatars outlive a list only while their address is among its contacts.
 */
import type { Action } from "./actions.ts";
import { addHighlights } from "./addHighlights.ts";
import type { SentItem, State, SuggestId, SuggestItem, SuggestState } from "./types.ts";

/**
 * Version -1 makes 0 the first number given out.
 */
export const emptySuggest: SuggestState = {
  version: -1,
  entities: { items: new Map() },
  result: [],
  contacts: [],
  subjects: [],
  avatars: new Map(),
};

/** A state that nothing changes in stays the same object. */
export function reduce(state: State, action: Action): State {
  switch (action.type) {
    case "@env/SET_DARK_THEME":
      return { ...state, env: { ...state.env, darkTheme: action.payload.darkTheme } };
    case "@suggest/SET_DATA":
      return { ...state, suggest: replaceItems(state.suggest, action.payload.items) };
    case "@suggest/SET_AVATAR": {
      const { email, avatar } = action.payload;
      // An avatar for an address outside the current contacts is dropped, so the list has to come
      // before its avatars.
      if (!contactAddresses(state.suggest).has(email)) {
        return state;
      }
      const avatars = new Map(state.suggest.avatars).set(email, avatar);
      return { ...state, suggest: { ...state.suggest, avatars } };
    }
    default:
      return state;
  }
}

function replaceItems(state: SuggestState, sent: SentItem[]): SuggestState {
  // Compared as text, because the items are keyed by text and 1 and "1" would share one place.
  const sentIds = new Set(sent.filter(({ id }) => id).map(({ id }) => String(id)));
  let nextNumber = state.version + 1;
  const newId = () => {
    while (sentIds.has(String(nextNumber))) {
      nextNumber++;
    }
    return nextNumber++;
  };
  // With version 3 and a sent id of 5, three items without ids get 4, 6 and 7, and the new version
  // is 8.
  const items = sent.map((item) => toShown(item, item.id || newId()));
  const idsOf = (target: string) =>
    items.filter((item) => item.target === target).map(({ id }) => id);
  const next: SuggestState = {
    entities: { items: new Map(items.map((item) => [String(item.id), item])) },
    result: items.map(({ id }) => id),
    contacts: idsOf("contact"),
    subjects: idsOf("subject"),
    avatars: state.avatars,
    version: nextNumber,
  };
  // Read from the new list, not the old one, so that avatars of contacts that are gone go too.
  const addresses = contactAddresses(next);
  const kept = Array.from(state.avatars).filter(([email]) => addresses.has(email));
  return { ...next, avatars: new Map(kept) };
}

function toShown(item: SentItem, id: SuggestId): SuggestItem {
  const { highlights } = item;
  const toMarkup = (field: "showText" | "displayName" | "email") => {
    // Without any highlights the plain texts show.
    const given = highlights ? highlights[field] : [];
    // A list holds ranges to mark in the plain text; a string is markup already and is kept as it
    // is.
    return Array.isArray(given) ? addHighlights(item[field], given) : given;
  };
  return {
    ...item,
    id,
    highlights: {
      showText: toMarkup("showText"),
      displayName: toMarkup("displayName"),
      email: toMarkup("email"),
    },
  };
}

/**
 * A contact without an address adds undefined, which equals no address that is looked up.
 */
function contactAddresses({ contacts, entities }: SuggestState): Set<string | undefined> {
  return new Set(contacts.map((id) => entities.items.get(String(id))?.email));
}
