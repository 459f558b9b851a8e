import type { AddressFact } from "./types.ts";

/** Longer addresses first: a shorter one that is part of them must not take their text. */
export function sortFacts(factsArray: readonly AddressFact[]): AddressFact[] {
  const countContained = ({ geo_addr }: AddressFact) =>
    factsArray.filter((other) => geo_addr.includes(other.geo_addr)).length;
  const counts = new Map(factsArray.map((fact) => [fact, countContained(fact)]));
  return [...factsArray].sort((a, b) => (counts.get(b) ?? 0) - (counts.get(a) ?? 0));
}
