/*
 * Draws one piece of an address in one of three ways: nothing while the original text still stands
 * in the container, a plain span once the container was emptied, and a link when the state says
 * isReady. The text comes from the Storage in the context. Hovering is sent to all pieces of the
 * address through setWidgetsState, and comes back to each as isHovered.
 */
import { useContext, useLayoutEffect, useRef } from "react";
import { classNames } from "../../../shared/classNames.ts";
import { ExternalsContext } from "../../contexts.tsx";
import { GEO_METRIC_NODE, WIDGETS_METRIC_ROOT } from "../../events.ts";
import { GLYPHS, SVGIcon } from "../../glyphs/SVGIcon.tsx";
import type { WidgetProps } from "../../plugin.ts";
import { isTextNode } from "../shared/nodes.ts";
import styles from "./AddressWidget.module.css";
import { FactsStorageContext } from "./contexts.tsx";

/** One piece of an address: plain text until the map is known to have the place. */
export function AddressWidget({ widgetId, node, widgetState, setWidgetsState }: WidgetProps) {
  const storage = useContext(FactsStorageContext);
  const { log } = useContext(ExternalsContext);
  const report = (action: string) => log({ event: [WIDGETS_METRIC_ROOT, GEO_METRIC_NODE, action] });
  const { isReady, isHovered } = widgetState ?? {};
  // Whoever rewrites the body empties the containers of widgets.
  const isDrawn = isReady || !isTextNode(node.firstChild);

  const textRef = useRef<HTMLSpanElement>(null);
  // Removes the original text before the browser paints, so that it doesn't show beside the span
  // that replaces it.
  useLayoutEffect(() => {
    if (isDrawn && node.firstChild !== textRef.current) {
      node.firstChild?.remove();
    }
  }, [isDrawn, node]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once, however often it is drawn
  useLayoutEffect(() => {
    if (isReady) {
      report("Show");
    }
  }, [isReady]);

  if (!isReady) {
    // With null the untouched text node stays visible.
    return isDrawn ? <span ref={textRef}>{storage.getWidgetText(widgetId)}</span> : null;
  }
  // Returns a handler, so the group is looked up when the pointer moves, not when the piece is
  // drawn.
  const hover = (isOver: boolean) => () => setWidgetsState(storage.getGroupState(widgetId, isOver));
  const open = () => {
    report("Link click");
    storage.handleAddressClick(widgetId);
  };
  // A span is no link to the keyboard, hence tabIndex and the Enter key. Only the last piece
  // carries the icon.
  return (
    <span
      ref={textRef}
      className={classNames(
        styles.wrapper,
        "qa-MessageViewer-AddressWidget-wrapper",
        Boolean(isHovered) && styles.hovered,
      )}
      role="link"
      tabIndex={0}
      onMouseEnter={hover(true)}
      onMouseLeave={hover(false)}
      onClick={open}
      onKeyDown={({ key }) => key === "Enter" && open()}
    >
      {storage.getWidgetText(widgetId)}
      {storage.isLastWidgetInGroup(widgetId) && (
        <SVGIcon glyph={GLYPHS.zqMaps} size="s" className={styles.mapsIcon} />
      )}
    </span>
  );
}
