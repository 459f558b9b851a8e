import { prefersStillness } from "../shared/prefersStillness.ts";

let pendingFrame = 0;

/** At constant speed. A new scroll takes over from one that still runs. */
export function animateScroll(node: Element, offset: number, duration = 300): void {
  cancelAnimationFrame(pendingFrame);
  const start = node.scrollTop;
  const distance = offset - start;
  // With no way to go, an animation would only undo what the reader scrolls meanwhile.
  if (duration <= 0 || Math.abs(distance) < 1 || prefersStillness()) {
    node.scrollTop = offset;
    return;
  }
  const startedAt = performance.now();

  function step(): void {
    const progress = Math.min((performance.now() - startedAt) / duration, 1);
    // Not from the offset read back: web views round it, and slow scrolls would stand still.
    node.scrollTop = start + distance * progress;
    const isAtEnd = window.innerHeight + window.scrollY >= node.scrollHeight - 1;
    if (progress < 1 && !(distance > 0 && isAtEnd)) {
      pendingFrame = requestAnimationFrame(step);
    }
  }

  pendingFrame = requestAnimationFrame(step);
}
