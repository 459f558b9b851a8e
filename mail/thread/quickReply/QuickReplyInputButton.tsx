/*
 * Draws the send button, whose isActive flag decides three things together: its look, its
 * aria-disabled state and whether a tap gets through to onTap. An inactive button stays in place
 * and swallows the tap.
 */
import { classNames } from "../../shared/classNames.ts";
import { Clickable } from "../ui/Clickable.tsx";

interface QuickReplyInputButtonProps {
  isActive: boolean;
  dark: boolean;
  isVoiceOverRunning: boolean;
  text: string;
  onTap?: () => void;
}

export function QuickReplyInputButton(props: QuickReplyInputButtonProps) {
  const { isActive, dark, isVoiceOverRunning, text, onTap } = props;
  // The theme matters just for the inactive arrow; the active one is black in both.
  const inactiveFill = dark ? "#9c9da1" : "#a6a6a6";
  return (
    <Clickable
      component="div"
      className={classNames(
        "quickReplyInput-sendButton",
        isActive && "quickReplyInput-sendButton_isActive",
      )}
      role="button"
      aria-disabled={!isActive}
      aria-label={isVoiceOverRunning ? text : "WEMU_ReactQuickReplySendButton"}
      onTap={() => isActive && onTap?.()}
    >
      <div className="quickReplyInput-sendButton-icon">
        <svg width="12" height="14" fill={isActive ? "#000" : inactiveFill} aria-hidden="true">
          <path d="M6.7.3a1 1 0 0 0-1.4 0l-5 5a1 1 0 0 0 1.4 1.4L5 3.4V13a1 1 0 0 0 2 0V3.4l3.3 3.3a1 1 0 0 0 1.4-1.4z" />
        </svg>
      </div>
    </Clickable>
  );
}
