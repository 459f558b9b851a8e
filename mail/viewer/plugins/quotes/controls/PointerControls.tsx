/*
 * Joins the author's picture, the quote line and one tooltip in a column. The column's ref is
 * watched for visibility, scrolled to on a line click, and anchors the tooltip while the quote is
 * folded. The folded state belongs to the caller and changes through toggleIsCollapsed; local
 * state holds just whether the pointer asked for the tooltip.
 */
import { useContext, useLayoutEffect, useRef, useState } from "react";
import { ExternalsContext, PluginsContext } from "../../../contexts.tsx";
import { QUOTES_METRIC_ROOT } from "../../../events.ts";
import type { QuoteControlsProps } from "../types.ts";
import { AuthorAvatar } from "./AuthorAvatar.tsx";
import { AvatarExpander } from "./AvatarExpander.tsx";
import { defaultColor } from "./getColor.ts";
import styles from "./QuoteControls.module.css";
import { QuoteLine } from "./QuoteLine.tsx";
import { Tooltip } from "./Tooltip.tsx";
import { useIsFullyVisible } from "./useIsFullyVisible.ts";

const TOOLTIP_DIRECTION = ["top"] as const;
const TOOLTIP_DELAY = 800;

/** For readers with a pointer: the picture folds the quote, the line leads to its start. */
export function PointerControls(props: QuoteControlsProps) {
  const { meta, isVisuallyCollapsed, toggleIsCollapsed, isHovered } = props;
  const { jsI18n, log, helpers } = useContext(ExternalsContext);
  const pluginsEngine = useContext(PluginsContext);
  const columnRef = useRef<HTMLDivElement>(null);
  const avatarRef = useRef<HTMLButtonElement>(null);
  const isFullyVisible = useIsFullyVisible(columnRef);
  const [isTooltipAsked, setIsTooltipAsked] = useState(false);

  // Folding takes the element away that the pointer would have left.
  useLayoutEffect(() => {
    // A removed button sends no mouseleave, so the hover is read from whichever element now
    // anchors the tooltip. A missing element, such as the picture of a quote without meta, counts
    // as not hovered.
    const asking = isVisuallyCollapsed ? columnRef.current : avatarRef.current;
    if (!asking?.matches(":hover")) {
      setIsTooltipAsked(false);
    }
  }, [isVisuallyCollapsed]);

  const color = isVisuallyCollapsed ? defaultColor : props.color;
  // A folded quote opens. An open one scrolls to the top of its column and is logged, but not
  // while all of the column is in view, when the click does nothing.
  const onLineClick = () => {
    const column = columnRef.current;
    if (isVisuallyCollapsed) {
      toggleIsCollapsed();
    } else if (!isFullyVisible && column) {
      log({ event: [QUOTES_METRIC_ROOT, "Line click"] });
      helpers.scrollToMessageBodyElement(column, pluginsEngine?.bodyNode);
    }
  };

  return (
    <div ref={columnRef} className={styles.wrapper}>
      {!isVisuallyCollapsed && meta && (
        <AvatarExpander
          isHovered={isHovered}
          color={color}
          onMouseEnter={() => setIsTooltipAsked(true)}
          onMouseLeave={() => setIsTooltipAsked(false)}
          onClick={toggleIsCollapsed}
          innerRef={avatarRef}
          label={jsI18n("quotesCollapseEarlier")}
        >
          <AuthorAvatar meta={meta} color={color} />
        </AvatarExpander>
      )}
      <QuoteLine
        {...props}
        color={color}
        isInteractive={isVisuallyCollapsed || !isFullyVisible}
        onClick={onLineClick}
      />
      <Tooltip
        anchor={isVisuallyCollapsed ? columnRef : avatarRef}
        visible={isTooltipAsked || isHovered}
        direction={TOOLTIP_DIRECTION}
        mainOffset={5}
        delay={TOOLTIP_DELAY}
      >
        {jsI18n(isVisuallyCollapsed ? "quotesTooltipExpandEarlier" : "quotesTooltipCollapse")}
      </Tooltip>
    </div>
  );
}
