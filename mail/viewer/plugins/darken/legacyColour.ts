import { parseColour } from "../../../shared/colour.ts";

/** Old colour attributes take any text for a colour, most often one that lacks its "#". */
export function legacyColour(text: string): string {
  const trimmed = text.trim();
  if (parseColour(trimmed)) {
    return trimmed;
  }
  const digits = trimmed
    .replace(/^#/, "")
    .slice(0, 128)
    .replace(/[^\da-f]/gi, "0");
  const length = Math.max(1, Math.ceil(digits.length / 3));
  const padded = digits.padEnd(3 * length, "0");
  let parts = [0, 1, 2].map((at) => padded.slice(at * length, (at + 1) * length).slice(-8));
  while (parts.every((part) => part.length > 2 && part.startsWith("0"))) {
    parts = parts.map((part) => part.slice(1));
  }
  return `#${parts.map((part) => part.slice(0, 2).padStart(2, "0")).join("")}`;
}
