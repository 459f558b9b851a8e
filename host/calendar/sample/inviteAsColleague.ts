/*
 * Adds an undecided invitation from a colleague at the next hour in which the owner has nothing to
 * do. The search asks `getEngagements` hour by hour, and `calendar.add` then stores the event and
 * marks it as changed.
 */
import { getEngagements } from "./engagements.ts";
import { makeEvent } from "./KeptEvent.ts";
import { nora } from "./people.ts";
import type { SampleCalendar } from "./SampleCalendar.ts";
import { HOUR, startOfDay } from "./time.ts";

const topics = ["Two minutes about the lamps", "Who has the keys?", "Coffee on the roof"];

/** Somebody would like to see her within the hour that is free next. */
export function inviteAsColleague(calendar: SampleCalendar): void {
  const id = calendar.makeId();
  // Whole-day events would block every hour of their days and push the invitation far ahead.
  const events = calendar.events.filter(({ isAllDay }) => !isAllDay);
  // Wall time is read with the UTC getters. At 14:20 the search begins at 15:00, at 23:10 with the
  // next midnight.
  let start =
    startOfDay(calendar.clock.now) + (new Date(calendar.clock.now).getUTCHours() + 1) * HOUR;
  // Undecided invitations count as engagements too, so a second call finds a later hour than the
  // first.
  while (getEngagements(events, nora.email, { start, end: start + HOUR }).length > 0) {
    start += HOUR;
  }
  calendar.add(
    makeEvent({
      id,
      name: topics[id % topics.length] ?? "",
      start,
      end: start + HOUR,
      organizer: "david.okoye@staff.example.com",
      attendees: { [nora.email]: "undecided" },
    }),
  );
}
