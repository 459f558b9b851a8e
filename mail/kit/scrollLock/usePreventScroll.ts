/*
 * Locks a container, or the page, while `enabled` is true, and moves the lock when the ref comes
 * to hold another element. The first effect keeps track of the element after each render, and the
 * second locks on enabling and unlocks on disabling or unmount. They share two refs, so that each
 * unlock meets the element that was locked.
 */
import { type RefObject, useRef } from "react";
import { useIsomorphicLayoutEffect } from "../core/hooks.ts";
import { lock, unlock } from "./scrollLock.ts";

interface PreventScrollOptions {
  enabled: boolean;
  /** Whatever element it comes to hold; the page while it holds none. */
  containerRef?: RefObject<HTMLElement | null> | undefined;
}

export function usePreventScroll({ enabled, containerRef }: PreventScrollOptions): void {
  const container = useRef<HTMLElement | null>(null);
  const isLocked = useRef(false);

  // It has no dependency list because a change of `current` is not something React notices. It
  // must stand before the other effect, which on mount locks the element stored here.
  useIsomorphicLayoutEffect(() => {
    const next = containerRef?.current ?? null;
    if (next === container.current) {
      return;
    }
    // When `enabled` has only just become true, nothing is locked yet, and the effect below takes
    // the first lock on the new element.
    if (enabled && isLocked.current) {
      unlock(container.current);
      lock(next);
    }
    container.current = next;
  });

  useIsomorphicLayoutEffect(() => {
    if (!enabled) {
      return undefined;
    }
    isLocked.current = true;
    lock(container.current);
    return () => {
      isLocked.current = false;
      // React runs this cleanup before the effects of the same update, so if the element changes
      // along with `enabled`, the old one is still stored and gets the unlock.
      unlock(container.current);
    };
  }, [enabled]);
}
