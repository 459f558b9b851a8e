/*
 * Embeds a survey of the forms service in a frame, with the language and the receiver passed in
 * its query.
 */
import { calendarServices } from "../../../settings.ts";
import { cnNewYear } from "./cnNewYear.ts";

export interface CongratsFormProps {
  isProd: boolean;
  lang: string;
  receiver?: string | undefined;
  className?: string;
}

/** The forms service's own page, which sends the congratulation. */
export function CongratsForm({ isProd, lang, receiver, className }: CongratsFormProps) {
  // Outside production the language plays no part; in production "ru" gives 88661 and any other
  // language 89349.
  const survey = !isProd ? 89024 : lang === "ru" ? 88661 : 89349;
  // An empty receiver is left out like an absent one.
  const query = new URLSearchParams({ iframe: "1", lang, ...(receiver ? { receiver } : {}) });
  return (
    <iframe
      title="2022"
      className={cnNewYear("Form", [className])}
      src={`${calendarServices.forms}/surveys/${survey}/?${query}`}
      referrerPolicy="origin"
    />
  );
}
