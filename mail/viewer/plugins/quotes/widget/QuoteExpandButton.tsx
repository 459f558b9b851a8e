/*
 * Gives the buttons around quotes a common look and tells the caller when the pointer is over
 * them. Clicks pass through BodyButton, which keeps a link around the button from opening.
 */
import type { ReactNode } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { BodyButton } from "./BodyButton.tsx";
import styles from "./QuoteExpandButton.module.css";

interface QuoteExpandButtonProps {
  className?: string | undefined;
  onClick(): void;
  /** A picture may follow the text. */
  children: ReactNode;
  /**
   * Without it no pointer handlers are attached. Moving onto the inner span fires out and then
   * over, so the flag ends up true.
   */
  setIsHovered?: (isHovered: boolean) => void;
  isTouchBehaviour?: boolean;
}

export function QuoteExpandButton({
  className,
  onClick,
  children,
  setIsHovered,
  isTouchBehaviour,
}: QuoteExpandButtonProps) {
  return (
    <BodyButton
      className={classNames(
        styles.wrapper,
        className,
        "qa-MessageViewer-QuoteExpandButton",
        isTouchBehaviour && styles.isTouchBehaviour,
      )}
      onClick={onClick}
      onPointerOver={setIsHovered && (() => setIsHovered(true))}
      onPointerOut={setIsHovered && (() => setIsHovered(false))}
    >
      <span className={styles.text}>{children}</span>
    </BodyButton>
  );
}
