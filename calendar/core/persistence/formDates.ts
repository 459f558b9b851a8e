import { mapValues } from "es-toolkit";
import { getTimezoneOffset, MINUTE } from "../dates/dates.ts";
import type { EventFormValues } from "../eventForm/EventFormValues.ts";
import { getWeekdayName } from "../eventForm/repetitionFormValues.ts";
import type { FormState } from "../forms/formReducer.ts";
import type { Transform } from "./SlicePersistor.ts";

type EventForm = FormState<EventFormValues>;

/**
 * Marks each stored form of an event with the clocks by which it was written. In another zone whole days
 * stay the same days, while hours stay the same moments.
 */
export const formDates: Transform = {
  write: (forms) =>
    mapValues(Object(forms), (form) => ({
      ...Object(form),
      timezoneOffset: getTimezoneOffset(),
    })),
  read: (forms) =>
    mapValues(Object(forms), (stored) => {
      const { timezoneOffset, ...form } = Object(stored);
      const shift = (getTimezoneOffset() - timezoneOffset) * MINUTE;
      // Older versions have written no mark.
      return shift ? { ...form, ...moveDays(form, shift) } : form;
    }),
};

function moveDays({ initial, values }: EventForm, shift: number): EventForm {
  const move = <Time>(time: Time) => (typeof time === "number" ? time + shift : time);
  // An evening may be the next morning here. Other days than the start's were chosen: they stay.
  const oldDay = getWeekdayName(values.start + shift);
  const newDay = values.isAllDay ? oldDay : getWeekdayName(values.start);
  const moveWeekday = (days: string) => (days === oldDay ? newDay : days);
  const moveAll = (held: EventFormValues): EventFormValues => ({
    ...held,
    ...(held.isAllDay && { start: held.start + shift, end: held.end + shift }),
    // It names the saved event, whatever the form has made of that since.
    ...(initial.isAllDay && { instanceStartTs: move(held.instanceStartTs) }),
    repetition: {
      ...held.repetition,
      dueDate: move(held.repetition.dueDate),
      weekly: {
        ...held.repetition.weekly,
        weeklyDays: moveWeekday(held.repetition.weekly.weeklyDays),
      },
    },
  });
  return { initial: moveAll(initial), values: moveAll(values) };
}
