/*
 * Puts the server's answers about people, rooms and times into the event form they were asked for.
 * The wrapped form reducer runs first, then the form named in the action's meta gets its values
 * reduced. Handlers return only the values they decide on, and the mark helpers build these by
 * merging changes into single people and rooms. Whatever turns out equal keeps its identity on
 * every level, from a person up to the whole state, so an answer without news changes nothing.
 */
import isEqual from "react-fast-compare";
import type { Action, Reducer } from "redux";
import { eventActions } from "../events/actions.ts";
import type { AvailabilityEntry } from "../events/availabilityRequest.ts";
import type { EventMember, ResourceSlot, Room } from "../events/EventData.ts";
import type { FormState, FormsState } from "../forms/formReducer.ts";
import { own } from "../own.ts";
import type { ActionOf, FormMeta } from "../store/actions.ts";
import { createMergeReducer } from "../store/createReducer.ts";
import { eventFormActions } from "./actions.ts";
import type { EventFormValues } from "./EventFormValues.ts";
import { makeGapMarker } from "./gapMarker.ts";
import { makeGetRoomError } from "./roomSizeError.ts";

/** Forms of previews hold only some of them. */
type Values = Partial<EventFormValues>;

type Actions =
  | ActionOf<typeof eventFormActions>
  | ActionOf<{ one: typeof eventActions.makeUpdateDecisionSuccess }>;

/** Takes only what is new: nothing else is drawn again, or counts as changed by the user. */
function merge<Item extends object>(item: Item, changes: Partial<Item>): Item {
  // Null and undefined count as the same, so clearing a field that was never set is no news. A
  // field that did hold something is overwritten with undefined.
  const news = Object.entries(changes).filter(
    ([name, value]) => !isEqual(Reflect.get(item, name) ?? null, value ?? null),
  );
  // Handing back the item itself lets callers find out by === whether anything changed.
  return news.length > 0 ? { ...item, ...Object.fromEntries(news) } : item;
}

/**
 * Gives only the fields to change; an empty object leaves the person as is.
 */
type GetMarks = (person: EventMember) => Partial<EventMember>;

/**
 * A list that the form doesn't hold isn't added to it.
 */
const markMembers = ({ attendees, optionalAttendees }: Values, getMarks: GetMarks): Values => {
  const mark = (person: EventMember) => merge(person, getMarks(person));
  return {
    ...(attendees && { attendees: attendees.map(mark) }),
    ...(optionalAttendees && { optionalAttendees: optionalAttendees.map(mark) }),
  };
};

const markOrganizer = ({ organizer }: Values, getMarks: GetMarks): Values =>
  organizer ? { organizer: merge(organizer, getMarks(organizer)) } : {};

const markEverybody = (values: Values, getMarks: GetMarks): Values => ({
  ...markMembers(values, getMarks),
  ...markOrganizer(values, getMarks),
});

/**
 * Rows without a room pass through untouched. Merging twice keeps both the room and its row the
 * same object when the marks bring nothing new.
 */
const markRooms = (
  { resources }: Values,
  getMarks: (room: Room, slot: ResourceSlot) => Partial<Room>,
): Values =>
  resources
    ? {
        resources: resources.map((slot) =>
          slot.resource
            ? merge(slot, { resource: merge(slot.resource, getMarks(slot.resource, slot)) })
            : slot,
        ),
      }
    : {};

function makeGetAvailability(entries: readonly AvailabilityEntry[]) {
  // Should an address come twice, its last entry counts.
  const byEmail = new Map(entries.map((entry) => [entry.email, entry]));
  return {
    ofPerson({ email }: EventMember): Partial<EventMember> {
      const { availability } = byEmail.get(email) ?? {};
      return availability ? { availability } : {};
    },
    // All three fields are taken even when the entry lacks some, so a dueDate from an earlier
    // check doesn't outlive a newer answer.
    ofRoom({ email }: Room): Partial<Room> {
      const entry = byEmail.get(email);
      return entry
        ? {
            availability: entry.availability,
            availableRepetitions: entry.availableRepetitions,
            dueDate: entry.dueDate,
          }
        : {};
    },
  };
}

