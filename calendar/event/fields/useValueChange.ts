import { useLayoutEffect, useRef } from "react";

/** Runs when a value is another one than at the last drawing, not at the first. */
export function useValueChange<Value>(value: Value, onChange: (value: Value) => void): void {
  const last = useRef(value);
  useLayoutEffect(() => {
    if (last.current !== value) {
      last.current = value;
      onChange(value);
    }
  });
}
