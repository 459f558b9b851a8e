/*
 * Frames the editable text with its icon, scroll area and send button, and remembers the last
 * reported markup so that a submit can carry it. Changes rise from QuickReplyInput through
 * changeText to the owner, and a tap on the send button goes through submit. The text itself stays
 * in the DOM: this class holds a copy for submitting and never writes it back.
 */
import { Component, createRef } from "react";
import { classNames } from "../../shared/classNames.ts";
import { type Change, QuickReplyInput } from "./QuickReplyInput.tsx";
import { QuickReplyInputButton } from "./QuickReplyInputButton.tsx";

interface QuickReplyFormProps {
  isActive: boolean;
  isVoiceOverRunning: boolean;
  placeholder: string | undefined;
  id: string;
  /**
   * Text to start with. When it is given, the box opens scrolled to its end.
   */
  html?: string;
  dark: boolean;
  className?: string;
  /** Spoken label of the send button. */
  submitText: string;
  /**
   * Also called for text that was found after an update, with external set.
   */
  onInput(change: Change): void;
  onFocus(): void;
  onBlur?(): void;
  onSubmit(change: Change): void;
}

export class QuickReplyForm extends Component<QuickReplyFormProps> {
  private readonly boundary = createRef<HTMLDivElement>();
  /**
   * Starts from the html property because text that nobody has edited may not have been reported
   * yet.
   */
  private lastHTML = this.props.html;
  private scrollTimer: number | undefined;

  override componentDidMount() {
    if (this.props.html) {
      // React mounts children first, so the text is already in the element here. The scroll itself
      // waits for a timer of its own, by which time the box may be gone, hence the check and the
      // clearing on unmount.
      this.scrollTimer = window.setTimeout(() => {
        const { current } = this.boundary;
        if (current) {
          current.scrollTop = current.scrollHeight;
        }
      });
    }
  }

  override componentWillUnmount() {
    window.clearTimeout(this.scrollTimer);
  }

  /** The scroll area ends above the box's lower edge, where taps mean the text all the same. */
  private readonly focusText = () => {
    // The editable element is found by its place as the first child of the scroll area. Anything
    // drawn before it there would get the focus instead.
    const text = this.boundary.current?.firstElementChild;
    if (text instanceof HTMLElement) {
      text.focus();
      // Focus alone doesn't promise a place for the caret. Selecting everything and collapsing to
      // the end puts it behind the last character, so " two" typed after a tap below "one" gives
      // "one two".
      getSelection()?.selectAllChildren(text);
      getSelection()?.collapseToEnd();
    }
  };

  private readonly changeText = (change: Change) => {
    // Noted before the owner hears of it, so a submit made in answer to the report already carries
    // the new text.
    this.lastHTML = change.target.innerHTML;
    this.props.onInput(change);
  };

  private readonly submit = () => {
    // Without any text so far the markup is an empty string, not undefined.
    this.props.onSubmit({ target: { innerHTML: this.lastHTML ?? "" }, external: false });
  };

  override render() {
    const { isActive, isVoiceOverRunning, placeholder, id, html, dark, ...props } = this.props;
    return (
      <div
        className={classNames("quickReplyInput", dark && "quickReplyInput_dark", props.className)}
      >
        <svg
          className="quickReply-icon"
          width="15"
          height="14"
          aria-hidden={isVoiceOverRunning || undefined}
          aria-label={isVoiceOverRunning ? undefined : "WEMU_ReactQuickReplyIcon"}
        >
          <path d="M6 1 1 6l5 5M1.5 6H9c3 0 5 2 5 7" />
        </svg>
        <div ref={this.boundary} className="quickReplyInput-scrollBoundary">
          <QuickReplyInput
            html={html}
            placeholder={placeholder}
            id={id}
            isVoiceOverRunning={isVoiceOverRunning}
            onChange={this.changeText}
            onFocus={props.onFocus}
            onBlur={props.onBlur}
          />
        </div>
        <QuickReplyInputButton
          isActive={isActive}
          dark={dark}
          isVoiceOverRunning={isVoiceOverRunning}
          text={props.submitText}
          onTap={this.submit}
        />
        {/* biome-ignore lint/a11y/noStaticElementInteractions: keys reach the text itself */}
        <div
          className="quickReplyInput-bottom-padding"
          role="presentation"
          onClick={this.focusText}
        />
      </div>
    );
  }
}
