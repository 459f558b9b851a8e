export const REPETITION_TYPES = ["daily", "weekly", "monthly", "yearly"] as const;
export type RepetitionType = (typeof REPETITION_TYPES)[number];

export const EVERY_N_DAY = "everyNDay";
export const EVERY_WORK_DAY = "everyWorkDay";
/** Monthly, on the same number of the month. */
export const EVERY_NTH_DAY = "everyNthDay";
/** Monthly, on the same weekday of the same week. */
export const EVERY_NTH_WEEK_DAY = "everyNthWeekDay";

/** Weekdays as the server and the forms write them, from Sunday. */
export const WEEKDAYS = ["sun", "mon", "tue", "wed", "thu", "fri", "sat"] as const;
export const WORK_DAYS = "mon,tue,wed,thu,fri";

/** What the editor edits: all kinds side by side, so that switching between them loses nothing. */
export interface RepetitionFormValues {
  type: RepetitionType;
  daily: { each: number; every: typeof EVERY_N_DAY | typeof EVERY_WORK_DAY };
  /** The days are names of `WEEKDAYS`, joined by commas. */
  weekly: { each: number; weeklyDays: string };
  monthly: {
    eachDay: number;
    eachWeekDay: number;
    monthlyLastweek: boolean;
    every: typeof EVERY_NTH_DAY | typeof EVERY_NTH_WEEK_DAY;
  };
  yearly: { each: number };
  /** The last day, in milliseconds; nothing when the series has no end. */
  dueDate?: number | string | null;
}

/** What the server keeps. */
export interface RepetitionRule {
  type: "daily" | "weekly" | "monthly-number" | "monthly-day-weekno" | "yearly";
  each: number;
  weeklyDays?: string;
  /** Of "monthly-day-weekno": the weekday of the month's last week. */
  monthlyLastweek?: boolean;
  /** "YYYY-MM-DD" */
  dueDate?: string;
}
