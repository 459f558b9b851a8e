import { Record as ImmutableRecord } from "immutable";

export interface TimezoneFields {
  id: string | null;
  /** Minutes; positive west of Greenwich. */
  offset: number | null;
  /** What follows "UTC". */
  formattedOffset: string | null;
}

export class TimezoneRecord extends ImmutableRecord<TimezoneFields>({
  id: null,
  offset: null,
  formattedOffset: null,
}) {}
