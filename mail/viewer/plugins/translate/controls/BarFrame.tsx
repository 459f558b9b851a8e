/*
 * Draws the bar around the translation controls: the children first, a close button after them.
 * The desktop and touch variants share one set of props and hand those they don't use to
 * useCloseButton, which makes the close button's label, state and click handler from them. Neither
 * keeps state; closing is left to onCloseClick.
 */
import { type ReactNode, useContext } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { ExternalsContext } from "../../../contexts.tsx";
import { GLYPHS } from "../../../glyphs/SVGIcon.tsx";
import { withPlatform } from "../../../withPlatform.tsx";
import * as desktop from "../../bars/blocks/MessageViewerBar.tsx";
import * as touch from "../../bars/blocks/TouchMessageViewerBar.tsx";
import styles from "../../bars/TranslatePlugin.module.css";

interface BarFrameProps {
  className: string;
  /**
   * While this is false the close button stays in its place, but disabled.
   */
  canClose: boolean;
  /** For desktop only. */
  helpUrl?: string | undefined;
  onCloseClick(): void;
  children: ReactNode;
}

/**
 * The rest of the props goes to the hook, not to the container. Without a helpUrl, or with an
 * empty one, no help link is drawn.
 */
function BarFrameDesktop({ className, helpUrl, children, ...closing }: BarFrameProps) {
  const { jsI18n } = useContext(ExternalsContext);
  const closeButton = useCloseButton(closing);
  return (
    <desktop.Container className={className}>
      <desktop.Icon glyph={GLYPHS.barTranslate} size={16} />
      {children}
      {helpUrl && (
        <desktop.IconLink
          className="qa-MessageViewer-Widget-RightIcon"
          glyph={GLYPHS.barInfo}
          href={helpUrl}
          aria-label={jsI18n("barTranslateHelpLabel")}
        />
      )}
      <desktop.CloseButton {...closeButton} />
    </desktop.Container>
  );
}

/** Looks like the bar for translations by the native application. */
function BarFrameTouch({ className, children, ...closing }: BarFrameProps) {
  // Here closing holds helpUrl too; the hook reads two fields and builds a new object, so helpUrl
  // doesn't get to the button.
  const closeButton = useCloseButton(closing);
  return (
    <touch.Container className={classNames(styles.root, className)}>
      <div className={styles.row}>
        {children}
        <touch.CloseButton {...closeButton} />
      </div>
    </touch.Container>
  );
}

type Closing = Pick<BarFrameProps, "canClose" | "onCloseClick">;

/** A translation that is under way can't be called off. */
function useCloseButton({ canClose, onCloseClick }: Closing) {
  const { jsI18n } = useContext(ExternalsContext);
  return { "aria-label": jsI18n("barTranslateClose"), disabled: !canClose, onClick: onCloseClick };
}

export const BarFrame = withPlatform(BarFrameDesktop, BarFrameTouch);
