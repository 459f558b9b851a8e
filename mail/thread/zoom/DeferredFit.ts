/** None of them bubbles. */
const SIZE_EVENTS = ["load", "error", "toggle"] as const;

/** The bodies to fit in the next frame, and how. */
const due = new Map<Element, () => void>();

/**
 * From the top of the page on: while a mail still has to grow, the line that is read at its end lies
 * below it, and a fit of the next mail would lose it.
 */
function fitDue(): void {
  const inOrder = [...due].sort(([a], [b]) =>
    a.compareDocumentPosition(b) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1,
  );
  due.clear();
  for (const [, fitBody] of inOrder) {
    // Once it knows what has changed, the browser keeps the line that is read in its place.
    document.body.getBoundingClientRect();
    fitBody();
  }
}

/** Fits once after a burst of reasons for it, when the page has applied what caused them. */
export class DeferredFit {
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
    if (due.size === 0) {
      setTimeout(() => requestAnimationFrame(fitDue));
    }
    if (this.body) {
      due.set(this.body, this.fit);
    }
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
    if (this.body) {
      due.delete(this.body);
    }
  }
}
