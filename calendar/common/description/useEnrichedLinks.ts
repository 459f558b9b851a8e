import { type RefObject, useLayoutEffect } from "react";
import type { Quellary } from "../../libs/quellary/Quellary.ts";
import { isRedirect } from "./DescriptionLink.tsx";

/** Lets the links of a block tell more about what they lead to. */
export function useEnrichedLinks(block: RefObject<Element | null>, isOn: boolean): void {
  useLayoutEffect(() => {
    const element = block.current;
    if (!isOn || !element) {
      return undefined;
    }
    let quellary: Quellary | undefined;
    let isMounted = true;
    const start = async () => {
      const library = await import("../../libs/quellary/Quellary.ts");
      if (isMounted) {
        // A pressed link is no new one, and keeps its place: it isn't followed until it is let go.
        quellary = new library.Quellary().addConsumption(element, {
          filter: (link, url) => !isRedirect(link, url),
        });
      }
    };
    // The links work without it.
    start().catch(() => {});
    return () => {
      isMounted = false;
      quellary?.delConsumption(element);
    };
  }, [block, isOn]);
}
