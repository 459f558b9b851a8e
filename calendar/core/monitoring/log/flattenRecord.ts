import { encodeText } from "../encodeText.ts";
import { toText } from "../errors/toText.ts";

/**
 * Each "&part.name=value" of a record. Part 0 is the record; a record inside it becomes a part of
 * its own, once, and its place names that part's number: so a record may hold itself.
 */
export function flattenRecord(record: object): string[] {
  const parts = [record];
  const items: string[] = [];
  const refer = (value: object) => {
    if (!parts.includes(value)) {
      parts.push(value);
    }
    return `$$${parts.indexOf(value)}`;
  };
  // The list grows while it is walked.
  for (const [number, part] of parts.entries()) {
    for (const [name, value] of Object.entries(part)) {
      const text =
        typeof value === "object" && value !== null
          ? refer(value)
          : encodeText(toText(value ?? ""));
      items.push(`&${number}.${name}=${text}`);
    }
  }
  return items;
}
