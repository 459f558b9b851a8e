import type { Map as ImmutableMap } from "immutable";
import type { TimezoneRecord } from "./TimezoneRecord.ts";

/** By the zone's id. */
export type TimezonesState = ImmutableMap<string, TimezoneRecord>;
