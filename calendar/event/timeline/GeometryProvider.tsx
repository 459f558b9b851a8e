import type { ReactNode } from "react";

export interface TimelineGeometryProviderProps {
  /** The divider beside the timeline is being moved: the timeline is measured when that ends. */
  isSplitDragging?: boolean | undefined;
  children: ReactNode;
}

/** Tells the timeline within where it lies on the screen. */
export const TimelineGeometryProvider = ({ children }: TimelineGeometryProviderProps) => children;
