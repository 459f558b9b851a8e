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
  canClose: boolean;
  /** For desktop only. */
  helpUrl?: string | undefined;
  onCloseClick(): void;
  children: ReactNode;
}

function BarFrameDesktop({ className, helpUrl, children, ...closing }: BarFrameProps) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <desktop.Container className={className}>
      <desktop.Icon glyph={GLYPHS.barTranslate} size={16} />
      {children}
      {helpUrl && (
        <desktop.IconLink
          className="qa-MessageViewer-Widget-RightIcon"
          glyph={GLYPHS.barInfo}
          iconSize={16}
          buttonSize="s"
          href={helpUrl}
          aria-label={jsI18n("barTranslateHelpLabel")}
        />
      )}
      <CloseButton {...closing} IconButton={desktop.IconButton} />
    </desktop.Container>
  );
}

/** Looks like the bar for translations by the native application. */
function BarFrameTouch({ className, children, ...closing }: BarFrameProps) {
  return (
    <touch.Container className={classNames(styles.root, className)}>
      <div className={styles.row}>
        {children}
        <CloseButton {...closing} IconButton={touch.IconButton} />
      </div>
    </touch.Container>
  );
}

interface CloseButtonProps extends Pick<BarFrameProps, "canClose" | "onCloseClick"> {
  IconButton: typeof desktop.IconButton;
}

function CloseButton({ canClose, onCloseClick, IconButton }: CloseButtonProps) {
  const { jsI18n } = useContext(ExternalsContext);
  return (
    <IconButton
      className="qa-MessageViewer-Widget-Close"
      glyph={GLYPHS.close}
      iconSize={16}
      buttonSize="s"
      aria-label={jsI18n("barTranslateClose")}
      disabled={!canClose}
      onClick={onCloseClick}
    />
  );
}

export const BarFrame = withPlatform(BarFrameDesktop, BarFrameTouch);
