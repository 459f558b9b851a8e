/*
 * Draws one day of an office's rooms, floor by floor, and lets a click on a free zone open the
 * popup for a new event. Days and bookings are pushed to the address, and the popup is there as
 * long as the path is that of creating. The offer goes from Floors up into the state of InvitePage
 * and from there to Spaceship, so a moving pointer redraws the page but not the memoized rows.
 */
import { memo, useMemo, useState } from "react";
import { useSelector } from "react-redux";
import { FailedCreatePopup } from "../../common/page/FailedCreatePopup.tsx";
import { Route } from "../../common/router.tsx";
import { MINUTE, startOf, toDateText, toLocalText } from "../../core/dates/dates.ts";
import { inviteRoutes } from "../../core/invite/actions.ts";
import {
  getInviteIntervals,
  getInviteOffice,
  getInviteOnSiteFilter,
  getInviteRestrictions,
  getInviteShowDate,
  isInviteLoading,
} from "../../core/invite/selectors.ts";
import { NO_FLOOR, NO_GROUP } from "../../core/invite/state.ts";
import { getLayerColors } from "../../core/layers/selectors.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { type QueryValues, queryParams, toSearch } from "../../core/router/queryParams.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { WithErrorBoundary } from "../../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../../core/ui/WithLazy.tsx";
import { TimelineGeometryProvider } from "../timeline/GeometryProvider.tsx";
import { Spaceship } from "../timeline/Spaceship.tsx";
import {
  SpaceshipResources,
  type SpaceshipResourcesProps,
} from "../timeline/SpaceshipResources.tsx";
import type { BookingOffer, TimelineResource } from "../timeline/types.ts";
import styles from "./InvitePage.module.css";

/** The length of what a click books. */
const STEP = 15 * MINUTE;

/** Keeps the rest of the query. */
const go = (pathname: string, query: QueryValues) =>
  appHistory.push({ pathname, search: toSearch({ ...queryParams.getAll(), ...query }) });

/**
 * The path stays as it is, so a popup that is open remains open when the day changes.
 */
const changeDay = (day: number) => go(appHistory.location.pathname, { show_date: toDateText(day) });

/** A form that is being filled in keeps its time and room. */
function createEvent({ email }: TimelineResource, { start, end }: BookingOffer): void {
  if (appHistory.location.pathname !== inviteRoutes.CREATE) {
    go(inviteRoutes.CREATE, {
      startTs: toLocalText(start),
      endTs: toLocalText(end),
      // Else the last view of the grids decides: after a month, the room is booked for the whole day.
      isAllDay: 0,
      resources: email,
    });
  }
}

/**
 * The popup's code is loaded apart from the page. Nothing shows in the meantime, and a failure is
 * caught here, so the timeline around it stays.
 */
const CreatePopup = WithErrorBoundary({ fallback: <FailedCreatePopup /> })(
  WithLazy(() => import("../create/EventCreatePopup.tsx"), { fallback: null })(),
);

/** All rooms of an office on one day. */
export function InvitePage() {
  // Cut to the start of the day, so that the memo below makes a new object only when the day
  // changes.
  const startDate = startOf(useSelector(getInviteShowDate), "day");
  // Before the first shown hour: only its length counts.
  const booking = useMemo(() => ({ start: startDate, end: startDate + STEP }), [startDate]);
  // Kept above Floors because Spaceship needs it. The setter never changes, so handing it down
  // doesn't undo the memo of Floors.
  const [bookingOffer, setBookingOffer] = useState<BookingOffer | null>(null);
  return (
    <div className={styles.page}>
      <TimelineGeometryProvider>
        <Spaceship
          loading={useSelector(isInviteLoading)}
          booking={booking}
          bookingOffer={bookingOffer}
          startDate={startDate}
          canEdit
          hasWhiteOverlay
          onStartDateChange={changeDay}
        >
          <Floors startDate={startDate} booking={booking} onBookingOfferChange={setBookingOffer} />
        </Spaceship>
      </TimelineGeometryProvider>
      <Route path={inviteRoutes.CREATE}>
        <CreatePopup formContext="invite" retpath={inviteRoutes.INVITE} withRecommendationWidget />
      </Route>
    </div>
  );
}

/**
 * Rooms without a floor still get a block of their own, only with an empty title.
 */
const getFloorTitle = (floor: string) =>
  floor === NO_FLOOR ? "" : Localizer.get("common", "nthFloor", { floor });

const getGroupTitle = (group: string) => (group === NO_GROUP ? undefined : group);

type FloorsProps = Pick<SpaceshipResourcesProps, "startDate" | "booking" | "onBookingOfferChange">;

/** Doesn't know the offer: nothing here is drawn anew while the pointer moves. */
const Floors = memo((props: FloorsProps) => {
  // Undefined while there is no office; then the chain at the end yields undefined and no rows are
  // drawn.
  const floors = useSelector(getInviteOffice)?.floors;
  const shown = useSelector(getInviteOnSiteFilter).floors;
  // The hooks are called before floors are looked at, so their order is the same in each drawing.
  const rows = {
    ...props,
    intervals: useSelector(getInviteIntervals),
    restrictions: useSelector(getInviteRestrictions),
    layersColors: useSelector(getLayerColors),
  };
  // No chosen floor means all of them. The order is that of the office, not of the choice: with
  // floors 1, 2, 3 and the choice 3, 1, floor 1 is still drawn above floor 3.
  return floors?.order
    .filter((floor) => shown.length === 0 || shown.includes(floor))
    .map((floor) => (
      <SpaceshipResources
        key={floor}
        {...rows}
        title={getFloorTitle(floor)}
        groups={floors.byKey[floor]}
        getGroupTitle={getGroupTitle}
        canEdit
        onReservableZoneClick={createEvent}
        shallTransformOnHover={false}
      />
    ));
});

export default InvitePage;