const reduceValues = createMergeReducer<Values, Actions>(
  {},
  {
    [eventFormActions.checkMembersAvailabilitySuccess.type]: (values, { payload }) => {
      // The undefined comes first and a found availability overrides it: a person known as busy
      // loses that mark if this answer leaves him out.
      const { ofPerson } = makeGetAvailability(payload.membersAvailability);
      // Of whom the server says nothing, nothing is known any more.
      return markMembers(values, (person) => ({ availability: undefined, ...ofPerson(person) }));
    },
    [eventFormActions.checkOrganizerAvailabilitySuccess.type]: (values, { payload }) =>
      markOrganizer(values, () => ({ availability: payload.availability })),
    [eventFormActions.checkAvailabilitiesSuccess.type]: (values, { payload }) => {
      // One list answers for people and rooms alike. Whoever isn't in it keeps his earlier mark,
      // unlike in the check of members above.
      const { ofPerson, ofRoom } = makeGetAvailability(payload.availabilities);
      return { ...markEverybody(values, ofPerson), ...markRooms(values, ofRoom) };
    },
    [eventFormActions.checkResourcesAvailabilitySuccess.type]: (values, { payload }) =>
      markRooms(values, makeGetAvailability(payload.resourcesAvailability).ofRoom),

    [eventFormActions.setGaps.type]: (values, { payload }) =>
      markEverybody(values, ({ login = "" }) => {
        const presence = own(payload.gaps, login);
        // Null, not an empty object, so that a mark made for another time goes away.
        return { gap: presence ? makeGapMarker(presence, payload) : null };
      }),

    [eventFormActions.checkResourcesSize.type]: (values, { payload }) => {
      const { attendees = [], organizer, resources = [] } = values;
      // The organizer is handed over with the attendees; optional attendees play no part in the
      // size of a room.
      const people = organizer ? [...attendees, organizer] : attendees;
      const getError = makeGetRoomError(people, resources, payload);
      // A room that fits gets an undefined error, which removes an earlier one.
      return markRooms(values, (_, slot) => ({ error: getError(slot) }));
    },
    [eventFormActions.setResourcesAutofit.type]: (
      { resources = [] },
      { payload: { status, officeIds = [] } },
    ) => {
      // The rows searched for replace all empty ones. With a room in office 5 and an empty row in
      // 9, an accepted search in 5 and 7 gives the room, then empty rows for 5 and 7. Any other
      // status leaves the rows alone, and autofit stays enabled only if one of them is empty.
      const chosen = resources.filter(({ resource }) => resource);
      return status === "ACCEPTED"
        ? {
            resources: [...chosen, ...officeIds.map((officeId) => ({ officeId, resource: null }))],
            isAutofitOn: true,
            isAutofitEnabled: true,
            searchedOffices: officeIds,
          }
        : { isAutofitOn: false, isAutofitEnabled: chosen.length < resources.length };
    },
    [eventFormActions.updateResourcesAutofit.type]: ({ resources = [], isAutofitOn }) => {
      // Without an empty row there is nothing to search for. This can turn the search off but
      // never on.
      const isAutofitEnabled = resources.some(({ resource }) => !resource);
      // What the server hasn't told yet stays unknown.
      return { isAutofitEnabled, isAutofitOn: isAutofitOn && isAutofitEnabled };
    },

    [eventFormActions.setSuggestedIntervals.type]: (_, { payload }) => ({
      suggestedIntervals: payload.intervals,
    }),
    [eventFormActions.setZoomCreatorPlanType.type]: (_, { payload }) => ({
      zoomCreatorPlanType: payload.type,
    }),
    [eventFormActions.resetAddZoomLink.type]: () => ({ addZoomLink: false }),
    [eventFormActions.setLocationUri.type]: ({ eventData }, { payload: { uri = "" } }) => ({
      eventData: { ...eventData, location: { uri } },
    }),
    // Here the fields lie on the action itself, not in a payload.
    [eventActions.makeUpdateDecisionSuccess.type]: ({ attendees }, { myEmail, decision }) =>
      attendees && {
        attendees: attendees.map((person) =>
          person.email === myEmail ? merge(person, { decision }) : person,
        ),
      },
  },
);

/** What the server says of people, rooms and times, in the values of the form that it was asked for. */
export function eventFormReducer(
  form: FormState<Values>,
  action: Action<string>,
): FormState<Values> {
  const values = merge(form.values, reduceValues(form.values, action));
  // An answer is saved already: whoever gives up an edit keeps it.
  const isAnswer = action.type === eventActions.makeUpdateDecisionSuccess.type;
  // The answer is applied to the initial values on their own rather than copied from the current
  // ones, which would carry unsaved edits along.
  const initial = isAnswer ? merge(form.initial, reduceValues(form.initial, action)) : form.initial;
  return values === form.values && initial === form.initial ? form : { ...form, values, initial };
}

/** Event forms take what is said to them by name. One that is gone stays so. */
export const withEventForms =
  (reduce: Reducer<FormsState, Action<string>>): Reducer<FormsState, Action<string>> =>
  (state, action) => {
    // The plain form actions come first, so the lookup below sees a form as this same action left
    // it.
    const forms = reduce(state, action);
    const { meta }: { meta?: Partial<FormMeta> } = Object(action);
    const name = meta?.form ?? "";
    const held = own(forms, name);
    const form = held && eventFormReducer(held, action);
    // The state is copied only if this form really changed.
    return !form || form === held ? forms : { ...forms, [name]: form };
  };
