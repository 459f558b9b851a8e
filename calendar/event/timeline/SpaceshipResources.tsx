import { memo, useRef } from "react";
import type { Ordered } from "../../core/invite/state.ts";
import { overlapsBusyInterval } from "./overlaps.ts";
import { ResourceRow } from "./ResourceRow.tsx";
import styles from "./SpaceshipResources.module.css";
import type {
  BookingOffer,
  BusyInterval,
  Interval,
  RestrictionInterval,
  TimelineResource,
} from "./types.ts";

/** Lists by the rows' addresses. */
type ByEmail<Item> = Readonly<Record<string, readonly Item[]>>;

/**
 * All but the offer must keep their identity while the pointer moves: then no row is drawn anew.
 * Sections of rooms get no offer.
 */
export interface SpaceshipResourcesProps {
  title?: string;
  resources?: readonly TimelineResource[];
  /** In place of `resources`. */
  groups?: Ordered<readonly TimelineResource[]> | undefined;
  /** Nothing for a group without a title. */
  getGroupTitle?: (group: string) => string | undefined;
  /** In place of what the rows themselves hold. */
  intervals?: ByEmail<BusyInterval>;
  restrictions?: ByEmail<RestrictionInterval> | undefined;
  booking: Interval;
  /** People whose time it takes are marked. */
  bookingOffer?: BookingOffer | null;
  startDate: number;
  canEdit: boolean;
  /** By the calendars' ids. */
  layersColors?: Readonly<Record<string, string>>;
  /** The row comes without its intervals. Without this nothing can be booked. */
  onReservableZoneClick?: (resource: TimelineResource, offer: BookingOffer) => void;
  onBookingOfferChange?: (offer: BookingOffer | null) => void;
  /** The event's own place in a row was clicked; never without `canEdit`. */
  onReservationClick?: (resource: TimelineResource) => void;
  shallTransformOnHover?: boolean;
  /** Hide the event's own place where somebody is busy: for people, and for rooms. */
  disablePeopleSpaceshipSausages?: boolean;
  disableResourceSpaceshipSausages?: boolean;
}

const NONE: readonly never[] = [];

/** A section of the timeline: people or rooms, a row each. */
export const SpaceshipResources = memo((props: SpaceshipResourcesProps) => {
  const { title, groups, resources = NONE, getGroupTitle } = props;
  const isSectionPressed = useRef(false);
  const renderRow = (resource: TimelineResource) => (
    <ResourceRow
      key={resource.email}
      resource={resource}
      {...getRowProps(props, resource)}
      isSectionPressed={isSectionPressed}
    />
  );
  return (
    <section className={styles.section}>
      {title && <h3 className={styles.title}>{title}</h3>}
      {groups
        ? groups.order.map((group) => {
            const groupTitle = getGroupTitle?.(group);
            return (
              <div key={group}>
                {groupTitle && <h4 className={styles.groupTitle}>{groupTitle}</h4>}
                {groups.byKey[group]?.map(renderRow)}
              </div>
            );
          })
        : resources.map(renderRow)}
    </section>
  );
});

/** Everything stays the same for a row that an offer doesn't touch. */
function getRowProps(props: SpaceshipResourcesProps, resource: TimelineResource) {
  const { bookingOffer = null } = props;
  const { email, isRoomResource } = resource;
  const intervals = (props.intervals ? props.intervals[email] : resource.intervals) ?? NONE;
  return {
    intervals,
    restrictions: (isRoomResource && !resource.canAdmin && props.restrictions?.[email]) || NONE,
    bookingOffer:
      bookingOffer && overlapsBusyInterval(bookingOffer, intervals) ? bookingOffer : null,
    hidesReservations: isRoomResource
      ? props.disableResourceSpaceshipSausages
      : props.disablePeopleSpaceshipSausages,
    booking: props.booking,
    startDate: props.startDate,
    canEdit: props.canEdit,
    layersColors: props.layersColors,
    onReservableZoneClick: props.onReservableZoneClick,
    onBookingOfferChange: props.onBookingOfferChange,
    onReservationClick: props.onReservationClick,
    shallTransformOnHover: props.shallTransformOnHover,
  };
}
