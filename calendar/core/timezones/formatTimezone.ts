import { Localizer } from "../texts/Localizer.ts";
import type { TimezoneFields } from "./TimezoneRecord.ts";

/** "(UTC+01:00) Berlin"; a zone without a name goes by its id. */
export function formatTimezone({ id, formattedOffset }: Readonly<TimezoneFields>): string {
  return `(UTC${formattedOffset}) ${Localizer.find("timezones", id ?? "") || id}`;
}
