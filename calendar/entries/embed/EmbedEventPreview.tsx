/*
 * Draws the read-only popup of the activated event, which it takes from the store and not from its
 * props. Optional fields get a row only when they have a value, and rooms also need the corporate
 * environment. The name links to the event's own page in a new tab. Two helpers do the less direct
 * rows: one asks the server to put the repetition into words, the other chooses between a map link
 * and plain text for the place.
 */
import { type ReactNode, useEffect } from "react";
import { useSelector } from "react-redux";
import { Closer } from "../../common/controls/Closer.tsx";
import { FormattedDescription } from "../../common/description/FormattedDescription.tsx";
import { formatEventDateRange } from "../../common/formatEventDateRange.ts";
import { HoverPopup } from "../../common/HoverPopup.tsx";
import { MemberZqbble } from "../../common/people/MemberZqbble.tsx";
import { ResourceZqbble } from "../../common/people/ResourceZqbble.tsx";
import { getOrganizationMapUrl } from "../../common/people/urls.ts";
import { ZqbbleList } from "../../common/people/ZqbbleList.tsx";
import { useDataLoading } from "../../common/useDataLoading.ts";
import { toLocalText } from "../../core/dates/dates.ts";
import { eventActions } from "../../core/events/actions.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { getActivatedEvent } from "../../core/events/selectors.ts";
import type { RepetitionRule } from "../../core/repetition/convertRepetition.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer, type TextKey } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { EventFormField } from "../../event/rows/EventFormField.tsx";
import { Link } from "../../kit/wrappers/index.ts";
import styles from "./Embed.module.css";

interface RowProps {
  /**
   * Narrowed to the keys of the "event" texts that start with "fieldTitle_", so a wrong label
   * fails the type check.
   */
  label: Extract<TextKey<"event">, `fieldTitle_${string}`>;
  children: ReactNode;
}

/**
 * Borrows the row of the event form for its layout. The value is drawn by renderValue, so the
 * field needs no value or change handler here.
 */
const Row = ({ label, children }: RowProps) => (
  <EventFormField label={Localizer.get("event", label)} readOnly renderValue={() => children} />
);

/** What a visitor may know of an event. */
export function EmbedEventPreview({ closePopup }: { closePopup: () => void }) {
  const event = useSelector(getActivatedEvent);
  if (!event) {
    return null;
  }
  const { organizer } = event;
  // The attendees are kept as an object, while the list and the check for emptiness need an array.
  const attendees = Object.values(event.attendees);
  // An entry without a resource becomes an empty array and drops out: one room and one null give a
  // list of one. The length then counts only rooms that can be drawn, and the row is left out when
  // there are none.
  const rooms = event.resources.flatMap(({ resource }) => resource ?? []);
  return (
    <div className={styles.preview}>
      <div className={styles.previewHeader}>
        <Link theme="black" url={`/event/${event.id}`} target="_blank">
          {event.name}
        </Link>
        <Closer onClick={closePopup} />
      </div>
      <div className={styles.previewContent}>
        {event.descriptionHtml && (
          <Row label="fieldTitle_description">
            <FormattedDescription html={event.descriptionHtml} />
          </Row>
        )}
        <Row label="fieldTitle_dates">
          {formatEventDateRange(event.start, event.presentationEnd, event.isAllDay)}
          {event.repetition && <RepetitionHint start={event.start} repetition={event.repetition} />}
        </Row>
        {event.location && (
          <Row label="fieldTitle_location">
            <Place event={event} />
          </Row>
        )}
        {Environment.isCorp && rooms.length > 0 && (
          <Row label="fieldTitle_resources">
            <ZqbbleList
              list={rooms}
              renderZqbble={(room) => <ResourceZqbble resource={room} tzOffset={room.tzOffset} />}
            />
          </Row>
        )}
        {organizer && (
          <Row label="fieldTitle_organizer">
            <MemberZqbble {...organizer} />
          </Row>
        )}
        {attendees.length > 0 && (
          <Row label="fieldTitle_attendees">
            <ZqbbleList
              list={attendees}
              renderZqbble={(attendee) => <MemberZqbble {...attendee} />}
            />
          </Row>
        )}
      </div>
    </div>
  );
}

/** The server's words for the rule, once the pointer rests on the sign. */
function RepetitionHint({ start, repetition }: { start: number; repetition: RepetitionRule }) {
  const { data, getData } = useDataLoading(eventActions.getRepetitionDescription);
  // The request goes out when the sign is drawn, not when the pointer reaches it, so the words may
  // already be there on hover. A new repetition object asks again even if its content is the same.
  // What getData returns becomes the cleanup of the effect, so it has to be a function or nothing.
  useEffect(() => getData({ start: toLocalText(start), repetition }), [start, repetition, getData]);
  // Until the answer is there the text is empty and the popup gets no sentence, instead of one
  // with a gap in it.
  const description = data ?? "";
  return (
    <HoverPopup
      theme="white"
      to={["top", "bottom"]}
      trigger={
        <span className={styles.repetition}>
          <SvgIcon glyph={SvgIcon.GLYPHS.repeat} width={12} />
        </span>
      }
    >
      {description && Localizer.get("event", "repetitionDescription", { description })}
    </HoverPopup>
  );
}

function Place({ event }: { event: EventRecord }) {
  // The address of the place may be missing at any level. Without a map URL the place is drawn
  // from its HTML; the caller has already checked that the event has a location.
  const map = getOrganizationMapUrl(event.data?.location?.uri);
  return map ? (
    <Link url={map} target="_blank">
      <SvgIcon className={styles.map} glyph={SvgIcon.GLYPHS.zqMaps} width={16} height={16} />
      {event.location}
    </Link>
  ) : (
    <FormattedDescription html={event.locationHtml} />
  );
}
