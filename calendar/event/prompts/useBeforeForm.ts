import { useLayoutEffect, useState } from "react";

/** Runs once; false until then. What a form finds in the store must be there before its fields are. */
export function useBeforeForm(prepare: () => void): boolean {
  const [isReady, setIsReady] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what is there at the start counts
  useLayoutEffect(() => {
    prepare();
    setIsReady(true);
  }, []);
  return isReady;
}
