import { Localizer } from "../../core/texts/Localizer.ts";
import type { FieldProps } from "../fields/fieldProps.ts";
import { EventFormField } from "../rows/EventFormField.tsx";

/** Adds a video meeting where there is one service only. */
export const EventParlocamField = (_: FieldProps) => (
  <EventFormField label={Localizer.get("event", "parlocam_title")} />
);
