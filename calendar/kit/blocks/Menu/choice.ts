import type { MenuProps, MenuValue, MenuValues } from "./types.ts";

export function toList(val: MenuValues | undefined): readonly MenuValue[] {
  if (val === undefined) {
    return [];
  }
  return typeof val === "object" && val !== null ? val : [val];
}

/** What a choice makes of the chosen values; an item without a value changes nothing. */
export function getNextChoice(
  type: MenuProps["type"],
  chosen: readonly MenuValue[],
  val: MenuValue,
): readonly MenuValue[] {
  if (val === null || !type || type === "navigation") {
    return chosen;
  }
  if (type === "check") {
    return chosen.includes(val) ? chosen.filter((other) => other !== val) : [...chosen, val];
  }
  return type === "radiocheck" && chosen[0] === val ? [] : [val];
}
