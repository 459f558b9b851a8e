import type { ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./ChoiceRow.module.css";

interface ChoiceRowProps {
  className?: string;
  /** Missing where nothing can be chosen. */
  onClick?: (() => void) | undefined;
  /** Phrasing content only: the row is a button. */
  children: ReactNode;
}

/** What is chosen now; a tap leads to what else there is. */
export const ChoiceRow = ({ className, onClick, children }: ChoiceRowProps) => (
  <button
    type="button"
    className={classNames(styles.wrap, className)}
    disabled={!onClick}
    onClick={() => onClick?.()}
  >
    <span className={styles.value}>{children}</span>
    {onClick && (
      <SvgIcon className={styles.arrow} glyph={SvgIcon.GLYPHS.arrowRight} width={12} height={12} />
    )}
  </button>
);
