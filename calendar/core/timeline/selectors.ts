import type { CalendarState } from "../store/state.ts";

/** The edited event is being stretched. */
export const getTimelineIsDragging = ({ timeline }: Pick<CalendarState, "timeline">) =>
  timeline.isDragging;
