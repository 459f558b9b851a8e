/*
 * Gives a component one field of the event's form as a pair like that of useState. Reading goes
 * through the selector handed in, writing through a change action for the same form and field.
 */
import { useCallback } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { change } from "../../core/forms/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { FieldProps } from "./fieldProps.ts";

/** A value of the event's form, and what writes it. */
export function useFieldValue<Field extends keyof EventFormValues>(
  { form, selector }: Pick<FieldProps, "form" | "selector">,
  field: Field,
) {
  const dispatch = useDispatch();
  const value = useSelector((state: CalendarState) => selector(state, field));
  // Stays the same function while form and field do, so effects and memoized children may depend
  // on it.
  const write = useCallback(
    (next: EventFormValues[Field]) => void dispatch(change(form, field, next)),
    [dispatch, form, field],
  );
  return [value, write] as const;
}
