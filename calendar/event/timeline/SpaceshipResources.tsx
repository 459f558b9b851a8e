import type { Ordered } from "../../core/invite/state.ts";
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

/** A section of the timeline: people or rooms, a row each. */
export function SpaceshipResources(_: SpaceshipResourcesProps) {
  return null;
}
