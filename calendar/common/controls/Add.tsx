/*
 * Draws a ghost link with an icon ahead of its label. It adds nothing by itself: the click goes to
 * the caller's handler.
 */
import type { ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { Link, type LinkProps, VornIcon } from "../../kit/wrappers/index.ts";
import styles from "./Add.module.css";

export interface AddProps {
  /**
   * Joins the component's own class rather than replacing it.
   */
  className?: string | undefined;
  onClick?: LinkProps["onClick"];
  children: ReactNode;
}

/** A quiet link that adds one more of what stands above it. */
export const Add = ({ className, onClick, children }: AddProps) => (
  <Link theme="ghost" cls={classNames(styles.wrap, className)} onClick={onClick}>
    <VornIcon cls={styles.icon}>
      <SvgIcon glyph={SvgIcon.GLYPHS.add} width={16} height={16} />
    </VornIcon>
    {children}
  </Link>
);
