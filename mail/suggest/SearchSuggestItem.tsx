/*
 * Draws one suggestion as a row that can be tapped. The outer component looks the item up in the
 * store by its id, and the memoized Row lays it out with what getConfig returns for it. A tap
 * dispatches onClick with the item's own id, which also emits an event.
 */
import { memo } from "react";
import isEqual from "react-fast-compare";
import { Clickable } from "../thread/ui/Clickable.tsx";
import { getConfig } from "./getConfig.ts";
import { SearchSuggestAvatar } from "./SearchSuggestAvatar.tsx";
import { onClick } from "./store/actions.ts";
import { getItem } from "./store/selectors.ts";
import { store } from "./store/store.ts";
import type { SuggestId, SuggestItem } from "./store/types.ts";
import { useSelected } from "./store/useSelected.ts";

export function SearchSuggestItem({ id }: { id: SuggestId }) {
  const item = useSelected((state) => getItem(state, { id }));
  // An id that the store holds no item for draws nothing, so Row and getConfig can count on a
  // record.
  return item ? <Row item={item} /> : null;
}

/** A new list brings new records; rows that read the same stay as they are. */
const Row = memo(function Row({ item }: { item: SuggestItem }) {
  // An item whose target getConfig does not know throws here, in the middle of drawing.
  const { type, icon, body } = getConfig(item);
  // The default gives the inner HTML a string even when the item has no text.
  const { firstline = "", secondline } = body;
  return (
    <div className={`searchSuggest-item searchSuggest-item_${type}`}>
      <Clickable
        component="div"
        className="searchSuggest-link"
        role="button"
        moveThreshold={10}
        onTap={() => store.dispatch(onClick(item.id))}
      >
        {type === "contact" ? (
          <SearchSuggestAvatar email={item.email} />
        ) : (
          <div className="searchSuggest-Icon">
            <span className={`icon svg-${item.name ?? icon.name}`} />
          </div>
        )}
        {secondline ? (
          <div className="searchSuggest-text">
            <div className="searchSuggest-name" dangerouslySetInnerHTML={{ __html: firstline }} />
            <div className="searchSuggest-email" dangerouslySetInnerHTML={{ __html: secondline }} />
          </div>
        ) : (
          <div
            className="searchSuggest-text searchSuggest-email_single"
            dangerouslySetInnerHTML={{ __html: firstline }}
          />
        )}
      </Clickable>
    </div>
  );
}, isEqual);
