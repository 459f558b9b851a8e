/*
 * Puts prepared markup into the page and then folds quotes, asks for inline pictures, fits the
 * width and darkens, all on the live elements. The same processing follows the mounting and each
 * change of markup or theme, since both replace the elements that were worked on. Listeners are
 * attached once to the surrounding element and act by delegation. Pictures come back later over
 * the event bus, under a name that ends in the mid.
 */
import "../../viewer/MessageBody.css";
import "./Body.css";
import { Component, createRef } from "react";
import { classNames } from "../../shared/classNames.ts";
import { events } from "../../shared/eventBus.ts";
import { contentIdOf, INLINE_IMAGE, replaceByImage } from "../../shared/inlineImages.ts";
import { LinkLongTap } from "../../shared/LinkLongTap.ts";
import { DARK_BODY_CLASS, DEFAULT_BG } from "../../viewer/plugins/darken/darkBody.ts";
import { darkenNode } from "../../viewer/plugins/darken/darkenNode.ts";
import { reportPostForm } from "../../viewer/plugins/security/reportPostForm.ts";
import { type Visual, VisualContext } from "../contexts.ts";
import { MessageRenderTimingsLogger } from "../timings.ts";
import type { ThreadRecipient } from "../types.ts";
import { label } from "../ui/spoken.ts";
import { DeferredFit } from "../zoom/DeferredFit.ts";
import { getRoom } from "../zoom/geometry.ts";
import { holdNewPictures, optimizeFit } from "../zoom/optimizeFit.ts";
import { ZoomSwipe } from "../zoom/ZoomSwipe.ts";
import { foldQuotes, SWITCHER, switchQuote } from "./foldQuotes.ts";
import { findFields, keepWritten } from "./keepWritten.ts";

export interface BodyProps {
  mid: string;
  /** The prepared markup. */
  body: string;
  isDark: boolean;
  useSmartDarken: boolean;
  disableSmartDarken(): void;
  from: ThreadRecipient[] | undefined;
}

/**
 * A sender without an address doesn't match, and a missing list counts as empty.
 */
const isLJ = (from: BodyProps["from"] = []) =>
  from.some(({ email }) => email?.includes("livejournal"));

/** Shows a body without the message viewer: inserts the markup and then works on the live elements. */
export class Body extends Component<BodyProps> {
  static override contextType = VisualContext;
  declare context: Visual;

  private readonly wrapper = createRef<HTMLDivElement>();
  private readonly body = createRef<HTMLDivElement>();
  private readonly longTap = new LinkLongTap();
  /**
   * The zoom is looked up when the callback runs, because it is created only in componentDidMount;
   * a fit before that does nothing.
   */
  private readonly fit = new DeferredFit(() => this.zoom?.init());
  private readonly logger = new MessageRenderTimingsLogger({
    mid: this.props.mid,
    isNewBody: false,
  });
  private zoom: ZoomSwipe | undefined;
  private frame = 0;

  constructor(props: BodyProps) {
    super(props);
    // The field initializers have run by now, right after super, so the logger exists and already
    // knows the mid.
    this.logger.start();
  }

  override componentDidMount() {
    const container = this.wrapper.current;
    const body = this.body.current;
    if (!container || !body) {
      return;
    }
    // The first run creates the zoom as its layout step; later runs only request another fit. It
    // comes after the folding, so that the measuring sees closed quotes.
    this.process(body, () => {
      this.zoom = new ZoomSwipe({
        zoomable: body,
        container,
        fitWidth: true,
        centerToContainer: true,
        measureContent: () => optimizeFit(body, getRoom(container).w),
      });
    });
    // On the element itself they outlive its markup.
    this.fit.follow(body);
    body.addEventListener("click", this.onClick);
    // Capturing lets this run before any submit listener on a form inside the mail.
    body.addEventListener("submit", reportPostForm, true);
    this.longTap.listen(body);
    // componentWillUnmount has to name the same event and the same function to undo this, which is
    // why the handler is a bound field.
    events.on(`replaceInlineImage:${this.props.mid}`, this.replaceInlineImages);
    // Ends the measurement in the first frame after mounting. The handle is kept so that
    // unmounting earlier cancels the report.
    this.frame = requestAnimationFrame(() => {
      this.logger.end();
      this.logger.report();
    });
  }

