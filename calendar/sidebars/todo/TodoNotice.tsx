/*
 * Centres nothing and decides nothing itself: the caller chooses the picture and the words, and
 * both are put into one styled block at a fixed picture size.
 */
import type { ReactNode } from "react";
import { SvgIcon, type SvgIconProps } from "../../core/ui/SvgIcon.tsx";
import styles from "./TodoNotice.module.css";

interface TodoNoticeProps extends Pick<SvgIconProps, "glyph"> {
  children: ReactNode;
}

/** Stands where there is nothing to list. */
export const TodoNotice = ({ glyph, children }: TodoNoticeProps) => (
  <div className={styles.wrap}>
    <SvgIcon className={styles.image} glyph={glyph} width={90} height={90} />
    <p className={styles.text}>{children}</p>
  </div>
);
