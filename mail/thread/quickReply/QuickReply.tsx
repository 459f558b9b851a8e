/*
 * Draws the reply box with its compose button and, when there are any, the suggested replies, and
 * turns what the user does into events on the bus, each led by the mail's mid. Typed text comes up
 * from the editable element through the form to reportText and goes out from there. It is neither
 * kept here nor handed down again as html, so a redraw has no older text to put over the newer
 * one.
 */
import "./quickReply.css";
import { useContext } from "react";
import { classNames } from "../../shared/classNames.ts";
import { events } from "../../shared/eventBus.ts";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import type { QuickReplyRecord } from "../types.ts";
import { Clickable } from "../ui/Clickable.tsx";
import { Icon } from "../ui/Icon.tsx";
import { plainText } from "./plainText.ts";
import { QuickReplyForm } from "./QuickReplyForm.tsx";
import type { Change } from "./QuickReplyInput.tsx";
import { QuickReplySuggestions } from "./QuickReplySuggestions.tsx";

export interface QuickReplyProps extends QuickReplyRecord {
  mid: string;
  /** "js-qr-" and the mid: the native application finds the text box by it. */
  id: string;
  dark: boolean;
}

/** The reply box at the card's foot. It only reports: the native application owns the reply. */
export function QuickReply(props: QuickReplyProps) {
  // Until the record says isActive, the send button stays disabled, whatever has been typed.
  const { mid, id, dark, isActive = false, placeholderText, data, dismissText } = props;
  const { isVoiceOverRunning } = useContext(VisualContext);
  const label = jsI18n("quickReplyLabel");

  // Sends the text in two shapes: the markup "ab<div>c</div>" goes out with the plain text "abc".
  // The external flag is passed on untouched.
  const reportText = ({ target: { innerHTML }, external }: Change) =>
    events.emit("quickReplyInput", mid, innerHTML, external, plainText(innerHTML));

  // The empty onBlur matters: without a handler the text element would look for unreported changes
  // whenever it loses the focus. An empty items array still draws the suggestion list, while
  // missing items leave it out.
  return (
    <div className="quickReply-container">
      <div className="quickReply-inputContainer">
        <Clickable
          component="div"
          className={classNames(
            "quickReply-composeButton",
            dark && "quickReply-composeButton_dark",
          )}
          role="button"
          aria-label={
            isVoiceOverRunning
              ? `${label}. ${jsI18n("composeButton")}`
              : "WEMU_ReactQuickReplyComposeButton"
          }
          onTap={() => events.emit("quickReplyComposeTap", mid)}
        >
          <Icon name="compose" />
        </Clickable>
        <QuickReplyForm
          id={id}
          dark={dark}
          isActive={isActive}
          isVoiceOverRunning={isVoiceOverRunning}
          placeholder={placeholderText}
          submitText={`${label}.${jsI18n("sendButton")}`}
          onInput={reportText}
          onFocus={() => events.emit("quickReplyFocus", mid)}
          onBlur={() => {}}
          onSubmit={() => events.emit("quickReplySubmit", mid)}
        />
      </div>
      {data?.items && (
        <QuickReplySuggestions items={data.items} mid={mid} dark={dark} dismissText={dismissText} />
      )}
    </div>
  );
}
