/*
 * Lays out the start and end pickers with the options below them, and turns what is picked into
 * new timestamps. Two pairs of dates run through it: the pickers show those in saved, while edits
 * are built upon those in dates. The setters from useDates take the results, so the rules on how
 * one end affects the other are not kept here.
 */
import { useSelector } from "react-redux";
import { CheckboxField } from "../../../common/controls/CheckboxField.tsx";
import { DatePicker } from "../../../common/datePicker/DatePicker.tsx";
import { format, isSameDay } from "../../../core/dates/dates.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { FieldName } from "../../../kit/blocks/Textfield/FieldName.ts";
import { TimePicker } from "../../controls/TimePicker.tsx";
import { EventRepetition } from "../../repetition/EventRepetition.tsx";
import styles from "./DateInputs.module.css";
import { setDay, setTimeOfDay } from "./eventDates.ts";
import { EventSuggestedIntervals } from "./SuggestedIntervals.tsx";
import { type DatesProps, useDates } from "./useDates.ts";

/**
 * Gives the 24-hour text that the time pickers work with, such as "09:30"; it also serves as the
 * lower bound for the end.
 */
const toTime = (date: number) => format(date, "HH:mm");

/** Both ends of an event, whole days, and the repetition. */
export function DateInputs(props: DatesProps) {
  // The two pairs can differ: for a desk the pickers show a whole day while the form keeps 09:30
  // to 10:30. Building an edit upon dates therefore changes the day and leaves those hours in
  // place.
  const { form, selector, dates, saved, showAllDay = true, isReservableTables } = props;
  const { setStart, setEnd, setAllDay, setInterval } = useDates(props);
  const repeats = useSelector((state: CalendarState) => selector(state, "repeat"));
  const { start, end, isAllDay } = saved;
  /** For one day; a series is a matter of its own. */
  const isDesk = Boolean(isReservableTables && !repeats);
  // The end's time is bounded only when both ends share a day: from 09:30 to 10:30 the bound is
  // "09:30", but for an end at 00:45 on the next day there is none, or that time would be ruled
  // out. A desk locks the end's day and the repetition.
  return (
    <>
      <div className={styles.dates}>
        <Moment
          name={Localizer.get("event", "fieldTitle_startDate")}
          value={start}
          isAllDay={isAllDay}
          timeClass="qa-DatesField_Start"
          dateClass="qa-DatesField_Start"
          onTimeChange={(time) => setStart(setTimeOfDay(dates.start, time))}
          onDayChange={(day) => setStart(setDay(dates.start, day))}
        />
        <span className={styles.separator}>一</span>
        <Moment
          name={Localizer.get("event", "fieldTitle_endDate")}
          value={end}
          isAllDay={isAllDay}
          minTime={isSameDay(start, end) ? toTime(start) : undefined}
          minDate={start}
          dateDisabled={props.endDateDisabled || isDesk}
          timeClass="qa-DatesField_End"
          dateClass="qa-DateField_End"
          onTimeChange={(time) => setEnd(setTimeOfDay(dates.end, time))}
          onDayChange={(day) => setEnd(setDay(dates.end, day))}
        />
      </div>
      {props.withSpaceship && (
        <EventSuggestedIntervals form={form} start={start} onIntervalClick={setInterval} />
      )}
      <div className={styles.options}>
        {showAllDay && (
          <span className="qa-DatesField-AllDay">
            <CheckboxField
              input={{ value: isAllDay, onChange: setAllDay }}
              disabled={props.allDayDisabled}
              text={Localizer.get("event", "allDay")}
            />
          </span>
        )}
        {props.showRepetition && (
          <EventRepetition form={form} disabled={props.repetitionDisabled || isDesk} />
        )}
      </div>
    </>
  );
}

/**
 * What one end of the event needs: a time picker and a day picker over the same timestamp.
 */
interface MomentProps {
  name: string;
  value: number;
  /**
   * Locks the time picker; the day can still be changed.
   */
  isAllDay: boolean;
  minTime?: string | undefined;
  minDate?: number;
  dateDisabled?: boolean;
  /**
   * A stem, not a full class: "-TimePicker" is added to it, and the browser tests find the input
   * by the result.
   */
  timeClass: string;
  dateClass: string;
  /**
   * Passes the bare time on; the parent joins it with the day.
   */
  onTimeChange: (time: string) => void;
  onDayChange: (day: number) => void;
}

/**
 * The name is provided by context to both pickers. A cleared day arrives as null and is dropped,
 * so the event keeps the day it had.
 */
const Moment = (props: MomentProps) => (
  <FieldName.Provider value={props.name}>
    <span className={`${styles.time} qa-DatesField-Time`}>
      <TimePicker
        pin="brick-clear"
        value={toTime(props.value)}
        minTime={props.minTime}
        disabled={props.isAllDay}
        qaClassName={`${props.timeClass}-TimePicker`}
        onChange={props.onTimeChange}
      />
    </span>
    <span className={`${styles.date} qa-DatesField-Date`}>
      <DatePicker
        width="available"
        selected={props.value}
        minDate={props.minDate}
        disabled={props.dateDisabled ?? false}
        calendarClassName={`${props.dateClass}-DatePicker`}
        inputClassName={`${props.dateClass}-DatePicker-Input`}
        onChange={(day) => day !== null && props.onDayChange(day)}
      />
    </span>
  </FieldName.Provider>
);
