/*
 * Lays out one day: the header, the hour columns, the rows given as children, and an overlay with
 * what crosses all rows. The shown day and the event's time are held by the parent: arrows and
 * dragged edges only call back, and the picture follows when new props arrive. The frame also
 * carries the ref from the geometry context, through which the timeline is measured.
 */
import { memo, type ReactNode, useContext } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { getTimelineIsDragging } from "../../core/timeline/selectors.ts";
import { TimelineBooking } from "./Booking.tsx";
import { TimelineCurrentTime } from "./CurrentTime.tsx";
import { TimelineGeometryContext } from "./contexts.ts";
import { getTimelineIntervalStyle } from "./position.ts";
import { ScrollbarGutter } from "./ScrollbarGutter.tsx";
import styles from "./Spaceship.module.css";
import { SpaceshipHeader, TIMELINE_HOURS } from "./SpaceshipHeader.tsx";
import { SpaceshipLoader } from "./SpaceshipLoader.tsx";
import type { BookingOffer, Interval, TimelineResource } from "./types.ts";

export interface SpaceshipProps {
  /** The first moment of the shown day. */
  startDate: number;
  /** The time of the edited event. */
  booking: Interval;
  /**
   * Drawn across all rows; null and undefined both draw nothing.
   */
  bookingOffer?: BookingOffer | null;
  /**
   * Dragging the edges needs this as well as `onTimeIntervalChange`.
   */
  canEdit: boolean;
  /** When everybody is free. */
  freeIntervals?: readonly Interval[];
  /** Whose busy times colour the hours. */
  headerData?: readonly TimelineResource[];
  /**
   * Changes only the look of the column behind the names.
   */
  hasWhiteOverlay?: boolean;
  /**
   * Shows the loader, and holds back the free times until it ends.
   */
  loading?: boolean;
  /**
   * Gets the day to go to; `startDate` stays in force until the parent passes another.
   */
  onStartDateChange: (day: number) => void;
  /** The event was stretched; without it there are no handles. */
  onTimeIntervalChange?: (interval: Interval) => void;
  /** Lies over the rows. */
  optionalContent?: ReactNode;
  children?: ReactNode;
}

/**
 * One shared array, because a new `[]` at each render would defeat the header's memo and make it
 * compute its strips again.
 */
const NOBODY: readonly TimelineResource[] = [];

/** One day, hour by hour, around the rows of people and rooms. */
export const Spaceship = memo((props: SpaceshipProps) => {
  const { startDate, booking, hasWhiteOverlay, loading = false } = props;
  // The ref has to sit on the whole frame, since the measuring takes the name column and the
  // scroll bar off its width: a frame of 1000 with names of 200 and a bar of 15 leaves 785 for the
  // hours.
  const { contentRef } = useContext(TimelineGeometryContext);
  // Read from the store, where `TimelineBooking` sets it on the press of a handle and resets it on
  // release or cancel.
  const isBookingTimeDragging = useSelector(getTimelineIsDragging);
  return (
    <div
      ref={contentRef}
      className={classNames(styles.frame, isBookingTimeDragging && styles.stretching)}
    >
      <SpaceshipHeader
        startDate={startDate}
        bookingStart={booking.start}
        resources={props.headerData ?? NOBODY}
        onStartDateChange={props.onStartDateChange}
      />
      <div className={styles.body}>
        <Columns hasWhiteOverlay={hasWhiteOverlay ?? false} />
        <div className={styles.rows}>{props.children}</div>
        <Overlay {...props} />
        {props.optionalContent && <div className={styles.optional}>{props.optionalContent}</div>}
      </div>
      <SpaceshipLoader visible={loading} />
    </div>
  );
});

/**
 * Depends on a single boolean, so the columns are not rendered again while an offer or the event's
 * time changes.
 */
const Columns = memo(({ hasWhiteOverlay }: { hasWhiteOverlay: boolean }) => (
  <ScrollbarGutter className={styles.columns}>
    <div className={classNames(styles.names, hasWhiteOverlay && styles.white)} />
    {TIMELINE_HOURS.map((hour) => (
      <div key={hour} className={styles.column} />
    ))}
  </ScrollbarGutter>
));

/** What goes through all rows. */
const Overlay = (props: SpaceshipProps) => {
  // The free times are keyed by `start` alone, so no two of them may begin at the same moment.
  const { startDate, booking, bookingOffer, freeIntervals = [] } = props;
  return (
    <ScrollbarGutter kind="offset" className={styles.overlay}>
      {bookingOffer && (
        <div className={styles.offer} style={getTimelineIntervalStyle(bookingOffer, startDate)} />
      )}
      <TimelineBooking
        timelineDate={startDate}
        bookingStart={booking.start}
        bookingEnd={booking.end}
        isStriped
        withDragging={props.onTimeIntervalChange !== undefined}
        canEdit={props.canEdit}
        onTimeIntervalChange={props.onTimeIntervalChange}
      />
      {!props.loading &&
        freeIntervals.map(({ start, end }) => (
          <TimelineFree key={start} start={start} end={end} timelineDate={startDate} />
        ))}
      <TimelineCurrentTime timelineDate={startDate} />
    </ScrollbarGutter>
  );
};

/** A time at which nobody is busy. */
const TimelineFree = ({ start, end, timelineDate }: Interval & { timelineDate: number }) => (
  <div className={styles.free} style={getTimelineIntervalStyle({ start, end }, timelineDate)} />
);
