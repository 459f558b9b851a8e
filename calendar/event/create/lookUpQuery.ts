import { uniqBy } from "es-toolkit";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import type { EventMember, ResourceSlot, Room } from "../../core/events/EventData.ts";
import type { Query } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { SettingsRecord } from "../../core/settings/SettingsRecord.ts";
import { containsEmail } from "../helpers/containsEmail.ts";

/** Logins and addresses, joined by commas; an empty text for nobody. */
export interface WantedGuests {
  attendees: string;
  optionalAttendees: string;
  organizer: string;
  resources: string;
}

type User = Pick<SettingsRecord, "email" | "login">;

const getList = (query: Query, name: string): string[] | undefined =>
  query[name] === undefined ? undefined : [query[name]].flat().flatMap((text) => text.split(","));

/** Whom an address invites to a new event; the user only as "me()", or if others organize it. */
export function getWantedGuests(query: Query, { email, login }: User): WantedGuests {
  const { enableEventOrganizerField, enableEventResourcesField } = AppConfig.domainConfig;
  const organizer = (enableEventOrganizerField && getList(query, "organizer")?.[0]) || "";
  const isUser = (name: string) => name === email || name === login;
  const isGuest = organizer !== "" && !isUser(organizer);
  const toText = (names: string[] | undefined) =>
    (names ?? [])
      .filter((name) => name && (isGuest || !isUser(name)))
      .map((name) => (name === "me()" ? email : name))
      .join(",");
  const invited = getList(query, "invited");
  // Whoever looks at a room's days invites the room. A mere login may be a room's name, too.
  const rooms = getList(query, "resources") ?? invited?.filter((name) => name.includes("@"));
  return {
    attendees: toText(getList(query, "attendees") ?? invited),
    // Elsewhere no field shows them: they would be invited unseen.
    optionalAttendees: Environment.isCorp ? toText(getList(query, "optionalAttendees")) : "",
    organizer,
    resources: (enableEventResourcesField && rooms?.join(",")) || "",
  };
}

export interface FoundGuests {
  attendees: readonly EventMember[];
  optionalAttendees: readonly EventMember[];
  organizer: EventMember | undefined;
  rooms: readonly Room[];
}

const addPeople = (people: readonly EventMember[], found: readonly EventMember[]) =>
  uniqBy([...people, ...found], ({ email }) => email);

/** Rooms take the empty rows first: a row without one asks for another room. */
function addRooms(slots: readonly ResourceSlot[], rooms: readonly Room[]): readonly ResourceSlot[] {
  const chosen = slots.flatMap(({ resource }) => resource ?? []);
  const waiting = rooms
    .filter(({ email }) => !containsEmail(email, chosen))
    .map((resource) => ({ officeId: resource.officeId ?? null, resource }));
  const filled = slots.map((slot) => (slot.resource ? slot : (waiting.shift() ?? slot)));
  return [...filled, ...waiting];
}

/** Whoever was in the form from the start and isn't any more was taken out by the user. */
const isNewIn = (known: readonly { email: string }[]) => (one: { email: string }) =>
  !containsEmail(one.email, known);

/** The form with those whom the server has found, whatever was chosen in it meanwhile. */
export function addFoundGuests(
  values: EventFormValues,
  initial: EventFormValues,
  { attendees, optionalAttendees, organizer, rooms }: FoundGuests,
): EventFormValues {
  const isOrganizerKept = values.organizer?.email !== initial.organizer?.email;
  const knownRooms = initial.resources.flatMap(({ resource }) => resource ?? []);
  return {
    ...values,
    attendees: addPeople(values.attendees, attendees.filter(isNewIn(initial.attendees))),
    optionalAttendees: addPeople(
      values.optionalAttendees,
      optionalAttendees.filter(isNewIn(initial.optionalAttendees)),
    ),
    organizer: isOrganizerKept ? values.organizer : (organizer ?? values.organizer),
    resources: addRooms(values.resources, rooms.filter(isNewIn(knownRooms))),
  };
}
