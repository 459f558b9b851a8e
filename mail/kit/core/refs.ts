import { type Ref, type RefCallback, type RefObject, useMemo } from "react";
import { canUseDOM } from "./dom.ts";

type MaybeRef<T> = Ref<T> | undefined;

/** Returns nothing on purpose: the framework takes what a reference callback returns as its clean-up. */
export function setRef<T>(ref: MaybeRef<T>, value: T | null): void {
  if (typeof ref === "function") {
    ref(value);
  } else if (ref) {
    ref.current = value;
  }
}

/** One reference that fills all the given ones, in the same commit. */
export function mergeAllRefs<T>(...refs: MaybeRef<T>[]): RefCallback<T> {
  return (value) => {
    for (const ref of refs) {
      setRef(ref, value);
    }
  };
}

/** Copies what the source holds into the targets, one animation frame later. */
export function mergeRefs<T, Source extends RefObject<T | null> | null | undefined>(
  source: Source,
  ...targets: MaybeRef<T>[]
): Source {
  if (source && canUseDOM()) {
    requestAnimationFrame(() => mergeAllRefs(...targets)(source.current));
  }
  return source;
}

/** `mergeAllRefs` for two references, the same callback as long as both stay the same. */
export function useForkRef<T>(refA: MaybeRef<T>, refB: MaybeRef<T>): RefCallback<T> | null {
  return useMemo(() => (refA || refB ? mergeAllRefs(refA, refB) : null), [refA, refB]);
}
