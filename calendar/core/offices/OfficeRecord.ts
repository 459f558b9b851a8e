import { Record as ImmutableRecord } from "immutable";

export interface OfficeFields {
  id: number | null;
  name: string;
  cityName: string;
  /** Milliseconds. */
  tzOffset: number | null;
}

export class OfficeRecord extends ImmutableRecord<OfficeFields>({
  id: null,
  name: "",
  cityName: "",
  tzOffset: null,
}) {}
