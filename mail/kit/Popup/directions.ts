/** The side of the anchor on which a popup lies, and the edges that it shares with the anchor. */
export const directions = [
  "top-start",
  "top",
  "top-end",
  "bottom-start",
  "bottom",
  "bottom-end",
  "right-start",
  "right",
  "right-end",
  "left-start",
  "left",
  "left-end",
] as const;

export type Direction = (typeof directions)[number];
