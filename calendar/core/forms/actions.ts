import { action } from "../store/actions.ts";

interface InitializeOptions {
  /** The user's changes stay. */
  keepDirty?: boolean;
  /** What the form holds from now on, where that isn't what it begins with. */
  current?: object | undefined;
}

/** All but `initialize` change nothing when the form is gone: a late reply can't bring it back. */
export const initialize = action(
  "Form/INITIALIZE",
  (form: string, values: object, { keepDirty = false, current }: InitializeOptions = {}) => ({
    meta: { form },
    payload: { values, keepDirty, current },
  }),
);

/** The field is a path such as "resources[0].resource". */
export const change = action("Form/CHANGE", (form: string, field: string, value: unknown) => ({
  meta: { form, field },
  payload: value,
}));

/** Adds to the end of a list. */
export const push = action("Form/PUSH", (form: string, field: string, value: unknown) => ({
  meta: { form, field },
  payload: value,
}));

/** Takes out and puts in like the method of lists. */
export const splice = action(
  "Form/SPLICE",
  (form: string, field: string, index: number, deleteCount: number, ...items: unknown[]) => ({
    meta: { form, field },
    payload: { index, deleteCount, items },
  }),
);

/** Back to the initial values. */
export const reset = action("Form/RESET", (form: string) => ({ meta: { form } }));

export const destroy = action("Form/DESTROY", (form: string) => ({ meta: { form } }));

/** With the values that were sent: a late answer may find others in the form. */
export const submitSucceeded = action("Form/SUBMIT_SUCCEEDED", (form: string, values: object) => ({
  meta: { form },
  payload: values,
}));

export const formActions = { initialize, change, push, splice, reset, destroy, submitSucceeded };
