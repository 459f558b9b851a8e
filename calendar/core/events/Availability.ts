/** How somebody's time, or a room's, is taken. */
export const Availability = {
  BUSY: "busy",
  MAYBE: "maybe",
  AVAILABLE: "available",
  UNKNOWN: "unknown",
} as const;
export type Availability = (typeof Availability)[keyof typeof Availability];
