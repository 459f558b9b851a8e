import { isNotNullObject } from "../../models/ModelsApi.ts";

/** A postal address that the mail service recognised in a message. */
export interface AddressFact {
  /** In the words of the message. */
  geo_addr: string;
  /** How sure the service is of it. */
  weight?: number;
  /** What to ask the map for. */
  geocoder_request: string;
  geo?: { city?: unknown };
}

/** An address of no words would be found everywhere. */
export function isAddressFact(fact: unknown): fact is AddressFact {
  return isNotNullObject(fact) && typeof fact.geo_addr === "string" && /\S/.test(fact.geo_addr);
}

/** What the mail server knows of the place; without a location there is nothing to show. */
export interface MapsData {
  addressLocation: { precision?: number };
  /** Whether the reader's own area holds it. */
  inUserArea?: boolean;
}

/** One place in the message where an address stands, in as many pieces as it has text nodes. */
export interface AddressEntry {
  addressFact: AddressFact;
  widgetIds: string[];
  /** By widget id. */
  texts: Map<string, string>;
  mapsData?: MapsData;
}

/** The part of an address that one text node holds. */
export interface FactPiece {
  node: Text;
  nodeStart: number;
  nodeEnd: number;
  /** The node holds nothing else but white space. */
  isFullMatch: boolean;
}

export interface FactWidget {
  widgetId: string;
  text: string;
}
