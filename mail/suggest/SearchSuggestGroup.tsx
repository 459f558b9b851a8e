import { SearchSuggestItems } from "./SearchSuggestItems.tsx";
import type { SuggestId } from "./store/types.ts";

type GroupType = "contacts" | "subjects";

/** Set by the template's head script; the thread page has other texts under this name. */
declare const Localizations: Record<GroupType, string>;

export function SearchSuggestGroup({ type, items }: { type: GroupType; items: SuggestId[] }) {
  if (items.length === 0) {
    return null;
  }
  return (
    <div>
      <div className="searchSuggest-groupTitle">{Localizations[type]}</div>
      <SearchSuggestItems items={items} />
    </div>
  );
}
