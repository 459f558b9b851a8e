/*
 * Draws the author's picture and the quote line without tooltip or hover tracking. The picture has
 * no click handler here, so the line is the one control, and it works just while the quote is
 * folded. Opening goes through the caller's toggleIsCollapsed.
 */
import { useContext } from "react";
import { ExternalsContext } from "../../../contexts.tsx";
import type { QuoteControlsProps } from "../types.ts";
import { AuthorAvatar } from "./AuthorAvatar.tsx";
import { defaultColor } from "./getColor.ts";
import styles from "./QuoteControls.module.css";
import { QuoteLine } from "./QuoteLine.tsx";

/** The column beside a quote: its author's picture, and a line that opens it. */
export function QuoteControls(props: QuoteControlsProps) {
  const { meta, isVisuallyCollapsed, toggleIsCollapsed } = props;
  const { jsI18n } = useContext(ExternalsContext);
  // The author's colour is for open quotes; a folded one is grey, and its picture is not drawn.
  const color = isVisuallyCollapsed ? defaultColor : props.color;
  return (
    <div className={styles.wrapper}>
      {!isVisuallyCollapsed && meta && (
        // biome-ignore lint/a11y/useAriaPropsSupportedByRole: test automation finds the picture by it
        <div
          className={`${styles.avatar} qa-MessageViewer-QuoteControls-AvatarExpander`}
          aria-label={jsI18n("quotesCollapseEarlier")}
        >
          <AuthorAvatar meta={meta} color={color} />
        </div>
      )}
      <QuoteLine
        {...props}
        color={color}
        isInteractive={isVisuallyCollapsed}
        onClick={isVisuallyCollapsed ? toggleIsCollapsed : undefined}
      />
    </div>
  );
}
