/*
 * Puts together a time and an office from one of two sources: the availability record in the
 * mobile app, if it has an update time, or else the card's last office, whose time is already in
 * words.
 */
import { upperFirst } from "es-toolkit";
import { daysBetween, format, MINUTE, now, parse } from "../../../core/dates/dates.ts";
import type { PersolithCard } from "../../../core/people/PersolithCard.ts";
import { Environment } from "../../../core/runtime/environment.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";

function formatMoment(time: number): string {
  // A time ahead of the clock gives a negative difference, so it also counts as just now.
  if (now() - time < 15 * MINUTE) {
    return Localizer.get("common", "justNow");
  }
  const days = daysBetween(time, now());
  if (days > 1) {
    return format(time, "L");
  }
  const day = Localizer.get("todo", days === 0 ? "dueDateToday" : "dueDateYesterday");
  return `${day}, ${format(time, "HH:mm")}`;
}

/** When somebody was last in an office, and in which one; nothing when either isn't known. */
export function getLastSeen({ availability, last_office: last }: PersolithCard): string | null {
  // Holds the update time itself, not a boolean, for parse below. It also picks the office, so
  // time and office come from the same source.
  const isKnown = Environment.isMobileApp && availability?.updated_at;
  const time = isKnown ? formatMoment(parse(isKnown)) : last?.ago;
  const office = isKnown ? availability?.office_name : last?.office;
  return time && office ? `${upperFirst(time)}, ${office}` : null;
}
