/*
 * Draws one day of the month as a button and turns clicks and keys into days for its parent. Keys
 * only move the current day, while a click moves it and picks it. The parent holds the current day
 * and gives it back through isCurrent.
 */
import { add, DAY, format, startOf } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

const WEEK = 7 * DAY;

/** Where keys lead from a day. */
const steps: Partial<Record<string, (day: number, hasShift: boolean) => number>> = {
  ArrowLeft: (day) => day - DAY,
  ArrowRight: (day) => day + DAY,
  ArrowUp: (day) => day - WEEK,
  ArrowDown: (day) => day + WEEK,
  // With weeks that start on Monday, Home leads from a Wednesday to that Monday and End, six days
  // after it, to the Sunday.
  Home: (day) => startOf(day, "week"),
  End: (day) => startOf(day, "week") + WEEK - DAY,
  PageUp: (day, hasShift) => add(day, -1, hasShift ? "year" : "month"),
  PageDown: (day, hasShift) => add(day, 1, hasShift ? "year" : "month"),
};

interface Props {
  day: number;
  /**
   * Class names joined into one string, so that memo can compare them by value.
   */
  marks: string;
  /** The Tab key leads to it. */
  isCurrent: boolean;
  isSelected: boolean;
  isToday: boolean;
  onMove(day: number): void;
  onPick(day: number): void;
}

export const DayButton = ({
  day,
  marks,
  isCurrent,
  isSelected,
  isToday,
  onMove,
  onPick,
}: Props) => (
  <button
    type="button"
    tabIndex={isCurrent ? 0 : -1}
    aria-label={format(day, `${Localizer.get("dateFormats", "dddd_D_MMMM")} YYYY`)}
    aria-pressed={isSelected}
    aria-current={isToday && "date"}
    className={`react-datepicker__day react-datepicker__day--0${format(day, "DD")} ${marks}`}
    onClick={({ detail }) => {
      // A double click on a day of the next month would find another date here.
      if (detail < 2) {
        onMove(day);
        onPick(day);
      }
    }}
    onKeyDown={(event) => {
      // Other keys have no step and keep their usual effect, so Tab still leaves and Enter still
      // clicks.
      const step = steps[event.key];
      if (step) {
        event.preventDefault();
        onMove(step(day, event.shiftKey));
      }
    }}
  >
    {format(day, "D")}
  </button>
);
