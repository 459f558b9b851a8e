/*
 * Creates, changes, answers and deletes the events of the calendar that comes with the request,
 * and keeps their room bookings. An edit first builds the event as it is to be, then check throws
 * a Refusal if it can't be held, and only after that is the calendar changed, so a refused edit
 * leaves the kept events as they were. A series and its changed occurrences are separate events
 * with one externalId; instanceStart tells which occurrence a copy stands for and is null on the
 * series. Edits and deletions also compare the caller's sequence with the kept one before anything
 * else.
 */
import { pickBy } from "es-toolkit";
import type { EventModels, SentEvent } from "../../../calendar/server/models/eventModels.ts";
import { findConflict } from "../sample/engagements.ts";
import { type Answers, copyOccurrence, type KeptEvent, makeEvent } from "../sample/KeptEvent.ts";
import { getOccurrences } from "../sample/occurrences.ts";
import { findRoom } from "../sample/offices.ts";
import { nora } from "../sample/people.ts";
import type { SampleCalendar } from "../sample/SampleCalendar.ts";
import { DAY, fromText, overlaps, toDate, toText } from "../sample/time.ts";
import { findEvent } from "./events.ts";
import type { Handlers } from "./Handlers.ts";
import { Refusal } from "./Refusal.ts";
import { isInvited } from "./writeEvent.ts";

/**
 * An event of exactly 366 days still passes, since check refuses only what is longer.
 */
const LONGEST = 366 * DAY;

/**
 * The new list decides who is invited, the old one only what they answered. With { a: "yes", c:
 * "no" } before and the emails a and b, the result is { a: "yes", b: "undecided" }; c is dropped.
 */
const invite = (emails: readonly string[], before: Answers = {}): Answers =>
  Object.fromEntries(emails.map((email) => [email, before[email] ?? "undecided"]));

/** What a form, or a dragged event, says of the kept fields; the others stay as they were. */
function readFields(values: SentEvent, event: KeptEvent): Partial<KeptEvent> {
  // Fields that the form left out are undefined here and are dropped by pickBy, so that spreading
  // the result over an event doesn't wipe kept values. False, null and an empty list do get
  // through and overwrite. Times and repetition are not read here; the callers set them.
  const { attendees, optionalAttendees, eventData, layerId } = values;
  // Without either flag no conferenceUrl is returned, so an earlier link stays.
  const hasLink = values.addParlocamLink || values.addZoomLink;
  // Rooms arrive among the attendees and are told apart by findRoom. If attendees is missing, both
  // rooms and attendees stay as they were; an empty list clears both.
  return pickBy(
    {
      name: values.name,
      description: values.description,
      location: values.location,
      isAllDay: values.isAllDay,
      availability: values.availability ?? undefined,
      notifications: values.notifications && [...values.notifications],
      othersCanView: values.othersCanView,
      participantsCanInvite: values.participantsCanInvite,
      participantsCanEdit: values.participantsCanEdit,
      organizer: values.organizer,
      data: eventData,
      conferenceUrl: hasLink ? `https://meetings.example.com/j/${event.id}` : undefined,
      rooms: attendees?.filter((email) => findRoom(email)),
      attendees:
        attendees &&
        invite(
          attendees.filter((email) => !findRoom(email)),
          event.attendees,
        ),
      optionalAttendees: optionalAttendees && invite(optionalAttendees, event.optionalAttendees),
      layerIds: layerId ? [Number(layerId)] : undefined,
    },
    (value) => value !== undefined,
  );
}

/** Refuses what no calendar can hold. */
function check(
  calendar: SampleCalendar,
  event: KeptEvent,
  /** Of the series that it takes the place of. */
  replaced = event.externalId,
): void {
  const { start, end, repetition } = event;
  // A second occurrence that overlaps the first must begin before the first ends, so this window
  // is long enough to find it. A daily event of 30 hours is refused: the second starts at hour 24,
  // the first ends at hour 30.
  const [first, second] = getOccurrences(event, { start, end: end + DAY });
  // Takes any value and goes by its truthiness, so a missing repetition or a missing second
  // occurrence counts as nothing to refuse.
  const refuse = (name: string, isRefused: unknown) => {
    if (isRefused) {
      throw new Refusal({ name });
    }
  };
  refuse("too-short-event", end <= start);
  refuse("too-long-event", end - start > LONGEST);
  // A series may end on the very day it starts; only an earlier due date is refused.
  refuse("event-starts-after-due", repetition?.dueDate && repetition.dueDate < toDate(start));
  refuse("event-longer-than-rep", first && second && overlaps(first, second));

  for (const resourceEmail of event.rooms) {
    // Leaves out the event itself and its whole series, which would otherwise be in conflict with
    // their own bookings.
    const others = calendar.events.filter(({ externalId }) => externalId !== replaced);
    // The first room that is taken ends the check, and the refusal names that room and the start
    // of the occurrence in the way.
    const conflict = findConflict(others, resourceEmail, event);
    if (conflict) {
      const instanceStart = toText(conflict.occurrence.start);
      throw new Refusal({ name: "busy-overlap", instanceStart, resourceEmail });
    }
  }
}

