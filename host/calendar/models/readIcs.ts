/*
 * Turns the text of an iCalendar file into plain events. The text is cut into one block per
 * VEVENT, fields are picked from a block by regular expression, and each date found goes through
 * readTime, which calls the given fromClock only for times that end in Z.
 */
import { DAY, fromText, HOUR } from "../sample/time.ts";

export interface ImportedEvent {
  name: string;
  start: number;
  end: number;
  isAllDay: boolean;
}

type FromClock = (time: number) => number;

/** "20260612", "20260612T100000" or, by the clock of Greenwich, "20260612T100000Z". */
function readTime(text: string, fromClock: FromClock): number {
  const [date = "", time = ""] = text.split("T");
  const day = fromText(date.replace(/(\d{4})(\d\d)(\d\d)/, "$1-$2-$3"));
  // Digits are taken in pairs, so "103000" gives 10 and 30 and the seconds are dropped; a bare
  // date has no pairs and stays at midnight.
  const [hours = 0, minutes = 0] = (time.match(/\d\d/g) ?? []).map(Number);
  const moment = day + hours * HOUR + (minutes * HOUR) / 60;
  return text.endsWith("Z") ? fromClock(moment) : moment;
}

/** Names and times: enough for a sample. */
export function readIcs(text: string, fromClock: FromClock): ImportedEvent[] {
  // Folded lines are joined first, because a field is read only to the end of its line.
  const blocks = text
    .replace(/\r?\n[ \t]/g, "")
    .split("BEGIN:VEVENT")
    .slice(1);
  return blocks.map((block) => {
    const read = (field: string) =>
      new RegExp(`^${field}[^:\\n]*:(.*)$`, "m").exec(block)?.[1]?.trim();
    const startText = read("DTSTART") ?? "";
    const isAllDay = !startText.includes("T");
    const start = readTime(startText, fromClock);
    const endText = read("DTEND");
    const end = endText ? readTime(endText, fromClock) : start + (isAllDay ? DAY : HOUR);
    return { name: read("SUMMARY") ?? "", start, end, isAllDay };
  });
}
