import isEqual from "react-fast-compare";
import { own } from "../own.ts";
import type { FormState, FormsState } from "./formReducer.ts";
import { getPath } from "./paths.ts";

export interface StateWithForms {
  readonly form: FormsState;
}

export const getFormNames = (state: StateWithForms) => Object.keys(state.form);

const getForm = (state: StateWithForms, form: string) => own(state.form, form);

/** Whoever names a form knows what it holds. */
export function getFormValues<Values extends object>(
  state: StateWithForms,
  form: string,
): Values | undefined;
export function getFormValues(state: StateWithForms, form: string): object | undefined {
  return getForm(state, form)?.values;
}

export function getInitialValues<Values extends object>(
  state: StateWithForms,
  form: string,
): Values | undefined;
export function getInitialValues(state: StateWithForms, form: string): object | undefined {
  return getForm(state, form)?.initial;
}

/** By a path such as "notifications[1].offset". */
export function getFieldValue<Value>(state: StateWithForms, form: string, field: string): Value;
export function getFieldValue(state: StateWithForms, form: string, field: string): unknown {
  return getPath(getForm(state, form)?.values, field);
}

const pristine = new WeakMap<FormState, boolean>();

/** Every value equals its initial one. */
export function isPristine(state: StateWithForms, name: string): boolean {
  const form = getForm(state, name);
  if (!form) {
    return true;
  }
  // Compared once a change of the form, not once an action.
  const result = pristine.get(form) ?? isEqual(form.values, form.initial);
  pristine.set(form, result);
  return result;
}

/** And nothing was changed since. */
export const hasSubmitSucceeded = (state: StateWithForms, form: string) =>
  Boolean(getForm(state, form)?.saved);

/** What wouldn't be lost with the form: as it was saved, else as it began. */
export function getSavedValues<Values extends object>(
  state: StateWithForms,
  form: string,
): Values | undefined;
export function getSavedValues(state: StateWithForms, name: string): object | undefined {
  const form = getForm(state, name);
  return form?.saved ?? form?.initial;
}
