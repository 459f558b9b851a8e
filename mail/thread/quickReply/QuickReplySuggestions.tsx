/*
 * Lays out the suggested replies as a list of bubbles, closed by one that dismisses them all. Taps
 * and closes become bus events that carry the mid and the suggestion's own text, hash and
 * position. Nothing is removed here on a tap: the row stays as it is until new items come in as
 * props.
 */
import "./suggestions.css";
import { useContext } from "react";
import { events } from "../../shared/eventBus.ts";
import { useFollowUp } from "../../shared/useFollowUp.ts";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import type { Suggestion } from "../types.ts";
import { SuggestionBubble } from "./SuggestionBubble.tsx";

interface QuickReplySuggestionsProps {
  items: Suggestion[];
  mid: string;
  dark: boolean;
  /**
   * When it is missing, the dismiss bubble is still drawn, with empty text.
   */
  dismissText: string | undefined;
}

/** The row changes only when the native application sends other suggestions. */
export function QuickReplySuggestions(props: QuickReplySuggestionsProps) {
  const { items, mid, dark, dismissText } = props;
  const { isVoiceOverRunning } = useContext(VisualContext);
  const followUp = useFollowUp();
  // Shared by the suggestions and the dismiss bubble. The const assertion keeps "li" a literal
  // type, since a plain string is no valid element type for the bubble.
  const bubble = {
    as: "li",
    className: "suggestionList-item",
    isDark: dark,
    isVoiceOverRunning,
  } as const;
  // The position sent is the suggestion's own field, not its index in the array. Only suggestions
  // get a cross, so the dismiss bubble has a single action.
  return (
    <div ref={followUp} className="suggestionList-container">
      <ul
        className="suggestionList-items"
        // biome-ignore lint/a11y/noRedundantRoles: a list without markers loses its role in some web views
        role="list"
        aria-label={
          isVoiceOverRunning ? jsI18n("quickReplySuggestions") : "WEMU_ReactSmartReplyItems"
        }
      >
        {items.map(({ text, hash, position }, index) => (
          <SuggestionBubble
            {...bubble}
            // biome-ignore lint/suspicious/noArrayIndexKey: texts may repeat, and bubbles keep no state
            key={index}
            isRemovable
            text={text}
            closeText={jsI18n("close")}
            onTap={() => events.emit("suggestionTap", mid, text, hash, position)}
            onClose={() => events.emit("suggestionClose", mid, text, hash, position)}
          />
        ))}
        {items.length > 0 && (
          <SuggestionBubble
            {...bubble}
            isOutlined
            text={dismissText}
            onTap={() => events.emit("suggestionsDismiss", mid)}
          />
        )}
      </ul>
    </div>
  );
}
