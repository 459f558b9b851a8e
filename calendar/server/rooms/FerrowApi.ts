/*
 * Asks the server when people and rooms are taken around an edited event, and which rooms it
 * suggests. `getAllResources` and `getSelectedResources` differ in their query alone and meet in
 * `getSchedule`, while `suggestMeetingResources` sends a request of its own. Both ways end in
 * `addDetails`, which lays the directory's fields over those of each room. The form's times are
 * numbers, turned into local texts for the requests.
 */
import { toDateText, toLocalText } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { normalizeEventDates } from "../../core/eventForm/eventDates.ts";
import { getAttendeeEmails } from "../../core/eventForm/eventPayload.ts";
import { getResourceEmails } from "../../core/eventForm/rooms.ts";
import type { EventId } from "../../core/events/EventData.ts";
import { convertRepetition } from "../../core/repetition/convertRepetition.ts";
import type { OfficeSchedule } from "../../core/rooms/schedules.ts";
import type { ModelClient } from "../models/ModelClient.ts";
import { getRoomDetails } from "./getRoomDetails.ts";

interface Day {
  /**
   * Any moment of the day: `toDateText` leaves only its date.
   */
  date: number;
  /** The edited event takes nobody's time. */
  exceptEventId: EventId | null | undefined;
}

const NUMBER_OF_OPTIONS = 5;

/**
 * Cuts off the seconds: the first 16 characters of "2026-04-05T10:00:00" are "2026-04-05T10:00".
 */
const toMinutes = (time: number) => toLocalText(time).slice(0, 16);

/** The offices of the form's rows, in their order; two rows of one office give it twice. */
const getOfficeIds = ({ resources }: EventFormValues): number[] =>
  resources.flatMap(({ officeId }) => officeId ?? []);

/** The days of people and rooms that an event may need. Where no room is wanted nothing is asked. */
export class FerrowApi {
  constructor(private readonly client: ModelClient) {}

  /**
   * `date` is taken out of the query and set again as a text; the rest goes as it is. Unlike the
   * requests for rooms, this one is sent for an empty list, too.
   */
  getAvailabilityIntervals({ date, ...query }: Day & { emails: readonly string[] }) {
    return this.client.ask("get-availability-intervals", {
      ...query,
      date: toDateText(date),
      shape: "ids-only",
    });
  }

  /** All rooms of the form's offices that fit their filters. */
  getAllResources(event: EventFormValues, date: number) {
    const officeId = getOfficeIds(event);
    // Filters are matched to offices by their place, so an office without one still needs an
    // entry, or the later ones would shift. Offices 3, 5, 3 give three filters, the first and the
    // last alike.
    const filter = officeId.map((id) => event.resourcesFilter[id] ?? "");
    return this.getSchedule({ officeId, filter }, { date, exceptEventId: event.id });
  }

  getSelectedResources(event: EventFormValues, date: number) {
    // An event without chosen rooms gives an empty `email`, at which `getSchedule` stops.
    const query = { officeId: getOfficeIds(event), email: getResourceEmails(event) };
    return this.getSchedule(query, { date, exceptEventId: event.id });
  }

  private async getSchedule(
    query: { officeId: number[]; email?: string[]; filter?: string[] },
    { date, exceptEventId }: Day,
  ): Promise<OfficeSchedule[]> {
    // An empty list ends it here, but an absent one doesn't: `undefined` is not 0, so
    // `getAllResources`, which gives no `email`, goes on.
    if ([query.officeId, query.email].some((wanted) => wanted?.length === 0)) {
      return [];
    }
    const { intervals } = await this.client.ask("get-resources-schedule", {
      ...query,
      date: toDateText(date),
      exceptEventId,
    });
    return this.addDetails(intervals.offices);
  }

  async suggestMeetingResources(event: EventFormValues, date: number, isSeries: boolean) {
    // The normalized start serves both the repetition and the texts below, so that they agree.
    const { start, end } = normalizeEventDates(event);
    const { id, instanceStartTs, organizer, resources, resourcesFilter } = event;
    const officeIds = getOfficeIds(event);
    // Rows without an office have dropped out of the list, so it may be empty though the form has
    // rows.
    if (officeIds.length === 0) {
      return [];
    }
    // Two rows of one office make two entries with the same filter, each with the addresses chosen
    // in both rows, since rows are picked by office. The organizer, if there is one, goes first
    // among the users.
    const { offices } = await this.client.ask("suggest-meeting-resources", {
      offices: officeIds.map((officeId) => ({
        id: officeId,
        filter: resourcesFilter[officeId] ?? "",
        selectedResourceEmails: getResourceEmails({
          resources: resources.filter((row) => row.officeId === officeId),
        }),
      })),
      repetition: isSeries ? convertRepetition(start, event.repetition) : undefined,
      users: [...(organizer ? [organizer.email] : []), ...getAttendeeEmails(event)],
      date: toDateText(date),
      selectedStart: toMinutes(start),
      eventStart: toMinutes(start),
      eventEnd: toMinutes(end),
      ignoreUsersEvents: event.ignoreUsersEvents,
      numberOfOptions: NUMBER_OF_OPTIONS,
      exceptEventId: id,
      instanceStartTs: instanceStartTs ? toLocalText(instanceStartTs) : undefined,
    });
    return this.addDetails(offices);
  }

  /** The directory knows more of the rooms than their schedules tell. */
  private async addDetails(offices: readonly OfficeSchedule[] = []): Promise<OfficeSchedule[]> {
    // The rooms of all offices in one list, so that the directory is asked for them together.
    const rooms = offices.flatMap(({ resources }) => resources.map(({ info }) => info));
    const details = await getRoomDetails(this.client, rooms, { cache: true });
    // Builds new objects and leaves the reply as it was. The directory's fields are spread last
    // and win over the schedule's; a room that it doesn't know spreads `undefined`, which adds
    // nothing.
    return offices.map((office) => ({
      ...office,
      resources: office.resources.map((room) => ({
        ...room,
        info: { ...room.info, ...details.get(room.info.email) },
      })),
    }));
  }
}
