import { useSelector } from "react-redux";
import { FormattedDescription } from "../../common/description/FormattedDescription.tsx";
import type { CalendarState } from "../../core/store/state.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import type { DescriptionFieldProps } from "./fieldProps.ts";

export function DescriptionField({ selector, readOnly }: DescriptionFieldProps) {
  const html = useSelector((state: CalendarState) => selector(state, "descriptionHtml")) ?? "";
  return (
    <EventFormField
      className="qa-DescriptionField"
      readOnly={readOnly}
      renderValue={() => <FormattedDescription html={html} hasQuellary />}
    />
  );
}
