import { DAY, daysBetween, startOf } from "../../../core/dates/dates.ts";
import type { GridInteraction } from "../../../core/grid/GridInteraction.ts";
import { DRAG_STEP, snapToStep } from "./snap.ts";

interface Span {
  start: number;
  end: number;
}

/** What is dragged, and where it was taken. */
export interface Grab {
  /** The times of the event, also while another part of it is dragged. */
  event: Span;
  /** Start of the row or column from whose box it was taken. */
  periodStart: number;
  /** The time or day under the pointer when the drag began. */
  pointer: number;
  /** The same for the upper left corner of the box. */
  corner: number;
}

/** The new bounds, or the one that moves, for the time or day under the pointer. */
type DragRule = (grab: Grab, current: number) => Partial<Span> | null;

const getTimeOfDay = (time: number) => time - startOf(time, "day");

/** Where the box begins of which the pointer holds a part: it may go on from the day before. */
const getBoxStart = ({ event, periodStart }: Grab) => Math.max(event.start, periodStart);

const onDayOfBox = ({ periodStart }: Grab, current: number) =>
  snapToStep(startOf(periodStart, "day") + getTimeOfDay(current));

const move = ({ event }: Grab, shift: number): Span => ({
  start: event.start + shift,
  end: event.end + shift,
});

export const dragRules: Record<GridInteraction, DragRule> = {
  /** The new event stays on the day where it was begun. */
  EVENT_CREATION_BY_TIME({ pointer }, current) {
    const other = startOf(pointer, "day") + getTimeOfDay(current);
    return {
      start: snapToStep(Math.min(pointer, other)),
      end: snapToStep(Math.max(pointer, other)),
    };
  },
  EVENT_CREATION_BY_DATE: ({ pointer }, current) => ({
    start: Math.min(pointer, current),
    end: Math.max(pointer, current) + DAY,
  }),
  /** The way is rounded, not the start: an event from 10:05 keeps its five minutes. */
  EVENT_MOVE_BY_TIME(grab, current) {
    const held = grab.pointer - grab.corner;
    return move(grab, snapToStep(current - getBoxStart(grab) - held));
  },
  EVENT_MOVE_BY_DATE(grab, current) {
    const held = daysBetween(grab.corner, grab.pointer);
    return move(grab, (daysBetween(getBoxStart(grab), current) - held) * DAY);
  },
  EVENT_EXTEND_UP: (grab, current) => ({
    start: Math.min(onDayOfBox(grab, current), grab.event.end - DRAG_STEP),
  }),
  EVENT_EXTEND_DOWN: (grab, current) => ({
    end: Math.max(onDayOfBox(grab, current), grab.event.start + DRAG_STEP),
  }),
  EVENT_EXTEND_LEFT({ event }, current) {
    const start = event.start + daysBetween(event.start, current) * DAY;
    return start < event.end ? { start } : null;
  },
  /** The hovered day becomes the last one: an end at midnight belongs to the day before. */
  EVENT_EXTEND_RIGHT({ event }, current) {
    const isMidnight = getTimeOfDay(event.end) === 0;
    const end = event.end + (daysBetween(event.end, current) + Number(isMidnight)) * DAY;
    return end > event.start ? { end } : null;
  },
};
