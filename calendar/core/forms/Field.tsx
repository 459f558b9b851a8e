import { type ReactNode, useLayoutEffect, useMemo, useState, useSyncExternalStore } from "react";
import { useDispatch, useSelector } from "react-redux";
import { change } from "./actions.ts";
import { useSubmission } from "./Form.tsx";
import { getFieldValue, type StateWithForms } from "./selectors.ts";

export interface FieldInput<Value> {
  value: Value;
  onChange: (value: Value) => void;
  onFocus: () => void;
  onBlur: () => void;
}

export interface FieldState<Value> {
  input: FieldInput<Value>;
  /** What the validator says of the value. */
  error: string | undefined;
  /** It was left once, or the form was submitted. */
  touched: boolean;
  /** It has the focus. */
  active: boolean;
}

/** The text of an error, or nothing. */
export type Validate<Value> = (value: Value) => string | undefined;

/** One value of the form around, by its path. Other values can change without drawing it again. */
export function useField<Value>(name: string, validate?: Validate<Value>): FieldState<Value> {
  const submission = useSubmission();
  const { form } = submission;
  const dispatch = useDispatch();
  const value = useSelector((state: StateWithForms) => getFieldValue<Value>(state, form, name));
  const wasSubmitted = useSyncExternalStore(
    submission.subscribe,
    () => submission.getStatus().wasSubmitted,
  );
  const [wasLeft, setWasLeft] = useState(false);
  const [active, setActive] = useState(false);
  const error = validate?.(value);

  useLayoutEffect(() => {
    submission.setError(name, error);
    return () => submission.setError(name, undefined);
  }, [submission, name, error]);

  const handlers = useMemo(
    () => ({
      onChange: (next: Value) => void dispatch(change(form, name, next)),
      onFocus: () => setActive(true),
      onBlur: () => {
        setActive(false);
        setWasLeft(true);
      },
    }),
    [dispatch, form, name],
  );
  return { input: { value, ...handlers }, error, touched: wasLeft || wasSubmitted, active };
}

interface FieldProps<Value> {
  name: string;
  validate?: Validate<Value>;
  children: (field: FieldState<Value>) => ReactNode;
}

export function Field<Value>({ name, validate, children }: FieldProps<Value>) {
  return children(useField(name, validate));
}
