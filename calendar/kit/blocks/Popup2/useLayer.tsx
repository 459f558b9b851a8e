import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import { createPortal } from "react-dom";
import type { Placement } from "./computePlacement.ts";
import { getElement } from "./getElement.ts";
import { LayersInert } from "./LayersInert.ts";
import type { ElementSource, LayerProps } from "./types.ts";
import { useLatest } from "./useLatest.ts";
import { releaseZIndex, takeZIndex } from "./zIndexes.ts";

type Contains = (node: Node) => boolean;

interface LayerContextValue {
  group: number;
  /** A layer opened from this one's content belongs to it, wherever it is drawn. */
  addChild: (contains: Contains) => () => void;
  /** The layer's anchor, then those of the layers around it, up to the first without one. */
  getAnchors: () => readonly Element[];
}

const LayerContext = createContext<LayerContextValue>({
  group: 0,
  addChild: () => () => {},
  getAnchors: () => [],
});

interface LayerPlace {
  placement?: Placement | undefined;
  /** Hidden, since its anchor is. */
  isOutOfSight: boolean;
}

const NO_PLACE: LayerPlace = { isOutOfSight: false };
/** Where the layer around lies: what is anchored in it moves and hides with it. */
const PlaceContext = createContext(NO_PLACE);

/** A place of its own at the end of the scope, from the time it is needed. */
function useContainer(scope: ElementSource | undefined, isNeeded: boolean): Element | null {
  const [container, setContainer] = useState<Element | null>(null);

  useLayoutEffect(() => {
    if (!isNeeded) {
      return;
    }
    const parent = getElement(scope) ?? document.body;
    const own = container ?? document.createElement("div");
    if (own.parentElement !== parent) {
      parent.append(own);
    }
    setContainer(own);
  }, [isNeeded, scope, container]);

  const isInert = useContext(LayersInert);
  useLayoutEffect(() => {
    if (!isInert) {
      return undefined;
    }
    container?.setAttribute("inert", "");
    return () => container?.removeAttribute("inert");
  }, [container, isInert]);

  useLayoutEffect(() => () => container?.remove(), [container]);
  return container;
}

/** The last layer shown lies on top of its group. */
function useZIndex(group: number, visible: boolean): number | undefined {
  const [zIndex, setZIndex] = useState<number>();
  useLayoutEffect(() => {
    if (!visible) {
      return undefined;
    }
    const taken = takeZIndex(group);
    setZIndex(taken);
    return () => releaseZIndex(group, taken);
  }, [group, visible]);
  return zIndex;
}

interface LayerOptions extends Pick<LayerProps, "scope" | "zIndexGroupLevel"> {
  visible: boolean;
  /** Draw the content before it is shown. */
  isPrepared?: boolean;
  anchor?: ElementSource;
}

/** What lies above the page: drawn elsewhere, above the layer that it was opened from. */
export function useLayer({ visible, isPrepared, scope, anchor, zIndexGroupLevel }: LayerOptions) {
  const parent = useContext(LayerContext);
  const group = zIndexGroupLevel || parent.group;
  const wasVisible = useRef(false);
  wasVisible.current ||= visible;
  const container = useContainer(scope, wasVisible.current || Boolean(isPrepared));
  const zIndex = useZIndex(group, visible);

  const element = useRef<HTMLDivElement>(null);
  const latestAnchor = useLatest(anchor);

  const own = useMemo(() => {
    const children = new Set<Contains>();
    const isInChild: Contains = (node) => [...children].some((contains) => contains(node));
    const contains: Contains = (node) =>
      Boolean(element.current?.contains(node)) || isInChild(node);
    const context: LayerContextValue = {
      group,
      addChild(child) {
        children.add(child);
        return () => children.delete(child);
      },
      getAnchors() {
        const ownAnchor = getElement(latestAnchor.current);
        return ownAnchor ? [ownAnchor, ...parent.getAnchors()] : [];
      },
    };
    return { contains, context };
  }, [group, parent, latestAnchor]);

  useLayoutEffect(() => parent.addChild(own.contains), [parent, own]);

  const draw = (node: ReactNode, place = NO_PLACE) =>
    container &&
    createPortal(
      <LayerContext.Provider value={own.context}>
        <PlaceContext.Provider value={place}>{node}</PlaceContext.Provider>
      </LayerContext.Provider>,
      container,
    );

  return {
    element,
    container,
    zIndex,
    placeAround: useContext(PlaceContext),
    draw,
    contains: own.contains,
    getAnchors: own.context.getAnchors,
  };
}
