/*
 * Ties a Popper instance to a popup's life in React. Each render turns the props into library
 * options, but keeps the last object while the content is equal; one effect hands changed options
 * to the living instance, another makes and destroys it. Popup and tail come in through ref
 * callbacks that set state, so their arrival causes the render that places the popup.
 */
import type { Instance, Options } from "@popperjs/core";
import { type RefCallback, useRef, useState } from "react";
import { useIsomorphicLayoutEffect } from "../core/hooks.ts";
import type { AnchorRef, Direction, ElementRef, PositioningStep } from "../types.ts";
import { createPopper } from "./createPopper.ts";
import { getElementsFromRefs } from "./elements.ts";
import { isEqual } from "./isEqual.ts";
import type { OffsetPair } from "./sides.ts";

interface UsePopperProps {
  anchorRef: AnchorRef | undefined;
  placement?: Direction | readonly Direction[] | undefined;
  enabled?: boolean | undefined;
  marginThreshold?: number | undefined;
  arrowMarginThreshold?: number | undefined;
  modifiers?: readonly PositioningStep[] | undefined;
  /**
   * Switches off the library's listeners for scroll and resize.
   */
  motionless?: boolean | undefined;
  offset?: OffsetPair | undefined;
  unsafe_tailOffset?: number | undefined;
  /** The popup's content: a change of it may change the popup's size. */
  children?: unknown;
  boundary?: ElementRef | readonly ElementRef[] | undefined;
}

/**
 * `children` is no option of the library; it is here so that new content makes the options
 * unequal.
 */
type PopperOptions = Partial<Options> & { children: unknown };

function getOptions(
  {
    placement = "bottom",
    marginThreshold = 16,
    arrowMarginThreshold = 4,
    modifiers = [],
    motionless = false,
    offset,
    unsafe_tailOffset,
    children,
    boundary: boundaryRefs,
  }: UsePopperProps,
  arrowNode: HTMLElement | null,
): PopperOptions {
  // `["top", "bottom"]` gives `top` with the fallback `bottom`. A single string gives an empty
  // fallback list, which keeps `flip` from choosing the opposite side by itself.
  const [preferred, ...fallbackPlacements] =
    typeof placement === "string" ? [placement] : placement;
  const boundary = getElementsFromRefs(boundaryRefs);
  return {
    placement: preferred,
    children,
    modifiers: [
      { name: "eventListeners", enabled: !motionless },
      { name: "offset", options: { offset, tailOffset: unsafe_tailOffset } },
      { name: "computeStyles", options: { gpuAcceleration: false } },
      // The popup stands at the end of the page: what clips the anchor counts.
      { name: "preventOverflow", options: { altBoundary: true, boundary } },
      {
        name: "arrow",
        enabled: Boolean(arrowNode),
        options: { element: arrowNode, padding: arrowMarginThreshold },
      },
      {
        name: "flip",
        options: { padding: marginThreshold, fallbackPlacements, altBoundary: true, boundary },
      },
      { name: "hide", options: { boundary } },
      ...modifiers,
    ],
  };
}

interface UsePopperResult {
  popper: Instance | null;
  setArrowRef: RefCallback<HTMLElement>;
  setPopupRef: RefCallback<HTMLElement>;
}

/** Keeps a popup beside its anchor while it is enabled and both are in the page. */
export function usePopper(props: UsePopperProps): UsePopperResult {
  const { anchorRef, enabled = true } = props;
  const popper = useRef<Instance>(null);
  const [popupNode, setPopupRef] = useState<HTMLElement | null>(null);
  const [arrowNode, setArrowRef] = useState<HTMLElement | null>(null);

  // The same object while its content is the same, so that nothing is placed anew for nothing.
  const lastOptions = useRef<PopperOptions>(null);
  const fresh = getOptions(props, arrowNode);
  if (!isEqual(fresh, lastOptions.current)) {
    lastOptions.current = fresh;
  }
  const options = lastOptions.current;

  // While no instance exists this does nothing; the effect below reads the same options from
  // `lastOptions` when it makes one.
  useIsomorphicLayoutEffect(() => {
    popper.current?.setOptions(options ?? {});
  }, [options]);

  useIsomorphicLayoutEffect(() => {
    const anchor = anchorRef?.current;
    if (!anchor || !popupNode || !enabled) {
      return undefined;
    }
    const instance = createPopper(anchor, popupNode, lastOptions.current ?? {});
    popper.current = instance;
    // Places the popup at once, within the effect; the library's own first update is deferred.
    instance.forceUpdate();
    return () => {
      // React runs this cleanup before the effects of the next change, so no destroyed instance is
      // left for `setOptions`.
      instance.destroy();
      popper.current = null;
    };
  }, [anchorRef, popupNode, enabled]);

  return { popper: popper.current, setArrowRef, setPopupRef };
}
