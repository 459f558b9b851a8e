/** None of them bubbles. */
const SIZE_EVENTS = ["load", "error", "toggle"] as const;

/** Fits once after a burst of reasons for it, when the page has applied what caused them. */
export class DeferredFit {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private frame = 0;
  private body: Element | undefined;
  private height = 0;

  constructor(private readonly fit: () => void) {}

  /** Fits from now on whenever something in the body comes, fails or opens; once is enough. */
  follow(body: Element): void {
    this.body = body;
    for (const name of SIZE_EVENTS) {
      body.addEventListener(name, this.request, true);
    }
    body.addEventListener("mousedown", this.compareHeight);
    body.addEventListener("change", this.compareHeight);
    // The page font may come after the text was measured, and its lines break elsewhere.
    document.fonts?.addEventListener("loadingdone", this.request);
  }

  readonly request = (): void => {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      cancelAnimationFrame(this.frame);
      this.frame = requestAnimationFrame(() => {
        // Once it knows what has changed, the browser keeps the line that is read in its place.
        document.body.getBoundingClientRect();
        this.fit();
      });
    });
  };

  /** Boxes to tick open parts of some mails. In others a fit would only end the reader's zoom. */
  private readonly compareHeight = ({ type }: Event): void => {
    const { clientHeight = 0 } = this.body ?? {};
    if (type === "change" && clientHeight !== this.height) {
      this.request();
    }
    this.height = clientHeight;
  };

  /** Pictures may still arrive in a body that is gone. */
  stop(): void {
    for (const name of SIZE_EVENTS) {
      this.body?.removeEventListener(name, this.request, true);
    }
    document.fonts?.removeEventListener("loadingdone", this.request);
    clearTimeout(this.timer);
    cancelAnimationFrame(this.frame);
  }
}
