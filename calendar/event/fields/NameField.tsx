/*
 * Edits the event's name, or shows it as text when read-only; what is typed goes to the owner and
 * to the form alike.
 */
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornTextinput } from "../../kit/wrappers/index.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import { EVENT_NAME } from "./constants.ts";
import type { NameFieldProps } from "./fieldProps.ts";
import { useFieldValue } from "./useFieldValue.ts";

export function NameField({ readOnly, focused, onChange, ...field }: NameFieldProps) {
  // An unset name becomes an empty string, which keeps the text input controlled.
  const [name = "", write] = useFieldValue(field, "name");
  return (
    <EventFormField
      className="qa-NameField"
      label={Localizer.get("event", "fieldTitle_name")}
      readOnly={readOnly}
      renderValue={() => name}
    >
      <VornTextinput
        size="m"
        text={name}
        controlAttrs={{ autoFocus: focused, maxLength: EVENT_NAME }}
        onChange={(text) => {
          // The owner hears of each edit first, then the form takes the same text.
          onChange?.("name", text);
          write(text);
        }}
      />
    </EventFormField>
  );
}
