import { debounce } from "es-toolkit";
import { createRef, type ReactNode, useEffect, useRef, useState } from "react";
import { styleSize } from "../../common/styleVariables.ts";
import { watchSize } from "../../common/watchSize.ts";
import { type TimelineGeometry, TimelineGeometryContext } from "./contexts.ts";
import { getScrollbarWidth } from "./scrollbarWidth.ts";

const PAUSE = 50;

export interface TimelineGeometryProviderProps {
  /** The divider beside the timeline is being moved: the timeline is measured when that ends. */
  isSplitDragging?: boolean | undefined;
  children: ReactNode;
}

/** Tells the timeline within where it lies on the screen. */
export function TimelineGeometryProvider(props: TimelineGeometryProviderProps) {
  const { isSplitDragging = false, children } = props;
  const [geometry] = useState<TimelineGeometry>(() => ({
    timelineLeft: 0,
    timelineWidth: 0,
    contentRef: createRef(),
  }));
  const [measure] = useState(() => debounce(() => measureTimeline(geometry), PAUSE));

  useEffect(() => {
    measure();
    // The window may push the timeline aside and leave it as wide as it was.
    window.addEventListener("resize", measure);
    const stopWatching = watchSize(geometry.contentRef.current, measure);
    return () => {
      window.removeEventListener("resize", measure);
      stopWatching();
      measure.cancel();
    };
  }, [geometry, measure]);

  const wasSplitDragging = useRef(isSplitDragging);
  useEffect(() => {
    if (wasSplitDragging.current && !isSplitDragging) {
      measure();
    }
    wasSplitDragging.current = isSplitDragging;
  }, [isSplitDragging, measure]);

  return <TimelineGeometryContext value={geometry}>{children}</TimelineGeometryContext>;
}

function measureTimeline(geometry: TimelineGeometry): void {
  const box = geometry.contentRef.current?.getBoundingClientRect();
  if (box) {
    const nameWidth = styleSize("spaceship_leftColumnWidth");
    geometry.timelineLeft = box.left + nameWidth;
    geometry.timelineWidth = box.width - nameWidth - getScrollbarWidth();
  }
}
