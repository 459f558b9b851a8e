/*
 * Provides sample layers and generates events that look like a filled calendar. Every choice is
 * drawn from one seeded sequence, so equal arguments give equal events. For the same reason, a
 * roll that is added, removed or moved changes what is drawn after it.
 */
import { DAY, HOUR, MINUTE } from "../../../core/dates/dates.ts";
import type { EventData } from "../../../core/events/EventData.ts";
import type { LayerData } from "../../../core/layers/actions.ts";

export const sampleLayers: LayerData[] = [
  { id: 1, type: "user", name: "Work", color: "#4887e1", isDefault: true },
  { id: 2, type: "user", name: "Family", color: "#0d866a" },
  { id: 3, type: "user", name: "Sport", color: "#e67f0d" },
  { id: 4, type: "user", name: "Travel", color: "#b65ac8" },
];

const meetings = [
  "Team meeting",
  "Design review: the new calendar",
  "Lunch with Anna",
  "Call with the Lisbon office",
  "Interview",
  "1:1 with Peter",
  "Swimming",
  "Piano lesson",
  "Quarterly planning with sales, support and everybody who has an opinion on it",
  "Dentist",
  "Release",
  "Parents' evening",
];
const wholeDays = ["Anna in Lisbon", "On call", "Conference", "Moving house", "Holiday"];

/** The same numbers each time. */
function makeDice(seed: number): (sides: number) => number {
  let state = seed;
  return (sides) => {
    // Seed 7 gives 337897 first, which is 0 on seven sides. The product stays below 2^53, so no
    // digits are lost. A seed of 0 would stay 0 for good.
    state = (state * 48271) % 2147483647;
    return state % sides;
  };
}

/** So many events over the days from `start` on: mostly short meetings, some trips. */
export function makeSampleEvents(start: number, days: number, count: number): EventData[] {
  const roll = makeDice(7);
  return Array.from({ length: count }, (_, i): EventData => {
    const day = start + roll(days) * DAY;
    const isLong = roll(9) === 0;
    // Meetings begin between 8:00 and 18:45, on a quarter of an hour.
    const from = isLong ? day : day + (8 + roll(11)) * HOUR + roll(4) * 15 * MINUTE;
    // Trips last one to four days, meetings from 15 minutes to two and a half hours.
    const duration = isLong ? (1 + roll(4)) * DAY : (1 + roll(6)) * 15 * MINUTE + roll(2) * HOUR;
    const titles = isLong ? wholeDays : meetings;
    // Only events that are no invitations roll for their decision, so the number of rolls differs
    // from event to event.
    const isInvitation = roll(8) === 0;
    // The layer ids must exist in `sampleLayers`: whole-day events go to 4, meetings to 1, 2 or 3.
    return {
      id: 1000 + i,
      externalId: `sample-${i}`,
      name: titles[roll(titles.length)] ?? "",
      start: from,
      end: from + duration,
      instanceStartTs: from,
      isAllDay: isLong,
      layerId: 1 + (isLong ? 3 : roll(3)),
      actions: { edit: !isInvitation, accept: isInvitation, reject: isInvitation },
      decision: isInvitation ? "undecided" : roll(6) === 0 ? "maybe" : "yes",
      attendees: roll(3) === 0 ? { "anna@example.com": { email: "anna@example.com" } } : {},
      isRecurrence: roll(12) === 0,
    };
  });
}
