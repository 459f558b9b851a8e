/*
 * Wraps the picture, given as children, in a button and lays the arrow over it in the quote's
 * colour. It keeps no state: the parent passes in the hover flag and receives the mouse events.
 */
import type { ReactNode, RefObject } from "react";
import { classNames } from "../../../../shared/classNames.ts";
import { BodyButton } from "../widget/BodyButton.tsx";
import styles from "./AvatarExpander.module.css";
import { ExpanderIcon } from "./ExpanderIcon.tsx";

interface AvatarExpanderProps {
  isHovered: boolean;
  color: string;
  onMouseEnter(): void;
  onMouseLeave(): void;
  onClick(): void;
  innerRef: RefObject<HTMLButtonElement | null>;
  label: string;
  children: ReactNode;
}

/** The author's picture, which turns into a button that folds the quote. */
export function AvatarExpander({
  isHovered,
  color,
  innerRef,
  label,
  children,
  ...handlers
}: AvatarExpanderProps) {
  // The rest object holds the click and mouse handlers, so a prop newly added to the interface
  // reaches BodyButton too.
  return (
    <BodyButton
      ref={innerRef}
      className={`${styles.wrapper} qa-MessageViewer-QuoteControls-AvatarExpander`}
      aria-label={label}
      {...handlers}
    >
      {children}
      <span
        className={classNames(styles.button, isHovered && styles.isHovered)}
        style={{ backgroundColor: color }}
      >
        <ExpanderIcon />
      </span>
    </BodyButton>
  );
}
