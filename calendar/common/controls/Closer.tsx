/*
 * Draws a button that shows only an icon, so its name for screen readers comes from the localized
 * texts. It closes nothing itself; the caller's handlers do.
 */
import type { MouseEventHandler } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./Closer.module.css";

export interface CloserProps {
  className?: string | undefined;
  onClick?: MouseEventHandler<HTMLButtonElement> | undefined;
  /**
   * Comes before the click, while the focus is still where it was.
   */
  onMouseDown?: MouseEventHandler<HTMLButtonElement> | undefined;
}

/** The cross that closes a panel or a popup. */
export const Closer = ({ className, ...handlers }: CloserProps) => (
  <button
    type="button"
    className={classNames(styles.wrap, className)}
    aria-label={Localizer.get("common", "close")}
    {...handlers}
  >
    <SvgIcon glyph={SvgIcon.GLYPHS.close} />
  </button>
);
