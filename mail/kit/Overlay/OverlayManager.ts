/*
 * Keeps open overlays in the order of their opening and decides which events close the last one.
 * Document listeners exist only while the stack has an entry. Escape goes straight to handleClose,
 * while a mouse press is remembered until its click, so that a click counts only if it began and
 * ended in the same place under the same top overlay. The manager removes nothing itself: it calls
 * onClose, and the overlay's owner has to call removeOverlay.
 */
import type { AnchorRef, CloseSource, CloseStrategy, OverlayOptions } from "../types.ts";

/** The page's one stack of open overlays: Escape and presses outside reach only the top one. */
export class OverlayManager {
  private static instance: OverlayManager | undefined;

  static getInstance(): OverlayManager {
    OverlayManager.instance ??= new OverlayManager();
    return OverlayManager.instance;
  }

  private overlays: OverlayOptions[] = [];
  /** What the last press hit, and which overlay was on top then, until the click that follows. */
  private eventTarget: EventTarget | null = null;
  private activeOverlay: OverlayOptions | undefined;

  get count(): number {
    return this.overlays.length;
  }

  addOverlay(options: OverlayOptions): void {
    if (this.count === 0) {
      this.attachEvents();
    }
    this.overlays.push(options);
  }

  removeOverlay(options: OverlayOptions): void {
    // Found by identity, so pass the very object given to addOverlay. An unknown or already
    // removed one changes nothing.
    const index = this.overlays.indexOf(options);
    if (index < 0) {
      return;
    }
    this.overlays.splice(index, 1);
    if (this.count === 0) {
      this.detachEvents();
    }
  }

  getTopOverlayOptions(): OverlayOptions | undefined {
    return this.overlays[this.count - 1];
  }

  /**
   * An element contains itself, so a press right on a ref counts too. Refs that are empty at the
   * moment are passed over.
   */
  isEssentionalClick(refs: readonly AnchorRef[], target: EventTarget | null): boolean {
    return refs.some(
      ({ current }) =>
        current instanceof Element && target instanceof Node && current.contains(target),
    );
  }

  handleClose(
    event: KeyboardEvent | MouseEvent,
    source: CloseSource,
    strategy?: CloseStrategy,
  ): void {
    const top = this.getTopOverlayOptions();
    // A top overlay without onClose ends the matter here, and those below stay open. Escape passes
    // no strategy and so fits either one.
    if (!top?.onClose || (strategy && strategy !== top.closeStrategy)) {
      return;
    }
    if (source === "click" && this.isEssentionalClick(top.refs, event.target)) {
      return;
    }
    top.onClose(event, source);
  }

  private onDocumentKeyUp = (event: KeyboardEvent): void => {
    if (event.key === "Escape" || event.key === "Esc") {
      this.handleClose(event, "esc");
    }
  };

  private onDocumentMouseDown = (event: MouseEvent): void => {
    this.eventTarget = event.target;
    // Noted before handleClose, whose callback may change the stack.
    this.activeOverlay = this.getTopOverlayOptions();
    this.handleClose(event, "click", "pressdown");
  };

  private onDocumentMouseUp = (event: MouseEvent): void => {
    // The click itself goes to what holds both places, which may well be the pressed one.
    if (event.target !== this.eventTarget) {
      // No click has null as its target, so the click that follows cannot match.
      this.eventTarget = null;
    }
  };

  private onDocumentClick = (event: MouseEvent): void => {
    const { eventTarget, activeOverlay } = this;
    // Cleared at once, so that a click with no press before it, as from the keyboard, meets null
    // and closes nothing.
    this.eventTarget = null;
    this.activeOverlay = undefined;
    if (
      event.button === 0 &&
      event.target === eventTarget &&
      this.getTopOverlayOptions() === activeOverlay
    ) {
      this.handleClose(event, "click", "pressup");
    }
  };

  private attachEvents(): void {
    // Escape is heard in the bubble phase, so an element can keep it by stopping propagation. The
    // mouse events are captured and arrive before the handlers of elements inside the document.
    document.addEventListener("keyup", this.onDocumentKeyUp);
    document.addEventListener("mousedown", this.onDocumentMouseDown, true);
    document.addEventListener("mouseup", this.onDocumentMouseUp, true);
    document.addEventListener("click", this.onDocumentClick, true);
  }

  private detachEvents(): void {
    document.removeEventListener("keyup", this.onDocumentKeyUp);
    document.removeEventListener("mousedown", this.onDocumentMouseDown, true);
    document.removeEventListener("mouseup", this.onDocumentMouseUp, true);
    document.removeEventListener("click", this.onDocumentClick, true);
  }
}
