import { type RefObject, useRef } from "react";

/** For listeners that outlive a drawing: what the last one has handed over. */
export function useLatest<T>(value: T): RefObject<T> {
  const latest = useRef(value);
  latest.current = value;
  return latest;
}