/** An event, with all that became of single occurrences. */
const getCopies = ({ events }: SampleCalendar, { externalId }: KeptEvent) =>
  events.filter((event) => event.externalId === externalId);

/**
 * Refuses a caller who has seen an older state: with 4 kept, a sequence of 3 is refused and 4
 * passes. A caller who sends no sequence is taken to be up to date.
 */
function findRevision(calendar: SampleCalendar, id: number, sequence?: number | null): KeptEvent {
  const event = findEvent(calendar, id);
  if ((sequence ?? event.sequence) < event.sequence) {
    throw new Refusal({ name: "event-modified" });
  }
  return event;
}

type Update = EventModels["update-event"]["params"];

/** The event as it is to be, and not yet kept. */
function change(event: KeptEvent, { extraQuery, ...values }: Update): KeptEvent {
  // Without a layerId this is NaN, which equals no id, so the filter below removes nothing.
  const oldLayer = Number(extraQuery?.layerId);
  // Moving from layer 2 to layer 7 turns [2, 5] into [5, 7]. If the form names no new layer, the
  // event's own list is merged back in, so it leaves no layer.
  const { layerIds = event.layerIds, ...fields } = readFields(values, event);
  return {
    ...event,
    ...fields,
    start: fromText(values.start),
    end: fromText(values.end),
    sequence: event.sequence + 1,
    layerIds: [...new Set([...event.layerIds.filter((id) => id !== oldLayer), ...layerIds])],
  };
}

/** Changes this occurrence and all that follow: what was before stays as it was. */
function changeFuture(calendar: SampleCalendar, event: KeptEvent, values: Update): KeptEvent[] {
  const copies = getCopies(calendar, event);
  // The caller may have named a changed occurrence, but the series is what has to be changed.
  const series = copies.find(({ repetition }) => repetition) ?? event;
  const at = values.instanceStartTs ? fromText(values.instanceStartTs) : series.start;
  // How far the edited occurrence moves; the missing days of the series move along by the same
  // amount.
  const shift = fromText(values.start) - at;
  // From the first occurrence on nothing would be left of the old series, so it is replaced under
  // its own id and externalId. From a later one on, a new series with a new id begins and the old
  // one is cut short.
  const isWhole = at <= series.start;
  const id = isWhole ? series.id : calendar.makeId();
  // Changed occurrences from this time on give way to the new series, and earlier ones stay. The
  // series itself goes only if the change covers all of it.
  const replaced = copies.filter(({ instanceStart }) =>
    instanceStart === null ? isWhole : instanceStart >= at,
  );
  // Their days have no event of their own any more.
  const freed = replaced.map(({ instanceStart }) => instanceStart);
  // A start that was missing only because of a replaced copy is dropped from the list, so the new
  // series shows on that day again. The others are moved: if the series goes from 10:00 to 11:00,
  // a deleted 10:00 becomes a deleted 11:00.
  const next = {
    ...change(series, values),
    id,
    externalId: isWhole ? series.externalId : `event-${id}@calendar.example`,
    repetition: values.repetition ?? null,
    missing: series.missing.filter((start) => !freed.includes(start)).map((start) => start + shift),
  };
  // Must come before the removal, as a refusal after it would lose the replaced events. The old
  // externalId is passed on because a split series has a new one and would else collide with the
  // rooms of the series it came from.
  check(calendar, next, series.externalId);
  calendar.remove(replaced);
  // The old series now ends on the day before the change, so that no day is held by both. Its
  // sequence goes up too, so a form opened before the split is refused.
  if (!isWhole && series.repetition) {
    series.repetition = { ...series.repetition, dueDate: toDate(at - DAY) };
    series.sequence += 1;
    calendar.touch(series);
  }
  calendar.add(next);
  return [series, next];
}

export const eventChangeHandlers: Handlers<
  | "create-event"
  | "update-event"
  | "handle-reply"
  | "delete-event"
  | "do-detach-event"
  | "do-confirm-event-repetition"
  | "get-event-resources-booking"
  | "update-event-resources-booking"
