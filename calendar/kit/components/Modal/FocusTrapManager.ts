/*
 * Keeps the focus inside the most recently activated trap, with one set of document listeners for
 * all traps. Key and mouse events record which way the user is going; a focus change schedules a
 * check in the next frame, which compares the focused element with the newest scope and, if it is
 * outside, moves the focus on from the last noted element.
 */
import { focusElement, focusWithoutScrolling } from "../../../../mail/kit/core/focus.ts";
import type { FocusTrap } from "./FocusTrap.ts";
import { getFocusableElements } from "./focusable.ts";

export const FocusDirection = { None: 0, Forward: 1, Backward: -1 } as const;

/** Brings the focus back that has left the newest trap, a frame after it did. */
export class FocusTrapManager {
  private static instance: FocusTrapManager | undefined;

  /**
   * Traps must share one instance, since only a common stack can tell which of them is the newest.
   */
  static getInstance(): FocusTrapManager {
    FocusTrapManager.instance ??= new FocusTrapManager();
    return FocusTrapManager.instance;
  }

  /**
   * A stack: the last entry rules, and removing it hands control back to the one before.
   */
  private readonly instances: FocusTrap[] = [];
  private direction: (typeof FocusDirection)[keyof typeof FocusDirection] = FocusDirection.None;
  private lastActiveElement: Element | null = null;
  private request = 0;

  activate(trap: FocusTrap): void {
    cancelAnimationFrame(this.request);
    // The listeners come before the autofocus below, so that the focus change it causes is noted
    // too.
    if (this.instances.length === 0) {
      document.addEventListener("keydown", this.onKeyDown, true);
      document.addEventListener("mousedown", this.onMouseDown, true);
      document.addEventListener("focusin", this.onFocusIn, true);
    }
    this.instances.push(trap);
    if (trap.getOptions().autoFocus) {
      this.focusFirst(trap.getScope());
    }
  }

  deactivate(trap: FocusTrap): void {
    cancelAnimationFrame(this.request);
    // The trap must be in the list, as an index of -1 would remove the newest one; FocusTrap
    // ensures this with its active flag.
    this.instances.splice(this.instances.indexOf(trap), 1);
    if (this.instances.length === 0) {
      document.removeEventListener("keydown", this.onKeyDown, true);
      document.removeEventListener("mousedown", this.onMouseDown, true);
      document.removeEventListener("focusin", this.onFocusIn, true);
    }
  }

  private focusFirst(scope: HTMLElement): void {
    if (!scope.contains(document.activeElement)) {
      focusElement(getFocusableElements(scope)[0]);
    }
    // Still outside when there was nothing to focus or it refused, so the scope itself is the
    // fallback.
    if (!scope.contains(document.activeElement)) {
      focusWithoutScrolling(scope);
    }
  }

  /**
   * An arrow field keeps `this` bound and gives the same reference for adding and removing the
   * listener.
   */
  private onKeyDown = ({ key, altKey, ctrlKey, metaKey, shiftKey }: KeyboardEvent): void => {
    if (key === "Tab" && !altKey && !ctrlKey && !metaKey) {
      this.direction = shiftKey ? FocusDirection.Backward : FocusDirection.Forward;
    }
  };

  private onMouseDown = (): void => {
    this.direction = FocusDirection.None;
  };

  private onFocusIn = (): void => {
    cancelAnimationFrame(this.request);
    this.request = requestAnimationFrame(this.check);
  };

  private check = (): void => {
    const { direction, lastActiveElement } = this;
    const { activeElement, body } = document;
    const scope = this.instances[this.instances.length - 1]?.getScope();
    // Noted even when it is outside; the old value was read above and is what the next stop is
    // counted from.
    this.lastActiveElement = activeElement;
    this.direction = FocusDirection.None;
    if (!scope || !activeElement || activeElement === body || scope.contains(activeElement)) {
      return;
    }
    const stops = getFocusableElements(scope);
    const last = lastActiveElement instanceof HTMLElement ? stops.indexOf(lastActiveElement) : -1;
    // Adding the length keeps the remainder from going negative: of 3 stops, backward from 0 gives
    // (3 + 0 - 1) % 3 = 2 and forward from 2 gives 0. Without a direction the same stop is chosen
    // again.
    const next = last < 0 ? 0 : (stops.length + last + direction) % stops.length;
    const target = stops[next];
    if (target) {
      focusElement(target);
    } else {
      focusWithoutScrolling(scope);
    }
  };
}
