import type { Map as ImmutableMap } from "immutable";
import type { HolidayRecord } from "./HolidayRecord.ts";

/** By the digits of the day's first moment. */
export type HolidaysState = ImmutableMap<string, HolidayRecord>;
