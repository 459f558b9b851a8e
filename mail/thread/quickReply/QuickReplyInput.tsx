import { Component, createRef } from "react";
import { normalizeHtml } from "./normalizeHtml.ts";
import { pasteMarkup } from "./pasteMarkup.ts";

/** `external`: found after an update, not typed. */
export interface Change {
  target: { innerHTML: string };
  external: boolean;
}

interface QuickReplyInputProps {
  html?: string | undefined;
  placeholder: string | undefined;
  id: string;
  isVoiceOverRunning: boolean;
  onChange?: ((change: Change) => void) | undefined;
  onFocus?: (() => void) | undefined;
  onBlur?: (() => void) | undefined;
}

const BLANK_MARKUP = /^(<div>)?(<br>)?(<\/div>)?$/;

/**
 * The text lives in the element alone. No redraw writes it, so neither the caret nor the text that
 * an input method is composing can get lost.
 */
export class QuickReplyInput extends Component<QuickReplyInputProps> {
  private readonly element = createRef<HTMLDivElement>();
  private lastHTML: string | undefined;
  /** The native application writes into the element too, and editors leave a line break behind. */
  private readonly blankWatcher = new MutationObserver(() => this.markBlank());

  override componentDidMount() {
    const { current } = this.element;
    if (current) {
      current.innerHTML = this.props.html ?? "";
      this.markBlank();
      this.blankWatcher.observe(current, { childList: true, characterData: true, subtree: true });
    }
  }

  override shouldComponentUpdate({ html, placeholder }: QuickReplyInputProps) {
    const { current } = this.element;
    if (!current || normalizeHtml(html) === normalizeHtml(current.innerHTML)) {
      return placeholder !== this.props.placeholder;
    }
    if (html && html !== this.props.html) {
      current.innerHTML = html;
    }
    return true;
  }

  override componentDidUpdate({ html }: QuickReplyInputProps) {
    if (normalizeHtml(html) !== normalizeHtml(this.element.current?.innerHTML)) {
      this.emitChange({ external: true });
    }
  }

  override componentWillUnmount() {
    this.blankWatcher.disconnect();
  }

  readonly emitChange = ({ external = false } = {}) => {
    const innerHTML = this.element.current?.innerHTML;
    if (innerHTML !== undefined && innerHTML !== this.lastHTML) {
      // First, since the report may redraw this box, which reports in its turn.
      this.lastHTML = innerHTML;
      this.props.onChange?.({ target: { innerHTML }, external });
    }
  };

  private markBlank(): void {
    const { current } = this.element;
    current?.classList.toggle("is-blank", BLANK_MARKUP.test(current.innerHTML));
  }

  override render() {
    const { id, placeholder, isVoiceOverRunning, onFocus, onBlur } = this.props;
    return (
      <div
        ref={this.element}
        id={id}
        className="quickReplyInput-textarea"
        contentEditable
        tabIndex={0}
        role="textbox"
        aria-multiline="true"
        aria-label={isVoiceOverRunning ? placeholder : "WEMU_ReactQuickReplyTextField"}
        {...{ placeholder }}
        onInput={() => this.emitChange()}
        onFocus={onFocus}
        onBlur={onBlur ?? (() => this.emitChange())}
        onPaste={pasteMarkup}
      />
    );
  }
}
