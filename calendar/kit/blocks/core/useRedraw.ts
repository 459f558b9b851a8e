import { useReducer } from "react";

/**
 * Draws the component once more. A field whose owner refuses a change goes back to what it is given
 * only then.
 */
export function useRedraw(): () => void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return redraw;
}
