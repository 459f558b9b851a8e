/*
 * Draws one suggested time as a slider page, with the free rooms of each office as buttons. The
 * found interval and the slider's handlers come in from useMeetingTimes, while the parent decides
 * what a click on a room does. Rooms are listed per office at first, with a button that asks for
 * more; once the full number has been asked for, they are grouped by floor. A local copy of the
 * asked number keeps that layout in step with the rooms on screen.
 */
import { groupBy, sortBy } from "es-toolkit";
import { useState } from "react";
import { RoomCardInfo } from "../../common/people/cards/RoomCardInfo.tsx";
import { format, parse } from "../../core/dates/dates.ts";
import type { ResourceSlot, Room } from "../../core/events/EventData.ts";
import type { SuggestedInterval, SuggestedPlace } from "../../core/suggest/meetingTimes.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { Interval } from "../../core/time/intervals.ts";
import { useChange } from "../../kit/blocks/core/useChange.ts";
import { VornButton } from "../../kit/wrappers/index.ts";
import { WidgetSlider } from "../controls/WidgetSlider.tsx";
import { formatMeetingInterval } from "../video/formatMeetingInterval.ts";
import { findChosenRow } from "./findChosenRow.ts";
import { OPTIONS } from "./finder.ts";
import {
  SuggestMeetingTimesDueDate,
  SuggestMeetingTimesGroup,
  SuggestMeetingTimesGroupItem,
  SuggestMeetingTimesItem,
} from "./items.tsx";
import styles from "./SuggestMeetingTimesAnyRoom.module.css";
import type { FoundMeetingTimes } from "./useMeetingTimes.ts";

interface AnyRoomProps extends FoundMeetingTimes {
  /** Of the event, as it stands now. */
  time: Interval;
  /**
   * Includes rows still without a room. Their number matters as well: the button for more rooms
   * shows only when there is exactly one.
   */
  rows: readonly ResourceSlot[];
  onRoomClick: (interval: SuggestedInterval, officeId: number, room: Room) => void;
}

/** One time, with the rooms that are free then. */
export function SuggestMeetingTimesAnyRoom(props: AnyRoomProps) {
  const { interval, isRequested, fault } = props;
  // More rooms change the layout once they are there.
  const [numberOfOptions, setNumberOfOptions] = useState(props.numberOfOptions);
  // The prop changes as soon as a button is clicked, but the old rooms stay until the reply. After
  // a click on "show all" the prop is already 100 while ten rooms are still drawn, so the copy
  // waits for the interval to change before the floor layout takes over.
  useChange(interval, () => setNumberOfOptions(props.numberOfOptions));

  const renderBody = () => {
    // The fault goes first, because the interval is also undefined while there is one, and the "no
    // result" notice would be the wrong message.
    if (fault) {
      return <div className={styles.notice}>{Localizer.get("errors", fault)}</div>;
    }
    // Before the first reply the body stays blank; "no result" may be told only once the server
    // has answered.
    if (!interval) {
      return (
        isRequested && (
          <div className={styles.notice}>{Localizer.get("suggestMeetingTimes", "noResult")}</div>
        )
      );
    }
    // The spread comes first, so the checked interval and the delayed numberOfOptions override the
    // props of the same name.
    return interval.places?.map((place) => (
      <Place
        key={place.officeId}
        {...props}
        interval={interval}
        place={place}
        numberOfOptions={numberOfOptions}
      />
    ));
  };

  return (
    <div className={styles.wrap}>
      <WidgetSlider
        {...props.slider}
        renderWarning={() =>
          interval &&
          !props.hasPerfectInterval &&
          Localizer.get("suggestMeetingTimes", "noPerfectInterval")
        }
        renderTitle={() =>
          interval && formatMeetingInterval(parse(interval.start), parse(interval.end))
        }
        renderBody={renderBody}
      />
    </div>
  );
}

interface PlaceProps extends AnyRoomProps {
  interval: SuggestedInterval;
  place: SuggestedPlace;
}

function getPlaceTitle({ start, places = [] }: SuggestedInterval, place: SuggestedPlace) {
  const { officeName } = place;
  // An office whose own clock differs gets its local hours in the title, even when it is the only
  // one. If the interval starts at 10:00 and the place says 11:00 to 12:00, the title names the
  // office with 11:00 and 12:00.
  if (parse(place.start) !== parse(start)) {
    const [from, to] = [place.start, place.end].map((time) => format(parse(time), "HH:mm"));
    return Localizer.get("suggestMeetingTimes", "officeNameLocalTime", {
      officeName,
      start: from,
      end: to,
    });
  }
  // A single office on the same clock needs no title, since there is nothing to tell it apart
  // from.
  return places.length > 1 ? officeName : undefined;
}

/** The free rooms of an office. */
function Place({ interval, place, numberOfOptions, rows, time, ...props }: PlaceProps) {
  const { officeId, resources } = place;

  const renderRoom = (room: Room) => (
    <SuggestMeetingTimesGroupItem key={room.email}>
      <RoomCardInfo
        email={room.email}
        trigger={
          <SuggestMeetingTimesItem
            hoverableActive
            isActive={findChosenRow(rows, time, { interval, officeId, room }) >= 0}
            onClick={() => props.onRoomClick(interval, officeId, room)}
          >
            {room.name}
          </SuggestMeetingTimesItem>
        }
      />
      <SuggestMeetingTimesDueDate text="resourceDueDate" dueDate={room.dueDate} />
    </SuggestMeetingTimesGroupItem>
  );

  // This layout shows floors and no office name. It fits a single row: the button leading here
  // needs one, and reduceInputs goes back to the default number when there are more.
  if (numberOfOptions === OPTIONS.ALL) {
    // Keys must be strings, so a missing floor becomes a group of its own under "null" or
    // "undefined".
    const floors = Object.values(groupBy(resources, ({ floor }) => String(floor)));
    // Object.values puts keys such as "2" before "-1" and "null", whatever the order of the rooms.
    // Sorting by the number itself gives null, -1, 2, with rooms of no known floor first.
    return sortBy(floors, [([room]) => room?.floor ?? Number.NEGATIVE_INFINITY]).map((rooms) => {
      // The title below is tested against null and not for truth, so floor 0 still gets one.
      const { floor } = rooms[0] ?? {};
      return (
        <SuggestMeetingTimesGroup
          key={String(floor)}
          title={
            (floor ?? null) === null
              ? undefined
              : Localizer.get("suggestMeetingTimes", "floor", { floor })
          }
        >
          {rooms.map(renderRoom)}
        </SuggestMeetingTimesGroup>
      );
    });
  }

  // The button climbs in two steps: from 3 rooms to 10, and from there to 100, where the floor
  // layout has no button any more.
  const isFirst = numberOfOptions === OPTIONS.DEFAULT;
  return (
    <SuggestMeetingTimesGroup title={getPlaceTitle(interval, place)}>
      {resources.map(renderRoom)}
      {place.hasMoreFreeResources && rows.length === 1 && (
        <VornButton
          size="s"
          view="default"
          tone="default"
          cls={styles.more}
          onClick={isFirst ? props.onMoreClick : props.onAllClick}
          text={Localizer.get("suggestMeetingTimes", isFirst ? "showMoreRooms" : "showAllRooms")}
        />
      )}
    </SuggestMeetingTimesGroup>
  );
}
