import { useSelector } from "react-redux";
import { formatEventDateRange } from "../../../common/formatEventDateRange.ts";
import { getFormValuesSelector } from "../../../core/eventForm/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { RepetitionMark } from "../../repetition/RepetitionMark.tsx";
import { EventFormField } from "../../rows/EventFormField.tsx";
import type { DatesFieldProps } from "../fieldProps.ts";

export function DatesField({ form, readOnly }: DatesFieldProps) {
  const values = useSelector(getFormValuesSelector(form));
  return (
    values && (
      <EventFormField
        className="qa-DatesField"
        label={Localizer.get("event", "fieldTitle_dates")}
        readOnly={readOnly}
        renderValue={() => (
          <>
            {formatEventDateRange(values.start, values.end, values.isAllDay)}
            {values.repeat && (
              <RepetitionMark
                start={values.start}
                repeat={values.repeat}
                repetition={values.repetition}
              />
            )}
          </>
        )}
      />
    )
  );
}
