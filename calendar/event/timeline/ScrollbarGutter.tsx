import type { CSSProperties, ReactNode } from "react";
import { getScrollbarWidth } from "./scrollbarWidth.ts";

interface ScrollbarGutterProps {
  className?: string | undefined;
  kind?: "padding" | "margin" | "offset";
  children?: ReactNode;
}

const getStyle = (kind: ScrollbarGutterProps["kind"], width: number): CSSProperties => {
  switch (kind) {
    case "margin":
      return { marginRight: width };
    case "offset":
      return { right: width };
    default:
      return { paddingRight: width };
  }
};

/** Leaves as much room at its right as the rows' scroll bar takes, so that the hours meet. */
export const ScrollbarGutter = ({ className, kind, children }: ScrollbarGutterProps) => (
  <div className={className} style={getStyle(kind, getScrollbarWidth())}>
    {children}
  </div>
);
