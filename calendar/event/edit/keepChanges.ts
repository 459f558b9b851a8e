import { differenceBy, pick } from "es-toolkit";
import isEqual from "react-fast-compare";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { prepareEventValuesForServer } from "../../core/eventForm/eventPayload.ts";
import type { EventMember, ResourceSlot, Room } from "../../core/events/EventData.ts";

type Values = EventFormValues;
type Addressed = EventMember | Room;

const getEmail = ({ email }: Addressed) => email;

/** Only whom the user has added or removed: everybody else is as others have left them. */
const mergeLists = <Item extends Addressed>(
  initial: readonly Item[],
  current: readonly Item[],
  fresh: readonly Item[],
): Item[] => {
  const removed = differenceBy(initial, current, getEmail);
  const added = differenceBy(current, [...initial, ...fresh], getEmail);
  return [...differenceBy(fresh, removed, getEmail), ...added];
};

const getRooms = (slots: readonly ResourceSlot[]) =>
  slots.flatMap(({ resource }) => resource ?? []);

function mergeRooms(initial: Values, current: Values, fresh: Values): ResourceSlot[] {
  const slots = [...current.resources, ...fresh.resources];
  const rooms = mergeLists(
    getRooms(initial.resources),
    getRooms(current.resources),
    getRooms(fresh.resources),
  );
  return [
    ...rooms.flatMap(({ email }) => slots.find(({ resource }) => resource?.email === email) ?? []),
    ...current.resources.filter(({ resource }) => !resource),
  ];
}

const DATES = ["start", "end", "isAllDay"] as const;

/** A form holds more of these than is saved: hours under whole days, rules of other kinds, a blank name. */
const getSaved = (values: Values) =>
  pick(prepareEventValuesForServer(values, values, {}), ["name", ...DATES, "repetition"]);

/** What is saved alike is no difference. */
const dropUnsaved = (values: Values, fresh: Values): Values =>
  isEqual(getSaved(values), getSaved(fresh))
    ? { ...values, ...pick(fresh, ["name", ...DATES, "repeat", "repetition"]) }
    : values;

/** The form after others have changed its event: theirs, with the user's own changes on top. */
export function keepChanges(initial: Values, current: Values, fresh: Values): Values {
  const isChanged = (field: string) =>
    !isEqual(Reflect.get(initial, field), Reflect.get(current, field));
  const kept = Object.entries(current).filter(([field]) => isChanged(field));
  const hasNewPlace = isChanged("location") || isChanged("eventData");
  const values = {
    ...fresh,
    ...Object.fromEntries(kept),
    // A start with somebody else's end would be a time that nobody has chosen.
    ...(DATES.some(isChanged) && {
      start: current.start,
      end: current.end,
      isAllDay: current.isAllDay,
    }),
    location: hasNewPlace ? current.location : fresh.location,
    // The link to the map must not lead to another place than the text.
    eventData: hasNewPlace
      ? { ...fresh.eventData, location: current.eventData?.location }
      : fresh.eventData,
    organizer:
      initial.organizer?.email === current.organizer?.email ? fresh.organizer : current.organizer,
    attendees: mergeLists(initial.attendees, current.attendees, fresh.attendees),
    optionalAttendees: mergeLists(
      initial.optionalAttendees,
      current.optionalAttendees,
      fresh.optionalAttendees,
    ),
    resources: mergeRooms(initial, current, fresh),
  };
  return dropUnsaved(values, fresh);
}
