/*
 * Draws the whole conversation from one state object and offers the commands that need the
 * document itself: scrolling to a card, measuring an attachment tile and filling reply boxes. Each
 * drawing first compares the state with the one drawn last. If a field that cards share has
 * changed, the context value and the stored collapsed cards are made anew; otherwise both are
 * reused and React can skip those cards. This relies on state and messages being replaced, not
 * altered in place, wherever a change should be seen.
 */
import "./bodyBox.css";
import "./Thread.css";
import "./pageGlobals.ts";
import type { ReactNode } from "react";
import { classNames } from "../shared/classNames.ts";
import { parseInertly } from "../shared/cleanMail.ts";
import { events } from "../shared/eventBus.ts";
import { DarkControl } from "./card/DarkControl.tsx";
import { ThreadCommands } from "./commands/ThreadCommands.ts";
import { MessageDataContext, type Visual, VisualContext } from "./contexts.ts";
import { findOwnElement } from "./findOwnElement.ts";
import { LoadMore } from "./LoadMore.tsx";
import { cleanMarkup } from "./markup/cleanMarkup.ts";
import { PhishingComponent } from "./oldBody/PhishingComponent.tsx";
import { animateScroll } from "./scroll.ts";
import { stayInMail, stopNamelessForm } from "./stayInMail.ts";
import { ThreadHeader } from "./ThreadHeader.tsx";
import { ThreadWrapper } from "./ThreadWrapper.tsx";
import type { ThreadMessage, ThreadState } from "./types.ts";
import { label } from "./ui/spoken.ts";
import { warmUp } from "./warmUp.ts";

/**
 * These values overrule the defaults of the first state. After that the component reads them from
 * its state, not from its props.
 */
export type ThreadProps = Pick<
  ThreadState,
  | "darkTheme"
  | "smartDarken"
  | "device"
  | "isZqbbleSelectionDisabled"
  | "hasPhishingMessage"
  | "isVoiceOverRunning"
  | "showKovraButton"
  | "showDownloadButton"
>;

/**
 * In milliseconds, counted from mounting.
 */
const WARM_UP_DELAY = 200;

/** What cards show besides their messages. */
const SHARED_FIELDS = [
  "device",
  "darkTheme",
  "smartDarken",
  "darkMessages",
  "loadingMids",
  "isAccessibility",
  "isVoiceOverRunning",
  "isZqbbleSelectionDisabled",
  "isCorp",
  "showKovraButton",
  "showDownloadButton",
] as const;

/** The conversation. The native application holds its data and drives it by the commands. */
export class Thread extends ThreadCommands<ThreadProps> {
  /**
   * Must stay above the field "visual", whose initial value is computed from this state. The props
   * come last in the object so that they win over the defaults.
   */
  override state: ThreadState = {
    subject: "",
    count: undefined,
    totalCount: undefined,
    unreadCount: undefined,
    draftCount: undefined,
    isAccessibility: false,
    loadingMids: [],
    loader: false,
    messages: [],
    paddingBottom: 0,
    darkMessages: {},
    qrValues: {},
    isCorp: false,
    ...this.props,
  };

  /**
   * The state of the last drawing, undefined before the first. Its fields are compared by
   * identity.
   */
  private drawn: ThreadState | undefined;
  /**
   * Stays the same object until a shared field changes, because a context provider redraws its
   * consumers whenever it gets a new object.
   */
  private visual = this.getVisualContextValue();
  /**
   * Keyed by the message object, not by its mid: an updated message has to be a new object to get
   * a new card. Entries go away with messages that nothing else holds.
   */
  private collapsedCards = new WeakMap<ThreadMessage, ReactNode>();

  override componentDidMount() {
    events.emit("DOMReady");
    events.on("ScrollToMessage", this.scrollToMessageWithMID);
    events.on("quickReplyInput", (mid, html, isExternal) => {
      if (!isExternal) {
        // In place, since nothing draws it: typing must not redraw every card.
        this.state.qrValues[mid] = html;
      }
    });
    // On an element of the page, screen readers would call all of the thread a button.
    document.addEventListener("click", stayInMail);
    document.addEventListener("submit", stopNamelessForm);
    // Messages that come at once would only wait for it.
    setTimeout(() => this.state.messages.length || warmUp(), WARM_UP_DELAY);
  }

  override componentWillUnmount() {
    // Works because the handler is an arrow function kept in a field: the same function was given
    // to "on". A method bound at each use would not be found here.
    events.off("ScrollToMessage", this.scrollToMessageWithMID);
    document.removeEventListener("click", stayInMail);
    document.removeEventListener("submit", stopNamelessForm);
  }

  /**
   * Both places are measured from the viewport, so their difference doesn't depend on how far the
   * page is scrolled: a card at 150 in a thread that starts at -850 gives 1000. Without animation
   * the duration is 0, and an unknown mid does nothing.
   */
  scrollToMessageWithMID = (mid: string, animated = false, duration = 300): void => {
    const card = findOwnElement("data-mid", mid);
    const top = card?.closest(".thread")?.getBoundingClientRect().top;
    if (card && top !== undefined) {
      const offset = card.getBoundingClientRect().top - top;
      this.animateScroll(document.documentElement, offset, animated ? duration : 0);
    }
  };

