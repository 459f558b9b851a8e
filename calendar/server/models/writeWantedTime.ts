import { parse, toLocalText } from "../../core/dates/dates.ts";
import type { WantedTime } from "../../core/events/availabilityRequest.ts";

const toText = (time: number | string) => toLocalText(parse(time));

/** The server takes all moments as local texts. Whatever else is asked for goes along. */
export const writeWantedTime = <Wanted extends WantedTime>(wanted: Wanted) => ({
  ...wanted,
  start: toText(wanted.start),
  end: toText(wanted.end),
  instanceStartTs: wanted.instanceStartTs ? toText(wanted.instanceStartTs) : undefined,
});
