/*
 * Draws the control that loads more messages, with a spinner in place of its title while loading.
 * The element is there in every state, and its classes decide whether it shows.
 */
import "./ui/loader.css";
import { classNames } from "../shared/classNames.ts";
import type { ThreadState } from "./types.ts";
import { Tappable } from "./ui/Tappable.tsx";

interface LoadMoreProps extends Pick<ThreadState, "count" | "loader" | "messages"> {
  loadMore(): void;
}

/** Asks for the messages that the conversation has beyond those held. */
export function LoadMore({ count, loader, messages, loadMore }: LoadMoreProps) {
  // With 6 in all and 5 held it shows; with 5 and 5, or with none held yet, it does not. The count
  // may also be an empty string, which counts as none.
  const hasMore = Boolean(count) && messages.length > 0 && count !== messages.length;
  return (
    <Tappable
      component="div"
      role="button"
      aria-busy={loader}
      className={classNames(
        "thread__load-more",
        loader && "thread__load-more_loader",
        hasMore && "is-show",
      )}
      onTap={loadMore}
    >
      {!loader && Localizations.loadMoreTitle}
      <div className="loader">
        <div className="loader-spinner svg-loader" />
      </div>
    </Tappable>
  );
}
