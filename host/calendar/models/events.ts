/*
 * Reads events from the calendar and writes them in the form that the callers get. Lists go
 * through writeAll, which expands the events into occurrences within a span and writes them per
 * layer, while a person's or room's engagements and a single event go to writeEvent directly. None
 * of these handlers changes an event. findEvent and readSpan turn ids and dates from requests into
 * kept events and time spans, and findEvent is also used by the code that changes events.
 */
import type { EventData, EventId } from "../../../calendar/core/events/EventData.ts";
import type { EventModels } from "../../../calendar/server/models/eventModels.ts";
import { getEngagements, getPart } from "../sample/engagements.ts";
import type { KeptEvent } from "../sample/KeptEvent.ts";
import type { KeptLayer } from "../sample/layers.ts";
import { getOccurrences } from "../sample/occurrences.ts";
import { findRoom } from "../sample/offices.ts";
import { findPerson, nora } from "../sample/people.ts";
import type { SampleCalendar } from "../sample/SampleCalendar.ts";
import { DAY, fromText, type Span, toText } from "../sample/time.ts";
import { describeRepetition } from "./describeRepetition.ts";
import type { Handlers, ModelContext } from "./Handlers.ts";
import { Refusal } from "./Refusal.ts";
import { writeEvent } from "./writeEvent.ts";

/** Both days are counted in. */
export const readSpan = ({ from, to }: { from: string; to: string }): Span => ({
  start: fromText(from),
  end: fromText(to) + DAY,
});

/** Every occurrence in every layer that shows it. */
const writeAll = (
  events: readonly KeptEvent[],
  layers: readonly KeptLayer[],
  span: Span,
  options?: { isCut?: boolean },
): EventData[] =>
  events.flatMap((event) => {
    // An event in two of these layers is written twice per occurrence, so three occurrences make
    // six entries. One that is in none is skipped before its occurrences are worked out.
    const shownIn = layers.filter(({ id }) => event.layerIds.includes(id));
    return shownIn.length === 0
      ? []
      : getOccurrences(event, span).flatMap((occurrence) =>
          shownIn.map((layer) => writeEvent(event, occurrence, layer, options)),
        );
  });

/** What the layers that are switched on show. */
export const writeShown = ({ events, layers }: SampleCalendar, span: Span): EventData[] =>
  writeAll(
    events,
    layers.filter(({ isToggledOn }) => isToggledOn),
    span,
  );

/**
 * Ids may come as text, so "12" finds the event 12. Callers need not test the result, because an
 * unknown id throws.
 */
export function findEvent({ events }: SampleCalendar, id: EventId): KeptEvent {
  const event = events.find((each) => each.id === Number(id));
  if (!event) {
    throw new Refusal({ name: "event-not-found", status: 404 });
  }
  return event;
}

/**
 * Undefined stays undefined and means no filter, while an empty list stays empty and lets nothing
 * through. A single 5 becomes ["5"].
 */
const toTexts = (value: string | number | readonly (string | number)[] | undefined) =>
  value === undefined ? undefined : [value].flat().map(String);

export const eventHandlers: Handlers<
  Extract<
    keyof EventModels,
    | "get-events"
    | "get-event"
    | "get-events-by-login"
    | "get-modified-events"
    | "get-repetition-description"
  >
