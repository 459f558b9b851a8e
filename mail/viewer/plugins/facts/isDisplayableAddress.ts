import { isNotNullObject } from "../../models/ModelsApi.ts";
import type { AddressFact, MapsData } from "./types.ts";

/** Whether the map has a place that is likely the one meant. */
export function isDisplayableAddress(fact: AddressFact, mapsData: unknown): mapsData is MapsData {
  if (!isNotNullObject(mapsData) || !isNotNullObject(mapsData.addressLocation)) {
    return false;
  }
  const { addressLocation, inUserArea } = mapsData;
  return Boolean(inUserArea || addressLocation.precision === 1 || fact.geo?.city);
}
