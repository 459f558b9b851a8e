import type { ReactNode } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { BodyButton } from "./BodyButton.tsx";
import styles from "./QuoteExpandButton.module.css";

interface QuoteExpandButtonProps {
  className?: string | undefined;
  onClick(): void;
  children?: ReactNode;
  setIsHovered?: (isHovered: boolean) => void;
  isTouchBehaviour?: boolean;
  /** Draws the icon after the text with the class it gets. */
  icon?: ((className: string | undefined) => ReactNode) | undefined;
}

export function QuoteExpandButton({
  className,
  onClick,
  children,
  setIsHovered,
  isTouchBehaviour,
  icon,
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
      {children && (
        <span className={styles.text}>
          {children}
          {icon?.(styles.icon)}
        </span>
      )}
    </BodyButton>
  );
}
