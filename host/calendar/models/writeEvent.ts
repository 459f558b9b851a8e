/*
 * Writes kept events and their members in the shape the client expects. For one occurrence,
 * writeEvent first decides whether the owner may see more than its time; only then does it add the
 * texts, the people, the rooms and the actions she may take. Members are built from bare addresses
 * by writeMember, which other models use as well, so one person looks the same in every answer.
 */
import type {
  EventActions,
  EventData,
  EventMember,
} from "../../../calendar/core/events/EventData.ts";
import type { Answers, KeptEvent } from "../sample/KeptEvent.ts";
import type { KeptLayer } from "../sample/layers.ts";
import { findRoom } from "../sample/offices.ts";
import { findPerson, nora } from "../sample/people.ts";
import { type Span, toText } from "../sample/time.ts";

/** Longer lists are cut; the totals tell. */
const SHORT_LIST = 10;

/**
 * An address that belongs to no known person still gives a full member: its name is the part
 * before the @, its office is null and the login key is absent.
 */
export function writeMember(email: string): EventMember {
  const { login, name = email.split("@")[0] ?? "", officeId = null } = findPerson(email) ?? {};
  return { email, name, officeId, ...(login ? { login } : {}) };
}

export const writeMembers = (answers: Answers): EventMember[] =>
  Object.entries(answers).map(([email, decision]) => ({ ...writeMember(email), decision }));

const byEmail = (members: EventMember[]) =>
  Object.fromEntries(members.map((member) => [member.email, member]));

export const isInvited = ({ attendees, optionalAttendees }: KeptEvent, email: string) =>
  email in attendees || email in optionalAttendees;

/**
 * The first role that fits decides. An organizer may do everything even if she is also among the
 * attendees, and an invited person edits or invites only as far as the event lets its
 * participants.
 */
function getActions(event: KeptEvent, layer: KeptLayer | undefined): EventActions {
  if (event.organizer === nora.email) {
    return { edit: true, delete: true, invite: true, move: true, changeOrganizer: true };
  }
  if (isInvited(event, nora.email)) {
    const { participantsCanEdit: edit, participantsCanInvite: invite } = event;
    return { accept: true, reject: true, edit, invite, move: true };
  }
  // Neither organizer nor guest: an event in a user layer of her own can be detached again, and
  // attaching is offered only if the event came without a layer.
  const isAttached = layer?.isOwner && layer.type === "user";
  return isAttached ? { detach: true, move: true } : { attach: !layer };
}

/** One occurrence as the calendar's owner may see it; without a layer she came by a link. */
export function writeEvent(
  event: KeptEvent,
  { start, end }: Span,
  layer?: KeptLayer,
  { isCut = true } = {},
): EventData {
  const { attendees, optionalAttendees, organizer, rooms, description, location } = event;
  // These fields are all that a hidden event shows besides the name "Busy". For an event outside a
  // series instanceStart is null, so its own start stands in.
  const times = {
    id: event.id,
    externalId: event.externalId,
    sequence: event.sequence,
    layerId: layer?.id ?? null,
    start: toText(start),
    end: toText(end),
    instanceStartTs: toText(event.instanceStart ?? start),
    isAllDay: event.isAllDay,
    othersCanView: event.othersCanView,
  };
  // Details stay hidden only if three things hold together: the layer is not her own, she is
  // neither organizer nor invited, and others may not view the event.
  const isMine = organizer === nora.email || isInvited(event, nora.email);
  if (!layer?.isOwner && !isMine && !event.othersCanView) {
    return { ...times, name: "Busy" };
  }
  // With 12 attendees the first 10 are written while totalAttendees says 12. If isCut is false,
  // slice gets undefined as its end and keeps them all.
  const cut = (answers: Answers) =>
    byEmail(writeMembers(answers).slice(0, isCut ? SHORT_LIST : undefined));
  return {
    ...times,
    name: event.name,
    isRecurrence: event.instanceStart !== null,
    repetition: event.repetition,
    repetitionNeedsConfirmation: event.repetitionNeedsConfirmation,
    description,
    descriptionHtml: toHtml(description),
    location,
    locationHtml: toHtml(location),
    conferenceUrl: event.conferenceUrl,
    availability: event.availability,
    notifications: event.notifications,
    organizer: organizer === null ? null : writeMember(organizer),
    attendees: cut(attendees),
    optionalAttendees: cut(optionalAttendees),
    totalAttendees: Object.keys(attendees).length,
    totalOptionalAttendees: Object.keys(optionalAttendees).length,
    decision: attendees[nora.email] ?? optionalAttendees[nora.email] ?? "yes",
    resources: rooms.map((email) => {
      // A room that is not found is still listed, by its address alone and with a null office.
      const resource = findRoom(email) ?? { email };
      return { officeId: findRoom(email)?.officeId ?? null, resource };
    }),
    subscribers: [],
    actions: getActions(event, layer),
    participantsCanInvite: event.participantsCanInvite,
    participantsCanEdit: event.participantsCanEdit,
    organizerLetToEditAnyMeeting: false,
    canAdminAllResources: false,
    data: event.data,
  };
}

/**
 * The signs are replaced in one pass, so the & of a new "&lt;" is not escaped again. This must
 * come before links and line breaks are put in, or their own tags would be turned into text.
 */
const ESCAPES: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;" };

/** Typed text as the server shows it: lines stay lines, addresses become links. */
const toHtml = (text: string) =>
  text
    .replace(/[&<>"]/g, (sign) => ESCAPES[sign] ?? sign)
    .replace(/https?:\/\/[^\s<]+/g, (url) => `<a href="${url}" data-sign="sample">${url}</a>`)
    .replaceAll("\n", "<br />");
