/** Fits once after a burst of reasons for it, when the page has applied what caused them. */
export class DeferredFit {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private frame = 0;

  constructor(private readonly fit: () => void) {}

  readonly request = (): void => {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      cancelAnimationFrame(this.frame);
      this.frame = requestAnimationFrame(this.fit);
    });
  };

  cancel(): void {
    clearTimeout(this.timer);
    cancelAnimationFrame(this.frame);
  }
}
