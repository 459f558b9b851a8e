import { format, parse } from "../../core/dates/dates.ts";
import type { Room } from "../../core/events/EventData.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

/** Until when a room is free for an event that repeats; nothing when it is free for all of it. */
export const describeDueDate = ({ dueDate, availableRepetitions = 0 }: Room): string | undefined =>
  dueDate
    ? Localizer.get("event", "resourceDueDate", {
        dueDate: format(parse(dueDate), Localizer.get("dateFormats", "D_MMMM")),
        availableRepetitions,
      })
    : undefined;
