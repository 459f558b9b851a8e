/*
 * Turns a table of hours east of Greenwich into time zone records with a numeric and a written
 * offset. The numeric one is in minutes with the sign reversed, as JavaScript's getTimezoneOffset
 * has it: one hour east is -60 but is written "+01:00".
 */
import type { TimezoneFields } from "../../../calendar/core/timezones/TimezoneRecord.ts";

/** Hours east of Greenwich. */
const zones: [id: string, hours: number][] = [
  ["Pacific/Honolulu", -10],
  ["America/Los_Angeles", -8],
  ["America/Denver", -7],
  ["America/Chicago", -6],
  ["America/New_York", -5],
  ["America/Sao_Paulo", -3],
  ["Atlantic/Azores", -1],
  ["Europe/Lisbon", 0],
  ["Europe/London", 0],
  ["Africa/Lagos", 1],
  ["Europe/Berlin", 1],
  ["Europe/Paris", 1],
  ["Europe/Kyiv", 2],
  ["Europe/Istanbul", 3],
  ["Asia/Dubai", 4],
  ["Asia/Kolkata", 5.5],
  ["Asia/Bangkok", 7],
  ["Asia/Singapore", 8],
  ["Asia/Tokyo", 9],
  ["Australia/Sydney", 10],
  ["Pacific/Auckland", 12],
];

const pad = (value: number) => String(value).padStart(2, "0");

function format(hours: number): string {
  // Drops the sign first, since rounding down a negative half hour would give the wrong hour. 5.5
  // becomes 330 minutes and then "+05:30".
  const minutes = Math.abs(hours) * 60;
  return `${hours < 0 ? "-" : "+"}${pad(Math.floor(minutes / 60))}:${pad(minutes % 60)}`;
}

/** As they are in winter. */
export const timezones: TimezoneFields[] = zones.map(([id, hours]) => ({
  id,
  offset: -60 * hours,
  formattedOffset: format(hours),
}));
