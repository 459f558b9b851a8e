/*
 * Shows a popup with the events behind a busy band. They either come with the band or are
 * requested when the pointer first enters the trigger; `useEvents` holds the list and the loading
 * flag, and the card draws a spinner or one block for each event. `EventCard` links to the
 * occurrence that begins at the band's start, and hands over to `PrivateEvent` when the name or
 * the id is unknown.
 */
import { cloneElement, type ReactElement, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { HoverPopup } from "../../common/HoverPopup.tsx";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { ResourceZqbble } from "../../common/people/ResourceZqbble.tsx";
import { Zqbble } from "../../common/people/Zqbble.tsx";
import { ZqbbleList } from "../../common/people/ZqbbleList.tsx";
import { TripleClickArea } from "../../common/TripleClickArea.tsx";
import { toLocalText } from "../../core/dates/dates.ts";
import { showSuccessNotification } from "../../core/notifications/notifications.ts";
import { type QueryValues, toSearch } from "../../core/router/queryParams.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import { I18N } from "../../core/texts/I18N.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { type EventBrief, timelineActions } from "../../core/timeline/actions.ts";
import { Link, Spinner } from "../../kit/wrappers/index.ts";
import { INVITEES } from "../fields/constants.ts";
import { copyToClipboard } from "../helpers/copyToClipboard.ts";
import { bandTimeText } from "./bandTimeText.ts";
import styles from "./IntervalCard.module.css";
import type { BusyInterval } from "./types.ts";

/**
 * The organizer counts too: of 8 members 5 are drawn, and the link below them gets the count 3.
 */
const SHOWN_PEOPLE = 5;

/**
 * Any field may be absent, so the card checks the name and the id before it builds a link, and
 * takes empty lists for absent people and rooms.
 */
type KnownEvent = Partial<EventBrief>;

interface TimelineIntervalCardProps
  extends Pick<BusyInterval, "start" | "end" | "eventIds" | "events"> {
  /** The first moment of the shown day. */
  timelineDate: number;
  /** The band belongs to a room. */
  forResource: boolean;
  /**
   * It is cloned with `load` as its `onMouseEnter`, which replaces a handler set before. The
   * component has to pass that prop on to its element, as `TimelineInterval` does, or nothing is
   * requested.
   */
  trigger: ReactElement<{ onMouseEnter?: (() => void) | undefined }>;
}

/** Tells which events take the time of a band, once the pointer rests on it. */
export function TimelineIntervalCard(props: TimelineIntervalCardProps) {
  const { timelineDate, start, end, forResource, trigger } = props;
  // `events` stays undefined until an answer comes, also after a failure; the popup then has no
  // blocks.
  const { events, isLoading, load } = useEvents(props);
  return (
    <HoverPopup
      theme="white"
      to={["top", "bottom"]}
      trigger={cloneElement(trigger, { onMouseEnter: load })}
    >
      {isLoading ? (
        <div className={styles.loading}>
          <Spinner size="m" />
        </div>
      ) : (
        events?.map((event, place) => (
          <div key={event.id ?? `place${place}`} className={styles.event}>
            <div className={styles.time}>{bandTimeText(timelineDate, start, end)}</div>
            <EventCard event={event} start={start} forResource={forResource} />
          </div>
        ))
      )}
    </HoverPopup>
  );
}

/** Asked for once a band; again only after a failure. */
function useEvents({ events: known, eventIds = [], forResource }: TimelineIntervalCardProps) {
  const request = useRequest(timelineActions.getEventsInfo);
  // Only the first render reads `known`. A band with other times or ids gets another key in its
  // row, so its card starts afresh.
  const [events, setEvents] = useState<readonly KnownEvent[] | undefined>(known);
  const [isLoading, setIsLoading] = useState(false);
  // A ref, because a second pointer entry may come before the next render. It starts as true when
  // the events were handed in, even as an empty list, and then no request is made.
  const isAsked = useRef(known !== undefined);
  const load = async () => {
    if (isAsked.current) {
      return;
    }
    // Set before the first `await`, so that entries during the request return at the check above.
    isAsked.current = true;
    setIsLoading(true);
    try {
      // The unsaved event has no record to ask for: `[12, "draft"]` requests only 12. With nothing
      // but a draft the request still goes out, with an empty list.
      const ids = eventIds.filter((id) => id !== "draft");
      setEvents(await request({ eventIds: ids, forResource }));
    } catch {
      // Opens the way for the next pointer entry to ask again; the list keeps its former value.
      isAsked.current = false;
    }
    // Reached after an answer and after a failure alike, so the spinner doesn't stay.
    setIsLoading(false);
  };
  return { events, isLoading, load };
}

/** This one occurrence, whatever its series. */
const getTimelineEventUrl = (id: number, start: number, query?: QueryValues) =>
  `/event/${id}${toSearch({ event_date: toLocalText(start), applyToFuture: 0, ...query })}`;

interface EventCardProps {
  event: KnownEvent;
  start: number;
  forResource: boolean;
}

function EventCard({ event, start, forResource }: EventCardProps) {
  const { id, name, organizer, attendees = [], resources = [] } = event;
  // The organizer goes first and so is among those drawn when the list is cut. The length of this
  // joined list also decides on the "1x1" mark: one organizer and one attendee make 2.
  const members = organizer ? [organizer, ...attendees] : attendees;
  return (
    <>
      {!forResource && resources.length > 0 && (
        <ZqbbleList
          list={resources}
          renderZqbble={(resource) => <ResourceZqbble resource={resource} />}
        />
      )}
      {name && id !== undefined ? (
        <div className={styles.name}>
          <Link theme="black" url={getTimelineEventUrl(id, start)} target="_blank">
            {name}
          </Link>
          {Environment.isCorp && members.length === 2 && (
            <Zqbble name="1x1" hasAvatar={false} hasTitle={false} />
          )}
        </div>
      ) : (
        <PrivateEvent id={id} start={start} />
      )}
      {members.length > 0 && (
        <ZqbbleList
          list={members.slice(0, SHOWN_PEOPLE)}
          renderZqbble={(member) => <MemberZqbble {...member} />}
        />
      )}
      {members.length > SHOWN_PEOPLE && id !== undefined && (
        <div className={styles.more}>
          <I18N keyset="timeline" loc="moreMembers" count={members.length - SHOWN_PEOPLE}>
            <Link
              data-ref="link"
              url={getTimelineEventUrl(id, start, { action: INVITEES })}
              target="_blank"
            />
          </I18N>
        </div>
      )}
    </>
  );
}

/** Its address can be copied for somebody who may see it; a room's reservation has none yet. */
function PrivateEvent({ id, start }: { id: number | undefined; start: number }) {
  const dispatch = useDispatch();
  // Without an id there is no address, and the click does nothing. The notification is sent only
  // if `copyToClipboard` reports success.
  const copyAddress = () => {
    if (id !== undefined && copyToClipboard(location.origin + getTimelineEventUrl(id, start))) {
      const message = Localizer.get("notifications", "copiedToClipboard");
      dispatch(showSuccessNotification({ message }));
    }
  };
  return (
    <TripleClickArea className={styles.name} onTripleClick={copyAddress}>
      {Localizer.get("timeline", "private")}
    </TripleClickArea>
  );
}
