import { MINUTE } from "../../../core/dates/dates.ts";

export const DRAG_STEP = 15 * MINUTE;

/** The nearest quarter of an hour, of a moment or of a signed length; from the middle, the later. */
export const snapToStep = (time: number) => Math.floor(time / DRAG_STEP + 0.5) * DRAG_STEP;
