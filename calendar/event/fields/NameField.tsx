import { useDispatch, useSelector } from "react-redux";
import { change } from "../../core/forms/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornTextinput } from "../../kit/wrappers/index.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import { EVENT_NAME } from "./constants.ts";
import type { NameFieldProps } from "./fieldProps.ts";

export function NameField({ form, selector, readOnly, focused, onChange }: NameFieldProps) {
  const dispatch = useDispatch();
  const name = useSelector((state: CalendarState) => selector(state, "name")) ?? "";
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
          onChange?.("name", text);
          dispatch(change(form, "name", text));
        }}
      />
    </EventFormField>
  );
}
