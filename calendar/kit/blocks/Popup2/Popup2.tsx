/*
 * Draws a panel in a layer of its own and keeps it beside an anchor or at a point. After a render,
 * place measures the page and stores a placement in state, which the next render turns into styles
 * for the panel and its tail. Scrolling, resizing, "documentchange" events and growing content all
 * lead to the same place function. While the anchor is out of sight, the panel is hidden by style
 * and isn't placed.
 */
import {
  type AnimationEvent,
  type CSSProperties,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import isEqual from "react-fast-compare";
import { useKeyboardFocus } from "../../useKeyboardFocus.ts";
import { toClassName } from "../core/entity.ts";
import { computePlacement, type Placement } from "./computePlacement.ts";
import { getElement } from "./getElement.ts";
import { PopupTail, TailContext } from "./PopupTail.tsx";
import type { Popup2Props } from "./types.ts";
import { useAnchorWatch } from "./useAnchorWatch.ts";
import { useLatest } from "./useLatest.ts";
import { useLayer } from "./useLayer.tsx";
import { useOutsideClick } from "./useOutsideClick.ts";
import "./Popup2.css";

/** A panel above the page, beside an anchor or at a point. */
export function Popup2(props: Popup2Props) {
  const { theme, view = "classic", tone, motionless, tailSize, onOutsideClick } = props;
  const visible = Boolean(props.visible);
  // A popup at a position ignores any anchor it is given, so it can't hide with one either.
  const anchor = props.target === "position" ? null : props.anchor;
  const hiding = Boolean(props.hiding && anchor);
  const layer = useLayer({ ...props, visible, anchor });
  const tailRef = useRef<HTMLDivElement>(null);
  // Undefined until the first measurement. The panel stands at 0, 0 until then, and a layout
  // effect corrects this before the browser paints.
  const [placement, setPlacement] = useState<Placement>();

  const isAnchorOutOfSight = useAnchorWatch({
    isWatching: visible && hiding,
    direction: placement?.direction,
    getAnchors: layer.getAnchors,
    // The constant place is declared further down. This function reads it only when a scroll
    // comes, long after the render; reading it directly here would throw.
    onScroll: () => place.current(),
  });
  const { placeAround } = layer;
  // A popup whose anchor stands in a hidden popup must hide too, though its own anchor hasn't been
  // scrolled away.
  const isOutOfSight = isAnchorOutOfSight || (Boolean(anchor) && placeAround.isOutOfSight);

  // Effects call this through place.current, so their listeners can stay while the properties
  // change.
  const place = useLatest(() => {
    const popup = layer.element.current;
    const scope = layer.container?.parentElement;
    // An element with display "none" has no size to measure. Once it is back in sight, the layout
    // effect below runs again and places it.
    if (visible && !isOutOfSight && popup && scope) {
      // An equal result keeps the old object, so React can skip the render, and the memoized tail
      // and ownPlace stay the same.
      const next = computePlacement(props, { popup, tail: tailRef.current, scope });
      // When its anchor has gone, the popup stays where it was.
      setPlacement((last) => (next && !isEqual(last, next) ? next : last));
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the properties are new when the owner has drawn the popup, and with it its content
  useLayoutEffect(
    () => place.current(),
    [place, props, layer.container, isOutOfSight, placeAround],
  );

  useLayoutEffect(() => {
    if (!visible) {
      return undefined;
    }
    const onChange = () => place.current();
    // For code that moves what the page shows.
    document.addEventListener("documentchange", onChange);
    // Scroll events of inner lists don't bubble, so the window hears only the page's own
    // scrolling. A motionless popup still follows "documentchange".
    if (!motionless) {
      window.addEventListener("scroll", onChange);
      window.addEventListener("resize", onChange);
    }
    // Removing a listener that was never added does nothing, so a motionless popup needs no case
    // of its own.
    return () => {
      document.removeEventListener("documentchange", onChange);
      window.removeEventListener("scroll", onChange);
      window.removeEventListener("resize", onChange);
    };
  }, [place, visible, motionless]);

  const { element, container } = layer;
  useLayoutEffect(() => {
    const popup = element.current;
    if (!visible || !container || !popup) {
      return undefined;
    }
    // What comes late into it, or grows there, must not stick out of the window.
    const observer = new ResizeObserver(() => place.current());
    observer.observe(popup);
    return () => observer.disconnect();
  }, [place, visible, element, container]);

  useOutsideClick({
    isListening: visible && Boolean(props.autoclosable || onOutsideClick),
    // The anchor doesn't count as outside: a click on an opening button would otherwise close the
    // popup here and open it again through the button's own handler.
    isOutside: (node) => !layer.contains(node) && !getElement(anchor)?.contains(node),
    onOutsideClick,
  });

  useKeyboardFocus(element, props.takesFocus && visible);

  const tail = useMemo(
    () => ({
      ref: tailRef,
      style: { ...placement?.tail, width: tailSize, height: tailSize },
    }),
    [placement, tailSize],
  );
  const ownPlace = useMemo(() => ({ placement, isOutOfSight }), [placement, isOutOfSight]);
  // The owner's style is spread last, so it can override even the computed place and display.
  const style: CSSProperties = {
    left: placement?.left ?? 0,
    top: placement?.top ?? 0,
    zIndex: layer.zIndex,
    position: placement?.isFixed ? "fixed" : undefined,
    display: isOutOfSight ? "none" : undefined,
    ...props.style,
  };
  const mods = { view, tone, theme, direction: placement?.direction, visible, hiding };

  const attrs = {
    onMouseOver: props.onMouseOver,
    onMouseLeave: props.onMouseLeave,
    // Animation events bubble up from the content as well; only the end of the panel's own
    // animation matters here.
    onAnimationEnd({ target, currentTarget }: AnimationEvent<HTMLElement>) {
      if (target === currentTarget) {
        // What is anchored in it was measured while it still slid into its place.
        document.dispatchEvent(new Event("documentchange"));
      }
    },
  };

  return layer.draw(
    <TailContext.Provider value={tail}>
      <div
        ref={layer.element}
        className={toClassName({ block: "popup2", mods }, props.mix, props.cls)}
        style={style}
        {...attrs}
      >
        {props.hasTail && <PopupTail />}
        {props.children}
      </div>
    </TailContext.Provider>,
    ownPlace,
  );
}
Popup2.displayName = "popup2";
