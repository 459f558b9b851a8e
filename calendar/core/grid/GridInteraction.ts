/** What a drag in a grid does. Those by time belong to its columns, those by date to its rows. */
export const GridInteraction = {
  EVENT_CREATION_BY_TIME: "EVENT_CREATION_BY_TIME",
  EVENT_CREATION_BY_DATE: "EVENT_CREATION_BY_DATE",
  EVENT_MOVE_BY_TIME: "EVENT_MOVE_BY_TIME",
  EVENT_MOVE_BY_DATE: "EVENT_MOVE_BY_DATE",
  EVENT_EXTEND_UP: "EVENT_EXTEND_UP",
  EVENT_EXTEND_DOWN: "EVENT_EXTEND_DOWN",
  EVENT_EXTEND_LEFT: "EVENT_EXTEND_LEFT",
  EVENT_EXTEND_RIGHT: "EVENT_EXTEND_RIGHT",
} as const;
export type GridInteraction = keyof typeof GridInteraction;
