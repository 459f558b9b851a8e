import { SearchSuggest } from "./SearchSuggest.tsx";
import { getContacts, getIsZeroSuggest, getItems, getSubjects, getVersion } from "./selectors.ts";
import { useSelected } from "./useSelected.ts";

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
