import type { RefObject } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { HOUR } from "../../core/dates/dates.ts";
import { END_HOUR } from "../../core/time/intervals.ts";
import { formatTimeRange } from "./bandTimeText.ts";
import { getTimelineIntervalStyle } from "./position.ts";
import styles from "./ReservableZone.module.css";
import type { BookingOffer, BusyInterval, Interval } from "./types.ts";
import { useReservableZone } from "./useReservableZone.ts";

export interface ReservableZoneProps {
  /** All that an offer must keep clear of, and the event's own place. */
  busy: readonly (Interval & Pick<BusyInterval, "isReservation">)[];
  /** Gives a hovered offer its length. */
  booking: Interval;
  startDate: number;
  canEdit: boolean;
  /** One zone of the section is pressed: the others offer nothing. */
  isSectionPressed: RefObject<boolean>;
  onClick: ((offer: BookingOffer) => void) | undefined;
  onBookingOfferChange: ((offer: BookingOffer | null) => void) | undefined;
}

/** The part of a row where a time can be booked, by a click or over a dragged way. */
export function ReservableZone(props: ReservableZoneProps) {
  const { booking, canEdit, startDate } = props;
  const { offer, isDragging, handlers } = useReservableZone(props);
  // There the times would reach beyond the timeline.
  const isAtEnd = offer !== null && offer.end > startDate + (END_HOUR - 1) * HOUR;
  return (
    <div
      className={classNames(
        styles.zone,
        canEdit && props.onBookingOfferChange && styles.bookable,
        isDragging && styles.dragging,
      )}
      {...handlers}
    >
      {offer && (
        <div className={styles.offer} style={getTimelineIntervalStyle(offer, startDate)}>
          {(isDragging || offer.end - offer.start !== booking.end - booking.start) && (
            <div className={classNames(styles.times, isAtEnd && styles.atEnd)}>
              {formatTimeRange(offer.start, offer.end)}
            </div>
          )}
        </div>
      )}
    </div>
  );
}
