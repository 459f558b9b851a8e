/*
 * Draws the arrow and the vertical line of a quote, with classes that follow its folded, hovered
 * and collapsible state. The caller decides what a click does and whether the line looks
 * clickable.
 */
import { useContext } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { ExternalsContext } from "../../../contexts.tsx";
import type { QuoteControlsProps } from "../types.ts";
import { ExpanderIcon } from "./ExpanderIcon.tsx";
import styles from "./QuoteControls.module.css";

const ACCENT_COLOR = "var(--message-viewer-color-quote-controls, var(--look-accent))";

interface QuoteLineProps extends QuoteControlsProps {
  /**
   * Sets the styling alone. A caller may pass onClick with this false, and the click then still
   * reaches the handler.
   */
  isInteractive: boolean;
  onClick: (() => void) | undefined;
}

/** Runs down beside a quote; beside a folded one that holds others it is double. */
export function QuoteLine({ color, isVisuallyCollapsed, isHovered, ...props }: QuoteLineProps) {
  const { jsI18n } = useContext(ExternalsContext);
  const isDouble = isVisuallyCollapsed && props.hasChildQuotes;
  // The accent colour goes to the double line on touch; the arrow keeps the given colour.
  const backgroundColor = props.isTouchBehaviour && isDouble ? ACCENT_COLOR : color;
  const line = <span className={styles.line} style={{ backgroundColor }} />;
  // An open quote gives false here, and spreading false adds no attributes, so the line is
  // announced as a button just while it is folded.
  const role = isVisuallyCollapsed && {
    role: "button",
    "aria-label": jsI18n("quotesTooltipExpandEarlier"),
  };
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button beside it serves the keyboard
    // biome-ignore lint/a11y/noStaticElementInteractions: see above
    <div
      className={classNames(
        styles.expander,
        "qa-MessageViewer-QuoteControls-Expander",
        isVisuallyCollapsed && styles.collapsed,
        !props.isCollapsible && styles.nonCollapsible,
        isHovered && styles.hovered,
        props.isInteractive && styles.interactiveElement,
        !props.meta && styles.fullHeight,
      )}
      onClick={(event) => {
        // Without a handler the event keeps its default action.
        if (props.onClick) {
          event.preventDefault();
          props.onClick();
        }
      }}
      {...role}
    >
      <div
        className={`${styles.arrowContainer} qa-MessageViewer-QuoteControls-ArrowContainer`}
        style={{ color }}
      >
        <ExpanderIcon />
      </div>
      <div className={`${styles.lineContainer} qa-MessageViewer-QuoteControls-LineContainer`}>
        {line}
        {isDouble && line}
      </div>
    </div>
  );
}
