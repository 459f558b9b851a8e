import { Record as ImmutableRecord } from "immutable";

export interface HolidayFields {
  type: "holiday" | "weekend" | "weekday" | "";
  name: string;
  date: string | null;
}

/** A day that isn't what its weekday says. */
export class HolidayRecord extends ImmutableRecord<HolidayFields>({
  type: "",
  name: "",
  date: null,
}) {
  isHoliday(): boolean {
    return this.type === "holiday" || this.type === "weekend";
  }

  /** People work, though it is a Saturday or a Sunday. */
  isWeekday(): boolean {
    return this.type === "weekday";
  }
}
