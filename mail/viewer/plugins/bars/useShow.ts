import { useEffect } from "react";

/** For a shown bar: runs each time the bar turns visible. */
export function useShow(onShow: () => void): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the bar shows once, however often it is drawn
  useEffect(onShow, []);
}
