/*
 * Shows the event's description as formatted HTML when read-only, and otherwise as a textarea that
 * waits behind a link while there is no text. The plain text and its HTML are two separate form
 * values: typing writes the first, reading shows the second.
 */
import { useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { Add } from "../../common/controls/Add.tsx";
import { FormattedDescription } from "../../common/description/FormattedDescription.tsx";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornTextarea } from "../../kit/wrappers/index.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import { EVENT_DESCRIPTION } from "./constants.ts";
import type { DescriptionFieldProps } from "./fieldProps.ts";
import { useFieldValue } from "./useFieldValue.ts";

/** A link until there is something to describe; once open, it stays so. */
export function DescriptionField({ readOnly, focused, ...field }: DescriptionFieldProps) {
  const [text = "", write] = useFieldValue(field, "description");
  const html = useSelector((state: CalendarState) => field.selector(state, "descriptionHtml"));
  // Only the first render takes its state from the text; clearing the textarea later doesn't fold
  // it back into a link.
  const [isOpen, setOpen] = useState(text !== "");
  const [isFocused, setFocused] = useState(Boolean(focused));
  // Follows the prop when it changes after the first render, since useState reads its argument
  // just once.
  useEffect(() => setFocused(Boolean(focused)), [focused]);
  // Setting state while rendering is fine here: the condition is false on the next pass, so it
  // can't loop.
  if (text && !isOpen) {
    // It may arrive late.
    setOpen(true);
  }
  return (
    <EventFormField
      className="qa-DescriptionField"
      label={readOnly ? undefined : Localizer.get("event", "fieldTitle_description")}
      readOnly={readOnly}
      behindLink={!readOnly && !isOpen}
      renderValue={() => <FormattedDescription html={html ?? ""} hasQuellary />}
    >
      {isOpen ? (
        <VornTextarea
          text={text}
          controlAttrs={{ autoFocus: isFocused, maxLength: EVENT_DESCRIPTION }}
          onChange={write}
        />
      ) : (
        <Add
          onClick={() => {
            // Whoever clicks the link wants to type, so the textarea mounts with autoFocus even if
            // the prop didn't ask for it.
            setFocused(true);
            setOpen(true);
          }}
        >
          {Localizer.get("event", "fieldTitle_description")}
        </Add>
      )}
    </EventFormField>
  );
}
