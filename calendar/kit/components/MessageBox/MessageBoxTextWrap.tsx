/*
 * Puts a text between optional leading and trailing slots, each in its own element under the
 * message box's block.
 */
import type { ReactNode } from "react";
import { cnMessageBox } from "./MessageBox.tsx";

interface MessageBoxTextWrapProps {
  align?: "left" | "center" | "right" | undefined;
  leading?: ReactNode;
  children?: ReactNode;
  trailing?: ReactNode;
  className?: string | undefined;
}

/** A text with something before and after it. */
export function MessageBoxTextWrap({
  align = "left",
  leading,
  children,
  trailing,
  className,
}: MessageBoxTextWrapProps) {
  // The alignment is only a class modifier for the styles to act on; a slot left undefined gets no
  // element at all.
  return (
    <div className={cnMessageBox("TextWrap", { align }, [className])}>
      {leading && <div className={cnMessageBox("TextLeft")}>{leading}</div>}
      {children && <div className={cnMessageBox("Text")}>{children}</div>}
      {trailing && <div className={cnMessageBox("TextRight")}>{trailing}</div>}
    </div>
  );
}
