/*
 * Keeps the state of one card and joins its head to its content. The head reports taps through
 * toggleDetails and toggleDark; the first flips the local state, the second goes on to the owner
 * of the card. Content and details are measured through two refs that MessageContent fills, and
 * after each update, window resize or chip change the content's minimum height is set from them.
 */
import "../ui/loader.css";
import "./Message.css";
import { Component, createRef } from "react";
import { cnTheme } from "../../kit/Theme/theme.ts";
import { classNames } from "../../shared/classNames.ts";
import { events } from "../../shared/eventBus.ts";
import { nextNumber } from "../../viewer/nextNumber.ts";
import { type Visual, VisualContext } from "../contexts.ts";
import { KW_DARK, KW_LIGHT } from "../themes.ts";
import { label } from "../ui/spoken.ts";
import { linkVideos } from "./linkVideos.ts";
import { MessageContent } from "./MessageContent.tsx";
import { MessageHead } from "./MessageHead.tsx";
import { hasBody, type MessageProps } from "./messageProps.ts";

/** One card of the thread: collapsed, waiting for its body, or expanded. */
export class Message extends Component<MessageProps, { isDetailsOpen: boolean }> {
  static override contextType = VisualContext;
  declare context: Visual;

  override state = { isDetailsOpen: false };

  /**
   * Ties the arrow in the head to the details it controls. The number keeps ids apart when several
   * cards share a page.
   */
  private readonly detailsId = `message-details-${nextNumber()}`;
  private readonly content = createRef<HTMLDivElement>();
  private readonly details = createRef<HTMLDivElement>();
  private resizeTimer: number | undefined;

  override componentDidMount() {
    const { mid, isDark, useSmartDarken } = this.props;
    window.addEventListener("resize", this.onResize);
    // The ref is null while the card is collapsed or waits for its body.
    if (this.content.current) {
      linkVideos(this.content.current);
    }
    // With smart darkening the body is handled through the props passed to it, so no event is
    // sent.
    if (isDark && !useSmartDarken) {
      events.emit("darkenMessageBody", mid);
    }
  }

  override componentDidUpdate() {
    // This writes to the element's style and not to the state, so it cannot set off another
    // update.
    this.updateMessagesDimension();
  }

  override componentWillUnmount() {
    window.removeEventListener("resize", this.onResize);
    window.clearTimeout(this.resizeTimer);
  }

  private readonly onResize = () => {
    window.clearTimeout(this.resizeTimer);
    // Each resize replaces the timer still pending, so a burst of them ends in one measurement.
    this.resizeTimer = window.setTimeout(this.updateMessagesDimension);
  };

  /** The details lie over the content, which is at least as tall as they are while they are open. */
  readonly updateMessagesDimension = () => {
    const content = this.content.current;
    const details = this.details.current;
    if (content && details) {
      // Details of 300 pixels give the content at least 300px; the empty string removes the inline
      // value again.
      content.style.minHeight = this.state.isDetailsOpen ? `${details.offsetHeight}px` : "";
    }
  };

  /** The same function for life, so that the head's controls see no change where there is none. */
  private readonly toggleDark = () => this.props.toggleDark();

  readonly toggleDetails = () => {
    const isDetailsOpen = !this.state.isDetailsOpen;
    // The event carries the state the details are about to have, as setState may apply it later.
    events.emit("onMessageHeaderToggle", isDetailsOpen, this.props.mid);
    this.setState({ isDetailsOpen });
  };

  override render() {
    const { mid, read, isDraft, isCollapsed, isDark } = this.props;
    // There are three outcomes: collapsed, expanded with a body, and open without one, which shows
    // the loader.
    const isExpanded = !isCollapsed && hasBody(this.props);
    const details = { id: this.detailsId, isOpen: this.state.isDetailsOpen };
    return (
      <div
        className={classNames(
          "message-snippet",
          isExpanded ? "message-snippet__expand" : "message-snippet__collapse",
          isCollapsed && "is-collapsed",
          read && "is-read",
          isDraft && "draft",
          isDark && "is-dark",
          cnTheme(isDark ? KW_DARK : KW_LIGHT),
        )}
        data-mid={mid}
        {...label(this.context.isVoiceOverRunning, "WEMU_ReactMessageView")}
      >
        <MessageHead
          {...this.props}
          details={details}
          toggleDark={this.toggleDark}
          toggleDetails={this.toggleDetails}
        />
        {isExpanded && (
          <MessageContent
            {...this.props}
            details={details}
            contentRef={this.content}
            detailsRef={this.details}
            onZqbbleChanged={this.updateMessagesDimension}
          />
        )}
        {!isExpanded && !isCollapsed && (
          <div className="message-content-loading">
            <div className="message-content-loading-icon svg-loader" />
          </div>
        )}
      </div>
    );
  }
}
