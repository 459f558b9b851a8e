import { type ReactNode, useContext, useLayoutEffect, useRef, useState } from "react";
import { ExternalsContext, PluginsContext } from "../../../contexts.tsx";
import { QUOTES_METRIC_ROOT } from "../../../events.ts";
import { QuotesContext } from "../contexts.tsx";
import type { QuoteAuthorMeta } from "../types.ts";
import { AvatarExpander } from "./AvatarExpander.tsx";
import { ExpanderIcon } from "./ExpanderIcon.tsx";
import { extractMonogram } from "./extractMonogram.ts";
import { defaultColor } from "./getColor.ts";
import styles from "./QuoteControls.module.css";
import { QuoteLine } from "./QuoteLine.tsx";
import { useIsFullyVisible } from "./useIsFullyVisible.ts";

interface QuoteControlsProps {
  color: string;
  meta: QuoteAuthorMeta | undefined;
  isVisuallyCollapsed: boolean;
  toggleIsCollapsed(): void;
  hasChildQuotes: boolean;
  isHovered: boolean;
  isCollapsible: boolean;
  isTouchBehaviour: boolean;
}

/** The column beside a quote: its author's picture, and a line that leads to the quote. */
export function QuoteControls(props: QuoteControlsProps) {
  const { meta, isVisuallyCollapsed, toggleIsCollapsed, isHovered, isTouchBehaviour } = props;
  const { jsI18n, log, helpers } = useContext(ExternalsContext);
  const pluginsEngine = useContext(PluginsContext);
  const { Tooltip } = useContext(QuotesContext);
  const columnRef = useRef<HTMLDivElement>(null);
  const avatarRef = useRef<HTMLButtonElement>(null);
  const isFullyVisible = useIsFullyVisible(columnRef, isTouchBehaviour);
  const [isTooltipAsked, setIsTooltipAsked] = useState(false);

  // Folding takes the element away that the pointer would have left.
  useLayoutEffect(() => {
    const asking = isVisuallyCollapsed ? columnRef.current : avatarRef.current;
    if (!asking?.matches(":hover")) {
      setIsTooltipAsked(false);
    }
  }, [isVisuallyCollapsed]);

  const color = isVisuallyCollapsed ? defaultColor : props.color;
  const onLineClick = () => {
    const column = columnRef.current;
    if (isVisuallyCollapsed) {
      toggleIsCollapsed();
    } else if (!isTouchBehaviour && !isFullyVisible && column) {
      log({ event: [QUOTES_METRIC_ROOT, "Line click"] });
      helpers.scrollToMessageBodyElement(column, pluginsEngine?.bodyNode);
    }
  };

  return (
    <div ref={columnRef} className={styles.wrapper}>
      {!isVisuallyCollapsed && meta && (
        <AvatarExpander
          isInteractive={!isTouchBehaviour}
          isHovered={isHovered}
          color={color}
          onMouseEnter={() => setIsTooltipAsked(true)}
          onMouseLeave={() => setIsTooltipAsked(false)}
          onClick={toggleIsCollapsed}
          renderIcon={ExpanderIcon}
          innerRef={avatarRef}
          className={"qa-MessageViewer-QuoteControls-AvatarExpander"}
          label={jsI18n("quotesCollapseEarlier")}
        >
          <AuthorAvatar meta={meta} color={color} />
        </AvatarExpander>
      )}
      <QuoteLine {...props} color={color} isFullyVisible={isFullyVisible} onClick={onLineClick} />
      {!isTouchBehaviour && Tooltip && (
        <Tooltip
          anchor={isVisuallyCollapsed ? columnRef : avatarRef}
          visible={isTooltipAsked || isHovered}
        >
          {jsI18n(isVisuallyCollapsed ? "quotesTooltipExpandEarlier" : "quotesTooltipCollapse")}
        </Tooltip>
      )}
    </div>
  );
}

function AuthorAvatar({ meta, color }: { meta: QuoteAuthorMeta; color: string }): ReactNode {
  const { components, avatars, avatarKeyGetter } = useContext(ExternalsContext);
  const { AvatarComponent } = components;
  const avatar = (meta.email && avatars[avatarKeyGetter(meta)]) || {
    color,
    monogram: extractMonogram(meta.name, meta.email),
    url: "",
  };
  return AvatarComponent && <AvatarComponent {...avatar} size="xs" />;
}
