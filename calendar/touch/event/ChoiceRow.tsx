import type { ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./ChoiceRow.module.css";
import { RowButton } from "./RowButton.tsx";

interface ChoiceRowProps {
  className?: string;
  /** Missing where nothing can be chosen. */
  onClick?: (() => void) | undefined;
  children: ReactNode;
}

/** What is chosen now; a tap leads to what else there is. */
export const ChoiceRow = ({ className, onClick, children }: ChoiceRowProps) => (
  <RowButton className={classNames(styles.wrap, className)} onClick={onClick}>
    <span className={styles.value}>{children}</span>
    {onClick && (
      <SvgIcon className={styles.arrow} glyph={SvgIcon.GLYPHS.arrowRight} width={12} height={12} />
    )}
  </RowButton>
);
