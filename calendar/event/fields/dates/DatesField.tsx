/*
 * Draws the dates row of an event's form. It reads the dates from the store twice, as the raw form
 * values and as `getEventFormValues` gives them, and hands both to `DateInputs`, while the reading
 * view formats the second set alone. Nothing is drawn until both are there.
 */
import { shallowEqual, useSelector } from "react-redux";
import { formatEventDateRange } from "../../../common/formatEventDateRange.ts";
import type { EventFormValues } from "../../../core/eventForm/EventFormValues.ts";
import {
  getFormValuesSelector,
  makeEventFormSelectors,
} from "../../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { RepetitionMark } from "../../repetition/RepetitionMark.tsx";
import { EventFormField } from "../../rows/EventFormField.tsx";
import type { DatesFieldProps } from "../fieldProps.ts";
import { DateInputs } from "./DateInputs.tsx";
import type { EventDates } from "./eventDates.ts";

const getDates = (values: EventFormValues | undefined): EventDates | null =>
  values ? { start: values.start, end: values.end, isAllDay: values.isAllDay } : null;

/** When an event takes place, and how it repeats. */
export function DatesField(props: DatesFieldProps) {
  const { form, readOnly } = props;
  // `getDates` builds a new object on each call. With `shallowEqual` an equal result keeps the old
  // object, so other actions in the store neither draw the row again nor set off the effect in
  // `useDates`, which depends on the identity of `dates` and `saved`.
  const dates = useSelector(
    (state: CalendarState) => getDates(getFormValuesSelector(form)(state)),
    shallowEqual,
  );
  const saved = useSelector(
    (state: CalendarState) => getDates(makeEventFormSelectors(form).getEventFormValues(state)),
    shallowEqual,
  );
  return (
    dates &&
    saved && (
      <EventFormField
        className="qa-DatesField"
        label={Localizer.get("event", "fieldTitle_dates")}
        readOnly={readOnly}
        renderValue={() => (
          <>
            {formatEventDateRange(saved.start, saved.end, saved.isAllDay)}
            <RepetitionMark form={form} />
          </>
        )}
      >
        <DateInputs {...props} dates={dates} saved={saved} />
      </EventFormField>
    )
  );
}
