import { Localizer } from "../../core/texts/Localizer.ts";
import type { FieldProps } from "../fields/fieldProps.ts";
import { EventFormField } from "../rows/EventFormField.tsx";

/** Adds a video meeting of one of two services. */
export const EventVideoField = (_: FieldProps) => (
  <EventFormField label={Localizer.get("event", "videoconference")} />
);
