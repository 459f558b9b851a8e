import { type ReactNode, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { push, splice } from "./actions.ts";
import { useSubmission } from "./Form.tsx";
import { getFieldValue, type StateWithForms } from "./selectors.ts";

export interface ArrayFields<Item> {
  rows: {
    /** Stays with the item when others before it go. */
    key: number;
    /** The item's path in the form. */
    name: string;
  }[];
  push: (item: Item) => void;
  remove: (index: number) => void;
}

/** A list of the form around. It is drawn again when items come or go, not when one changes. */
export function useFieldArray<Item>(name: string): ArrayFields<Item> {
  const { form } = useSubmission();
  const dispatch = useDispatch();
  const length = useSelector(
    (state: StateWithForms) => getFieldValue<Item[] | undefined>(state, form, name)?.length ?? 0,
  );
  const keys = useRef<number[]>([]);
  const lastKey = useRef(0);
  while (keys.current.length < length) {
    lastKey.current += 1;
    keys.current.push(lastKey.current);
  }
  keys.current.length = length;
  return {
    rows: keys.current.map((key, index) => ({ key, name: `${name}[${index}]` })),
    push: (item) => void dispatch(push(form, name, item)),
    remove: (index) => {
      keys.current.splice(index, 1);
      dispatch(splice(form, name, index, 1));
    },
  };
}

interface FieldArrayProps<Item> {
  name: string;
  children: (fields: ArrayFields<Item>) => ReactNode;
}

export function FieldArray<Item>({ name, children }: FieldArrayProps<Item>) {
  return children(useFieldArray(name));
}
