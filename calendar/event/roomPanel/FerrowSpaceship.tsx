/*
 * Lays out one day of the timeline: the participants' rows first, then the lists of rooms, then a
 * notice if there is one. What to show comes from the ferrow state in the store, put through
 * getShownRooms together with the event; clicks go to the panel's actions, which change the form
 * or the store. The one thing kept here is the offer under consideration, which the rows report
 * and the timeline is given back.
 */
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";
import { classNames } from "../../../mail/shared/classNames.ts";
import { ferrowActions } from "../../core/rooms/actions.ts";
import { getFeatures } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { Interval } from "../../core/time/intervals.ts";
import { VornButton } from "../../kit/wrappers/index.ts";
import { Spaceship } from "../timeline/Spaceship.tsx";
import { SpaceshipResources } from "../timeline/SpaceshipResources.tsx";
import type { BookingOffer } from "../timeline/types.ts";
import styles from "./FerrowSpaceship.module.css";
import type { PanelActions } from "./makePanelActions.ts";
import { getShownRooms, type PanelEvent } from "./roomLists.ts";
import { SpaceshipShowOptions } from "./SpaceshipShowOptions.tsx";

interface FerrowSpaceshipProps {
  form: string;
  event: PanelEvent;
  /** The same object until the event's time changes. */
  booking: Interval;
  /**
   * The event's own day at first, and the store's day once the panel has set it.
   */
  startDate: number;
  canEdit: boolean;
  panel: PanelActions;
}

/**
 * One shared array, so that the prop stays the same from render to render while the feature is
 * off.
 */
const NONE: readonly never[] = [];

/** A day of the event's people, and of rooms for them. */
export function FerrowSpaceship(props: FerrowSpaceshipProps) {
  const { form, event, booking, startDate, canEdit, panel } = props;
  const dispatch = useDispatch();
  const ferrow = useSelector((state: CalendarState) => state.ferrow);
  const features = useSelector(getFeatures);
  // Any list may set it, but it is handed just to the timeline and the participants' rows, not to
  // the rooms' rows.
  const [bookingOffer, setBookingOffer] = useState<BookingOffer | null>(null);
  const { lists, notice, button } = getShownRooms(ferrow, event, canEdit);

  // Another list is in use, or other hours are wanted.
  useUpdateEffect(() => {
    // A new start or end is no reason to ask here: the panel follows those through the form's
    // change of "end".
    dispatch(ferrowActions.getResources({ form })());
  }, [canEdit, event.isAllDay]);

  // Shared by people and rooms alike: book and release tell the two apart by the row's
  // isRoomResource. The object is new at each render but is spread into props, so what counts is
  // that booking and the panel's functions keep their identity.
  const rows = {
    startDate,
    booking,
    canEdit,
    onReservableZoneClick: panel.book,
    onReservationClick: panel.release,
    onBookingOfferChange: setBookingOffer,
    shallTransformOnHover: true,
    disablePeopleSpaceshipSausages: Boolean(features.disablePeopleSpaceshipSausages),
    disableResourceSpaceshipSausages: Boolean(features.disableResourceSpaceshipSausages),
  };
  // The value of button is both the key of its text and the choice of action: "showAllResources"
  // loads all rooms, any other value goes back to the recommended ones. It is drawn once, in the
  // footer without a notice and inside the notice otherwise.
  const renderButton = (isFloating: boolean) =>
    button && (
      <VornButton
        theme="raised"
        pin="circle-circle"
        cls={classNames("qa-Ferrow-Switch", isFloating && styles.floating)}
        text={Localizer.get("event", button)}
        onClick={button === "showAllResources" ? panel.showAllRooms : panel.showRecommendedRooms}
      />
    );

  // The rooms' lists are keyed by title, so two lists in one result must not share a title.
  return (
    <Spaceship
      startDate={startDate}
      booking={booking}
      bookingOffer={bookingOffer}
      canEdit={canEdit}
      freeIntervals={features.highlightFreeIntervals ? ferrow.freeIntervals : NONE}
      headerData={ferrow.membersResources}
      loading={ferrow.isLoading}
      onStartDateChange={panel.showDay}
      onTimeIntervalChange={panel.move}
      optionalContent={
        <div className={styles.footer}>
          <div className={styles.options}>
            <SpaceshipShowOptions />
          </div>
          {!notice && renderButton(true)}
        </div>
      }
    >
      <div className={styles.rows}>
        {ferrow.membersResources.length > 0 && !ferrow.showOnlyResources && (
          <SpaceshipResources
            {...rows}
            title={Localizer.get("event", "participants")}
            resources={ferrow.membersResources}
            bookingOffer={bookingOffer}
          />
        )}
        {lists.map(({ title, resources }) => (
          <SpaceshipResources
            key={title}
            {...rows}
            title={title}
            resources={resources}
            restrictions={ferrow.restrictions}
          />
        ))}
        {notice && (
          <div className={classNames("qa-Ferrow-Notice", styles.shade)}>
            <div className={styles.text}>{Localizer.get("errors", notice)}</div>
            {renderButton(false)}
          </div>
        )}
      </div>
    </Spaceship>
  );
}
