import { isPlainObject, omit } from "es-toolkit";
import isEqual from "react-fast-compare";
import { own } from "../own.ts";
import type { rehydrated } from "../persistence/rehydrated.ts";
import type { ActionOf } from "../store/actions.ts";
import { createReducer } from "../store/createReducer.ts";
import type { formActions } from "./actions.ts";
import { getPath, setPath } from "./paths.ts";

export interface FormState<Values extends object = object> {
  readonly values: Values;
  readonly initial: Values;
  /** What was submitted last, until something is changed after its success. */
  readonly saved?: Values;
}

/** By the names of the forms. */
export type FormsState = Readonly<Record<string, FormState>>;

type Actions = ActionOf<typeof formActions> | ReturnType<typeof rehydrated>;

/** Values of a form may be files, which look equal to a comparison of what they hold. */
const isSameValue = (one: unknown, other: unknown) =>
  Object.is(one, other) || ((Array.isArray(one) || isPlainObject(one)) && isEqual(one, other));

const setValue = (form: FormState, field: string, value: unknown): FormState =>
  isSameValue(getPath(form.values, field), value)
    ? form
    : { initial: form.initial, values: setPath(form.values, field, value) };

const getList = (form: FormState, field: string): unknown[] => {
  const list = getPath(form.values, field);
  return Array.isArray(list) ? list : [];
};

/** A form that is gone stays so. */
function update(
  forms: FormsState,
  name: string,
  change: (form: FormState) => FormState,
): FormsState {
  const form = own(forms, name);
  const changed = form && change(form);
  return !changed || changed === form ? forms : { ...forms, [name]: changed };
}

/** New initial values reach every field that the user has not changed. */
function initializeAround(form: FormState, initial: object): FormState {
  const names = new Set([...Object.keys(initial), ...Object.keys(form.values)]);
  const values: Record<string, unknown> = {};
  for (const name of names) {
    const held = getPath(form.values, name);
    const isUntouched = isSameValue(held, getPath(form.initial, name));
    const next = isUntouched ? getPath(initial, name) : held;
    if (name in initial || !isUntouched) {
      // The very value that was there, if it can be: its field is not drawn again.
      values[name] = isSameValue(held, next) ? held : next;
    }
  }
  return { initial, values };
}

export const formReducer = createReducer<FormsState, Actions>(
  {},
  {
    "Form/INITIALIZE": (forms, { meta: { form: name }, payload }) => {
      const { values: initial, current, keepDirty } = payload;
      const form = own(forms, name);
      return {
        ...forms,
        [name]:
          form && keepDirty && !current
            ? initializeAround(form, initial)
            : { initial, values: current ?? initial },
      };
    },
    "Form/CHANGE": (forms, { meta, payload }) =>
      update(forms, meta.form, (form) => setValue(form, meta.field, payload)),
    "Form/PUSH": (forms, { meta, payload }) =>
      update(forms, meta.form, (form) =>
        setValue(form, meta.field, [...getList(form, meta.field), payload]),
      ),
    "Form/SPLICE": (forms, { meta, payload: { index, deleteCount, items } }) =>
      update(forms, meta.form, (form) => {
        const list = [...getList(form, meta.field)];
        list.splice(index, deleteCount, ...items);
        return setValue(form, meta.field, list);
      }),
    "Form/RESET": (forms, { meta }) =>
      update(forms, meta.form, ({ initial }) => ({ initial, values: initial })),
    "Form/DESTROY": (forms, { meta }) => (own(forms, meta.form) ? omit(forms, [meta.form]) : forms),
    "Form/SUBMIT_SUCCEEDED": (forms, { meta, payload: saved }) =>
      update(forms, meta.form, (form) => ({ ...form, saved })),
    "Persistence/REHYDRATED": (forms, { payload }) => {
      // A form that is open already has newer text.
      const drafts = Object.entries(payload.form ?? {}).filter(([name]) => !own(forms, name));
      const restored = drafts.map(([name, { initial, values }]) => [name, { initial, values }]);
      return restored.length > 0 ? { ...forms, ...Object.fromEntries(restored) } : forms;
    },
  },
);
