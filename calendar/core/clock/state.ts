/** The starts of the current day and minute; nothing before the clock runs. */
export interface DatetimeState {
  readonly date: number | null;
  readonly time: number | null;
}
