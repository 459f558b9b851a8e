import type { OrderedMap } from "immutable";
import type { OfficeRecord } from "./OfficeRecord.ts";

/** By id, in the server's order. */
export type OfficesState = OrderedMap<number, OfficeRecord>;
