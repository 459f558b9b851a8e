import { useLayoutEffect } from "react";

/** For a shown bar: runs each time the bar turns visible, within the command that brings it. */
export function useShow(onShow: () => void): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the bar shows once, however often it is drawn
  useLayoutEffect(onShow, []);
}