> = {
  "create-event": (values, { calendar }) => {
    const id = calendar.makeId();
    // Only defaults for what the form leaves out: without a layerId the event goes into the
    // default layer.
    const blank = makeEvent({
      id,
      name: "",
      start: fromText(values.start),
      end: fromText(values.end),
      layerIds: calendar.layers.flatMap(({ id, isDefault }) => (isDefault ? id : [])),
    });
    const event = { ...blank, ...readFields(values, blank), repetition: values.repetition ?? null };
    check(calendar, event);
    calendar.add(event);
    return { externalIds: [event.externalId], showEventId: id };
  },

  "update-event": (values, { calendar }) => {
    const { id, sequence, instanceStartTs, applyToFuture } = values;
    const event = findRevision(calendar, id, sequence);
    // Editing a series without naming an occurrence is the same as changing it from its first one
    // on.
    if (applyToFuture || (event.repetition && !instanceStartTs)) {
      const changed = changeFuture(calendar, event, values);
      // A whole change returns the same externalId twice, a split returns two different ones.
      return { externalIds: [...new Set(changed.map(({ externalId }) => externalId))] };
    }
    // Only this occurrence changes: it becomes an event of its own, checked before calendar.part
    // takes it out of the series.
    if (event.repetition && instanceStartTs) {
      const occurrence = copyOccurrence(event, calendar.makeId(), fromText(instanceStartTs));
      const next = change(occurrence, values);
      check(calendar, next);
      calendar.part(event, next);
      // The same request once more must not part it twice.
      event.sequence += 1;
    } else {
      // A single event may become a series here, as repetition is taken from the form.
      const next = { ...change(event, values), repetition: values.repetition ?? null };
      check(calendar, next);
      // Written into the kept object itself, so that the calendar's list needs no exchange.
      Object.assign(event, next);
      calendar.touch(event);
    }
    return { externalIds: [event.externalId] };
  },

  "handle-reply": ({ eventId, instanceStartTs, applyToAll, decision }, { calendar }) => {
    const event = findEvent(calendar, eventId);
    if (!isInvited(event, nora.email)) {
      throw new Refusal({ name: "inv-is-missing" });
    }
    // Writes into the list that holds the invitation, so an optional attendee doesn't become a
    // required one.
    const answer = (copy: KeptEvent) => {
      const answers = nora.email in copy.attendees ? copy.attendees : copy.optionalAttendees;
      answers[nora.email] = decision;
    };
    if (event.repetition && instanceStartTs) {
      const occurrence = copyOccurrence(event, calendar.makeId(), fromText(instanceStartTs));
      answer(occurrence);
      calendar.part(event, occurrence);
    } else {
      // Copies without an invitation are skipped, since an occurrence may have been changed to
      // leave her out.
      const copies = applyToAll ? getCopies(calendar, event) : [event];
      copies.filter((copy) => isInvited(copy, nora.email)).forEach(answer);
      calendar.touch(event);
    }
    return {};
  },

  "delete-event": ({ id, sequence, instanceStartTs, applyToFuture }, { calendar }) => {
    const event = findRevision(calendar, id, sequence);
    if (event.repetition && instanceStartTs) {
      const at = fromText(instanceStartTs);
      // The series stays and just skips this start.
      event.missing = [...event.missing, at];
      // Perhaps it was changed, and lives on apart from its series.
      calendar.remove(getCopies(calendar, event).filter((copy) => copy.instanceStart === at));
      calendar.touch(event);
    } else {
      calendar.remove(applyToFuture ? getCopies(calendar, event) : [event]);
    }
    return {};
  },

  "do-detach-event": ({ id, layerId }, { calendar }) => {
    const event = findEvent(calendar, id);
    // The event itself is kept even if no layer is left; writeAll then has nowhere to show it.
    event.layerIds = event.layerIds.filter((each) => each !== Number(layerId));
    calendar.touch(event);
    return {};
  },

  "do-confirm-event-repetition": ({ id }, { calendar }) => {
    const event = findEvent(calendar, id);
    event.repetitionNeedsConfirmation = false;
    calendar.touch(event);
    return {};
  },

  "get-event-resources-booking": ({ eventId }, { calendar }) => {
    // An event without an entry and one with an empty list both read as CANCELLED. Both handlers
    // turn eventId into a number, so that text and number find the same entry.
    const officeIds = calendar.bookings.get(Number(eventId)) ?? [];
    return { status: officeIds.length > 0 ? "ACCEPTED" : "CANCELLED", officeIds: [...officeIds] };
  },

  "update-event-resources-booking": ({ eventId, officeIds }, { calendar }) => {
    calendar.bookings.set(Number(eventId), officeIds);
    return {};
  },
};
