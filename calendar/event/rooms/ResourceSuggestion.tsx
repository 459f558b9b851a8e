/*
 * Draws one suggested room with its floor, its seats and the date until which it is free, and may
 * add a button for the map. A busy room gets a style of its own but is drawn all the same. The
 * button puts the room's address into the store and leaves the form's value alone; `ResourceInput`
 * clears that address once its room changes.
 */
import type { MouseEvent } from "react";
import { useDispatch, useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Availability } from "../../core/events/Availability.ts";
import type { Room } from "../../core/events/EventData.ts";
import { ferrowActions } from "../../core/rooms/actions.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { isSpaceshipOn } from "../../core/settings/selectors.ts";
import { getFeatures } from "../../core/status/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { describeDueDate } from "./describeDueDate.ts";
import styles from "./ResourceSuggestion.module.css";

interface ResourceSuggestionProps {
  room: Room;
  /** The form has a map beside it. */
  isFullForm: boolean | undefined;
}

/** A meeting room in a list of suggestions. */
export function ResourceSuggestion({ room, isFullForm }: ResourceSuggestionProps) {
  const { name, floor, seats = 0, availability } = room;
  const dispatch = useDispatch();
  const hasMap = Boolean(useSelector(getFeatures).enableResourceMap);
  const isSpaceshipActivated = useSelector(isSpaceshipOn);
  // Floor 0 is shown, as the check is for null and undefined alone, while 0 seats, which is also
  // the default, are left out. With neither part the joined text is empty.
  const place = [
    (floor ?? null) !== null && `${floor} ${Localizer.get("event", "floor")}`,
    seats > 0 && Localizer.get("event", "seats", { count: seats }),
  ].filter(Boolean);

  // Without the stop, the click would bubble up to the list's row around the button, where a click
  // means choosing.
  const showOnMap = (event: MouseEvent) => {
    // The room is only looked at.
    event.stopPropagation();
    dispatch(ferrowActions.setResourceEmail({ resourceEmail: room.email }));
  };

  return (
    <div className={classNames(styles.wrap, availability === Availability.BUSY && styles.busy)}>
      <div className={styles.text}>
        {name} <span className={styles.more}>{place.join(", ")}</span>
        <div className={styles.more}>{describeDueDate(room)}</div>
      </div>
      {isFullForm && isSpaceshipActivated && hasMap && !Environment.isDesktopApp && (
        <button
          type="button"
          tabIndex={-1}
          className={classNames("qa-ResourceSuggestion-Map", styles.map)}
          title={Localizer.get("roomCard", "map")}
          onClick={showOnMap}
        >
          <SvgIcon glyph={SvgIcon.GLYPHS.location} width={14} height={14} />
        </button>
      )}
    </div>
  );
}
