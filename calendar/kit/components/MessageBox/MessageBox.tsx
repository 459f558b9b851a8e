/*
 * Lays out a message box as a backdrop with tail and background, then the content with an optional
 * cross, then the buttons and a corner. The optional parts are rendered only when their props are
 * given, so an absent part leaves no empty wrapper. Closing and positioning stay with the caller,
 * which gets the click through a callback and reaches the box and its tail through refs.
 */
import type { ReactNode, Ref } from "react";
import { cn } from "../../../../mail/kit/core/cn.ts";
import { X_SIGN } from "../../../../mail/kit/Icon/shapes.ts";
import "./MessageBox.css";

/**
 * Shared with the corner, the text wrap and the modifiers, so that all their class names belong to
 * one block.
 */
export const cnMessageBox = cn("MessageBox");

export interface MessageBoxProps {
  children?: ReactNode;
  /** Buttons below the message. */
  actions?: ReactNode;
  /** Drawn behind the message. */
  background?: ReactNode;
  /** Sticks out of the box, as `MessageBoxCorner` does. */
  corner?: ReactNode;
  /** With it, the box has a cross. */
  onClose?: (() => void) | undefined;
  layout?: "plain" | "functional" | "tooltip" | undefined;
  opaque?: boolean | undefined;
  hasTail?: boolean | undefined;
  /**
   * Has an effect only together with hasTail, as does tailRef.
   */
  tailType?: string | undefined;
  tailRef?: Ref<HTMLDivElement> | undefined;
  innerRef?: Ref<HTMLDivElement> | undefined;
  className?: string | undefined;
  /**
   * The component does not read size or view itself; the modifiers in index.ts are keyed on these
   * values.
   */
  size?: "l" | undefined;
  view?: "promo" | undefined;
}

export function MessageBox({
  children,
  actions,
  background,
  corner,
  onClose,
  layout = "plain",
  opaque,
  hasTail,
  tailType,
  tailRef,
  innerRef,
  className,
}: MessageBoxProps) {
  // The handler becomes a boolean, so the class tells only whether there is a cross, not which
  // function it calls.
  const mods = { opaque, layout, hasClose: Boolean(onClose) };
  return (
    <div ref={innerRef} className={cnMessageBox(mods, [className])}>
      <div className={cnMessageBox("Backdrop")}>
        {hasTail && <MessageBoxTail innerRef={tailRef} tailType={tailType} />}
        {background && <div className={cnMessageBox("Background")}>{background}</div>}
      </div>
      <div className={cnMessageBox("Content")}>
        {children}
        {onClose && <MessageBoxClose onClick={onClose} />}
      </div>
      {actions && <MessageBoxButtons>{actions}</MessageBoxButtons>}
      {corner}
    </div>
  );
}
MessageBox.displayName = cnMessageBox();

interface CloseProps {
  /**
   * MessageBox does not pass this on, so its own cross has the default label; another text needs
   * MessageBoxClose used directly.
   */
  closeText?: string | undefined;
  onClick(): void;
}

/**
 * The button shows only a drawing hidden from assistive technology, so the label is its whole
 * accessible name.
 */
export function MessageBoxClose({ closeText = "Закрыть", onClick }: CloseProps) {
  return (
    <button
      type="button"
      className={cnMessageBox("Close")}
      aria-label={closeText}
      onClick={onClick}
    >
      <svg width="16" height="16" viewBox="0 0 20 20" aria-hidden="true">
        <path d={X_SIGN} />
      </svg>
    </button>
  );
}

export function MessageBoxButtons({ children }: { children: ReactNode }) {
  return <div className={cnMessageBox("Buttons")}>{children}</div>;
}

interface TailProps {
  innerRef?: Ref<HTMLDivElement> | undefined;
  tailType?: string | undefined;
}

/** Drawn for a box above its anchor; the styles turn it for the other sides. */
export function MessageBoxTail({ innerRef, tailType = "default" }: TailProps) {
  // Any type other than "default" gets the second, 24 pixel drawing, including values that are not
  // known here. The ref is on the wrapper, so it works the same for both.
  return (
    <div ref={innerRef} className={cnMessageBox("Tail")}>
      {tailType === "default" ? (
        <svg width="20" height="20" viewBox="0 0 20 20" aria-hidden="true">
          <path d="M0 0h20c-5 0-6.500 3-7.500 6.500-.8 2.900-4.200 2.900-5 0C6.500 3 5 0 0 0z" />
        </svg>
      ) : (
        <svg width="24" height="24" viewBox="0 0 24 24" aria-hidden="true">
          <path d="M0 0h24c-3 0-4.500 1.500-6 3l-4.300 4.300a2.400 2.400 0 0 1-3.400 0L6 3C4.500 1.500 3 0 0 0z" />
        </svg>
      )}
    </div>
  );
}
