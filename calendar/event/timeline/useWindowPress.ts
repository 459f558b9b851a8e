import { useCallback, useEffect, useRef } from "react";

interface PressHandlers {
  onMove: (event: MouseEvent) => void;
  onRelease: () => void;
  /** The element goes while it is pressed. */
  onCancel?: () => void;
}

/** Once the returned function is called, the pointer is followed over the window until the release. */
export function useWindowPress(handlers: PressHandlers): () => void {
  const latest = useRef(handlers);
  latest.current = handlers;
  const stop = useRef<(() => void) | null>(null);

  useEffect(
    () => () => {
      if (stop.current) {
        stop.current();
        latest.current.onCancel?.();
      }
    },
    [],
  );

  return useCallback(() => {
    const handleMove = (event: MouseEvent) => latest.current.onMove(event);
    const handleRelease = () => {
      stop.current?.();
      latest.current.onRelease();
    };
    stop.current?.();
    stop.current = () => {
      stop.current = null;
      window.removeEventListener("mousemove", handleMove);
      window.removeEventListener("mouseup", handleRelease);
    };
    window.addEventListener("mousemove", handleMove);
    window.addEventListener("mouseup", handleRelease);
  }, []);
}
