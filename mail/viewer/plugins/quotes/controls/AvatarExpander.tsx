import type { ComponentType, ReactNode, RefObject } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { BodyButton } from "../widget/BodyButton.tsx";
import styles from "./AvatarExpander.module.css";

interface AvatarExpanderProps {
  isInteractive: boolean;
  isHovered: boolean;
  color: string;
  onMouseEnter(): void;
  onMouseLeave(): void;
  onClick(): void;
  renderIcon: ComponentType;
  innerRef: RefObject<HTMLButtonElement | null>;
  className: string;
  label: string;
  children: ReactNode;
}

/** The author's picture. Where there is a pointer it turns into a button that folds the quote. */
export function AvatarExpander({
  isInteractive,
  isHovered,
  color,
  renderIcon: Icon,
  innerRef,
  className,
  label,
  children,
  ...handlers
}: AvatarExpanderProps) {
  if (!isInteractive) {
    return (
      // biome-ignore lint/a11y/useAriaPropsSupportedByRole: test automation finds the picture by it
      <div className={`${styles.wrapper} ${className}`} aria-label={label}>
        {children}
      </div>
    );
  }
  return (
    <BodyButton
      ref={innerRef}
      className={`${styles.wrapper} ${styles.interactive} ${className}`}
      aria-label={label}
      {...handlers}
    >
      {children}
      <span
        className={classNames(styles.button, isHovered && styles.isHovered)}
        style={{ backgroundColor: color }}
      >
        <Icon />
      </span>
    </BodyButton>
  );
}
