/*
 * Draws one row: the name, the zone where a time can be booked, the restrictions and the bands of
 * the day. The row's intervals feed two lists: the grouped bands that are drawn, and the busy
 * times that the zone gets. `Band` then splits the drawn ones into the event's own reservation,
 * which can be clicked, and busy times, which open a card. Clicks go up with the resource stripped
 * of its intervals.
 */
import { memo, type RefObject, useMemo } from "react";
import { groupTimelineIntervals } from "../../core/time/intervals.ts";
import { TimelineInterval } from "./Interval.tsx";
import { TimelineIntervalCard } from "./IntervalCard.tsx";
import { intervalsOverlap, overlapsBusyInterval } from "./overlaps.ts";
import { getTimelineIntervalStyle } from "./position.ts";
import { ReservableZone } from "./ReservableZone.tsx";
import { ResourceName } from "./ResourceName.tsx";
import styles from "./ResourceRow.module.css";
import type { SpaceshipResourcesProps } from "./SpaceshipResources.tsx";
import type { BookingOffer, BusyInterval, RestrictionInterval, TimelineResource } from "./types.ts";

type SectionProps = Pick<
  SpaceshipResourcesProps,
  | "booking"
  | "startDate"
  | "canEdit"
  | "layersColors"
  | "onReservableZoneClick"
  | "onBookingOfferChange"
  | "onReservationClick"
  | "shallTransformOnHover"
>;

interface ResourceRowProps extends SectionProps {
  resource: TimelineResource;
  intervals: readonly BusyInterval[];
  restrictions: readonly RestrictionInterval[];
  /** Only while it takes time in which the row is busy. */
  bookingOffer: BookingOffer | null;
  /** The event's own place is hidden where the row is busy. */
  hidesReservations: boolean | undefined;
  /**
   * One ref shared by the rows of a section; this row only passes it to its zone.
   */
  isSectionPressed: RefObject<boolean>;
}

/** A person or a room: the name, and the day's busy times. */
export const ResourceRow = memo((props: ResourceRowProps) => {
  const { resource, intervals, restrictions, hidesReservations, startDate, canEdit } = props;
  // Without this callback the row has no zone. With it, a resource whose `canBook` is false or
  // undefined still gets a zone, but neither of the zone's two callbacks.
  const { onReservableZoneClick } = props;
  // A reservation is compared with the full `intervals`, not with the filtered ones. Filtering
  // comes before grouping, so a hidden reservation takes no part in the groups.
  const bands = useMemo(() => {
    const shown = hidesReservations
      ? intervals.filter((band) => !band.isReservation || !overlapsBusyInterval(band, intervals))
      : intervals;
    return groupTimelineIntervals(shown);
  }, [intervals, hidesReservations]);
  // Built from the unfiltered intervals: a reservation that is hidden from view is still in the
  // list for the zone. The memo keeps the same array until one of its sources changes.
  const busy = useMemo(() => [...intervals, ...restrictions], [intervals, restrictions]);
  // The page gets to know whose row it is, not what the row shows.
  const { intervals: _, ...owner } = resource;
  return (
    <div className={styles.row}>
      <div className={styles.name}>
        <ResourceName resource={resource} isBusy={props.bookingOffer !== null} />
      </div>
      <div className={styles.intervals}>
        {onReservableZoneClick && (
          <ReservableZone
            busy={busy}
            booking={props.booking}
            startDate={startDate}
            canEdit={canEdit}
            isSectionPressed={props.isSectionPressed}
            onClick={resource.canBook ? (offer) => onReservableZoneClick(owner, offer) : undefined}
            onBookingOfferChange={resource.canBook ? props.onBookingOfferChange : undefined}
          />
        )}
        {restrictions.map(({ start, end, title }) => (
          <div
            key={`${start}-${end}`}
            className={styles.restriction}
            style={getTimelineIntervalStyle({ start, end }, startDate)}
            title={title}
          >
            {"\u00a0"}
          </div>
        ))}
        {bands.map((band) => (
          <Band
            key={getBandKey(band)}
            {...props}
            band={band}
            onClick={() => props.onReservationClick?.(owner)}
          />
        ))}
      </div>
    </div>
  );
});

/**
 * Times alone could be shared by two bands, so the event ids join in: start 10, end 20, no
 * reservation flag and event 7 give "10,20,,7". A changed key mounts the band anew, and its card
 * forgets the events it had loaded.
 */
const getBandKey = ({ start, end, isReservation, eventIds = [] }: BusyInterval) =>
  [start, end, isReservation, ...eventIds].join();

interface BandProps extends ResourceRowProps {
  band: BusyInterval;
  /**
   * Only a reservation uses it; other bands answer the pointer with a card.
   */
  onClick: () => void;
}

function Band({ band, onClick, ...row }: BandProps) {
  const { booking, bookingOffer, startDate, shallTransformOnHover } = row;
  const look = { timelineDate: startDate, shallTransformOnHover };
  if (band.isReservation) {
    // A click needs both the right to edit and a handler. Otherwise a copy of the band is marked
    // untouchable, for which `TimelineInterval` drops the click; the band itself is shared with
    // the memoized list and must not be changed.
    const isFixed = !row.canEdit || !row.onReservationClick;
    return (
      <TimelineInterval
        {...look}
        interval={isFixed ? { ...band, isUntouchable: true } : band}
        busy={overlapsBusyInterval(band, row.intervals)}
        onClick={onClick}
      />
    );
  }
  // Here `busy` looks the other way round than for a reservation: the band is marked when it gets
  // in the way of the event's time or of the offered one.
  return (
    <TimelineIntervalCard
      timelineDate={startDate}
      start={band.start}
      end={band.end}
      eventIds={band.eventIds}
      events={band.events}
      forResource={row.resource.isRoomResource ?? false}
      trigger={
        <TimelineInterval
          {...look}
          interval={band}
          busy={
            intervalsOverlap(band, booking) ||
            (bookingOffer !== null && intervalsOverlap(band, bookingOffer))
          }
          color={row.layersColors?.[String(band.layerId)]}
        />
      }
    />
  );
}
