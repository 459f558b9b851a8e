/*
 * Draws the top of a card and turns touches, clicks and Enter into one action that depends on the
 * card's state. A touch is noted at its start and judged at its end by duration and movement, and
 * a click handler is present only while the card is collapsed. The rest is chosen by the same
 * state: a collapsed head shows the time, the snippet and small icons, an expanded one shows
 * controls and the details arrow.
 */
import "./MessageHead.css";
import { type TouchEvent, useContext, useRef } from "react";
import { cnTheme } from "../../kit/Theme/theme.ts";
import { classNames } from "../../shared/classNames.ts";
import { events } from "../../shared/eventBus.ts";
import { notePress, type Press } from "../../shared/lastPress.ts";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import { KW_DARK } from "../themes.ts";
import { Icon } from "../ui/Icon.tsx";
import { label } from "../ui/spoken.ts";
import { Controls } from "./Controls.tsx";
import { MessageSecondRow } from "./MessageSecondRow.tsx";
import { hasBody, type MessageProps } from "./messageProps.ts";
import { hasMoved, touchStart } from "./touchStart.ts";
import { UnreadControl } from "./UnreadControl.tsx";
import { Zqbble } from "./Zqbble.tsx";

/**
 * The longest touch, in milliseconds, that still counts as a tap.
 */
const LONGTAP_DURATION = 300;

interface MessageHeadProps extends MessageProps {
  details: { id: string; isOpen: boolean };
  toggleDetails(): void;
}

export function MessageHead(props: MessageHeadProps) {
  const { mid, isCollapsed = false, time, details, toggleDetails } = props;
  const { isVoiceOverRunning } = useContext(VisualContext);
  // Kept in a ref because it is read at the end of the touch and nothing drawn depends on it.
  const start = useRef<Press>(undefined);
  const isLoaded = hasBody(props);

  // A collapsed card is expanded, and its body is asked for if it is not there yet. An expanded
  // card with a body toggles its details. A card still waiting for its body matches neither
  // branch, so repeated taps send no second request.
  const onTap = () => {
    if (isCollapsed) {
      // The request is handed over as a callback, so extendMessage decides when it runs.
      const loadBody = isLoaded ? undefined : () => events.emit("loadMessageBody", mid);
      props.extendMessage(mid, { isCollapsed: false }, loadBody);
    } else if (isLoaded) {
      toggleDetails();
    }
  };

  const onTouchEnd = (event: TouchEvent) => {
    // No click may follow. After a scroll none does, and browsers complain of the attempt.
    if (event.cancelable) {
      event.preventDefault();
    }
    const press = start.current;
    const { timeStamp: time } = event;
    // A touch that began at 1000 is a tap if it ends at 1300 and none at 1301. Without a noted
    // start there is nothing to compare, and the touch is ignored.
    if (press && time - press.time <= LONGTAP_DURATION && !hasMoved(press, event)) {
      if (isCollapsed) {
        // No click tells of this tap, and its card has another head now.
        notePress({ ...press, time, control: null });
      }
      // The touch runs the action itself because its click has been prevented; mouse users reach
      // the same function through onClick.
      onTap();
    }
  };

  return (
    <div
      className={classNames(
        "message-head",
        props.isImportant && "important",
        // A mail that stays light in the dark is light below its head only.
        props.isDarkTheme && !props.isDark && cnTheme(KW_DARK),
      )}
      {...label(isVoiceOverRunning, "WEMU_ReactMessageHeader")}
      onTouchStart={(event) => {
        start.current = touchStart(event);
      }}
      onTouchEnd={onTouchEnd}
      role="group"
      // Once a key has opened the card, its head keeps the focus.
      tabIndex={isCollapsed ? 0 : -1}
      onClick={isCollapsed ? onTap : undefined}
      onKeyDown={({ key }) => isCollapsed && key === "Enter" && onTap()}
    >
      <div className="message-from">
        <div className="message-from__text">
          <UnreadControl read={props.read} />
          <div className="message-from__user-name">
            <Sender {...props} />
          </div>
        </div>
        <div
          className="message-from__controls"
          aria-hidden={(isVoiceOverRunning && isCollapsed) || undefined}
        >
          {isCollapsed ? (
            <div className="message-time-collapsed">{time}</div>
          ) : (
            <Controls
              mid={mid}
              controls={props.controls}
              showDarkToggle={props.canToggleDark && isLoaded}
              isDarkMessage={props.isDark}
              toggleDark={props.toggleDark}
            />
          )}
        </div>
      </div>
      <MessageSecondRow
        isCollapsed={isCollapsed}
        firstline={props.firstline}
        participantsCount={props.participantsCount}
        details={details.isOpen}
        detailsId={details.id}
        toggleDetails={toggleDetails}
        time={time}
      />
      {isCollapsed && (
        <div className="message-icons-collapsed">
          {props.lastAction === "reply" && <Icon name="small-reply" />}
          {props.lastAction === "forward" && <Icon name="small-forward" />}
          {Boolean(props.attachments?.length) && <Icon name="small-attach" />}
        </div>
      )}
    </div>
  );
}

/**
 * A draft shows its own title even when it has a sender. After that, an empty from list leaves
 * sender undefined and gives the text for a missing address.
 */
function Sender(props: MessageHeadProps) {
  const [sender] = props.fields.from;
  if (props.isDraft) {
    return <NoSender icon="compose" text={Localizations.draftTitle} />;
  }
  if (!sender) {
    return <NoSender icon="man" text={Localizations.noAddress} />;
  }
  // An empty name falls back to the address, so the label does not end after its title.
  const from = `${Localizations.fromTitle} ${sender.name || sender.email}`;
  // On a collapsed card the chip's label speaks for the whole head, since the time and the snippet
  // are hidden from a running screen reader. Once the card is expanded it names just the sender.
  return (
    <Zqbble
      name={sender.name}
      email={sender.email}
      avatar={sender.avatar}
      mid={props.mid}
      type="From"
      isCollapsed={props.isCollapsed}
      isZqbbleSelectionDisabled={props.isZqbbleSelectionDisabled}
      focusable={false}
      label={props.isCollapsed ? collapsedHeaderText(props, from) : from}
    />
  );
}

/**
 * Takes the place of the chip where there is no contact to toggle, so a tap here is left to the
 * head.
 */
function NoSender({ icon, text }: { icon: string; text: string }) {
  return (
    <>
      <span className="message-from__icon">
        <Icon name={icon} />
      </span>
      {text}
    </>
  );
}

/** What a screen reader says of a collapsed card. */
function collapsedHeaderText({ time, firstline }: MessageHeadProps, from: string): string {
  // The order is that of speech: what it is, its state, sender, time, snippet, and last what to
  // do. For the sender "From Ann Lee" the middle reads "From Ann Lee, 14:05, Hello".
  return [
    jsI18n("messageLabel"),
    jsI18n("collapsedLabel"),
    from,
    time,
    firstline,
    jsI18n("expandMessageDoubleTap"),
  ].join(", ");
}