> = {
  "get-events": ({ layerId, externalId, limitAttendees = false, ...range }, { calendar }) => {
    // Layers named here are written even if they are switched off, unlike in writeShown; without a
    // layerId all layers are used.
    const layerIds = toTexts(layerId);
    const externalIds = toTexts(externalId);
    return {
      events: writeAll(
        calendar.events.filter((event) => externalIds?.includes(event.externalId) ?? true),
        calendar.layers.filter(({ id }) => layerIds?.includes(String(id)) ?? true),
        readSpan(range),
        { isCut: limitAttendees },
      ),
      lastUpdateTs: calendar.stamp(),
    };
  },

  "get-event": getEvent,

  "get-events-by-login": ({ login = "", email, opaqueOnly, limitAttendees, ...range }, context) => {
    const { calendar } = context;
    // Rooms are tried first, by the email or by an address built from the login. For people the
    // login goes before the email.
    const whose =
      findRoom(email ?? `${login}@rooms.example.com`) ?? findPerson(login || String(email));
    if (!whose) {
      throw new Refusal({ name: "user-not-found", status: 404 });
    }
    // With opaqueOnly just the taken times go out, through writeInterval; otherwise whole events
    // are written, without a layer.
    return {
      events: getEngagements(calendar.events, whose.email, readSpan(range)).map(
        ({ event, start, end }) =>
          opaqueOnly
            ? writeInterval(event, { start, end })
            : writeEvent(event, { start, end }, undefined, { isCut: limitAttendees }),
      ),
      lastUpdateTs: calendar.stamp(),
    };
  },

  "get-repetition-description": ({ start, repetition }, { calendar, headers }) => ({
    description: describeRepetition(
      calendar.clock.read(start),
      repetition,
      headers["x-zelmar-nira-locale"],
    ),
  }),

  "get-modified-events": ({ since, ...range }, { calendar }) => {
    // A change at exactly the time of since is left out, as only later ones count.
    const changed = [...calendar.changes].filter(([, time]) => time > since);
    const layers = calendar.layers.filter(({ isToggledOn }) => isToggledOn);
    // A changed externalId without any event to show, be it removed, out of range or in hidden
    // layers, still gets an empty list, by which the caller can tell that nothing is left to show.
    // Layers that changed after since are written anew with all their events in the range.
    return {
      eventsByExternalId: Object.fromEntries(
        changed.map(([externalId]) => [
          externalId,
          writeAll(
            calendar.events.filter((event) => event.externalId === externalId),
            layers,
            readSpan(range),
          ),
        ]),
      ),
      eventsByLayerId: Object.fromEntries(
        layers
          .filter(({ id }) => (calendar.layerChanges.get(id) ?? 0) > since)
          .map((layer) => [layer.id, writeAll(calendar.events, [layer], readSpan(range))]),
      ),
      lastUpdateTs: calendar.stamp(),
    };
  },
};

/** Tells that the time is taken, and by what unless that is private. */
const writeInterval = (
  { id, name, othersCanView }: KeptEvent,
  { start, end }: Span,
): EventData => ({
  id,
  start: toText(start),
  end: toText(end),
  instanceStartTs: toText(start),
  isInterval: true,
  ...(othersCanView ? { name } : {}),
});

/**
 * Has to be a function declaration: eventHandlers above takes it as a value while the module
 * loads, when a const down here would not be set yet.
 */
function getEvent(
  { eventId, layerId, instanceStartTs, recurrenceAsOccurrence }: EventModels["get-event"]["params"],
  { calendar }: ModelContext,
): EventData {
  const asked = findEvent(calendar, eventId);
  // Null if the series was asked for without an occurrence; a changed occurrence brings its own
  // instanceStart.
  const at = instanceStartTs ? fromText(instanceStartTs) : asked.instanceStart;
  const copies = calendar.events.filter(({ externalId }) => externalId === asked.externalId);
  // Falls back to the asked event if the series itself is gone and only a changed occurrence lives
  // on.
  const series = copies.find(({ instanceStart }) => instanceStart === null) ?? asked;
  // Asking for the series at the original start of a moved occurrence leads to the moved copy, not
  // to the time it left. With recurrenceAsOccurrence the series is written instead.
  const changed = copies.find(
    ({ instanceStart }) => instanceStart !== null && instanceStart === at,
  );
  const event = changed && !recurrenceAsOccurrence ? changed : series;
  // A private event is still shown to someone who has a part in it.
  if (!event.othersCanView && getPart(event, nora.email) === "no") {
    throw new Refusal({ name: "no-rights", status: 403 });
  }
  // Puts the series at the asked occurrence and keeps its length: one from 10:00 to 11:00, asked
  // for at 10:00 two days later, ends at 11:00 on that day. The start is taken as given, not
  // compared with the repetition.
  const start = event.repetition && at !== null ? at : event.start;
  const layer = calendar.layers.find(({ id }) =>
    layerId ? String(id) === String(layerId) : event.layerIds.includes(id),
  );
  return writeEvent(event, { start, end: start + event.end - event.start }, layer);
}
