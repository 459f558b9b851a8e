import { isValidElement } from "react";

const DRAWN = ["type", "key", "props"] as const;

const hasOwnForm = (value: object, name: "valueOf" | "toString") =>
  value[name] !== Object.prototype[name] && typeof value[name] === "function";

/**
 * Whether two values have the same content. Elements of the view framework are compared by what
 * they draw: their other fields are its bookkeeping. A cycle never equals another one.
 */
export function isEqual(a: unknown, b: unknown, above: readonly unknown[] = []): boolean {
  if (a === b || (Number.isNaN(a) && Number.isNaN(b))) {
    return true;
  }
  if (typeof a !== "object" || typeof b !== "object" || !a || !b) {
    return false;
  }
  if (a.constructor !== b.constructor || a instanceof Node || above.indexOf(a) >= 0) {
    return false;
  }
  const path = [...above, a];
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((entry, index) => isEqual(entry, b[index], path));
  }
  if (isValidElement(a) && isValidElement(b)) {
    return DRAWN.every((key) => isEqual(a[key], b[key], path));
  }
  if (a instanceof RegExp && b instanceof RegExp) {
    return a.source === b.source && a.flags === b.flags;
  }
  if (hasOwnForm(a, "valueOf")) {
    return a.valueOf() === b.valueOf();
  }
  if (hasOwnForm(a, "toString")) {
    return a.toString() === b.toString();
  }
  const [keys, otherKeys] = [Object.keys(a), Object.keys(b)];
  return (
    keys.length === otherKeys.length &&
    keys.every(
      (key) => otherKeys.includes(key) && isEqual(Reflect.get(a, key), Reflect.get(b, key), path),
    )
  );
}