  override shouldComponentUpdate({ body, isDark }: BodyProps) {
    // Other props, such as from, cause no redraw by themselves. They are read from this.props at
    // the next processing.
    return body !== this.props.body || isDark !== this.props.isDark;
  }

  /** Another theme puts the same markup in anew. */
  override getSnapshotBeforeUpdate({ body }: BodyProps) {
    // Read here because React is about to replace the elements, and what was written in them would
    // be gone by componentDidUpdate. For another mail the list is empty, so nothing carries over.
    return body === this.props.body ? findFields(this.body.current) : [];
  }

  /** A new context value redraws the component too, but leaves the markup as it is. */
  override componentDidUpdate(previous: BodyProps, _state: unknown, fields: Element[]) {
    const { body, isDark } = this.props;
    if (this.body.current && (body !== previous.body || isDark !== previous.isDark)) {
      // The fields are matched by their place in the mail, so this relies on both lists coming
      // from the same markup.
      keepWritten(fields, findFields(this.body.current));
      this.process(this.body.current, this.fit.request);
    }
  }

  override componentWillUnmount() {
    this.zoom?.cleanup();
    this.fit.stop();
    this.longTap.cancel();
    cancelAnimationFrame(this.frame);
    events.off(`replaceInlineImage:${this.props.mid}`, this.replaceInlineImages);
  }

  private process(body: HTMLElement, layOut: () => void): void {
    const { mid, from } = this.props;
    if (!isLJ(from)) {
      // Needs fresh markup: folding the same elements twice would give each quote a second
      // switcher.
      foldQuotes(body);
    }
    // The Set drops repeated ids but keeps the order, so a, b, a becomes a, b. The event goes out
    // even when there are no ids.
    const ids = Array.from(body.querySelectorAll(INLINE_IMAGE), contentIdOf);
    events.emit("processInlineAttachments", { mid, content_ids: [...new Set(ids)] });
    layOut();
    this.darken(body);
  }

  private darken(body: HTMLElement): void {
    const { mid, isDark, useSmartDarken, disableSmartDarken } = this.props;
    // A dark page without smart darkening keeps the colours of the mail, and no event is sent.
    if (!isDark || !useSmartDarken) {
      return;
    }
    try {
      darkenNode(body, { defaultBg: DEFAULT_BG });
    } catch {
      // The card learns of the failure through this callback. Returning here keeps the event below
      // for bodies that were darkened to the end.
      disableSmartDarken();
      return;
    }
    events.emit("darkenMessageBody", mid);
  }

  private readonly replaceInlineImages = (addresses: Record<string, string>): void => {
    const arrived = new Map(Object.entries(addresses));
    const body = this.body.current;
    if (!body) {
      return;
    }
    // querySelectorAll gives a fixed list, so replacing elements during the loop skips none.
    // Places without an address stay and can be filled by a later event.
    for (const placeholder of body.querySelectorAll(INLINE_IMAGE)) {
      const address = arrived.get(contentIdOf(placeholder));
      if (address !== undefined) {
        replaceByImage(placeholder, address);
      }
    }
    holdNewPictures(body);
  };

  private readonly onClick = (event: Event): void => {
    const tapped =
      event.target instanceof Element ? event.target.closest(`${SWITCHER}, summary`) : null;
    if (!tapped) {
      return;
    }
    if (tapped.matches(SWITCHER)) {
      // Only switchers are cancelled. A summary needs the browser's default action to open its
      // details.
      event.preventDefault();
      event.stopPropagation();
      switchQuote(tapped);
    }
    // Both kinds of tap change which content is shown, so the fit has to be worked out again.
    this.fit.request();
  };

  override render() {
    const { body, isDark } = this.props;
    // The blank makes it another markup: every change of the theme starts from the mail's own colours.
    const markup = isDark ? `${body} ` : body;
    return (
      <div
        className="message-body-wrapper"
        ref={this.wrapper}
        {...label(this.context.isVoiceOverRunning, "WEMU_ReactMessageBody")}
      >
        <div
          className={classNames(
            "message-body MessageBody_body_pmf3j",
            isDark && this.props.useSmartDarken && DARK_BODY_CLASS,
          )}
          ref={this.body}
          dangerouslySetInnerHTML={{ __html: markup }}
        />
      </div>
    );
  }
}
