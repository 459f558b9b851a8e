import { mapValues } from "es-toolkit";
import { getTimezoneOffset, MINUTE } from "../dates/dates.ts";
import { EventRecord, withTimes } from "../events/EventRecord.ts";
import { AppConfig } from "../runtime/appConfig.ts";
import type { Transform } from "./SlicePersistor.ts";

/**
 * Marks a stored day with the clocks by which it was written. When these have changed since, its events
 * stay at their local times, as on the server; in another zone nobody knows where they are.
 */
export const zoneTransform: Transform = {
  write: (day) => ({
    timezoneId: AppConfig.date.timezoneId,
    timezoneOffset: getTimezoneOffset(),
    ...Object(day),
  }),
  read(stored) {
    const { timezoneId, timezoneOffset, ...day } = Object(stored);
    // Older versions have written no marks.
    if (timezoneOffset === undefined) {
      return day;
    }
    if (timezoneId !== AppConfig.date.timezoneId) {
      return null;
    }
    const shift = (getTimezoneOffset() - timezoneOffset) * MINUTE;
    return mapValues(day, (value) => (value instanceof EventRecord ? move(value, shift) : value));
  },
};

const move = (event: EventRecord, shift: number) =>
  shift === 0
    ? event
    : withTimes(event, {
        start: event.start + shift,
        end: event.end + shift,
        instanceStartTs: event.instanceStartTs + shift,
      });
