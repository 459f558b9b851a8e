/*
 * Lists suggestions by id, in the order given.
 */
import { SearchSuggestItem } from "./SearchSuggestItem.tsx";
import type { SuggestId } from "./store/types.ts";

export function SearchSuggestItems({ items }: { items: SuggestId[] }) {
  return (
    <div>
      {items.map((id, index) => {
        // Ids that read the same count as repeats: 7 and "7" get the keys "7 0" and "7 1".
        const repeats = items.slice(0, index).filter((each) => String(each) === String(id)).length;
        return <SearchSuggestItem key={`${id} ${repeats}`} id={id} />;
      })}
    </div>
  );
}
