/*
 * Finds the element at the moment of the call, or null if there is none yet.
 */
import type { ElementSource } from "./types.ts";

export function getElement(source: ElementSource | undefined): Element | null {
  if (typeof source === "function") {
    return source();
  }
  return source instanceof Element ? source : (source?.current ?? null);
}
