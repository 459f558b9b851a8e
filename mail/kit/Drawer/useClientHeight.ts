/*
 * Keeps the window's inner height as state and renews it at each resize, so that the drawer's
 * popup is redrawn to fit.
 */
import { useState } from "react";
import { canUseDOM } from "../core/dom.ts";
import { useIsomorphicLayoutEffect } from "../core/hooks.ts";

/**
 * Without a DOM the height is undefined, and none is set.
 */
const getClientHeight = () => (canUseDOM() ? window.innerHeight : undefined);

/** The height of the window's visible area in pixels. */
export function useClientHeight(): number | undefined {
  const [height, setHeight] = useState(getClientHeight);
  useIsomorphicLayoutEffect(() => {
    const measure = () => setHeight(getClientHeight());
    window.addEventListener("resize", measure);
    return () => window.removeEventListener("resize", measure);
  }, []);
  return height;
}
