import { createContext, type RefObject } from "react";
import type { AppStatusState } from "../../core/status/state.ts";

/**
 * Where the hours of the timeline lie on the screen. The object stays the same and is read when the
 * pointer moves, so that nothing is drawn anew after a measuring.
 */
export interface TimelineGeometry {
  /** Where 8 o'clock begins. */
  timelineLeft: number;
  /** 0 until it is measured. */
  timelineWidth: number;
  /** The element that is measured. */
  contentRef: RefObject<HTMLDivElement | null>;
}

export const TimelineGeometryContext = createContext<Partial<TimelineGeometry>>({});

/** The features of the page around: `enableStretchEventTime` gives the event's time its handles. */
export const TimelineFeaturesContext = createContext<AppStatusState["features"]>({});

/** Before that a pointer has no time. */
export const isMeasured = (geometry: Partial<TimelineGeometry>): geometry is TimelineGeometry =>
  Boolean(geometry.timelineWidth);
