/*
 * Supplies the sample's location suggestions, most with a map address and one without.
 */
import type { LocationSuggestion } from "../../../calendar/server/models/planningModels.ts";

const rows: [value: string, description: string][] = [
  ["Harbour stage", "Pier 4, Hamburg"],
  ["Harbour café", "Pier 2, Hamburg"],
  ["The Boathouse", "Mill Bank 9, Berlin"],
  ["Little Moon", "Cinema, Linden Square 11, Berlin"],
  ["Linden Square", "Berlin"],
  ["Pool on Garden Street", "Garden Street 20, Berlin"],
  ["Allotments by the canal", "Canal Path, Berlin"],
  ["Gallery Işık", "Foundry Yard 3, Berlin"],
  ["Rua da Luz", "Lisbon"],
];

/**
 * The number in `uri` follows the row's position, from 4001 to 4009 for these nine rows; inserting
 * a row in the middle shifts the addresses of those after it.
 */
export const places: LocationSuggestion[] = [
  ...rows.map(([value, description], index) => ({
    value,
    description,
    uri: `quarnelbm1://org?oid=${4001 + index}`,
  })),
  { value: "The big oak", description: "Nobody has put it on a map" },
];
