/*
 * Draws the buttons of a message's head in the order of the given actions. One of two competing
 * replies is dropped, unknown names draw nothing, and the dark toggle may be put in between. An
 * action button reports its type when tapped, while the toggle calls the handler it was given.
 */
import { memo, useContext } from "react";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import { label } from "../ui/spoken.ts";
import { Control } from "./Control.tsx";

type ControlText = "moreButton" | "replyButton" | "replyAllButton" | "deleteButton" | "editButton";

/**
 * The key serves as icon name and reported action alike. VoiceOver hears the localized text;
 * otherwise the fixed label is set.
 */
const ACTIONS = new Map<string, { text: ControlText; label: string }>([
  ["more", { text: "moreButton", label: "WEMU_ReactMessageHeaderControlsMore" }],
  ["reply", { text: "replyButton", label: "WEMU_ReactMessageHeaderControlsReply" }],
  ["reply-all", { text: "replyAllButton", label: "WEMU_ReactMessageHeaderControlsReplyAll" }],
  ["trash", { text: "deleteButton", label: "WEMU_ReactMessageHeaderControlsTrash" }],
  ["compose", { text: "editButton", label: "WEMU_ReactMessageHeaderControlsCompose" }],
]);

interface ControlsProps {
  mid: string;
  /** Names of actions; those that this page doesn't know take a place and draw nothing. */
  controls: string[] | undefined;
  showDarkToggle: boolean;
  isDarkMessage: boolean;
  toggleDark(): void;
}

/**
 * A new array or handler on each render of the parent would defeat the memo.
 */
export const Controls = memo(function Controls(props: ControlsProps) {
  const { mid, controls = [], isDarkMessage } = props;
  const { isVoiceOverRunning } = useContext(VisualContext);
  const dropped = droppedReply(controls);

  const places = controls.map((action) => {
    const look = action === dropped ? undefined : ACTIONS.get(action);
    return (
      look && (
        <Control
          key={action}
          mid={mid}
          type={action}
          icon={action}
          ariaLabel={isVoiceOverRunning ? jsI18n(look.text) : look.label}
        />
      )
    );
  });
  if (props.showDarkToggle) {
    const darkToggle = (
      <Control
        key="dark mode"
        mid={mid}
        icon={isDarkMessage ? "dark-mode-off" : "dark-mode-on"}
        ariaLabel={isVoiceOverRunning ? undefined : "WEMU_ReactMessageHeaderControlsDarkMode"}
        ariaHidden={isVoiceOverRunning}
        onTap={props.toggleDark}
      />
    );
    // Index 1 counts undrawn places too. For "reply", "reply-all", "more" the first place is
    // empty, so the toggle is drawn first. With no actions it stands alone.
    places.splice(1, 0, darkToggle);
  }

  return (
    <div
      className="message-head__controls"
      {...label(isVoiceOverRunning, "WEMU_ReactMessageHeaderControls")}
    >
      {places}
    </div>
  );
});

/** Of the two replies only the later one is offered. */
function droppedReply(controls: string[]): string | undefined {
  const reply = controls.indexOf("reply");
  const replyAll = controls.indexOf("reply-all");
  if (reply < 0 || replyAll < 0) {
    return undefined;
  }
  // For "reply", "reply-all" this drops "reply"; in the reverse order it drops "reply-all".
  return reply < replyAll ? "reply" : "reply-all";
}
