import { own } from "../own.ts";

/** "resources[0].resource" */
const toKeys = (path: string) => path.split(/[.[\]]+/).filter(Boolean);

const getChild = (branch: unknown, key: string): unknown => own<unknown>(Object(branch), key);

export const getPath = (values: unknown, path: string): unknown =>
  toKeys(path).reduce(getChild, values);

/** A copy with the value in its place; what lies beside the path stays the same objects. */
export const setPath = (values: object, path: string, value: unknown): object =>
  Object(put(values, toKeys(path), value));

function put(held: unknown, [key, ...rest]: string[], value: unknown): unknown {
  if (key === undefined) {
    return value;
  }
  const child = put(getChild(held, key), rest, value);
  if (Array.isArray(held)) {
    return Object.assign([...held], { [key]: child });
  }
  // Where nothing is, a number makes a list.
  return !held && /^\d+$/.test(key)
    ? Object.assign([], { [key]: child })
    : { ...Object(held), [key]: child };
}
