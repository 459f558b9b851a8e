import type { Size } from "./ZoomSwipe.ts";

export function optimizeFit(_element: HTMLElement, _targetWidth: number): Size {
  return { w: 0, h: 0 };
}
