/*
 * Turns a member of an event into the words shown for him: a name, and a note with a tone. An
 * answer to the invitation goes before availability, and each is looked up in its own table of
 * tones. No tone means no note.
 */
import { Availability } from "../../../core/events/Availability.ts";
import { Decision } from "../../../core/events/Decision.ts";
import type { EventMember } from "../../../core/events/EventData.ts";
import { own } from "../../../core/own.ts";
import { isNativeEmail } from "../../../core/runtime/appConfig.ts";
import { Environment } from "../../../core/runtime/environment.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";

type Named = Pick<EventMember, "email" | "name">;

/** "Ann Lee, @ann" */
export function getMemberName({ email, name }: Named): string {
  if (isNativeEmail(email)) {
    return Localizer.get("common", "me");
  }
  return name && Environment.isCorp ? `${name}, @${email.split("@")[0]}` : name || email;
}

/** Good news, bad news, and what may still change. */
export type Tone = "good" | "bad" | "open";

interface Note {
  text: string;
  tone: Tone;
}

const DECISION_TONES: Record<Decision, Tone> = {
  [Decision.YES]: "good",
  [Decision.NO]: "bad",
  [Decision.MAYBE]: "open",
  [Decision.UNDECIDED]: "open",
};

const AVAILABILITY_TONES: Record<Availability, Tone | null> = {
  [Availability.AVAILABLE]: "good",
  [Availability.BUSY]: "bad",
  [Availability.MAYBE]: "open",
  [Availability.UNKNOWN]: null,
};

/** Whether somebody comes; of whom nothing is known yet, whether he could. */
export function describeMember(
  { email, decision, availability }: EventMember,
  isOrganizer: boolean,
): Note | null {
  // For an organizer the decision is passed over: "yes" with "busy" gives "Busy", and "yes" alone
  // gives null.
  const answer = decision && !isOrganizer && own(DECISION_TONES, decision);
  if (answer) {
    const kind = isNativeEmail(email) ? "decision" : "memberDecision";
    return { text: Localizer.get("event", `${kind}_${decision}`), tone: answer };
  }
  const tone = availability && AVAILABILITY_TONES[availability];
  return tone ? { text: Localizer.find("event", `availability_${availability}`), tone } : null;
}
