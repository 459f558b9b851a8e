import type { MenuProps, MenuValue, MenuValues } from "./types.ts";

export function toList(val: MenuValues | undefined): readonly MenuValue[] {
  if (val === undefined) {
    return [];
  }
  return typeof val === "object" && val !== null ? val : [val];
}

/** A new menu for one value shows one, whatever it is given. */
export function getFirstChoice(
  type: MenuProps["type"],
  val: MenuValues | undefined,
): readonly MenuValue[] {
  return type === "check" ? toList(val) : toList(val).slice(0, 1);
}

/** What a choice makes of the chosen values. */
export function getNextChoice(
  type: MenuProps["type"],
  chosen: readonly MenuValue[],
  val: MenuValue,
): readonly MenuValue[] {
  if (!type || type === "navigation") {
    return chosen;
  }
  if (type === "check") {
    return chosen.includes(val) ? chosen.filter((other) => other !== val) : [...chosen, val];
  }
  return type === "radiocheck" && chosen[0] === val ? [] : [val];
}
