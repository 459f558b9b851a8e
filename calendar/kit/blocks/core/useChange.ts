import { useState } from "react";

/** Runs while drawing, when the value is another than it was. */
export function useChange<T>(value: T, onChange: (value: T) => void): void {
  const [previous, setPrevious] = useState(value);
  if (value !== previous) {
    setPrevious(value);
    onChange(value);
  }
}
