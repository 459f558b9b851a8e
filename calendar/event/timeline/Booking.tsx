import { type MouseEvent, useContext, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { HOUR } from "../../core/dates/dates.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { END_HOUR, START_HOUR } from "../../core/time/intervals.ts";
import { timelineActions } from "../../core/timeline/actions.ts";
import styles from "./Booking.module.css";
import { isMeasured, TimelineFeaturesContext, TimelineGeometryContext } from "./contexts.ts";
import { getTimelineIntervalStyle } from "./position.ts";
import { type Side, stretchBooking } from "./stretchBooking.ts";
import type { Interval } from "./types.ts";
import { useWindowPress } from "./useWindowPress.ts";

interface TimelineBookingProps {
  /** The first moment of the shown day. */
  timelineDate: number;
  bookingStart: number;
  bookingEnd: number;
  isStriped?: boolean;
  withDragging?: boolean;
  canEdit?: boolean;
  onTimeIntervalChange?: ((interval: Interval) => void) | undefined;
}

/** The time of the edited event, over all rows. Its edges can be dragged. */
export function TimelineBooking(props: TimelineBookingProps) {
  const { timelineDate, bookingStart, bookingEnd, isStriped, withDragging } = props;
  const features = useContext(TimelineFeaturesContext);
  const { interval, side, press } = useStretching(
    { start: bookingStart, end: bookingEnd },
    timelineDate,
    props.onTimeIntervalChange,
  );
  // On other days its edges would lie, unseen, over the first hour or the last one.
  const isInSight =
    bookingEnd > timelineDate + START_HOUR * HOUR && bookingStart < timelineDate + END_HOUR * HOUR;
  const isStretchable =
    isInSight &&
    withDragging &&
    props.canEdit &&
    Boolean(features.enableStretchEventTime) &&
    !Environment.isForcedDesktop;
  const renderHandle = (ownSide: Side, className: string | undefined) => (
    // biome-ignore lint/a11y: the event's form offers the same to the keyboard
    <div
      className={classNames(styles.handle, className, side === ownSide && styles.held)}
      onMouseDown={(event) => press(event, ownSide)}
    />
  );
  return (
    <div
      className={classNames(styles.band, isStriped && styles.striped)}
      style={getTimelineIntervalStyle(interval, timelineDate)}
    >
      {isStretchable && renderHandle("LEFT", styles.left)}
      {isStretchable && renderHandle("RIGHT", styles.right)}
    </div>
  );
}

interface Hold {
  /** Of the handle that was pressed. */
  pressed: Side;
  pressX: number;
  /** Of the edge that follows the pointer. */
  side: Side;
  interval: Interval;
}

/** The event keeps its time until the release. */
function useStretching(
  booking: Interval,
  day: number,
  onChange: ((interval: Interval) => void) | undefined,
) {
  const dispatch = useDispatch();
  const geometry = useContext(TimelineGeometryContext);
  const [shown, setShown] = useState<Hold | null>(null);
  // Read by events that come before the next drawing.
  const hold = useRef<Hold | null>(null);
  const update = (next: Hold | null) => {
    hold.current = next;
    setShown(next);
  };
  const follow = useWindowPress({
    onMove(event) {
      event.preventDefault();
      if (hold.current && isMeasured(geometry)) {
        const { pressed, pressX } = hold.current;
        const stretch = { side: pressed, pressX, x: event.clientX };
        const { side, ...interval } = stretchBooking(stretch, booking, day, geometry);
        update({ ...hold.current, side, interval });
      }
    },
    onRelease() {
      if (hold.current) {
        onChange?.(hold.current.interval);
      }
      update(null);
      dispatch(timelineActions.setIsDragging(false));
    },
    onCancel: () => dispatch(timelineActions.setIsDragging(false)),
  });
  return {
    interval: shown?.interval ?? booking,
    side: shown?.side,
    press(event: MouseEvent, side: Side) {
      if (event.button === 0) {
        // Else the browser selects the texts on the way.
        event.preventDefault();
        update({ pressed: side, pressX: event.clientX, side, interval: booking });
        dispatch(timelineActions.setIsDragging(true));
        follow();
      }
    },
  };
}
