/*
 * Keeps the dragging flag, false at first. Nothing here resets it, so the end of a drag needs its
 * own action.
 */
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import { timelineActions } from "./actions.ts";
import type { TimelineState } from "./state.ts";

export const timelineReducer = createReducer<TimelineState, ActionOf<typeof timelineActions>>(
  { isDragging: false },
  { [timelineActions.setIsDragging.type]: (_, { payload }) => ({ isDragging: payload }) },
);
