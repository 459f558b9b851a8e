/** Fits once after a burst of reasons for it, when the page has applied what caused them. */
export class DeferredFit {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private frame = 0;

  constructor(private readonly fit: () => void) {}

  readonly request = (): void => {
    // The page font may come after the text was measured, and its lines break elsewhere.
    document.fonts?.addEventListener("loadingdone", this.request);
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      cancelAnimationFrame(this.frame);
      this.frame = requestAnimationFrame(this.fit);
    });
  };

  cancel(): void {
    document.fonts?.removeEventListener("loadingdone", this.request);
    clearTimeout(this.timer);
    cancelAnimationFrame(this.frame);
  }
}
