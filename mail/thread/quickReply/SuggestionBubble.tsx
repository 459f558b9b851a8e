/*
 * Draws one pill of text that can be tapped, with an optional cross inside it that has an action
 * of its own. The cross is a tappable area nested in another, so it keeps its taps from reaching
 * the bubble around it.
 */
import type { ElementType } from "react";
import { classNames } from "../../shared/classNames.ts";
import { Tappable } from "../ui/Tappable.tsx";

interface SuggestionBubbleProps {
  text?: string | undefined;
  isOutlined?: boolean;
  /** Shows the close cross. */
  isRemovable?: boolean;
  isDark?: boolean;
  className?: string;
  /** Spoken label of the close cross. */
  closeText?: string;
  isVoiceOverRunning?: boolean;
  /**
   * The element to draw, for instance "li" inside a list; a span by default.
   */
  as?: ElementType;
  onTap?: (event: Event) => void;
  onClose?: (event: Event) => void;
}

/** A sideways scroll of the row must not tap. */
const TAP_TOLERANCE = 1;

export function SuggestionBubble({
  text = "",
  isOutlined = false,
  isRemovable = false,
  as = "span",
  ...props
}: SuggestionBubbleProps) {
  const { isDark, isVoiceOverRunning, closeText } = props;
  // A finger that moves two pixels is already past the tolerance of one and doesn't tap. With
  // VoiceOver off the labels are fixed identifiers, and closeText goes unused.
  return (
    <Tappable
      component={as}
      className={classNames(
        "suggestionBubble",
        isOutlined && "suggestionBubble_outlined",
        isRemovable && "suggestionBubble_removable",
        isDark && "suggestionBubble_dark",
        props.className,
      )}
      aria-label={isVoiceOverRunning ? text : "WEMU_ReactSmartReplyItem"}
      moveThreshold={TAP_TOLERANCE}
      onTap={props.onTap}
    >
      <span className="suggestionBubble-text">{text}</span>
      {isRemovable && (
        <Tappable
          className="suggestionBubble-closeButton"
          role="button"
          aria-label={isVoiceOverRunning ? closeText : "WEMU_ReactSmartReplyItemCloseButton"}
          stopPropagation
          onTap={props.onClose}
        >
          <svg width="11" height="11" aria-hidden="true">
            <path d="m1.5 1.5 8 8m0-8-8 8" />
          </svg>
        </Tappable>
      )}
    </Tappable>
  );
}
