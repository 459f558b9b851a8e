/*
 * Reads five values from the store, each through its own subscription, and hands them to
 * SearchSuggest as props, which draws the list from them.
 */
import { SearchSuggest } from "./SearchSuggest.tsx";
import {
  getContacts,
  getIsZeroSuggest,
  getItems,
  getSubjects,
  getVersion,
} from "./store/selectors.ts";
import { useSelected } from "./store/useSelected.ts";

export function SearchSuggestApp() {
  return (
    <SearchSuggest
      version={useSelected(getVersion)}
      items={useSelected(getItems)}
      contacts={useSelected(getContacts)}
      subjects={useSelected(getSubjects)}
      zeroSuggest={useSelected(getIsZeroSuggest)}
    />
  );
}
