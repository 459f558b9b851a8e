/*
 * Turns what an event form wants to know or do into named requests to the server, and returns the
 * client's promise for each. Times that the form holds as numbers are written as local text on the
 * way out, here or by `writeWantedTime`. The class keeps no state but the client, so the order and
 * the dropping of late answers are up to its callers.
 */
import { parse, toLocalText } from "../../core/dates/dates.ts";
import type { Reservation } from "../../core/eventForm/actions.ts";
import type { AvailabilityRequest } from "../../core/events/availabilityRequest.ts";
import type { EventId } from "../../core/events/EventData.ts";
import type { RepetitionRule } from "../../core/repetition/convertRepetition.ts";
import type { MeetingTimesRequest } from "../../core/suggest/meetingTimes.ts";
import type { ModelClient } from "../models/ModelClient.ts";
import type { ModelParams } from "../models/models.ts";
import { writeWantedTime } from "../models/writeWantedTime.ts";

/** Milliseconds, or local text. */
type Moment = number | string;

/**
 * Shared by the questions that may be answered from a cache. Availability, attendees and suggested
 * times go without it, as do the requests that reserve, cancel or create something.
 */
const cached = { cache: true };

/** What an open form asks the server for. */
export class EventFormApi {
  constructor(private readonly client: ModelClient) {}

  getAvailabilities(request: AvailabilityRequest) {
    return this.client.ask("get-availabilities", writeWantedTime(request));
  }

  getRepetitionDescription({ start, repetition }: { start: Moment; repetition: RepetitionRule }) {
    // A start in milliseconds and the same start as text end up as one text, so both ask the same
    // question.
    const query = { start: toLocalText(parse(start)), repetition };
    return this.client.ask("get-repetition-description", query, cached);
  }

  findUsersAndResources(loginOrEmails: string | readonly string[]) {
    return this.client.ask("find-users-and-resources", { loginOrEmails }, cached);
  }

  reserveResources(reservation: Reservation) {
    return this.client.ask("do-reserve-resources", writeWantedTime(reservation));
  }

  /** Also while the page goes away. */
  cancelResourcesReservation(reservationId: number) {
    return this.client.ask(
      "do-cancel-resources-reservation",
      { reservationId },
      { keepalive: true },
    );
  }

  createConferenceCall(call: ModelParams<"do-create-conference-call">) {
    return this.client.ask("do-create-conference-call", call);
  }

  getAttendees(eventId: EventId) {
    return this.client.ask("get-attendees", { eventId });
  }

  getOptionalAttendees(eventId: EventId) {
    return this.client.ask("get-optional-attendees", { eventId });
  }

  getZoomPlanType(login: string | null) {
    return this.client.ask("get-zoom-plan-type", { login }, cached);
  }

  getUsersGaps(users: readonly string[], from: number, to: number) {
    return this.client.ask("get-users-gaps", writeMembersTime(users, from, to), cached);
  }

  getUsersRoomsNecessity(users: readonly string[], from: number, to: number) {
    return this.client.ask("get-users-rooms-necessity", writeMembersTime(users, from, to), cached);
  }

  suggestMeetingTimes(request: MeetingTimesRequest) {
    return this.client.ask("suggest-meeting-times", request);
  }

  getUserTelegramAccounts(login: string) {
    return this.client.ask("persolith-telegram-accounts", { login }, cached);
  }
}

/**
 * Both questions about members take the same fields. A constant below the class is fine here,
 * since the methods read it only when they are called.
 */
const writeMembersTime = (users: readonly string[], from: number, to: number) => ({
  users,
  from: toLocalText(from),
  to: toLocalText(to),
});
