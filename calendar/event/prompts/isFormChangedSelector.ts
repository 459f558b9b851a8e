import { memoize } from "es-toolkit";
import { createSelector } from "reselect";
import { isEventFormChanged } from "../../core/eventForm/isEventFormChanged.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../core/eventForm/selectors.ts";

/** Whether something typed would be lost with the form. */
export const isFormChangedSelector = memoize((form: string) =>
  createSelector(
    [getFormInitialValuesSelector(form), getFormValuesSelector(form)],
    isEventFormChanged,
  ),
);
