/*
 * Shows when the event is and how it repeats, and writes each change of that back to the form.
 * TouchDatesField waits until the form has both present and initial values, then hands them to
 * DatesRows. There are two sets of times: start and end from useFieldValue are what the rows show,
 * while dates holds what the form really stores. Moving the start and switching whole days are
 * reckoned from dates, so that what is only shown doesn't get into the form.
 */
import { pick } from "es-toolkit";
import { shallowEqual, useDispatch, useSelector } from "react-redux";
import { formatEventDateRange } from "../../common/formatEventDateRange.ts";
import { TouchTumbler } from "../../common/touchControls/TouchTumbler.tsx";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../core/eventForm/selectors.ts";
import { change } from "../../core/forms/actions.ts";
import { getDefaultEventDuration } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { repairEnd, setDay } from "../../event/fields/dates/eventDates.ts";
import { useFieldValue } from "../../event/fields/useFieldValue.ts";
import { useRepetitionDescription } from "../../event/repetition/useRepetitionDescription.ts";
import { useWeekdayOfStart } from "../../event/repetition/useWeekdayOfStart.ts";
import { TouchEventFormField } from "../../event/rows/TouchEventFormField.tsx";
import { DateRow } from "./DateRow.tsx";
import styles from "./fields.module.css";
import { TouchRepetitionSettings } from "./repetition/TouchRepetitionSettings.tsx";
import { useTouchForm } from "./touchForm.ts";

/**
 * Both the type below and the pick in the selector come from this list, so a name added here
 * reaches both.
 */
const FIELDS = ["start", "end", "repeat", "repetition"] as const;
type Dates = Pick<EventFormValues, (typeof FIELDS)[number]>;

/** When the event is, and how it repeats. */
export function TouchDatesField() {
  const { form } = useTouchForm();
  // Each run of pick makes a new object. Without shallowEqual the rows would be drawn again at
  // every change in the store, not just when one of these four values changes.
  const dates = useSelector((state: CalendarState): Dates | undefined => {
    const values = getFormValuesSelector(form)(state);
    return values && pick(values, [...FIELDS]);
  }, shallowEqual);
  const initial = useSelector(getFormInitialValuesSelector(form));
  // DatesRows reads dates.start and initial.repeat without a check, so it may only be mounted when
  // both objects are there.
  return dates && initial && <DatesRows dates={dates} initial={initial} />;
}

function DatesRows({ dates, initial }: { dates: Dates; initial: EventFormValues }) {
  const field = useTouchForm();
  const { form, editing, isEditing, rights, isReservableTables } = field;
  const dispatch = useDispatch();
  // A desk is taken for the whole day: these differ from what the form holds.
  const [start = 0] = useFieldValue(field, "start");
  const [end = start] = useFieldValue(field, "end");
  const [isAllDay = false, writeAllDay] = useFieldValue(field, "isAllDay");
  const defaultDuration = useSelector(getDefaultEventDuration);
  // One event of a series has no rule of its own.
  const isFixed = initial.repeat && !editing?.applyToFuture;
  useWeekdayOfStart(form, dates.start, isFixed);
  const description = useRepetitionDescription(isFixed ? initial : dates) ?? "";

  // The hooks stand above this return because isEditing can change while the component is mounted,
  // and React needs the same hooks in the same order at each render.
  if (!isEditing) {
    return (
      <TouchEventFormField title={Localizer.get("event", "fieldTitle_dates")}>
        <div className={`${styles.value} qa-TouchEventDatesField`}>
          <div>{formatEventDateRange(start, end, isAllDay)}</div>
          {dates.repeat && (
            <div>{Localizer.get("event", "repetitionDescription", { description })}</div>
          )}
        </div>
      </TouchEventFormField>
    );
  }

  /** The hours under whole days stay: they come back with them, and no day is lost by them. */
  const toTime = (wanted: number, hidden: number) => (isAllDay ? setDay(hidden, wanted) : wanted);
  const write = (name: "start" | "end", value: number) => dispatch(change(form, name, value));
  // The end moves along, so the length stays: an event from 10:00 to 11:00 moved to 14:00 ends at
  // 15:00. Both writes use dates of this render, so the first one doesn't disturb the sum of the
  // second.
  const moveStart = (wanted: number) => {
    const next = toTime(wanted, dates.start);
    write("start", next);
    write("end", next + dates.end - dates.start);
  };
  /** What was a day long may have no length in hours. */
  const setAllDay = (isOn: boolean) => {
    // FIELDS has no isAllDay, so it is added by hand to both states that repairEnd compares: the
    // present value to the old one, isOn to the new one. The end has to be worked out from the
    // state before the switch.
    const next = { ...dates, isAllDay: isOn };
    write("end", repairEnd({ ...dates, isAllDay }, next, defaultDuration));
    writeAllDay(isOn);
  };

  // For reservable tables the end and the whole-day switch are locked even with canEdit, and only
  // the start can be moved. Their repetition settings are left out unless the event already
  // repeats.
  const { canEdit } = rights;
  const allDayText = Localizer.get("event", "fieldTitle_allDay");
  return (
    <TouchEventFormField editingTheme title={Localizer.get("event", "fieldTitle_dates")}>
      <DateRow
        title={Localizer.get("event", "fieldTitle_startDate")}
        value={start}
        isAllDay={isAllDay}
        disabled={!canEdit}
        inputs={field.inputs}
        onChange={moveStart}
      />
      <DateRow
        title={Localizer.get("event", "fieldTitle_endDate")}
        value={end}
        min={start}
        isAllDay={isAllDay}
        disabled={!canEdit || isReservableTables}
        inputs={field.inputs}
        onChange={(wanted) => write("end", Math.max(wanted, start))}
      />
      <div className={styles.row}>
        {allDayText}
        <TouchTumbler
          label={allDayText}
          value={isAllDay}
          disabled={!canEdit || isReservableTables}
          tabIndex={field.inputs.tabIndex}
          onChange={setAllDay}
        />
      </div>
      {(dates.repeat || !isReservableTables) && (
        <TouchRepetitionSettings canEdit={canEdit && !isFixed} description={description} />
      )}
    </TouchEventFormField>
  );
}
