/*
 * Draws one person of a message as a chip and turns touches on it into a switch between name and
 * address, a long-tap report or nothing. The start of a touch records the press and arms a timer;
 * a move or the end disarms it, and the end then decides by distance and duration. A click skips
 * that path and goes straight to the switch. The chip's state holds just which form is shown,
 * while the person and the flags are read from the props when an event comes.
 */
import "./Zqbble.css";
import { Component, type MouseEvent, type TouchEvent } from "react";
import { classNames } from "../../shared/classNames.ts";
import { events } from "../../shared/eventBus.ts";
import type { Press } from "../../shared/lastPress.ts";
import { type Visual, VisualContext } from "../contexts.ts";
import type { AvatarInfo, ThreadRecipient } from "../types.ts";
import { asText, label } from "../ui/spoken.ts";
import { Avatar } from "./Avatar.tsx";
import { hasMoved, touchStart } from "./touchStart.ts";

interface ZqbbleProps extends ThreadRecipient {
  mid: string;
  type: "From" | "To" | "Cc" | "Hidden";
  /** Of the sender's chip: the card is collapsed, so touches belong to its head. */
  isCollapsed?: boolean | undefined;
  /** Taps are reported but don't switch the chip. */
  isZqbbleSelectionDisabled: boolean;
  /** Spoken text. */
  label?: string;
  /** By script only. */
  focusable?: boolean;
  as?: "li" | "div";
  /** Called after each switch. */
  cb?: () => void;
}

/** One person of a message, by name or by address: a tap switches between them. */
export class Zqbble extends Component<ZqbbleProps, { isName: boolean }> {
  static override contextType = VisualContext;
  declare context: Visual;

  /**
   * Read once, at creation: a missing or empty name starts the chip on the address, and a name
   * that arrives later doesn't switch it.
   */
  override state = { isName: Boolean(this.props.name) };

  /**
   * Undefined when `touchStart` turned the touch down; its end then does nothing more than stop
   * the timer.
   */
  private start: Press | undefined;
  private longTapTimer: number | undefined;

  /**
   * A timer that outlived the chip would still report a long tap for it.
   */
  override componentWillUnmount() {
    this.cancelLongTap();
  }

  private readonly cancelLongTap = () => window.clearTimeout(this.longTapTimer);

  private readonly onTouchStart = (event: TouchEvent<HTMLElement>) => {
    // React resets `currentTarget` after the handler, so the element is kept for the timer, which
    // runs later.
    const chip = event.currentTarget;
    this.start = touchStart(event);
    // A second finger starts another touch while the first is down. Its timer takes over the
    // handle, so the earlier one has to be stopped while it can still be reached.
    this.cancelLongTap();
    this.longTapTimer = window.setTimeout(() => {
      const { name = "", email } = this.props;
      const { top, right, bottom, left } = chip.getBoundingClientRect();
      events.emit("onZqbbleLongTap", { name, email, position: [top, right, bottom, left] });
    }, ThreadSettings.longTapTimeout);
  };

  private readonly onTouchEnd = (event: TouchEvent) => {
    this.cancelLongTap();
    if (!this.start || hasMoved(this.start, event)) {
      return;
    }
    // The timer has already reported a touch this long, so its end is swallowed instead of
    // switching the chip. With a timeout of 500, a touch of 501 ms ends here and one of exactly
    // 500 ms still switches.
    if (event.timeStamp - this.start.time > ThreadSettings.longTapTimeout) {
      event.stopPropagation();
      event.preventDefault();
    } else {
      this.toggleZqbbleState(event);
    }
  };

  readonly toggleZqbbleState = (event: TouchEvent | MouseEvent) => {
    const { name = "", email, mid, isCollapsed, isZqbbleSelectionDisabled, cb } = this.props;
    const { isName } = this.state;
    // Leaves before the event is stopped, so it bubbles on to the elements around the chip.
    if (isCollapsed) {
      return;
    }
    event.stopPropagation();
    // At the end of a touch this also keeps the browser from sending a click, which would come
    // back here through `onClick` and undo the switch.
    event.preventDefault();
    // `isName` is the form that was on show when the tap came, since the switch follows below.
    events.emit("onZqbbleToggle", name, email, isName, mid);
    // Without a name the other form is empty: the tap is reported, but the address stays and `cb`
    // isn't called.
    const otherForm = isName ? email : name;
    if (otherForm && !isZqbbleSelectionDisabled) {
      this.setState({ isName: !isName }, cb);
    }
  };

  override render() {
    const {
      name,
      email,
      avatar,
      invalid,
      type,
      label: spokenText,
      focusable,
      as: Chip = "div",
    } = this.props;
    const { isName } = this.state;
    const { isVoiceOverRunning } = this.context;
    return (
      <Chip
        className={classNames(
          "message-details__zqbble",
          !isName && "message-details__zqbble__email",
          invalid && "zqbble_invalid",
        )}
        role={Chip === "li" ? "listitem" : undefined}
        tabIndex={focusable ? -1 : undefined}
        {...label(isVoiceOverRunning, "WEMU_ReactMessageZqbble")}
        onTouchStart={this.onTouchStart}
        onTouchMove={this.cancelLongTap}
        onTouchEnd={this.onTouchEnd}
        onClick={this.toggleZqbbleState}
      >
        <div className="message-details__zqbble__content">
          <div className="message-details__zqbble__underlay" />
          <div
            className="message-details__zqbble__text"
            dir="auto"
            {...(isVoiceOverRunning
              ? asText(spokenText)
              : label(false, `WEMU_ReactMessageZqbble${type}Content`))}
          >
            {isName ? name : email}
          </div>
        </div>
        {!invalid && (
          <Avatar
            avatar={avatar ?? monogramOf(name || email)}
            className="message-details__zqbble__avatar"
            imageClassName="message-details__zqbble__image"
            monogramClassName="message-details__zqbble__monogram"
            label={isVoiceOverRunning ? undefined : `WEMU_ReactMessageZqbble${type}Avatar`}
          />
        )}
      </Chip>
    );
  }
}

function monogramOf(text: string): AvatarInfo {
  // `Array.from` splits by code points, so a first character made of two UTF-16 units stays whole.
  // Empty text gives an empty monogram.
  const [letter = ""] = Array.from(text);
  return { type: "monogram", monogram: letter.toUpperCase() };
}
