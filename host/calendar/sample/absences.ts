/*
 * Keeps who is away or works elsewhere in days relative to today, and turns that into absolute
 * times when somebody asks about a span. As nothing is stored with a date, the same people are
 * away whenever the sample runs.
 */
import type { MemberGap } from "../../../calendar/core/events/EventData.ts";
import { DAY, HOUR, type Span, startOfDay } from "./time.ts";

interface Absence {
  type: string;
  /** Counted from today. */
  day: number;
  /** Whole days unless there are hours. */
  days?: number;
  /**
   * Hours from the midnight of `day`; where they are given, `days` has no effect on the end.
   */
  hours?: [from: number, to: number];
}

export interface Presence {
  workMode: "office" | "remote" | "mixed";
  absences: Absence[];
}

/** Those who aren't simply in the office, by login. */
export const presences: Readonly<Record<string, Presence>> = {
  "anton.fischer": { workMode: "office", absences: [{ type: "vacation", day: -3, days: 12 }] },
  "duarte.reis": { workMode: "remote", absences: [] },
  "bea.lorenz": { workMode: "mixed", absences: [{ type: "remote-work", day: 0, days: 2 }] },
  "carl.winter": { workMode: "office", absences: [{ type: "absence", day: 0, hours: [14, 16] }] },
  "vera.simon": { workMode: "office", absences: [{ type: "illness", day: -1, days: 3 }] },
};

/**
 * A login without an entry has no gaps. One that merely touches the border of the span is left
 * out.
 */
export const getGaps = (
  login: string,
  span: Span,
  now: number,
): (Span & Pick<MemberGap, "type" | "isAllDay">)[] =>
  (presences[login]?.absences ?? [])
    .map(({ type, day, days = 1, hours }) => {
      // A vacation with day -3 and days 12 runs from midnight three days ago to midnight nine days
      // ahead; hours 14 and 16 on day 0 give today from 14:00 to 16:00.
      const midnight = startOfDay(now) + day * DAY;
      return {
        type,
        isAllDay: !hours,
        start: midnight + (hours?.[0] ?? 0) * HOUR,
        end: midnight + (hours?.[1] ?? 24 * days) * HOUR,
      };
    })
    .filter(({ start, end }) => start < span.end && end > span.start);
