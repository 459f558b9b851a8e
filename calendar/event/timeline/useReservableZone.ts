/*
 * Turns pointer events over a timeline row into an offer of time to book. A resting pointer
 * proposes a span as long as the current booking, a drag proposes the span between press and
 * pointer, and both pass through `trimBookingOffer` before they are kept. Hover moves come from
 * the row's own handlers, while a press hands over to window listeners until the release, which
 * books the latest offer. Drawing and reporting wait for an animation frame, but a ref holds the
 * newest offer at once.
 */
import { type MouseEvent as PointedEvent, useContext, useEffect, useRef, useState } from "react";
import { useStore } from "react-redux";
import type { CalendarState } from "../../core/store/state.ts";
import { getTimelineIsDragging } from "../../core/timeline/selectors.ts";
import { isMeasured, TimelineGeometryContext } from "./contexts.ts";
import { getTimelineTimeByOffset } from "./position.ts";
import type { ReservableZoneProps } from "./ReservableZone.tsx";
import { trimBookingOffer } from "./trimBookingOffer.ts";
import type { BookingOffer } from "./types.ts";
import { useWindowPress } from "./useWindowPress.ts";

const isSame = (one: BookingOffer | null, other: BookingOffer | null) =>
  one?.start === other?.start && one?.end === other?.end;

/** What a row offers to book: under the resting pointer, or over the way that it is dragged. */
export function useReservableZone(props: ReservableZoneProps) {
  const { busy, booking, startDate, canEdit, isSectionPressed } = props;
  const { onClick, onBookingOfferChange } = props;
  const store = useStore<CalendarState>();
  const geometry = useContext(TimelineGeometryContext);
  const { offer, latest, setOffer } = useOfferInFrame(onBookingOfferChange);
  const [isDragging, setIsDragging] = useState(false);
  const pressX = useRef<number | null>(null);
  const isActive = canEdit && onBookingOfferChange !== undefined;

  const move = (event: Pick<MouseEvent, "clientX" | "preventDefault">) => {
    if (!isActive) {
      return;
    }
    event.preventDefault();
    if (!isMeasured(geometry)) {
      return;
    }
    const { timelineLeft, timelineWidth } = geometry;
    const getTime = (x: number, rounding: "floor" | "ceil") =>
      getTimelineTimeByOffset(x, startDate, timelineLeft, timelineWidth, rounding);
    const x = event.clientX;
    // A drag to the left works like one to the right: pressed at 300 and now at 180, the span
    // starts at 180 rounded down and ends at 300 rounded up.
    if (pressX.current !== null) {
      const start = getTime(Math.min(pressX.current, x), "floor");
      const end = getTime(Math.max(pressX.current, x), "ceil");
      setOffer(trimBookingOffer(busy, { start, end }));
    } else if (!isSectionPressed.current && !getTimelineIsDragging(store.getState())) {
      const start = getTime(x, "floor");
      // With a booking of 10:00 to 10:30 and the pointer at 14:00 this proposes 14:00 to 14:30; a
      // busy time from 14:15 on then cuts it to 14:00 to 14:15.
      const end = start + booking.end - booking.start;
      setOffer(trimBookingOffer(busy, { start, end }));
    }
  };

  const release = () => {
    pressX.current = null;
    isSectionPressed.current = false;
    setIsDragging(false);
  };
  const follow = useWindowPress({
    onMove: move,
    onRelease() {
      release();
      // Read from the ref, because the frame that would draw the last move may not have run yet. A
      // press without a move books the offer that was hovered.
      const booked = latest.current;
      if (booked && canEdit) {
        onClick?.(booked);
      }
      setOffer(null);
    },
    onCancel: release,
  });

  return {
    offer,
    isDragging,
    handlers: {
      onMouseMove(event: PointedEvent) {
        // While it is pressed the window tells of each move.
        if (pressX.current === null) {
          move(event);
        }
      },
      onMouseLeave() {
        // A drag may go outside the row, so its offer outlives the leave.
        if (isActive && !isSectionPressed.current) {
          setOffer(null);
        }
      },
      onMouseDown(event: PointedEvent) {
        if (event.button === 0) {
          pressX.current = event.clientX;
          isSectionPressed.current = true;
          setIsDragging(true);
          follow();
        }
      },
    },
  };
}

/** Draws and reports an offer once a frame, the last one; `latest` has it at once. */
function useOfferInFrame(onChange: ((offer: BookingOffer | null) => void) | undefined) {
  const [offer, showOffer] = useState<BookingOffer | null>(null);
  const latest = useRef<BookingOffer | null>(null);
  const frame = useRef(0);
  const report = useRef(onChange);
  report.current = onChange;

  useEffect(
    () => () => {
      cancelAnimationFrame(frame.current);
      // Without this the listener would keep the offer of a row that is gone.
      if (latest.current) {
        report.current?.(null);
      }
    },
    [],
  );

  const setOffer = (next: BookingOffer | null) => {
    if (isSame(next, latest.current)) {
      return;
    }
    latest.current = next;
    cancelAnimationFrame(frame.current);
    frame.current = requestAnimationFrame(() => {
      showOffer(next);
      report.current?.(next);
    });
  };
  return { offer, latest, setOffer };
}
