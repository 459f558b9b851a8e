import type { LayerRecord } from "./LayerRecord.ts";

/** The default layer first, then the user's own, then by name: capitals come before small letters. */
export const compareLayers = (one: LayerRecord, other: LayerRecord): number =>
  Number(other.isDefault) - Number(one.isDefault) ||
  Number(other.isOwner) - Number(one.isOwner) ||
  compareTexts(one.name ?? "", other.name ?? "");

const compareTexts = (one: string, other: string) => (one < other ? -1 : Number(one > other));
