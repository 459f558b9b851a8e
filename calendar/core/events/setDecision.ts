import type { Decision } from "./Decision.ts";
import type { EventRecord } from "./EventRecord.ts";

/** The user's answer, also in the list of those who were asked. */
export function setDecision(event: EventRecord, decision: Decision, email: string): EventRecord {
  const answered = event.set("decision", decision);
  const attendee = event.attendees[email];
  return attendee
    ? answered.set("attendees", { ...event.attendees, [email]: { ...attendee, decision } })
    : answered;
}
