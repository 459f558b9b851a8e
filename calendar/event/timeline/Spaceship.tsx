import type { ReactNode } from "react";
import type { BookingOffer, Interval, TimelineResource } from "./types.ts";

export interface SpaceshipProps {
  /** The first moment of the shown day. */
  startDate: number;
  /** The time of the edited event. */
  booking: Interval;
  bookingOffer?: BookingOffer | null;
  canEdit: boolean;
  /** When everybody is free. */
  freeIntervals?: readonly Interval[];
  /** Whose busy times colour the hours. */
  headerData?: readonly TimelineResource[];
  hasWhiteOverlay?: boolean;
  loading?: boolean;
  onStartDateChange: (day: number) => void;
  /** The event was stretched; without it there are no handles. */
  onTimeIntervalChange?: (interval: Interval) => void;
  /** Lies over the rows. */
  optionalContent?: ReactNode;
  children?: ReactNode;
}

/** One day, hour by hour, around the rows of people and rooms. */
export function Spaceship({ children, optionalContent }: SpaceshipProps) {
  return (
    <div>
      {children}
      {optionalContent}
    </div>
  );
}