  animateScroll = animateScroll;

  /** Edges of an attachment's tile in the viewport: "top,right,bottom,left". */
  attachmentFrame = (mid: string, hid: string): string | null => {
    // The id is built as in the attachment's tile: mid "m" and hid "5" give "m5". Without such a
    // tile the answer is null.
    const frame = findOwnElement("id", mid + hid)?.getBoundingClientRect();
    return frame ? [frame.top, frame.right, frame.bottom, frame.left].join() : null;
  };

  /** Writes replies into the text boxes that are there. */
  setQRValues = (values: Record<string, string | null | undefined>): void => {
    // A null or undefined value empties the box. Mids without a box on the page are passed over.
    for (const [mid, value] of Object.entries(values)) {
      const input = findOwnElement("id", `js-qr-${mid}`);
      if (input) {
        // The value is parsed and cleaned before it is compared or written, so the raw string
        // doesn't reach innerHTML.
        const markup = cleanMarkup(parseInertly(value ?? ""));
        // Text that is there already keeps the caret in its place.
        if (input.innerHTML !== markup) {
          input.innerHTML = markup;
        }
      }
    }
  };

  /**
   * Each field read here is also in SHARED_FIELDS, and has to be: render calls this again only
   * when one of those changes. A field missing there would leave consumers with an old value.
   */
  getVisualContextValue(): Visual {
    const { darkTheme, smartDarken, showKovraButton, showDownloadButton } = this.state;
    const isVoiceOverRunning = Boolean(this.state.isVoiceOverRunning);
    return { darkTheme, isVoiceOverRunning, smartDarken, showKovraButton, showDownloadButton };
  }

  /** Collapsed cards keep the element they were drawn as, which spares them the next drawing. */
  renderMessages() {
    return this.state.messages.map((message) => {
      // Only collapsed messages are stored, so an open one gets a new element each time. A stored
      // element is the identical object, which lets React skip it.
      const card = this.collapsedCards.get(message) ?? this.renderMessage(message);
      if (message.isCollapsed) {
        this.collapsedCards.set(message, card);
      }
      return card;
    });
  }

  /**
   * What this takes from the state must be listed in SHARED_FIELDS as well, or stored cards would
   * keep showing the old value. That covers toggleDark too, which holds the isDark of its own
   * drawing: a change of darkMessages drops the stored cards and with them the old function.
   */
  private renderMessage(message: ThreadMessage): ReactNode {
    const { state } = this;
    const { mid } = message;
    // In the dark theme a mail is dark unless its entry is exactly false, so one without an entry
    // is dark. In the light theme the entry doesn't matter.
    const isDark = state.darkTheme && state.darkMessages[mid] !== false;
    return (
      <MessageDataContext.Provider key={mid} value={message}>
        <DarkControl
          device={state.device}
          extendMessage={this.extendMessage}
          attachesIsLoading={state.loadingMids.includes(mid)}
          isDark={isDark}
          isDarkTheme={state.darkTheme}
          isAccessibility={state.isAccessibility}
          toggleDark={() => this.setDarkMessage(mid, !isDark, true)}
          isZqbbleSelectionDisabled={state.isZqbbleSelectionDisabled}
          isCorp={state.isCorp}
          {...message}
        />
      </MessageDataContext.Provider>
    );
  }

  override render() {
    // A web view without MediaRecorder counts as outdated, but only where the new body is on. It
    // gets the notice in place of the conversation.
    if (globalThis.isNewBody && typeof MediaRecorder === "undefined") {
      return ThreadWrapper;
    }
    const { state } = this;
    // The second message is only looked at to tell a thread of one, where the phishing notice may
    // stand above the header.
    const [first, second] = state.messages;
    const { drawn } = this;
    // A new subject alone keeps the stored cards, while a new loadingMids array drops them, even
    // if it holds the same mids.
    if (!drawn || SHARED_FIELDS.some((field) => state[field] !== drawn[field])) {
      this.visual = this.getVisualContextValue();
      this.collapsedCards = new WeakMap();
    }
    // Has to follow the comparison; set earlier, the state would be compared with itself and no
    // change would be noticed.
    this.drawn = state;
    const { visual } = this;
    return (
      <VisualContext.Provider value={visual}>
        <div
          className={classNames("thread", state.isAccessibility && "accessibility")}
          style={{ paddingBottom: state.paddingBottom }}
          {...label(visual.isVoiceOverRunning, "WEMU_ReactContent")}
        >
          {!globalThis.isNewBody && state.hasPhishingMessage && first && !second && (
            <PhishingComponent mid={first.mid} darkTheme={state.darkTheme} />
          )}
          <ThreadHeader
            subject={state.subject}
            totalCount={state.totalCount}
            unreadCount={state.unreadCount}
            draftCount={state.draftCount}
          />
          {this.renderMessages()}
          <LoadMore
            count={state.count}
            loader={state.loader}
            messages={state.messages}
            loadMore={this.loadMore}
          />
        </div>
      </VisualContext.Provider>
    );
  }
}
