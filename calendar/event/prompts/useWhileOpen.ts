import { useCallback, useEffect, useRef } from "react";

/** Runs what a late answer leads to only while the form is on the screen: its user may have left. */
export function useWhileOpen(): (act: () => void) => void {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return useCallback((act) => {
    if (isOpen.current) {
      act();
    }
  }, []);
}
