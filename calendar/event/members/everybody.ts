/*
 * Gives each form name one lasting selector, whose list is built anew only when the organizer or
 * one of the two lists changes.
 */
import { memoize } from "es-toolkit";
import { createSelector } from "reselect";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import type { StateWithForms } from "../../core/forms/selectors.ts";

/** All who take part, in whichever way: nobody is invited twice. */
export const getEverybodySelector = memoize((form: string) => {
  // Without form values each field is undefined; the defaults below make that an empty list.
  const get =
    <Field extends keyof EventFormValues>(field: Field) =>
    (state: StateWithForms) =>
      getFormValuesSelector(form)(state)?.[field];
  return createSelector(
    [get("organizer"), get("attendees"), get("optionalAttendees")],
    (organizer, attendees = [], optionalAttendees = []) => [
      ...(organizer ? [organizer] : []),
      ...attendees,
      ...optionalAttendees,
    ],
  );
});
