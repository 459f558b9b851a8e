import { Localizer } from "../../core/texts/Localizer.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import type { FieldProps } from "./fieldProps.ts";

/** What the participants may do. */
export const AccessField = (_: FieldProps) => (
  <EventFormField label={Localizer.get("event", "fieldTitle_access")} />
);
