import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useRequest } from "../../../core/store/useRequest.ts";
import { abookSuggestActions } from "../../../core/suggest/actions.ts";
import type { Contact } from "../../../core/suggest/Contact.ts";
import { selectFavoriteContacts } from "../../../core/suggest/selectors.ts";
import { useEventRequest } from "../../../event/fields/useEventRequest.ts";
import { useSearch } from "../useSearch.ts";

export interface ContactSearch {
  text: string;
  isLoading: boolean;
  /** The search takes the place of what stands below it, until it has led to something. */
  isFocused: boolean;
  /** The text names nobody. */
  hasError: boolean;
  /** Those who were found; before anything is typed, those whom the user meets most. */
  people: readonly Contact[];
  write: (text: string) => void;
  focus: () => void;
  refuse: () => void;
  reset: () => void;
}

/** Finds people, and whether they have time for the event of the form. */
export function useContactSearch(form: string): ContactSearch {
  const dispatch = useDispatch();
  const time = useEventRequest(form);
  const favorites = useSelector(selectFavoriteContacts);
  const loadContacts = useRequest(abookSuggestActions.loadSuggestions);
  const list = useSearch((q) => loadContacts({ q, ...time }));
  const [isFocused, setFocused] = useState(false);
  const [hasError, setError] = useState(false);

  useEffect(() => {
    dispatch(abookSuggestActions.getFavoriteContacts({ form })(true));
  }, [dispatch, form]);

  return {
    text: list.text,
    isLoading: list.isLoading,
    isFocused,
    hasError,
    people: list.text || list.found.length > 0 ? list.found : favorites,
    write(text) {
      if (text !== list.text) {
        setError(false);
        setFocused(true);
        list.search(text);
      }
    },
    focus: () => setFocused(true),
    refuse: () => setError(true),
    reset() {
      list.reset();
      setFocused(false);
      setError(false);
    },
  };
}
